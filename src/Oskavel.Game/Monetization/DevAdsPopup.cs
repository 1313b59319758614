/*
 * Builds one card with an answer row for each of the two kinds of advertisement, then at each show
 * displays the row that fits and fills in the texts. Build has to run before OnPopupShow, which
 * uses the labels and rows made there.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Popups;

namespace Oskavel.Game.Monetization;

/// <summary>Stands in for an advertisement and lets the developer choose its result. An interstitial can only succeed.</summary>
public sealed class DevAdsPopup : DevPopupBase
{
    private Label _titleLabel = null!;
    private Label _placeLabel = null!;
    private UiNode _rewardedRoot = null!;
    private UiNode _interstitialRoot = null!;

    protected override void Build(UiNode card)
    {
        _titleLabel = card.AddParagraph("", DevLooks.Heading);
        _placeLabel = card.AddParagraph("");
        _rewardedRoot = card.AddChild("Rewarded").AsRow();
        AddAnswer(_rewardedRoot, "Cancel", false);
        AddAnswer(_rewardedRoot, "Success", true);
        _interstitialRoot = card.AddChild("Interstitial").AsRow();
        AddAnswer(_interstitialRoot, "Success", true);
    }

    protected override void OnPopupShow(DevPopupArgs args)
    {
        // Arguments of another type leave the card as it was set last.
        if (args is not DevAdsPopupArgs ad)
            return;
        _rewardedRoot.SetActive(ad.IsRewarded);
        _interstitialRoot.SetActive(!ad.IsRewarded);
        _titleLabel.Text = ad.IsRewarded ? "Simulated rewarded ad" : "Simulated interstitial";
        _placeLabel.Text = ad.Placement;
    }
}
