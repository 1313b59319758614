using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk;

public sealed partial class QNManager
{
    private const string RateAppShownKey = "QuendleRateAppShown";

    /// <summary>There is no store here to rate the game in, so nothing opens; the game is told that it has asked.</summary>
    public bool ShowRateAppPopup()
    {
        Runtime.Current.Preferences.SetInt(RateAppShownKey, 1);
        return false;
    }

    public bool ShowCustomRateAppPopup(int rate)
    {
        TrackEvent("rate_app", "", rate, 0, 0, "", "");
        return ShowRateAppPopup();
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
