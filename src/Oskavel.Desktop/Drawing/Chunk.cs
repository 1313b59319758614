using Oskavel.Engine.Numerics;

namespace Oskavel.Desktop.Drawing;

/// <summary>Things with one look that stand still near each other, joined into one piece of geometry.</summary>
internal sealed class Chunk(ChunkKey key)
{
    public ChunkKey Key { get; } = key;
    public List<(Item Item, int Part)> Members { get; } = [];
    public GeometryRange Range { get; set; }
    public Bounds Bounds { get; set; } = Bounds.Empty;

    /// <summary>A member was added or removed since the geometry was built.</summary>
    public bool IsOld { get; set; }
}
