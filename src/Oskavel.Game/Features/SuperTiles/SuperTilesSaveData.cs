using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>What super tiles keep with a saved level.</summary>
public sealed class SuperTilesSaveData
{
    /// <summary>Those that have their place on the board.</summary>
    public List<SuperTileSaveData>? SuperTiles { get; set; }

    /// <summary>The kinds that were used in the level, each as often as it was.</summary>
    public List<string>? UsedKeys { get; set; }

    public GenerationChanceAccumulatorSerializedData? GenAccum { get; set; }

    /// <summary>One is finished and not paid yet, so the level can be resumed even without tiles.</summary>
    public bool IsRewardOwed { get; set; }
}
