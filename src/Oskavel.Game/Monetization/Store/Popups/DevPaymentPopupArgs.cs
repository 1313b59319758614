/*
 * Carries the two texts that DevPaymentPopup puts on its labels unchanged.
 */
using Oskavel.Game.DevTools.Menu.Popups;

namespace Oskavel.Game.Monetization.Store.Popups;

public sealed record DevPaymentPopupArgs(string PaymentName, string Price) : DevPopupArgs;
