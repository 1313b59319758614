/*
 * Pays RewardCount coins once a rewarded advertisement has been watched. Each opening hides the
 * close button and writes the amount; when the opening is complete, _wayOut brings the button back
 * after CancelButtonShowDelay. The advertisement button runs EarnAsync, which pays, counts the
 * charge and closes the popup.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Monetization;

/// <summary>Coins for an advertisement.</summary>
public sealed class AddSoftPopup : Popup
{
    private const string Place = "ad_rewarded_soft_popup";

    private Label _rewardAmountText = null!;
    private Button _adButton = null!;

    public AddSoftPopup() => Prewarm = false;

    public int RewardCount { get; init; } = 300;

    public float CancelButtonShowDelay { get; init; } = 3;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("coins_title"), width: 460);
        _rewardAmountText = card.AddAmount("coin");
        _adButton = card.AddRewardedButton(Place, EarnAsync);
    }

    protected override void OnOpenStart()
    {
        CloseButton!.Object.SetActive(false);
        AnalyticsManager.Instance.TrackRewardedOffer(Place);
        // Written on opening and not in Build, because an init value is set only after the
        // constructor has run.
        _rewardAmountText.Text = $"+{RewardCount}";
    }

    protected override void OnOpenComplete() => _wayOut.ShowAfter(CancelButtonShowDelay, CloseButton);

    protected override void OnCloseStart() => _wayOut.Stop();

    protected override void OnDestroy()
    {
        // Repeats the stop for a popup that is destroyed without closing first, so that no delayed
        // showing reaches a destroyed button.
        _wayOut.Stop();
        base.OnDestroy();
    }

    private async Task EarnAsync()
    {
        // Any result but true pays nothing and leaves the popup open for another try.
        if (await WatchAsync(Place) != true)
            return;

        // The coins start from the button, so its position is taken before Close.
        Vector2 from = _uiManager!.UiWorldPosToViewPortPos(_adButton.Object.Position);
        Runtime.Current.World.Require<MonetizationManager>()
            .AddResourceWithMovingPoints(GameResourceTypes.Soft, RewardCount, from, "add_soft_popup");
        GameModel.CountUp(GameKeys.Monetization.SoftBagCharge);
        Close();
    }
}
