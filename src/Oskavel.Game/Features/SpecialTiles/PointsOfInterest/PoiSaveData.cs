namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>What points of interest keep with a saved level, besides those on its board.</summary>
public sealed class PoiSaveData
{
    /// <summary>The number of placed tiles when one came last.</summary>
    public int SpawnTurn { get; set; }
}
