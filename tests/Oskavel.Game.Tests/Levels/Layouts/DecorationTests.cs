/*
 * Plays levels whose layouts put tiles on the board before the player does, and checks their fall,
 * their covers, their heights and the lesson that explains them. Each test starts the game with
 * its own conditions and then starts a level, either through Play or through StartUntilTilesFall,
 * which stops while the tiles are still on their way. What the tests see comes from the board's
 * tiles, the events of LevelDecorationManager and the places of things on the screen. One test
 * needs no level and corrects covers directly on data read from JSON.
 */
using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.Hud;
using R3;

namespace Oskavel.Game.Tests.Levels.Layouts;

public sealed class DecorationTests : IDisposable
{
    /// <summary>
    /// Level ids count from zero.
    /// </summary>
    private const int GhostTownLevel = 7, HarbourLevel = 17, CaravanLevel = 28;

    private readonly TestGame _game = new();
    private readonly Player _player;

    public DecorationTests() => _player = new Player(_game);

    /// <summary>
    /// Looked up anew at each use, because the constructor makes the player before a test has
    /// started the game.
    /// </summary>
    private LevelDecorationManager Decoration => _player.World.Require<LevelDecorationManager>();
    private IEnumerable<GameHex> Tiles => _player.Board.GameHexes.Select(entry => entry.Value);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void The_ghost_town_falls_tile_by_tile_in_full_view_and_then_the_level_begins(int width, int height)
    {
        _game.StartFirstLevel(new StartConditions { Window = (width, height) });
        // Both subscriptions are made before the level starts, so the list holds the events in the
        // order in which they came.
        List<string> events = [];
        Decoration.OnHexesAddedAsObservable().Subscribe(places => events.Add($"{places.Count} added"));
        Decoration.OnZoomBackIn().Subscribe(_ => events.Add("zoomed in"));
        StartUntilTilesFall(GhostTownLevel);

        // The tiles come down one after the other: after 1.6 seconds four of the seven are below
        // 0.2, and 0.7 seconds later all of them are, while the level is still in LevelStart.
        _game.Play(1.6f);
        Tiles.Count(tile => tile.Object.Position.Y < 0.2f).ShouldBe(4);
        _game.Play(0.7f);
        _player.Manager.GameState.Value.ShouldBe(GameStates.LevelStart);
        foreach (GameHex tile in Tiles)
        {
            tile.Object.Position.Y.ShouldBe(0, 0.2f);
            // Full view means at least 40 pixels from each edge of the window, in landscape as
            // well as in portrait.
            _player.PointOf(tile.Object.Position).X.ShouldBeInRange(40, width - 40);
            _player.PointOf(tile.Object.Position).Y.ShouldBeInRange(40, height - 40);
        }

        // Taken while the camera is still drawn back, to be compared with its height after the
        // zoom.
        float farthest = _player.World.Require<CameraController>().HeightAtRest;
        _game.Play(1.4f);
        // The seven tiles are announced by one event and not by seven, and only then does the
        // camera return.
        events.ShouldBe(["7 added", "zoomed in"]);
        _player.World.Require<CameraController>().HeightAtRest.ShouldBeLessThan(farthest - 1);
        _player.Session.GetCustomData()[GameKeys.LevelDecorKey].ShouldBe("GhostTown");
        // A tile can be placed, so the level has really begun.
        _player.PlaceWell();
    }

    [Fact]
    public void A_level_that_is_left_while_its_tiles_fall_does_not_reach_into_the_next_one()
    {
        _game.StartFirstLevel();
        int events = 0;
        Decoration.OnHexesAddedAsObservable().Subscribe(_ => events++);
        Decoration.OnZoomBackIn().Subscribe(_ => events++);
        StartUntilTilesFall(GhostTownLevel);
        Play(0);
        // Four seconds outlast the whole opening, which takes at most 1.6 + 0.7 + 1.4 = 3.7
        // seconds in the test above. Anything left over from the abandoned level would have shown
        // by then.
        _game.Play(4);

        // The count also covers the time before leaving: tiles exist on the board some time before
        // OnHexesAdded is raised, and StartUntilTilesFall returns in between.
        events.ShouldBe(0);
        Tiles.ShouldBeEmpty();
    }

