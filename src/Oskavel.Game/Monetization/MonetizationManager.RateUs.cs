using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Monetization;

/// <summary>Asks the player once to rate the game. Until then, only advertisements that the player asks for are shown.</summary>
public sealed partial class MonetizationManager
{
    private static bool IsRateUsShowed => GameModel.GetBoolParam(GameKeys.Monetization.RateUsShowed, false).Value;

    /// <summary>Only after enough progress, and only once.</summary>
    public bool CanShowRateUs()
    {
        if (Quendle.IsRateAppPopupShown() || _tutorialController.CurrentStep.Value != null)
            return false;

        var settings = QuendleExt.GetQuendleGameConfig();
        int stars = _gameManager.Session.Value?.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value ?? 0;
        return GameModel.Progress > settings.ads_rateus_on_level
            || (GameModel.Progress == settings.ads_rateus_on_level && stars >= settings.ads_show_rateus_score);
    }

    public void TryToShowRateUs()
    {
        if (!CanShowRateUs())
            return;

        GameDebug.LogWarning("Try to SHow RateUs!!!");
        QuendleExt.ShowRateUsPopup();
        GameModel.SetBoolParam(GameKeys.Monetization.RateUsShowed, true);
        QuendleExt.HideBanner();
    }
}
