/*
 * Holds a region's state, price and hexes as plain settable values; Hexes can be null, so check it
 * before use.
 */
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Regions;

/// <summary>How one region is saved.</summary>
public sealed class RegionData
{
    public bool IsUnlocked { get; set; }
    public int UnlockPrice { get; set; }
    public List<Vec2Int>? Hexes { get; set; }
}
