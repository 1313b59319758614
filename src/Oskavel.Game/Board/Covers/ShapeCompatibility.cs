namespace Oskavel.Game.Board.Covers;

/// <summary>The shapes that the other pieces of a tile may have when it is built on a base shape.</summary>
public sealed class ShapeCompatibility
{
    public CoverShapeTypes BaseShape { get; set; }
    public IReadOnlyList<CoverShapeTypes> CompatibleShapes { get; set; } = [];
}
