/*
 * Lets a seeded Fidget act 400 times on a running level, then checks that no errors were logged
 * and that the game comes to rest. Its record of what it did, Way, is the message of the
 * assertions, so a failure shows how it came about.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.WholeGame;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>Simulates a player who presses whatever is there, several times in a frame, without waiting.</summary>
public sealed class HastyTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Player _player;

    public HastyTests()
    {
        _player = new Player(_game);
        _game.StartFirstLevel();
    }

    private GameStates State => _player.Manager.GameState.Value;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_presses_everything_at_once_breaks_nothing(uint seed)
    {
        var fidget = new Fidget(_game, seed);
        for (int i = 0; i < 400; i++)
            fidget.Act();

        string way = fidget.Way;
        _game.Lines.Where(line => line.Level is LogLevel.Error or LogLevel.Exception).ShouldBeEmpty(way);

        PopupManager popups = _player.World.Require<PopupManager>();
        // Five rounds of waiting and pressing Escape give popups that are still open, or open
        // late, the chance to close.
        for (int i = 0; i < 5; i++)
        {
            _game.Play(4);
            _game.Strike(Key.Escape);
        }

        _game.Play(1);
        popups.OpenedPopupsCount.Value.ShouldBe(0, way);
        popups.InputBlocker.CanvasGroup.BlocksInput.ShouldBeFalse(way);
        // Being left in a passing state such as LevelStart or LevelEnd would mean that the game is
        // stuck.
        State.ShouldBeOneOf([GameStates.Game, GameStates.MainMenu, GameStates.LevelResults], way);
    }
}
