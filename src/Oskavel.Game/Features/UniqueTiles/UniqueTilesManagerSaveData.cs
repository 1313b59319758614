using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>What unique tiles keep with a saved level.</summary>
public sealed class UniqueTilesManagerSaveData
{
    public GenerationChanceAccumulatorSerializedData? GenAccumData { get; set; }

    /// <summary>The unique tiles that were unlocked in the level.</summary>
    public int UniqueUnlockedTilesCounter { get; set; }
}
