using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.InPlay;
using Oskavel.Game.PublisherSdk.StandIn;

namespace Oskavel.Game.PublisherSdk;

// The answers come from the StandInScript. Operations that return a value are for the main thread.
public sealed partial class QNBridgeManager
{
    private InPlayCard? _inPlayCard;
    private StandInOffer? _offer;

    private static StandInScript Script => QNManager.Instance.RemoteConfig.stand_in;

    /// <summary>Whether the publisher offers a reward in place of an interstitial. The offer opens on the next frame.</summary>
    /// <param name="countdown">The offer's length in seconds; 0 or less for the scripted one.</param>
    public bool ShowRewardInsteadInterstitial(string place, int countdown, bool fromInter)
    {
        _offer = StandInOffer.TryStart(Script.offer, place, countdown, fromInter);
        return _offer != null;
    }

    public void HandleRewardInsteadInterstitialAction(QNRiiAction action) => Run(() =>
    {
        Tell("reward_offer_action", (int)action);
        _offer?.Handle(action);
    });

    public bool IsInPlayReady() => Script.in_play != null && !StandInGrants.AreAdsRemoved;

    /// <summary>An empty record when no advertisement is loaded.</summary>
    public InPlayRevenueData GetBestLoadedInPlayAd() => Script.in_play ?? new InPlayRevenueData();

    /// <param name="area">In points, from the bottom left corner of the screen.</param>
    public bool ShowInPlay(Rect area)
    {
        if (!IsInPlayReady() || area.Width <= 0 || area.Height <= 0)
            return false;

        HideInPlay();
        _inPlayCard = PublisherCanvas.Instance.Open(InPlayCard.Template, card => card.Cover(area));
        _inPlayCard.Object.MoveToBack();
        return true;
    }

    public void HideInPlay() => Run(() =>
    {
        if (_inPlayCard.Alive())
            PublisherCanvas.Instance.Close(_inPlayCard);
    });
}
