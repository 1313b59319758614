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

    /// <summary>By the rule of the level, with its groups and its limit of covers.</summary>
    Jan2024 = 3,

    /// <summary>By the rule of the level, with its groups, and regardless of what the board is full of.</summary>
    Random = 4,
}
