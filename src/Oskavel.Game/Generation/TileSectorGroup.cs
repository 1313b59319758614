namespace Oskavel.Game.Generation;

/// <summary>Sectors of a tile that belong together.</summary>
public sealed class TileSectorGroup
{
    public List<int> Indexes { get; set; } = [];

    /// <summary>The sides of the tile that they cover.</summary>
    public byte ToPattern() => (byte)Indexes.Where(index => index is >= 0 and < 6).Aggregate(0, (pattern, index) => pattern | 1 << index);
}
