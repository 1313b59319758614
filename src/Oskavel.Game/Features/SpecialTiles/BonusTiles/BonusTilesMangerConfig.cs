using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

public sealed class BonusTilesMangerConfig : ToggleManagerConfigBase
{
    /// <summary>The progress from which the score bar pays bonus tiles, where there are no remote settings.</summary>
    public int StartBonusFromProgress { get; set; } = 2;

    /// <summary>Seconds from the reward to the popup.</summary>
    public float BonusPopupDelay { get; set; } = 0.5f;

    /// <summary>The boosters that tiles can stand for, each with its own amount, weight and limit. An entry that could not be read is null.</summary>
    public List<Bonus?> Bonuses { get; set; } = [];

    public int GetStartBonusFromProgress() => Remote?.game_bonus_start_progress ?? StartBonusFromProgress;
}
