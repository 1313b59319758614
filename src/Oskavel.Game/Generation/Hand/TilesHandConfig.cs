namespace Oskavel.Game.Generation.Hand;

public sealed class TilesHandConfig
{
    /// <summary>The tiles that a full hand has.</summary>
    public int TilesCount { get; set; } = 3;
}
