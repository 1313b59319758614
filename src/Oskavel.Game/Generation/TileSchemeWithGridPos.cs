using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation;

/// <summary>A tile at its place in the blueprint of a super tile.</summary>
public sealed class TileSchemeWithGridPos : TileScheme
{
    public Vec2Int GridPos { get; set; }
}
