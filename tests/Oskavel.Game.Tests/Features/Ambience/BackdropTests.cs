/*
 * Looks at the scenery below the board: isles, clouds and mist, and the colours of the session
 * environment. The tests start a session, move the camera or place tiles, step long enough for
 * things to settle, and then inspect the meshes under the "Backdrop" object. Colour tests go
 * through the remote settings instead and ask the configuration directly.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Ambience;

public sealed class BackdropTests : IDisposable
{
    private readonly TestGame _game = new();

    private World World => _game.Runtime.World;

    /// <summary>
    /// Searched anew on each use, because a new session or a grown board may have changed the
    /// pieces.
    /// </summary>
    private List<MeshRenderer> Pieces => World.Require<SessionEnvironment>().Object.Child("Backdrop")!.GetAllInChildren<MeshRenderer>();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Every_biome_shows_isles_and_clouds_from_every_side_and_all_below_the_land(int width, int height)
    {
        GameManager manager = _game.StartFirstLevel(new StartConditions { Window = (width, height) }).Require<GameManager>();
        CameraController controller = World.Require<CameraController>();
        foreach (BiomeTypes biome in Enum.GetValues<BiomeTypes>().Where(BiomeFiles.Exists))
        {
            // The generation rule is taken over from the running session, so only the biome
            // matters from round to round.
            var setup = new SessionSetup { Biome = biome, GenerationRule = manager.Session.Value!.GenerationRule, Tiles = 9, ScoreToWin = 99 };
            Task start = manager.StartSession(setup, CancellationToken.None);
            _game.StepUntil(() => start.IsCompleted);
            // Each entry is a turn in degrees, a zoom from 0 to 1 and a distance along both X and
            // Z. The last one checks that the scenery also reaches land 700 units out.
            foreach ((float turn, float zoom, float far) in new[] { (0f, 0f, 0f), (130, 1, 0), (250, 0.5f, 700) })
            {
                // The bounds are stretched to the far point before the camera is sent there, as if
                // the board had grown that far.
                World.Require<GridBehaviour>().BoundsEncapsulate(new Vector3(far, 0, far));
                controller.SetCameraRotation(turn);
                controller.SetZoom(zoom);
                manager.SetFocusPosition(new Vector3(far, 0, far));
                // Twenty steps of 0.25 seconds give camera and scenery five seconds to arrive.
                _game.Step(20, 0.25f);

                // The mesh bounds are moved into world space first, so the highest point of the
                // placed piece counts and not its origin.
                Pieces.ShouldAllBe(piece => piece.Mesh!.Bounds.Transform(piece.ToWorld).Max.Y < -TileShape.Depth && !piece.CastsShadow);
                List<string> near = [.. Pieces.Where(piece => IsInOrNearView(controller.GetCamera()!, piece)).Select(piece => piece.Mesh!.Name)];
                near.ShouldContain("Isle", $"{biome} at {turn}");
                near.ShouldContain("Cloud", $"{biome} at {turn}");
            }
        }
    }

    [Fact]
    public void Mist_spreads_under_every_slot_and_then_a_frame_allocates_nothing()
    {
        _game.StartFirstLevel(new StartConditions { Settings = "\"game_flying_decor_enable\": 1" });
        var player = new Player(_game);
        for (int tile = 0; tile < 3; tile++)
            player.PlaceWell();
        _game.Step(60, 0.25f);

        Mesh mist = FindMist();
        // Finds the first mist vertex that falls into the slot's hex and wants it fully opaque.
        // With no such vertex, the index is -1 and the lookup throws, so a gap in the mist fails
        // the test as well.
        foreach (HexCoord slot in player.Board.BoundHexes.Keys)
            mist.Colors[Array.FindIndex(mist.Positions, point => HexCoordExt.GridPosFromWorld(point) == slot)].A.ShouldBe(1);
        World.Require<ParticleBoundsExtender>().ParticleSystem!.Object.IsActive.ShouldBeTrue();
        // Measured only after 15 seconds of settling, when the mist has finished spreading.
        _game.MemoryTaken(frames: 30).ShouldBe(0);

        int vertices = mist.Positions.Length;
        World.Require<GameManager>().StartLevel(LevelTypes.Main, 0, "");
        _game.StepUntil(() => player.Board.GameHexes.Count == 0 && player.Board.BoundHexes.Count == 1);
        _game.Step(2);
        // The restarted board has one slot, so its mist must be smaller than before but not empty.
        // FindMist is called again to get the current mesh.
        FindMist().Positions.Length.ShouldBeInRange(1, vertices - 1);

        Mesh FindMist() => Pieces.Single(piece => piece.Mesh!.Name == "Mist").Mesh!;
    }

    /// <summary>
    /// In the first case an empty entry for biome 3 must not hide the later one that has a colour.
    /// In the second, biome 4 has no colours and keeps the built-in one. The cut-off third text
    /// also falls back, with one error.
    /// </summary>
    [Theory]
    [InlineData("""[{'Biome':3,'Colors':[]},{'Biome':3,'Colors':[{'Type':0,'Color':'102030'}]}]""", 3, "102030", 0)]
    [InlineData("""[{'Biome':3,'Colors':[{'Type':0,'Color':'102030'}]},{'Biome':4}]""", 4, "A9D5DC", 0)]
    [InlineData("""[{'Biome':3,""", 3, "A9D5DC", 1)]
    public void A_remote_colour_wins_for_its_biome_and_a_broken_text_is_reported_once(string text, int biome, string color, int errors)
    {
        // The override is JSON inside a JSON string, so its quotes must be escaped. Single quotes
        // keep the test data readable until then.
        _game.LoadGameScene(new StartConditions { Settings = $"\"session_environment_colors_override\": \"{text.Replace("'", "\\\"")}\"" });
        SessionEnvironmentConfig config = ConfigAssets.Get<SessionEnvironmentConfig>();

        config.GetColor((BiomeTypes)biome, LevelTypes.Main, SessionColorTypes.CameraBackground).ToHex().ShouldBe(color);
        // An unknown level type yields magenta. This second lookup also shows that the broken text
        // is not reported again.
        config.GetColor((BiomeTypes)biome, (LevelTypes)99, SessionColorTypes.BoundHexPin).ToHex().ShouldBe("FF00FF");
        _game.TakeErrors().Count.ShouldBe(errors);
    }

    private static bool IsInOrNearView(Camera camera, MeshRenderer piece) =>
        camera.WorldToViewport(piece.Object.Position) is { X: > -0.2f and < 1.2f, Y: > -0.1f and < 1.1f };
}
