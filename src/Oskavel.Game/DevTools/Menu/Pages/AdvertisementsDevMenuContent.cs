/*
 * Adds two switches for the ad settings and three buttons that ask the publisher's SDK for a
 * window at once. Each button goes through AddRequest, which acts on the bool that the SDK call
 * returns.
 */
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Opens the publisher's windows without waiting for a place in the game that asks for them.</summary>
public sealed class AdvertisementsDevMenuContent : DevMenuContent
{
    private const string Tab = "Advertisements";
    private const string Place = "ad_interstitial_dev_menu";

    public override void AddContent()
    {
        AdsManager ads = QNManager.Instance.Ads;
        _devMenu.CreateSwitch("Show Cards", AdsManager.ShowsCards, static isOn => AdsManager.ShowsCards = isOn, Tab);
        _devMenu.CreateSwitch("Skip Interstitials", ads.InterstitialDisabled, isOn => ads.InterstitialDisabled = isOn, Tab);
        AddRequest("Interstitial", static () => Quendle.showInterstitial(Place, null));
        AddRequest("With Countdown", static () => Quendle.showInterstitialWithPopup(Place, 0, null, null));
        AddRequest("Reward Offer", static () => Quendle.showInterstitialOrRewarded(Place, 0, null, null));
    }

    /// <summary>
    /// The request runs on the click, not while the menu is built. True hides the menu so that it
    /// does not cover the window; false leaves it open to show the message.
    /// </summary>
    private void AddRequest(string label, Func<bool> request) => _devMenu.CreateButton(label, () =>
    {
        if (request())
            _devMenu.SetContentIsVisible(false);
        else
            _devMenu.ShowMessage("Nothing to show. See content/remote-config.example.json.");
    }, Tab);
}
