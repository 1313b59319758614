/*
 * Offers to open a region for a rewarded advertisement and only returns the outcome, leaving the
 * unlocking to the caller. Build makes the card with default texts, which SetData replaces, so
 * SetData has to come after it. Opening starts the delay of the cancel button and reports the
 * offer, and closing stops the delay.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Features.Regions;

/// <summary>
/// Opens a part of the board for an advertisement when the keys are not enough. The result is true if it was watched.
/// </summary>
public sealed class RegionUnlockForAdsPopup : PopupWithDataAndResult<RegionUnlockForAdsPopupArgs, bool>
{
    private const string Place = "ad_rewarded_region_unlock";

    private Button _cancelButton = null!;
    private Label _countLabel = null!;

    public RegionUnlockForAdsPopup() => Prewarm = false;

    public float CancelButtonShowDelay { get; init; } = 3;

    /// <summary>
    /// Points the base at the button that Build adds, as the card is made with closes set to false.
    /// </summary>
    protected internal override Button? WayOut => _cancelButton;

    /// <summary>Without data it shows its default text.</summary>
    public override void SetData(RegionUnlockForAdsPopupArgs data)
    {
        // Relies on the title that Build gives the card.
        Title!.Text = data.HeaderText;
        _countLabel.Text = $"{data.KeysCount}";
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("region_unlock_title"), width: 520, closes: false);
        _countLabel = card.AddAmount("key");
        _countLabel.Text = Localization.LocalizeCode("region_unlock_keys");
        card.AddText(Localization.LocalizeCode("region_unlock_descr"));
        card.AddRewardedButton(Place, OpenRegionAsync);
        _cancelButton = card.AddWayOut(Localization.LocalizeCode("no_thanks"), BackPressed);
    }

    protected override void OnOpenStart()
    {
        _wayOut.ShowAfter(CancelButtonShowDelay, _cancelButton);
        AnalyticsManager.Instance.TrackRewardedOffer(Place);
    }

    /// <summary>
    /// Ends a delay that may still be running if the popup closes before CancelButtonShowDelay has
    /// passed.
    /// </summary>
    protected override void OnCloseStart() => _wayOut.Stop();

    private async Task OpenRegionAsync()
    {
        // Null means no outcome, and the popup stays open for another try; true and false both
        // close it and become the result.
        if (await WatchAsync(Place) is { } isWatched)
            CloseWithResult(isWatched);
    }
}
