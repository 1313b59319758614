namespace Oskavel.Game.Features.Bonuses.Views;

/// <param name="Bonuses">At most three are shown.</param>
/// <param name="RewardBonusesMaxCount">How many may be taken after the first, each for an advertisement.</param>
public sealed record BonusSelectionPopupArgs(IReadOnlyList<Bonus> Bonuses, int RewardBonusesMaxCount);
