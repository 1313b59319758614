using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;

namespace Oskavel.Showcase.Scenes;

/// <summary>Lays tiles of a biome on a table in the biome's light.</summary>
internal sealed class LandscapeTable
{
    private static readonly Material Earth = new("Landscape");

    private readonly BiomeTypes _biome;
    private readonly CoversManager _covers;
    private readonly Scene _scene;
    private readonly Mesh _body;

    public LandscapeTable(Runtime runtime, BiomeTypes biome)
    {
        (_biome, _scene) = (biome, runtime.World.Scene);
        _covers = _scene.Add("Covers").Add<CoversManager>();
        var body = new MeshBuilder { Color = Color.Parse("9A6F4E") };
        for (int side = 0; side < 6; side++)
            TileShape.AddBand(body, side, (0.994f, -0.07f), (0.97f, -TileShape.Depth));
        _body = body.Build("Body");
    }

    public Camera Look(float distance, float pitch, Vector3 at = default, float yaw = 0, float fieldOfView = 30)
    {
        SceneObject sun = _scene.Add("Sun");
        sun.LocalEuler = new Vector3(42, 130, 0);
        sun.Add<Light>();
        SceneObject eye = _scene.Add("Camera");
        eye.LocalEuler = new Vector3(pitch, yaw, 0);
        eye.Position = at - eye.Forward * distance;

        var table = new MeshBuilder();
        const float Reach = 60, Height = -TileShape.Depth;
        table.Face(new Vector3(-Reach, Height, -Reach), new Vector3(-Reach, Height, Reach), new Vector3(Reach, Height, Reach), new Vector3(Reach, Height, -Reach));
        Miniatures.Add(_scene.Add("Table"), table.Build("Table"), Miniatures.Table).Get<MeshRenderer>()!.CastsShadow = false;
        return eye.Add<Camera>(camera => (camera.Background, camera.FieldOfView, camera.Haze) = (Color.Parse("CFE3E1"), fieldOfView, 0.3f));
    }

    /// <summary>Puts down a tile with covers over the sides of their patterns.</summary>
    public SceneObject Lay(Vector3 position, params ReadOnlySpan<(CoverTypes Cover, byte Pattern, int Level)> pieces)
    {
        SceneObject tile = _scene.Add("Tile");
        tile.Position = position;
        Miniatures.Add(tile, _body, Earth);
        foreach ((CoverTypes type, byte pattern, int level) in pieces)
        {
            ITemplate<Cover>? template = _covers.GetCoverByPattern(
                _biome, type, CoverRarityTypes.Common, pattern, level, level, CoverShapeTypes.Solid, isBaseShape: true);
            template?.Create(tile, cover =>
            {
                HexExt.IsPatternsMatch(pattern, cover.GetPattern(), out int turn);
                cover.Object.LocalEuler = new Vector3(0, HexExt.SextantRotationToEuler(turn), 0);
            }).SetPlace(HexPlaces.Field);
        }

        return tile;
    }
}
