using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.StandIn;

/// <summary>The publisher's half of one offer: opens it, and answers the player's decision with an advertisement and the reward.</summary>
internal sealed class StandInOffer(string place, string rewardData, bool fromInter)
{
    private bool _isDecided;

    private static AdsManager Ads => QNManager.Instance.Ads;

    /// <summary>Null without a script, while an advertisement is shown, and while the player is free of them.</summary>
    public static StandInOffer? TryStart(ScriptedOffer? script, string place, int countdown, bool fromInter)
    {
        if (script == null || !Ads.IsFree || StandInGrants.AreAdsRemoved)
            return null;

        string rewardData = Json.Write(script.reward);
        int duration = countdown > 0 ? countdown : script.duration;
        QNRiiUiState view = StandInGrants.TryToSkip() ? QNRiiUiState.SkipNotification : script.view;
        Runtime.Current.Timers.After(0, () => Ads.OnRewardInsteadInterstitialUiStart(view, duration, rewardData, fromInter), realTime: true);
        return new StandInOffer(place, rewardData, fromInter);
    }

    /// <summary>Only the action that follows the popup's closing decides: an offer that was put aside as an icon stays open.</summary>
    public void Handle(QNRiiAction action)
    {
        if (_isDecided || QuendleRiiPopup.IsShowing)
            return;

        _isDecided = true;
        if (action == QNRiiAction.Rewarded)
            Ads.Show(place, isRewarded: true, Finish);
        else if ((fromInter || action == QNRiiAction.Interstitial) && Ads.HasInterstitials)
            Ads.Show(place, isRewarded: false, _ => Finish(isEarned: false));
        else
            Finish(isEarned: false);
    }

    private void Finish(bool isEarned)
    {
        try
        {
            if (isEarned)
                Ads.OnRewardInsteadInterstitialReceived(rewardData);
        }
        finally
        {
            Ads.OnRewardInsteadInterstitialClosed();
        }
    }
}
