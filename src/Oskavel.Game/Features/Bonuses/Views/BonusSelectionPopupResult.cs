namespace Oskavel.Game.Features.Bonuses.Views;

/// <param name="BonusIds">Indexes into the offered list, in the order of their picking.</param>
/// <param name="NeedInterstitial">Whether the caller may show an advertisement now.</param>
public sealed record BonusSelectionPopupResult(IReadOnlyList<int> BonusIds, bool NeedInterstitial);
