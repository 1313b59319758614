namespace Oskavel.Game.Generation.Generator;

/// <summary>The ways to make common tiles.</summary>
public enum GeneratorTypes
{
    /// <summary>From a list of whole tiles.</summary>
    Predefined = 0,

    /// <summary>By the rule of the level.</summary>
    Classic = 1,

    /// <summary>By settings of its own.</summary>
    Creative = 2,

    Jan2024 = 3,
    Random = 4,
}
