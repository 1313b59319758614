using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.Art.SuperTiles;

/// <summary>
/// The building of one blueprint; its class is named after the blueprint's id, in the namespace of its biome. One terrace covers all
/// its land hexes. Hexes lie 1.73 apart along x; (0, -1) and (1, -1) lie in front of (0, 0), to the left and the right.
/// Each moving part costs a draw call, so prefer what the shader moves: banners, smoke and birds.
/// </summary>
internal abstract partial class SuperBuilding : LandmarkModel
{
    // Above the hills and crops of every cover.
    private const float TerraceHeight = 0.11f;
    private const float TerraceMargin = 0.07f;

    private readonly List<HexCoord> _hexes = [];
    private SuperTileConfig _blueprint = null!;

    /// <summary>Returns null for a blueprint that has no building.</summary>
    public static SuperBuilding? Of(BiomeTypes biome, SuperTileConfig blueprint) =>
        typeof(SuperBuilding).Assembly.GetType(
            $"{typeof(SuperBuilding).Namespace}.{biome}.{blueprint.UniqId.Replace("_", "", StringComparison.Ordinal)}",
            throwOnError: false, ignoreCase: true) is { } type
            ? (SuperBuilding?)Activator.CreateInstance(type)
            : null;

    /// <summary>The piece of each hex, placed in the blueprint's frame.</summary>
    public Dictionary<HexCoord, LandmarkPart> BuildPieces(SuperTileConfig blueprint, Palette palette)
    {
        _blueprint = blueprint;
        return Build(palette).Children.Zip(_hexes).ToDictionary(pair => pair.Second, pair => pair.First);
    }

    /// <summary>
    /// Adds the piece that lights up with a hex.
    /// Its origin is the middle of the hex, on the terrace or the water; it may reach into other hexes.
    /// </summary>
    protected void On(int q, int r, Action sculpt)
    {
        var hex = new HexCoord(q, r);
        _hexes.Add(hex);
        Piece(hex.WorldPosition() + Vector3.UnitY * (IsLand(hex) ? TerraceHeight : GroundStyle.LakeLevel), () =>
        {
            if (IsLand(hex))
                AddTerrace(hex);
            sculpt();
        });
    }

    /// <summary>Adds one stretch of what runs around the terrace. It lies along x, with the outside in front.</summary>
    protected virtual void AddRim(float length) => Box(0, 0, 0, length + 0.02f, 0.035f, 0.05f, Paints.White);

    /// <summary>Adds a landmark whose floor would otherwise lie in the plane of the terrace.</summary>
    protected void IncludeRaised(LandmarkModel landmark)
    {
        using (At(0, 0.025f, 0))
            Include(landmark);
    }

    private bool IsLand(HexCoord hex) => _blueprint.GetCoverType(hex) is not (CoverTypes.None or CoverTypes.Water);

    private void AddTerrace(HexCoord hex)
    {
        Vector3[] corners = [.. Enumerable.Range(0, 6).Select(side => CornerBetween(HexCoord.NeighborVector(side), HexCoord.NeighborVector(side + 1)))];
        CoverTypes cover = _blueprint.GetCoverType(hex);
        Sheet(cover == CoverTypes.Field ? Palette.RipeCrop : GroundStyle.Of(cover, Palette).Color, [.. corners]);
        for (int side = 0; side < 6; side++)
        {
            if (IsLand(hex + HexCoord.NeighborVector(side)))
                continue;

            Vector3 from = corners[(side + 5) % 6], to = corners[side], middle = (from + to) / 2;
            using (At(middle.X, 0, middle.Z, yaw: -90 - 60 * side))
            {
                Box(0, -TerraceHeight, 0, Vector3.Distance(from, to) + 0.03f, TerraceHeight - 0.002f, 0.06f, Paints.Stone);
                AddRim(Vector3.Distance(from, to));
            }
        }

        // Where the lines of two sides meet; their normals are 60 degrees apart.
        Vector3 CornerBetween(HexCoord one, HexCoord next) =>
            (Vector3.Normalize(one.WorldPosition()) * (Reach(one) - Reach(next) / 2)
             + Vector3.Normalize(next.WorldPosition()) * (Reach(next) - Reach(one) / 2)) / 0.75f;

        float Reach(HexCoord step) => TileEdge.ToSide - (IsLand(hex + step) ? 0 : TerraceMargin);
    }
}
