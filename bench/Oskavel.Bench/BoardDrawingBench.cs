/*
 * Builds a scene of tiles with random covers, optionally with super tiles, and measures how long
 * it takes to draw one frame of it. LayBoard runs once per combination of the parameters and ends
 * with Settle, so DrawFrame repeats on a finished scene. With IsOneMesh, JoinAll replaces the
 * separate objects by one mesh of the same parts, which shows what drawing them apart costs. It
 * finds those objects by the name "Tile".
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;

namespace Oskavel.Bench;

/// <summary>
/// A frame of a board of 300 tiles with all that stands on them, beside one of the same triangles in a single mesh. It opens
/// a window, so it needs a desktop or a virtual screen.
/// </summary>
[MemoryDiagnoser]
public class BoardDrawingBench
{
    private const int Tiles = 300;

    private static readonly CoverTypes[] Covers =
        [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town, CoverTypes.Water, CoverTypes.Plain, CoverTypes.Mountain, CoverTypes.Plantation];

    private DrawnRuntime _drawn = null!;

    [Params(false, true)]
    public bool IsOneMesh { get; set; }

    /// <summary>How many finished super tiles stand on the board as well.</summary>
    [Params(0, 20)]
    public int SuperTiles { get; set; }

    [GlobalSetup]
    public void LayBoard()
    {
        _drawn = new DrawnRuntime();
        Scene scene = _drawn.Runtime.World.Scene;
        BiomeArt art = BiomeArt.Of(BiomeTypes.Standard)!;
        art.Environment.Create();
        SceneObject eye = scene.Add("Camera");
        eye.LocalEuler = new Vector3(55, 0, 0);
        // Steps back 60 units against the view direction, so the camera looks straight at the
        // origin, around which the board lies.
        eye.Position = -eye.Forward * 60;
        eye.Add<Camera>(camera => camera.FieldOfView = 32);

        // The pattern marks three neighbouring places of six, so two such covers, one turned by
        // 180 degrees, fill a tile.
        ITemplate<Cover>[] templates = [.. art.Templates.Covers
            .Where(template => template.Prototype is { Level: 0, PatternString: "111000" } cover && Covers.Contains(cover.CoverType))];
        // The fixed seed gives the same covers with and without IsOneMesh, so both draw the same
        // triangles.
        var random = new RandomSource(1);
        for (int i = 0; i < Tiles; i++)
        {
            // Turning by the golden angle lays them out round and evenly.
            SceneObject tile = scene.Add("Tile");
            // The radius grows with the root of i, which keeps the density even: the last tile, i
            // = 299, lies about 16.5 units out before it is snapped to its hex.
            tile.Position = HexCoord.AtPosition(new Vector2(MathF.Cos(i * 2.4f), MathF.Sin(i * 2.4f)) * 1.05f * MathF.Sqrt(i * 0.83f)).WorldPosition();
            tile.AddMesh(TileBody.Classic, Surfaces.Solid);
            templates[random.Range(0, templates.Length)].Create(tile);
            templates[random.Range(0, templates.Length)].Create(tile).Object.LocalEuler = new Vector3(0, 180, 0);
        }

        IReadOnlyList<SuperTileConfig> blueprints = SuperTilesConfig.Read(BiomeTypes.Standard).SuperTileConfigs;
        for (int i = 0; i < SuperTiles; i++)
        {
            // Named "Tile" too, so that JoinAll takes it in. The blueprints repeat when there are
            // fewer than SuperTiles.
            SuperTileView view = SuperTileView.CreatePreview(scene.Add("Tile"), BiomeTypes.Standard, blueprints[i % blueprints.Count]);
            // Rows of five, 4 apart in the first coordinate and 3 in the second: i = 7 gives (0,
            // -2), and i = 19 gives (8, 4).
            view.Object.Position = new HexCoord(i % 5 * 4 - 8, i / 5 * 3 - 5).WorldPosition();
        }

        if (IsOneMesh)
            JoinAll(scene);
        _drawn.Settle();
    }

    [GlobalCleanup]
    public void Close() => _drawn.Dispose();

    [Benchmark]
    public void DrawFrame() => _drawn.DrawFrame();

    private static void JoinAll(Scene scene)
    {
        var builder = new MeshBuilder();
        Material? material = null;
        // The list is a copy, because destroying a tile changes the roots during the loop.
        foreach (SceneObject tile in scene.Roots.Where(root => root.Name == "Tile").ToList())
        {
            foreach (MeshRenderer part in tile.GetAllInChildren<MeshRenderer>())
            {
                // The first part's material serves for the whole mesh.
                material ??= part.Material;
                // Has to be set before each Add, as it carries the part's own place into the
                // shared mesh.
                builder.Place = part.ToWorld;
                builder.Add(part.Mesh!);
            }

            tile.Destroy();
        }

        scene.Add("Board").AddMesh(builder.Build("Board"), material!);
    }
}
