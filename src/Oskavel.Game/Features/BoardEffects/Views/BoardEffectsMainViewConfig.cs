namespace Oskavel.Game.Features.BoardEffects.Views;

public sealed class BoardEffectsMainViewConfig
{
    /// <summary>The seconds from the last key until the area can be built on.</summary>
    public float FlagWithKeysUnlockAnimationTime { get; set; } = 1.5f;

    /// <summary>The seconds from the last turn of a countdown until the area can be built on.</summary>
    public float FlagWithTurnsUnlockAnimationTime { get; set; } = 1.5f;

    /// <summary>The text codes of the names of locked areas, by key group.</summary>
    public List<string> LockedAreasNames { get; set; } = [];
}
