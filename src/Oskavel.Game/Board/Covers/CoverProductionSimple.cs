namespace Oskavel.Game.Board.Covers;

/// <summary>The cover of a simple production tile, which asks for templates of exactly this class.</summary>
public sealed class CoverProductionSimple : Cover
{
    /// <summary>How high the building's yard lies above the tile. Its road begins there.</summary>
    public float YardHeight { get; init; }
}
