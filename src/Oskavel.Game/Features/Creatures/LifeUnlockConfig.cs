using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.Creatures;

/// <summary>The rule by which one kind of creature is unlocked.</summary>
public sealed class LifeUnlockConfig
{
    /// <summary>The life id.</summary>
    public string UnlockKey
    {
        get;
        set => field = value?.Trim() ?? "";
    } = "";

    /// <summary>The text code of its name.</summary>
    public string LocalisationKey { get; set; } = "";

    public LifeUnlockType UnlockType { get; set; }

    /// <summary>For Level: the type of the level whose win unlocks the creature.</summary>
    public LevelTypes UnlockByLevelLevelType { get; set; }

    /// <summary>For Level: the id of that level.</summary>
    public int UnlockByLevelLevel { get; set; }

    /// <summary>For Collection: which of its biome's collections pays it, from 1.</summary>
    public int CollectionNumber { get; set; } = 1;

    public bool IsMetByWinning(LevelTypes levelType, int levelId) =>
        UnlockType == LifeUnlockType.Level && UnlockByLevelLevelType == levelType && UnlockByLevelLevel == levelId;
}