    [Fact]
    public void A_remote_layout_takes_the_covers_of_the_level_and_stays_as_it_was_for_the_next()
    {
        const string Layouts = """
            { "GhostTown": { "DecorationData": { "GameCells": [
              { "Type": 0, "GridPosX": 2, "GridPosY": 0, "VisibilityDistance": 1, "CoverData": { "Covers": [{ "CoverType": "Swamp", "Pattern": 63 }] } },
              { "Type": 0, "GridPosX": 3, "GridPosY": 0 }
            ] } } }
            """;
        // The setting holds the layout as text, so JsonConvert.ToString quotes and escapes the
        // JSON to fit it into the JSON of the settings.
        _game.StartFirstLevel(new StartConditions { Settings = $"\"game_level_manager_predefines\": {JsonConvert.ToString(Layouts)}" });
        LevelPredefineData remote = _player.World.Require<LevelsManager>().GetPredefineDataByKey("GhostTown")!;
        // The layout is kept as text because the object itself is shared: a change made while the
        // level is set up would show in both references and go unnoticed.
        string before = Json.Write(remote);
        StartUntilTilesFall(GhostTownLevel);

        GameHex tile = Tiles.ShouldHaveSingleItem();
        tile.Object.Position.Y.ShouldBe(0, 0.01f);
        // The layout asks for Swamp, but the tile must carry a cover from the level's own
        // generation rule, in the biome of the session.
        CoverElement piece = tile.HexCoverData!.ToCoverData().Covers!.Single()!;
        _player.Session.GenerationRule.GetCoversList().ShouldContain(piece.CoverType);
        piece.BiomeType.ShouldBe(_player.Session.Biome.Value);
        Json.Write(remote).ShouldBe(before);
    }

    [Theory]
    [InlineData("Field Sand Mystic", "Field Forest", "Field Forest Mystic")]
    [InlineData("Field Empty", "Field Forest", "Field Empty")]
    [InlineData("Field Sand", "Field", "Field")] // The sand becomes None, which is placed as a plain.
    public void Covers_that_a_level_lacks_become_ones_that_the_decoration_does_not_use(string layout, string level, string expected)
    {
        // In the first case the level has Field and Forest. Field stays, Sand is lacking and
        // becomes Forest, the one cover of the level that the layout does not use yet, and Mystic
        // stays although the level does not list it. Empty stays in the same way in the second
        // case.
        IEnumerable<string> cells = layout.Split(' ').Select(cover => $$"""{ "Type": 0, "CoverData": { "Covers": [{ "CoverType": "{{cover}}" }] } }""");
        DecorationData decoration = Json.Read<DecorationData>($$"""{ "GameCells": [{{string.Join(',', cells)}}] }""")!;
        // The covers are corrected in the decoration passed in, which is why the result is read
        // from the same object.
        LevelDecorationManagerConfig.TryCorrectCoversOnDecorData(decoration, [.. level.Split(' ').Select(Enum.Parse<CoverTypes>)]);

        string.Join(' ', decoration.GetDecorDataCovers()).ShouldBe(expected);
    }

    [Fact]
    public void A_chosen_decoration_serves_one_level_whose_layout_has_no_tiles_and_none_while_the_feature_is_off()
    {
        _game.StartFirstLevel();
        _player.World.Require<NavMeshQuestManager>().SetEnable(false, devLockState: false); // The harbour's own tiles would be counted.
        // Each decoration is set anew before its level, since a choice is used up by one start.
        // The level after the loop shows this: the same harbour, with nothing chosen, has no
        // tiles.
        foreach (DecorationData decoration in Decoration.Config.GetDecorList())
        {
            Decoration.SetDecorationData(decoration);
            Play(HarbourLevel);
            Tiles.Count().ShouldBe(decoration.Hexes.Count);
        }

        Play(HarbourLevel);
        Tiles.ShouldBeEmpty();
        Decoration.SetEnable(false, devLockState: false);
        // This level has tiles in its own layout, so an empty board shows that the switch stops
        // those too and not just chosen ones.
        Play(GhostTownLevel);
        Tiles.ShouldBeEmpty();
    }

    [Fact]
    public void What_is_called_a_village_is_one_also_where_supplies_lie_nearer()
    {
        _game.StartFirstLevel(new StartConditions { Settings = Newcomer.LessonsOn, Stored = store => store.SetInt(GameKeys.Progress, CaravanLevel) });
        // All lessons but the one under test are marked as done, so that no other can come first.
        _player.World.CompleteLessons(static step => step is not PredefineTilesTutorialStep);
        _player.Manager.StartLevel(LevelTypes.Main, CaravanLevel, "");
        PredefineTilesTutorialStep step = _player.World.Require<PredefineTilesTutorialStep>();
        _game.StepUntil(() => step.Started);
        _game.Play(2);

        // The light is given in fractions of the window. Multiplying by its size turns the centre
        // into pixels, the unit of PointOf, and the tile nearest to it is the one being shown.
        Vector2 light = step.GetBlackout().Light!.Value.Center * new Vector2(1280, 720);
        HexCoverData lit = Tiles.MinBy(tile => Vector2.Distance(_player.PointOf(tile.WorldPos), light))!.HexCoverData!;
        lit.GetCoverTypes().ShouldContain(CoverTypes.Town);
        // A tile with supplies may lie nearer, but the text speaks of a village, so the lit tile
        // must not hold any.
        lit.HexSuppliesData.ShouldBeNull();
    }

