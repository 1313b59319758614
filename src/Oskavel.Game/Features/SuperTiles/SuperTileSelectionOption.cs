using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>One of the super tiles that a super-part tile offers.</summary>
public sealed class SuperTileSelectionOption
{
    /// <summary>The id of the super tile.</summary>
    public string Name { get; set; } = "";

    /// <summary>The hex of its blueprint that comes to lie under the tile.</summary>
    public HexCoord RotationOrigin { get; set; }
}
