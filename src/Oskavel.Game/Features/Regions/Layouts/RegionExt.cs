using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Regions.Layouts;

public static class RegionExt
{
    /// <summary>The world position of the hex with the least total distance to the others; the first of several.</summary>
    public static Vector3 GetRegionCenter(IReadOnlyCollection<HexCoord> hexes) =>
        hexes.MinBy(hex => hexes.Sum(other => (hex - other).Position().Length())).WorldPosition();

    public static AllRegionsHexes ConvertHashSetsToAllRegionsHexes(IEnumerable<RegionInfo> regions, HexCoord startPosition) =>
        new() { StartPosition = startPosition, Regions = [.. regions] };

    /// <summary>Reads each pair as q and r.</summary>
    public static List<HashSet<HexCoord>> ConvertAllRegionsHexesToHashSets(IEnumerable<IEnumerable<Vec2Int>> regions) =>
        [.. regions.Select(ToHexes)];

    public static HashSet<HexCoord> ToHexes(IEnumerable<Vec2Int> pairs) => [.. pairs.Select(static pair => new HexCoord(pair.X, pair.Y))];
}
