/*
 * Exposes the rating card, the consent queries and the support page of QNManager to the game.
 */
namespace Oskavel.Game.PublisherSdk;

public static partial class Quendle
{
    /// <summary>
    /// The result is true because a card opens; showCustomRateAppPopup only records the rating and
    /// returns false.
    /// </summary>
    public static bool showRateAppPopup() => Manager.ShowRateAppPopup();

    public static bool showCustomRateAppPopup(int rate) => Manager.ShowCustomRateAppPopup(rate);

    /// <summary>Whether the player has ever been asked.</summary>
    public static bool IsRateAppPopupShown() => Manager.IsRateAppPopupShown();

    public static bool? isGdprApplicable() => Manager.IsGdprApplicable();

    public static void revokeGdprConsent() => Manager.RevokeGdprConsent();

    public static string OpenSupportPage(string extra) => Manager.OpenSupportPage(extra);
}