    [Fact]
    public void The_first_sleeping_tiles_are_explained_once_and_one_tile_beside_them_wakes_their_village()
    {
        _game.StartFirstLevel(new StartConditions
        {
            Settings = "\"game_feature_tutorial_enabled\": 1",
            Stored = store => store.SetInt(GameKeys.Progress, GhostTownLevel),
        });
        PredefineTilesTutorialStep step = _player.World.Require<PredefineTilesTutorialStep>();
        _player.World.CompleteLessons(static step => step is not PredefineTilesTutorialStep);
        _player.Manager.StartLevel(LevelTypes.Main, GhostTownLevel, "");
        _game.StepUntil(() => step.Started);
        _game.Play(2);
        _player.Manager.FocusPosition.Value.X.ShouldBe(0, 0.01f, "Everything is in view already");
        SkinnedTutorialBlackout dark = step.GetBlackout();
        // The hole is converted to fractions of the whole screen, so it can be compared with the
        // pieces of the HUD and with the tiles, whose pixels are divided by 1280 and 720 below.
        Rect light = dark.VisualRoot.RectOf(dark.Hole).In(dark.VisualRoot.Rect);
        _player.World.Require<HudLayout>().LastingPieces.ShouldNotContain(piece => piece.Overlaps(light));
        Vector2[] sleeping = [.. Tiles.Select(tile => _player.PointOf(tile.WorldPos) / new Vector2(1280, 720))];
        // Three of the sleeping tiles lie in the light, and none of them all is hidden by the text
        // panel or the portrait.
        sleeping.Count(light.Contains).ShouldBe(3);
        sleeping.ShouldNotContain(tile => step.CurrentTextBox!.Covers.Panel.Contains(tile) || step.CurrentTextBox.Covers.Portrait.Contains(tile));
        // The first text is remembered because a tap has to bring another one while the light
        // stays as wide as it was.
        string first = step.CurrentTextBox!.MainText.Text;
        _game.Tap(new Vector2(640, 100));
        _game.StepUntil(() => step.CurrentTextBox.MainText.Text != first);
        dark.VisualRoot.RectOf(dark.Hole).In(dark.VisualRoot.Rect).Width.ShouldBe(light.Width, 0.01f, "The light stays on the village");
        // The remaining texts are tapped away, however many there are, with 20 rounds as the
        // limit.
        TestGame.RepeatUntil(() => step.Completed, () =>
        {
            _game.Play(0.5f);
            _game.Tap(new Vector2(640, 100));
        }, limit: 20);

        _game.Play(1);
        // The order matters: each tile lies next to the one before, so the row grows from the
        // centre until its last tile touches the village.
        foreach (HexCoord place in (HexCoord[])[new(0, 0), new(-1, 1), new(-2, 1)])
        {
            _player.Tap(place);
            _player.Confirm();
            _game.Play(1);
        }

        // Of the seven tiles of the layout three have woken, which leaves four in the Disable
        // state.
        Tiles.Count(tile => tile.HexState.Value == HexStates.Disable).ShouldBe(4);
        Play(GhostTownLevel);
        step.Started.ShouldBeFalse();
    }

    [Fact]
    public void Houses_of_a_layout_have_their_height_once_they_lie_whatever_is_tried_beside_them()
    {
        _game.StartFirstLevel();
        Play(GhostTownLevel);
        // The digit 1 proves that at least one piece has a height; without it the comparison at
        // the end could pass on houses that are all flat.
        string before = Levels();
        before.ShouldContain('1');

        // One tile is placed for good and a second is only tried and taken back. Neither may
        // change the houses beside them.
        _player.Tap(HexCoord.Zero);
        _player.Confirm();
        _game.Play(1);
        _player.Tap(new HexCoord(-1, 1));
        _player.Cancel();
        _game.Play(1);
        Levels().ShouldBe(before);

        // Only tiles in the Disable state are read, which leaves out the tile just placed, as it
        // would lengthen the text.
        string Levels() => string.Join(' ', Tiles.Where(static tile => tile.HexState.Value == HexStates.Disable)
            .SelectMany(static tile => tile.HexCoverData!.Elements, static (_, piece) => piece.Level));
    }

    /// <summary>
    /// Returns as soon as the first tile exists, with the fall still to come. The session's id is
    /// compared as well, so that tiles of an earlier level cannot end the wait.
    /// </summary>
    private void StartUntilTilesFall(int level)
    {
        _player.Manager.StartLevel(LevelTypes.Main, level, "");
        _game.StepUntil(() => _player.Session.Id == level && Tiles.Any());
    }

    private void Play(int level) => _player.StartLevel(LevelTypes.Main, level);
}
