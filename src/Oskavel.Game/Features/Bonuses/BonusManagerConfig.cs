using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses;

public sealed class BonusManagerConfig : ToggleManagerConfigBase
{
    /// <summary>The progress from which the score bar pays bonuses, where there are no remote settings.</summary>
    public int StartBonusFromProgress { get; set; } = 2;

    /// <summary>The most advertisement bonuses in one offer.</summary>
    public int RewardedBonusesMaxCount { get; set; } = 2;

    /// <summary>The most roll-chance boosters in one offer, while there is enough else to offer.</summary>
    public int RollChanceBonusesMaxCount { get; set; } = 1;

    /// <summary>Seconds from the reward to the popup.</summary>
    public float BonusPopupDelay { get; set; } = 0.5f;

    /// <summary>Seconds from the first pick until the button that declines further ones appears.</summary>
    public float SkipButtonDelay { get; set; } = 2;

    /// <summary>An entry that could not be read is null.</summary>
    public List<Bonus?> Bonuses { get; set; } = [];

    public BalanceConfig BalanceConfig => ConfigAssets.Get<BalanceConfig>();

    public int GetStartBonusFromProgress() => Remote?.game_bonus_start_progress ?? StartBonusFromProgress;

    /// <summary>The first authored bonus of a kind, of any cover for CoverTypes.None; null when no bonus matches.</summary>
    public Bonus? GetBonusByType(BonusTypes bonusType, CoverTypes coverType = CoverTypes.None) =>
        Bonuses.Find(bonus => bonus?.BonusType == bonusType && (coverType == CoverTypes.None || bonus.CoverType == coverType));
}
