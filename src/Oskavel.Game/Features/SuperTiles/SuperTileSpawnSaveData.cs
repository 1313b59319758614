using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Older levels keep the chance of super tiles here. It is only read.</summary>
public sealed class SuperTileSpawnSaveData
{
    public GenerationChanceAccumulatorSerializedData? GenAccumData { get; set; }
}
