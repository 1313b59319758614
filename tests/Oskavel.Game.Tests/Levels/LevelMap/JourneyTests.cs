/*
 * Plays the way of a new player by tapping what is on the screen: nine levels won over the map,
 * then an endless land that is made, left, taken up again and deleted. The single test stands in
 * the abstract class and runs once for each nested class, which only picks the skin. Win and Leave
 * both end on the map in the MainMenu state, where the next tap has to start.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Results;
using R3;

namespace Oskavel.Game.Tests.Levels.LevelMap;

/// <summary>The way of a new player: from level to level over the map, then into endless lands.</summary>
public abstract class JourneyTests : IDisposable
{
    /// <summary>
    /// Seconds to wait before and after each tap, so that windows have time to open and close.
    /// </summary>
    private const float Moment = 0.8f;
    private const int LastLevelBeforeEndless = 8;

    private readonly TestGame _game = new();
    private readonly Player _player;

    protected JourneyTests(UISetTypes skin)
    {
        // The game has to be started in its skin before the player is made for it.
        _game.StartFirstLevel(StartConditions.InSkin(skin));
        _player = new Player(_game);
    }

    private GameStates State => _player.Manager.GameState.Value;

    /// <summary>
    /// The map is also found while it is inactive.
    /// </summary>
    private Map Map => _player.World.Require<Map>(includeInactive: true);

    private LocationsManager Lands => _player.World.Require<LocationsManager>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Levels_are_won_one_after_the_other_and_then_a_land_without_end()
    {
        for (int level = 0; level <= LastLevelBeforeEndless; level++)
        {
            _player.Session.Id.ShouldBe(level);
            Win();
            // Progress holds the id of the next level, so winning level 0 stores 1.
            GameModel.GetIntParam(GameKeys.Progress, 0).Value.ShouldBe(level + 1);
            Map.IsCurrentOnScreen.Value.ShouldBeTrue();
            if (level == 4)
                Tap("OK"); // The next level lies in another biome.
            // After the last of these levels the test goes on to the endless tab instead of
            // another level.
            if (level < LastLevelBeforeEndless)
                Play(level + 1);
        }

        Tap("Endless tab");
        Lands.Saves.ShouldBeEmpty();
        Tap("New land");
        _player.StepUntil(() => State == GameStates.Game);
        _player.Session.LevelType.ShouldBe(LevelTypes.Endless);
        _player.PlaceWell();
        _player.PlaceWell();
        Leave();

        Tap("Endless tab");
        // Leaving has saved the land with its two tiles, and opening it again continues at turn 2
        // instead of starting over.
        Lands.Saves.ShouldHaveSingleItem().TilesPlaced.ShouldBe(2);
        Tap("Land");
        _player.StepUntil(() => State == GameStates.Game);
        _player.Session.Turn.Value.ShouldBe(2);
        Leave();

        Tap("Endless tab");
        Tap("trash");
        // A "No" must keep the land; only the "Yes" below deletes it.
        Tap("No");
        Lands.Saves.ShouldHaveSingleItem();
        Tap("trash");
        Tap("Yes");
        Lands.Saves.ShouldBeEmpty();
        _player.World.Require<PopupManager>().OpenedPopupsCount.Value.ShouldBe(0);
        // The save is gone, and so must be its entry on the screen: Find throws when there is
        // nothing of that name.
        Should.Throw<InvalidOperationException>(() => _game.Find("Land"));
    }

    private void Play(int level)
    {
        _game.TapLevel(level);
        Tap("Play");
        _player.StepUntil(() => State == GameStates.Game);
    }

    /// <summary>
    /// One tile wins the level: the stars are raised to ScoreToWin as it is placed, and the
    /// subscription ends with that tile, so later ones count as usual.
    /// </summary>
    private void Win()
    {
        // As if that tile had been worth all the stars.
        using (_player.Board.OnGameHexPlacedAsObservable().Subscribe(_ => _player.Session.SetResource(SessionResourceTypes.Stars, _player.Session.ScoreToWin)))
            _player.PlaceWell();
        _player.StepUntil(() => State == GameStates.LevelResults);
        Tap("Take it");
        var results = _player.World.Require<LevelResultScreenBase>();
        // Taps through the unlocks until the screen leaves that state, with 20 rounds as the
        // limit.
        TestGame.RepeatUntil(() => results.State != LevelResultScreenBase.States.Unlocks, () =>
        {
            _game.Play(3);
            Tap("Continue");
        }, limit: 20);

        Tap("To the map");
        _player.StepUntil(() => State == GameStates.MainMenu);
        _game.Play(3);
    }

    private void Leave()
    {
        Tap("pause");
        Tap("Menu");
        _player.StepUntil(() => State == GameStates.MainMenu);
        _game.Play(3);
    }

    private void Tap(string name)
    {
        _game.Play(Moment);
        _game.Tap(name);
        _game.Play(Moment);
    }

    /// <summary>
    /// Only these two are run, since a test runner cannot create the abstract class.
    /// </summary>
    public sealed class Classic() : JourneyTests(UISetTypes.Classic);

    public sealed class Contemporary() : JourneyTests(UISetTypes.Contemporary);
}
