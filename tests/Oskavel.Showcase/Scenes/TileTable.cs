/*
 * Loads the game's own scene contents, switches off what would start a level or move the camera,
 * and hands out the board, hand and managers for showcase scenes to build on. The constructor does
 * the whole setup, from loading to the table top. Tile and AddName work on what it has found;
 * AddName takes the camera's rotation at the moment of the call, so a later turn of the camera
 * leaves the names as they are.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>A table in the evening sun with the game's board on it.</summary>
internal sealed class TileTable
{
    private const BiomeTypes Biome = BiomeTypes.Standard;
    private const float Pitch = 50;
    private const float FieldOfView = 14;

    private static readonly Color Ink = Color.Parse("4A3F3A");

    private readonly Scene _scene;

    /// <param name="width">How much of the table is seen at least from left to right.</param>
    /// <param name="depth">And from front to back.</param>
    public TileTable(Runtime runtime, float width, float depth)
    {
        World world = runtime.World;
        string name = world.Scene.Name;
        // The current scene is defined again under its own name, now with the game's contents, and
        // loaded. The lookups below need this done first, and callers should add their own objects
        // only after creating the table.
        world.Define(name, GameScene.Contents);
        world.Load(name);
        (Manager, Covers) = (world.Require<GameManager>(), world.Require<CoversManager>());
        (Hand, Board) = (world.Require<TilesHand>(), world.Require<GridBehaviour>());

        // No level begins by itself here, and the camera stays where it is put.
        Manager.Enabled = false;
        world.Require<CameraViewBlend>().Enabled = false;

        _scene = world.Scene;
        Camera = world.Require<CameraController>().GetCamera()!;
        // Turns the wanted width into the height the view has when that width just fits: 19.09 on
        // a 1600 by 900 screen gives 10.74.
        PlaceCamera(width / runtime.Screen.Width * runtime.Screen.Height, depth);
        AddTable();
    }

    public Camera Camera { get; }
    public GameManager Manager { get; }
    public CoversManager Covers { get; }
    public TilesHand Hand { get; }
    public GridBehaviour Board { get; }

    /// <summary>A tile of pieces that follow one another from side 0 on.</summary>
    public HexCoverData Tile(CoverRarityTypes rarity, HexStates state, params ReadOnlySpan<(CoverTypes Cover, int Sides)> pieces)
    {
        List<CoverElement> elements = [];
        int first = 0;
        foreach ((CoverTypes cover, int sides) in pieces)
        {
            // A piece begins at side first: pieces of 3, 2 and 1 sides begin at 0, 3 and 5. The
            // sum is not checked here, so the caller has to make the counts add up to six.
            byte pattern = HexExt.RotatePattern(HexExt.GetBytePattern(sides), first);
            Cover template = Covers.GetCoverByPattern(
                Biome, cover, CoverRarityTypes.Common, pattern, 0, 0, CoverShapeTypes.Solid, isBaseShape: true)!.Prototype;
            // The template's own pattern may lie on other sides than the wanted one. The match
            // gives the rotation between the two, which is stored next to the wanted pattern.
            HexExt.IsPatternsMatch(pattern, template.GetPattern(), out int rotation);
            elements.Add(new CoverElement
            {
                BiomeType = Biome,
                CoverType = cover,
                CoverName = template.GroupName,
                Pattern = pattern,
                Rotation = rotation,
            });
            first += sides;
        }

        return new HexCoverData(Biome, rarity, CoverShapeTypes.Solid, elements) { HexState = state };
    }

    public void AddName(Vector3 position, string name)
    {
        UiNode node = _scene.Add(new UiNode("Name"));
        node.Position = position;
        node.Rotation = Camera.Object.Rotation;
        node.LocalScale = new Vector3(0.011f);
        node.Size = new Vector2(300, 40);
        node.Add<Canvas>(canvas => canvas.PixelsPerUnit = 1);
        node.Add<Label>(label =>
        {
            label.Text = name;
            label.FontSize = 24;
            label.Color = Ink;
            label.Align = Align.Center;
        });
    }

    private void PlaceCamera(float height, float depth)
    {
        // Looking down at 50 degrees shortens the depth by sin 50 = 0.766, so 14.52 becomes 11.12.
        // Taking the larger value makes both width and depth fit.
        float seen = MathF.Max(height, depth * MathF.Sin(Pitch * Rotations.DegreesToRadians));
        SceneObject eye = Camera.Object;
        eye.Euler = new Vector3(Pitch, 0, 0);
        // Steps back from the origin until that height fills the field of view: 11.12 / 2 / tan 7
        // degrees is about 45.3.
        eye.Position = -eye.Forward * (seen / 2 / MathF.Tan(FieldOfView / 2 * Rotations.DegreesToRadians));
        (Camera.FieldOfView, Camera.Haze) = (FieldOfView, 0);
    }

    private void AddTable()
    {
        const float Reach = 60;
        var table = new MeshBuilder();
        // Lies one tile depth below height 0, the height at which tiles are put.
        table.Face(
            new Vector3(-Reach, -TileShape.Depth, -Reach), new Vector3(-Reach, -TileShape.Depth, Reach),
            new Vector3(Reach, -TileShape.Depth, Reach), new Vector3(Reach, -TileShape.Depth, -Reach));
        _scene.Add("Table").AddMesh(table.Build("Table"), Miniatures.Table, castsShadow: false);
    }
}
