/*
 * Shows the coins of a won level and lets the player double them with an advertisement. SetData
 * notes whether there is an offer, and OnOpenStart shows either the offer or a plain text
 * accordingly. Both the watched advertisement and the refusal end in Leave, which closes with the
 * result; the coins themselves aren't given here.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.Offers;

/// <summary>The coins of a level that is won, twice as many for an advertisement. The result is true if it was watched.</summary>
public sealed class LevelCompletePopup : PopupWithDataAndResult<LevelCompletePopupArgs, bool>
{
    private const string Place = "ad_rewarded_soft_multiply_lvl_comp";

    private Button _softBaseButton = null!;
    private Label _countLabel = null!;
    private UiNode _adsRoot = null!;
    private UiNode _noAdsRoot = null!;
    private bool _isAds;

    public LevelCompletePopup() => Prewarm = false;

    /// <summary>Seconds, where no remote setting says otherwise.</summary>
    public float CancelButtonDelay { get; init; } = 2;

    public override void SetData(LevelCompletePopupArgs data)
    {
        _isAds = data.IsAds;
        _countLabel.Text = $"{data.SoftRewardCount}";
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("level_complete"), width: 480);
        _countLabel = card.AddAmount("coin");
        _adsRoot = card.AddChild("Offer");
        _adsRoot.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (20, Align.Top));
        _adsRoot.AddText(Localization.LocalizeCode("double_reward"));
        _adsRoot.AddRewardedButton(Place, DoubleAsync);
        _softBaseButton = _adsRoot.AddWayOut(Localization.LocalizeCode("no_thanks"), Skip);
        _noAdsRoot = card.AddText(Localization.LocalizeCode("level_complete_descr")).Node;
    }

    protected override void OnOpenStart()
    {
        _adsRoot.SetActive(_isAds);
        _noAdsRoot.SetActive(!_isAds);
        // The button is hidden at each opening and comes back only through ShowAfter below.
        // Without an offer the method ends early, so no offer is tracked either.
        _softBaseButton.Object.SetActive(false);
        if (!_isAds)
            return;

        // A remote value wins even when it is 0; only a missing one falls back to the property.
        _wayOut.ShowAfter(
            QuendleExt.Remote?.game_popup_skip_delay ?? CancelButtonDelay, _softBaseButton);
        AnalyticsManager.Instance.TrackRewardedOffer(Place);
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        SoundManager.Instance.PlaySound(SoundPlacements.UI_POPUP_LEVEL_COMPLETE_ON_OPEN_COMPLETE);
    }

    private async Task DoubleAsync()
    {
        // Only true counts as watched. False and null leave the popup open.
        if (await WatchAsync(Place) == true)
            Leave("get_with_ad", isDoubled: true);
    }

    private void Skip() => Leave("skip", isDoubled: false);

    private void Leave(string button, bool isDoubled)
    {
        // An advertisement can end after the popup has closed, and a button can be pressed twice.
        // Then nothing more is tracked and the first result stands.
        if (!IsOpen)
            return;

        TrackButtonPressed(button);
        CloseWithResult(isDoubled);
    }
}
