/*
 * Turns the perk's level into a fraction for calculation and a whole percent for display.
 */
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.Talents.Kinds;

/// <summary>Levels and cover waves pay more.</summary>
public sealed class LevelRewardIncPerk(LevelRewardIncPerkConfig config) : PerkBase(config), ILevelRewardPerk
{
    /// <summary>
    /// At 0.05 per level, level 3 gives 0.15 and shows 15; rounding hides small float errors.
    /// </summary>
    public int Percent => ToPercent(GetAmount());

    public float GetAmount() => config.MultPerLevel * Level.Value;

    public override string GetLocalizedDescription() => Describe(Percent);

    public override string GetLocalizedUpgradeEffect() => $"{ToPercent(config.MultPerLevel)}%";

    public override string GetPerkTriggeredUiText() => $"+{Percent}%";
}
