using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.SuperTiles.Blueprints;

/// <summary>How a blueprint is unlocked. A blueprint without such a rule is unlocked from the start.</summary>
public sealed record SuperTileUnlockConfig
{
    /// <summary>The id of the blueprint. A biome's table leaves it out.</summary>
    public string UnlockKey { get; init; } = "";

    public SuperTileUnlockType UnlockType { get; init; }

    /// <summary>Which of the biome's collections pays it, counted from 1.</summary>
    public int CollectionNumber { get; init; } = 1;

    public LevelTypes UnlockByLevelLevelType { get; init; }

    /// <summary>The id of the level that has to be won.</summary>
    public int UnlockByLevelLevel { get; init; }

    public bool IsMetByWinning(LevelTypes levelType, int levelId) =>
        UnlockType == SuperTileUnlockType.Level && UnlockByLevelLevelType == levelType && UnlockByLevelLevel == levelId;
}
