/*
 * Carries the placement to display and which answer row DevAdsPopup shows.
 */
using Oskavel.Game.DevTools.Menu.Popups;

namespace Oskavel.Game.Monetization;

public sealed record DevAdsPopupArgs(string Placement, bool IsRewarded) : DevPopupArgs;
