namespace Oskavel.Game.Generation.Generator;

/// <summary>The feature that makes a tile. The names are stored.</summary>
public enum FeatureTypes
{
    None = 0,
    ProductionSimple = 1,
    SuperTile = 2,
    Unique = 3,
    CoverWave = 4,
    Chameleon = 5,
    MatchingReward = 6,
    Common = 7,
}
