/*
 * Plays whole levels with board effects the way a new player would, and checks which lessons
 * appear, where they hold the camera, and that the levels can be won. Start prepares settings and
 * known lessons and opens a level; Lay then places chosen tiles by touch, while Win and Play let a
 * simple strategy place them. All of these go through ReadLessons, which reads each open lesson to
 * its end and adds the board effect ones to _seen. Player and Newcomer act on the same test game,
 * so time that one lets pass also passes for the other.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Lessons;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Tooltips;
using R3;

namespace Oskavel.Game.Tests.Features.BoardEffects;

/// <summary>The levels that bring board effects, with their lessons.</summary>
public sealed class EffectLevelsTests : IDisposable
{
    /// <summary>
    /// Ids of main levels, as handed to StartLevel.
    /// </summary>
    private const int Treasures = 30;
    private const int Keys = 37;
    private const int TurnLocks = 46;
    private const int Blocks = 59;

    private readonly TestGame _game = new();
    private readonly Player _player;
    private readonly Newcomer _newcomer;

    /// <summary>Each lesson that was read to its end, with the cell on which it held the camera.</summary>
    private readonly List<(string Step, HexCoord Cell)> _seen = [];

    public EffectLevelsTests() => (_player, _newcomer) = (new Player(_game), new Newcomer(_game));

    /// <summary>
    /// Looked up at each use, because a test may start a level again and then needs the model of
    /// that moment.
    /// </summary>
    private Model Model => _player.World.Require<BoardEffectsManager>().Controller.Value!.Model;

    /// <summary>
    /// A copy, so the board can change while a caller still works with the list.
    /// </summary>
    private List<Hex> Hexes => [.. Model.Hexes.Values];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_first_treasure_is_shown_and_its_level_is_won_with_the_tiles_that_it_hides()
    {
        Start(Treasures, knowsRewards: false);
        _player.Session.ChangeResource(SessionResourceTypes.Tiles, 10); // Who only goes for treasure matches fewer sides.

        Win();

        _seen.ShouldBe([(nameof(RewardCellsTutorialStep), new HexCoord(1, 0))]);
        Hexes.WithFreeRewards().ShouldBeEmpty();
    }

    [Fact]
    public void The_area_that_can_be_opened_is_shown_then_its_keys_then_its_opening()
    {
        Start(Keys);

        Win();

        // The order counts here: the area first, then its keys twice, then the opening.
        _seen.ShouldBe(
        [
            (nameof(FlagForLocksWithKeysEffectShowTutorial), new HexCoord(-1, 3)),
            (nameof(KeysForLocksShowTutorial), new HexCoord(0, 1)), // Between the key and its area.
            (nameof(KeysForLocksShowAgainTutorial), new HexCoord(1, -2)),
            (nameof(FlagForLocksWithKeysEffectUnlockTutorial), new HexCoord(-1, 3)),
        ]);
        Hexes.ShouldBeEmpty();
    }

    [Fact]
    public void The_area_with_the_fewest_turns_is_shown_and_only_its_opening()
    {
        Start(TurnLocks);
        _player.Session.SetResource(SessionResourceTypes.Tiles, 100); // It isn't about the luck of the draw.

        Win();

        _seen.ShouldBe(
        [
            (nameof(FlagForLocksWithTurnsEffectShowTutorial), new HexCoord(-1, 2)),
            (nameof(FlagForLocksWithTurnsEffectUnlockTutorial), new HexCoord(-1, 2)),
        ]);
        Hexes.ShouldBeEmpty();
    }

    [Fact]
    public void All_blocks_can_be_cleared_before_one_spreads()
    {
        Start(Blocks);

        // Each cell touches one laid before it, since a tap needs a free slot; reordering the list
        // can break the path.
        Lay((0, 0), (1, 0), (1, 1), (-1, 1), (-2, 2), (-3, 2), (-2, 3));

        CountBlocks().ShouldBe(0);
        Win();
    }

    [Fact]
    public void Blocks_that_are_left_alone_spread_without_closing_in_the_land_and_are_not_taken_for_thrown_rewards()
    {
        Start(Blocks);

        Lay((0, 0), (0, -1), (1, -1), (1, -2));
        CountBlocks().ShouldBe(9);
        _player.Session.SetResource(SessionResourceTypes.Tiles, 100);
        // Without targets, tiles go to the best slot of the whole board, so nobody tries to break
        // the blocks.
        Play(static () => [], until: () => _player.Session.Turn.Value >= 100);

        _player.Board.BoundHexes.Count.ShouldBeGreaterThan(5);
        // Blocks appear in new cells as they spread, yet only their own lesson may come, not the
        // one for thrown rewards.
        _seen.ShouldBe([(nameof(SpreadingBlockTutorialStep), new HexCoord(2, 1))]);
    }

    [Fact]
    public void The_tooltip_of_a_goal_goes_when_a_lesson_begins_to_speak()
    {
        // The extra settings end with a comma because Start puts them in front of its own.
        Start(Blocks, settings: """ "game_feature_goals_enabled": 1, "game_feature_goals_level_goals": "", """);
        // First wait until a tooltip is there; otherwise finding none at the end would prove
        // nothing.
        _game.StepUntil(() => _game.Runtime.World.Find<Tooltip>() != null, seconds: 0.1f);

        _game.StepUntil(() => _newcomer.Words != null, seconds: 0.1f);

        _newcomer.Wait(0.5f);
        _game.Runtime.World.FindAll<Tooltip>().ShouldBeEmpty();
    }

    [Fact]
    public void Rewards_that_land_together_are_shown_together_while_the_player_may_go_on()
    {
        Start(id: 4);
        Lay((0, 0));

        // No step runs between the two effects, so both fall into the same lesson, which is open
        // as soon as they exist.
        Model.CreateEffect(new HexCoord(2, 1), new HardAddEffect { Amount = 1 });
        Model.CreateEffect(new HexCoord(-2, 0), new ScoreAddEffect { Amount = 1 });

        _newcomer.Step.ShouldBeOfType<ThrowBoardEffectTutorial>();
        // A slot that is not Disabled can still take a tile, so the lesson does not stop play.
        _player.Board.BoundHexes.Values.ShouldAllBe(slot => slot.State > BoundHex.States.Disabled);
        ReadLessons();
        _seen.ShouldBe([(nameof(ThrowBoardEffectTutorial), new HexCoord(0, 1))]); // Between the two.
        _player.Manager.FocusPosition.Value.ShouldBe(Vector3.Zero);
    }

    [Fact]
    public void A_lesson_that_is_left_frees_the_camera_and_comes_again_only_with_its_occasion()
    {
        Start(TurnLocks);
        Lay((0, 0), (0, -1), (1, -1), (1, -2), (0, -2));
        // Lay reads lessons before each tile but not after the last, so the one that the fifth
        // tile brings is still open here.
        _game.StepUntil(() => _newcomer.Words != null, seconds: 0.1f);
        _newcomer.Step.ShouldBeOfType<FlagForLocksWithTurnsEffectUnlockTutorial>();

        // Starts the level again in the middle of the lesson, which must then let go of the camera
        // and the controls.
        _player.StartLevel(LevelTypes.Main, TurnLocks, seconds: 0.1f);
        _newcomer.Wait(1);

        _newcomer.Step.ShouldBeNull();
        _newcomer.ShouldBeFree();
        // A focus set by hand must hold, which shows that no lesson still steers the camera.
        _player.Manager.SetFocusPosition(Vector3.UnitX);
        _player.Manager.FocusPosition.Value.ShouldBe(Vector3.UnitX);
        Lay((0, 0), (0, -1), (1, -1), (1, -2), (0, -2));
        _newcomer.Step.ShouldBeOfType<FlagForLocksWithTurnsEffectUnlockTutorial>();
    }

    [Fact]
    public void The_layouts_show_every_kind_that_a_layout_may_hold()
    {
        LevelPredefineDataConfig layouts = ConfigAssets.Get<LevelPredefineDataConfig>();

        // The four layouts together must use each effect type but HardAdd. A new type has to
        // appear in one of them or join the exception.
        new[] { "TreasureTrail", "TwoGardens", "ThreeSeasons", "Brambles" }
            .SelectMany(id => layouts.GetLevelPredefineDataById(id)!.BoardEffectsSaveData!.Hexes)
            .SelectMany(static hex => hex.Effects, static (_, effect) => effect.EffectType)
            .Distinct()
            .ShouldBe(Enum.GetValues<EffectTypes>().Except([EffectTypes.HardAdd]), ignoreOrder: true);
    }

    private void Start(int id, bool knowsRewards = true, string settings = "")
    {
        _game.StartFirstLevel(new StartConditions
        {
            Settings = $""" {settings} {Newcomer.LessonsOn}, "game_feature_boardeffects_enabled": 1 """,
            Stored = store =>
            {
                Newcomer.KnowsAllBut(store);
                // Written after KnowsAllBut, so this value stands. By default the reward lesson
                // counts as known and stays out of _seen.
                store.SetInt(TutorialController.GetStepKeyName(nameof(RewardCellsTutorialStep)), knowsRewards ? 1 : 0);
            },
        });
        _player.StartLevel(LevelTypes.Main, id, seconds: 0.1f);
    }

    private int CountBlocks() => Hexes.Count(static hex => hex.HasEffect(EffectTypes.BoundBlock));

    private void ReadLessons()
    {
        // One lesson may follow another, so this goes on until none is open.
        while (_newcomer.Step is { } step)
        {
            _newcomer.ActUntil(() => _newcomer.Words != null);
            // Taken while the words are shown, since the camera is let go when the lesson ends.
            Vector3 focus = _player.Manager.FocusPosition.Value;
            _newcomer.ActUntil(() => step.Completed);
            // Lessons of other kinds are read but not noted. The camera's focus is turned into the
            // nearest cell within 6 of the centre; a focus farther out would be noted as a cell on
            // the rim.
            if (step is BoardEffectsTutorialStep)
                _seen.Add((step.StepName, HexCoord.AreaRing(HexCoord.Zero, 6).MinBy(cell => Vector3.Distance(cell.WorldPosition(), focus))));
        }

        _newcomer.ShouldBeFree();
    }

    /// <summary>Places tiles with a finger.</summary>
    private void Lay(params (int Q, int R)[] cells)
    {
        foreach ((int q, int r) in cells)
        {
            var cell = new HexCoord(q, r);
            // A lesson brought by the tile before must be finished before the next tap.
            ReadLessons();
            _player.Manager.SetFocusPosition(cell.WorldPosition());
            _newcomer.Wait(1);
            _player.Tap(cell);
            // Checks that the tap hit the intended cell before the tile is confirmed.
            _player.Pending.ShouldNotBeNull().GridPos.ShouldBe(cell);
            _player.Confirm();
        }
    }

    private void Win()
    {
        // Targets are asked for anew for each tile, because rewards vanish as they are collected.
        // The loop also ends when the level is lost, so completion is checked afterwards.
        Play(() => [.. Hexes.WithFreeRewards()], until: () => _player.Manager.GameState.Value != GameStates.Game);
        _player.Session.IsComplete.Value.ShouldBeTrue();
    }

    private void Play(Func<List<Hex>> targets, Func<bool> until) => Newcomer.Repeat(() => _newcomer, () =>
    {
        ReadLessons();
        // The hand can be empty for a moment; the round then only lets time pass.
        if (_player.Hand.GetCurrentTile() is { } tile)
            Place(tile, targets());
        _newcomer.Wait(0.2f);
    }, until);

    /// <summary>Takes the best of the slots that are nearest to a target.</summary>
    private void Place(HexCoverData tile, List<Hex> targets)
    {
        // Lists the slots to keep out of the search. With slots at distances 1, 1, 2 and 3 from
        // their nearest target, the last two are listed and the best of the first two is taken.
        // Without targets nothing is listed, as Min would throw on an empty list.
        List<HexCoord> farther = targets.Count == 0 ? [] :
        [
            .. _player.Board.BoundHexes.Keys
                .GroupBy(slot => targets.Min(target => HexCoord.Distance(slot, target.HexCoord)))
                .OrderBy(static slots => slots.Key).Skip(1).SelectMany(static slots => slots),
        ];
        _player.Board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation, 1, farther).ShouldBeTrue();
        _player.Manager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false).ShouldBeTrue();
        _player.Manager.ApplyGameHexManipulation();
    }
}
