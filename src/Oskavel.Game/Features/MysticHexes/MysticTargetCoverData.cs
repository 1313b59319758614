/*
 * Holds a tile's covers, rarity and shape as data of its own: both ways to create one copy the
 * elements too, so later changes to the source's list don't reach it.
 */
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>The tile that a mystic hex turns into.</summary>
public sealed class MysticTargetCoverData
{
    public List<CoverElement> Covers { get; set; } = [];
    public CoverRarityTypes Rarity { get; set; }
    public CoverShapeTypes Shape { get; set; }

    public static MysticTargetCoverData CreateFrom(CoverData tile) =>
        new() { Covers = CopyCoverElements(tile.Covers), Rarity = tile.Rarity, Shape = tile.Shape };

    public MysticTargetCoverData Copy() => new() { Covers = CopyCoverElements(Covers), Rarity = Rarity, Shape = Shape };

    /// <summary>
    /// Null entries are dropped and a null list gives an empty one: [a, null, b] becomes copies of
    /// a and b.
    /// </summary>
    private static List<CoverElement> CopyCoverElements(IEnumerable<CoverElement?>? elements) =>
        [.. (elements ?? []).OfType<CoverElement>().Select(static element => element.Copy())];
}
