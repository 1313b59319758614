/*
 * Does the laying for the scenes with tiles: it puts tiles, covers, borders and corners of one
 * biome into the scene of the runtime. The constructor adds the CoversManager, and the other
 * methods ask it for the template that fits and create that at the right place. Look adds the
 * camera and the surroundings of the biome, so a scene calls it once. Where the biome has no
 * template for a border, a corner or a piece, it is left out.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Levels;

namespace Oskavel.Showcase.Scenes;

/// <summary>Lays tiles of a biome on a table in the biome's light.</summary>
internal sealed class LandscapeTable
{
    private readonly BiomeTypes _biome;
    private readonly CoversManager _covers;
    private readonly Scene _scene;

    public LandscapeTable(Runtime runtime, BiomeTypes biome)
    {
        (_biome, _scene) = (biome, runtime.World.Scene);
        _covers = _scene.Add("Covers").Add(new CoversManager { ArtOf = BiomeArt.Of });
    }

    public Camera Look(float distance, float pitch, Vector3 at = default, float yaw = 0, float fieldOfView = 30)
    {
        SceneObject eye = _scene.Add("Camera");
        // The turn has to be set before the position, because Forward follows from it. The eye
        // then moves back from the point it looks at by the distance.
        eye.LocalEuler = new Vector3(pitch, yaw, 0);
        eye.Position = at - eye.Forward * distance;

        BiomeConfig config = _covers.Config.GetBiomeConfig(_biome)!;
        BiomeArt.Of(_biome)!.Environment.Create();
        return eye.Add(new Camera
        {
            Background = config.GetBackgroundColor(LevelTypes.Main),
            FieldOfView = fieldOfView,
            Haze = 0.35f,
        });
    }

    /// <summary>What the biome has to stand on the first cover and face the second one.</summary>
    public void AddBorder(HexCoord hex, int side, CoverTypes from, CoverTypes to)
    {
        if (_covers.GetBorderPrefab(_biome, from, to)?.Create() is not { } border)
            return;
        Vector2 outwards = HexCoord.GetSectorDirection(side);
        // 0.8660254 is half the root of 3, the distance from the middle of a hexagon with sides of
        // 1 to the middle of a side. Border pieces thus stand on the seam.
        border.Object.Position = (hex.Position() + outwards * 0.8660254f).ConvertToVector3();
        // Sides are 60 degrees apart, and the turn goes down as they go up: side 0 gives 90, side
        // 1 gives 30 and side 3 gives -90, the opposite of side 0.
        border.Object.LocalEuler = new Vector3(0, 90 - 60 * side, 0);
    }

    /// <summary>
    /// The six covers in around must come in the order of the three tiles at the corner, two from
    /// each, as the scheme is made from them as they stand.
    /// </summary>
    public void AddCorner(HexCoord hex, int corner, CoverTypes[] around)
    {
        ITemplate<Intersection>? template = _covers.GetIntersectionPrefab(_biome, isInternal: false, new CoverScheme(around, []), out _);
        if (template != null)
            template.Create().Object.Position = hex.Corner(corner).ConvertToVector3();
    }

    /// <summary>Puts down a tile with covers over the sides of their patterns.</summary>
    public SceneObject Lay(Vector3 position, params ReadOnlySpan<(CoverTypes Cover, byte Pattern, int Level)> pieces)
    {
        SceneObject tile = _scene.Add("Tile");
        tile.Position = position;
        Miniatures.Add(tile, TileBody.Classic, Miniatures.Solid);
        foreach ((CoverTypes type, byte pattern, int level) in pieces)
        {
            // One template serves all turns of a pattern, so it may come with its sides elsewhere
            // than asked for.
            ITemplate<Cover>? template = _covers.GetCoverByPattern(
                _biome, type, CoverRarityTypes.Common, pattern, level, level, CoverShapeTypes.Solid, isBaseShape: true);
            template?.Create(tile, cover =>
            {
                // Compares the wanted pattern with that of the cover to find the turn between
                // them, in steps of a sixth. Without it a cover would lie over the wrong sides of
                // the tile.
                HexExt.IsPatternsMatch(pattern, cover.GetPattern(), out int turn);
                cover.Object.LocalEuler = new Vector3(0, HexExt.SextantRotationToEuler(turn), 0);
            }).SetPlace(HexPlaces.Field);
        }

        return tile;
    }

    /// <summary>
    /// Lays a bare tile and stands a production building on it. The name of the group is looked up
    /// first, and the level then picks the prefab within that group. There must be one, as a
    /// missing prefab is not skipped here as it is in Lay.
    /// </summary>
    public Cover LayProduction(Vector3 position, CoverTypes cover, int level)
    {
        string? group = _covers.GetCoverName(_biome, cover, 6, CoverRarityTypes.Production, typeof(CoverProductionSimple));
        return _covers.GetCoverPrefab(_biome, group, level)!.Create(Lay(position));
    }
}
