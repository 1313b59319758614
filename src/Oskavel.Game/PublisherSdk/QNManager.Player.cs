using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk;

public sealed partial class QNManager
{
    private const string RateAppShownKey = "QuendleRateAppShown";

    /// <summary>Opens the card that asks for a rating. It counts as shown from now on, whatever the player answers.</summary>
    public bool ShowRateAppPopup()
    {
        Runtime.Current.Preferences.SetInt(RateAppShownKey, 1);
        PublisherCanvas.Instance.Open(RateAppCard.Template, card => card.Rated = rate => ShowCustomRateAppPopup(rate));
        return true;
    }

    /// <summary>Records a rating that the caller has asked for by itself. Nothing opens.</summary>
    public bool ShowCustomRateAppPopup(int rate)
    {
        TrackEvent("rate_app", "", rate, 0, 0, "", "");
        Runtime.Current.Preferences.SetInt(RateAppShownKey, 1);
        return false;
    }

    public bool IsRateAppPopupShown() => Runtime.Current.Preferences.GetInt(RateAppShownKey) > 0;

    /// <summary>Nothing leaves the player's machine, so there is nothing to consent to.</summary>
    public bool? IsGdprApplicable() => false;

    public void RevokeGdprConsent() => QuendleDebug.Log("There is no consent to revoke.");

    /// <summary>The address of the page; empty, since the stand-in has none.</summary>
    public string OpenSupportPage(string extra)
    {
        QuendleDebug.LogWarning("There is no support page.");
        return "";
    }

    public void QuenAuthLogin() => Bridge.QuenAuthLogin();

    public void QuenAuthProfile() => Bridge.QuenAuthProfile();

    public bool IsQuenAuthLoggedIn() => Bridge.IsQuenAuthLoggedIn();
}
