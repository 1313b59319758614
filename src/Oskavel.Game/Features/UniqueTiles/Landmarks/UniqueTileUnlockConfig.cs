using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.UniqueTiles.Landmarks;

/// <summary>The rule by which one unique tile is unlocked.</summary>
public sealed class UniqueTileUnlockConfig
{
    public string UnlockKey
    {
        get;
        set => field = value?.Trim() ?? "";
    } = "";

    public UniqueTileUnlockType UnlockType { get; set; }

    /// <summary>For Classic and Chest: the least progress at which the tile may be offered.</summary>
    public int UnlockClassicMinimalLevel { get; set; }

    /// <summary>For Level: the type of the level whose win unlocks the tile.</summary>
    public LevelTypes UnlockByLevelLevelType { get; set; }

    /// <summary>For Level: the id of that level.</summary>
    public int UnlockByLevelLevel { get; set; }
}
