/*
 * Offers a number of keys for a rewarded advertisement and closes with the outcome. SetData writes
 * to the label that Build makes, so Build has to come first. The close button is held back from
 * the start of opening, and that delay is stopped when closing starts.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Features.Regions;

/// <summary>Keys for an advertisement. The result is true if it was watched.</summary>
public sealed class KeysForAdsPopup : PopupWithDataAndResult<int, bool>
{
    /// <summary>
    /// RegionUnlockForAdsPopup uses the same value, so the place alone does not tell the two apart.
    /// </summary>
    private const string Place = "ad_rewarded_region_unlock";

    private Label _countLabel = null!;

    public KeysForAdsPopup() => Prewarm = false;

    public float CancelButtonShowDelay { get; init; } = 3;

    public override void SetData(int data) => _countLabel.Text = $"{data}";

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("keys_title"), width: 460);
        _countLabel = card.AddAmount("key");
        card.AddRewardedButton(Place, EarnAsync);
    }

    protected override void OnOpenStart() => _wayOut.ShowAfter(CancelButtonShowDelay, CloseButton);

    protected override void OnOpenComplete()
    {
    }

    protected override void OnCloseStart() => _wayOut.Stop();

    private async Task EarnAsync()
    {
        // A null outcome leaves the popup open; false closes it just as true does.
        if (await WatchAsync(Place) is { } isWatched)
            CloseWithResult(isWatched);
    }
}
