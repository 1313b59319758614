/*
 * Runs the offer of one unique tile from its terms to the player's answer. SetData stores the
 * arguments and fills the card; OnOpenStart reads them to choose the buttons and to time the one
 * that declines. The claim button, Buy and EarnAsync all accept through CloseWithResult, which
 * calls Taken before the popup closes. Declining takes the same path with false and leaves Taken
 * alone.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>Offers a unique tile: free, for an advertisement or for gems. True means that the player has taken it.</summary>
public sealed partial class UniqueTilesUnlockPopup : PopupWithOfferBase<UniqueTilesUnlockPopupArgs, bool>
{
    public const string AdPlace = "ad_rewarded_uniq_tile";

    private const float FadeDuration = 0.2f;

    /// <summary>
    /// The default arguments set neither way to pay, so until SetData runs the popup counts as a
    /// free offer.
    /// </summary>
    private UniqueTilesUnlockPopupArgs _args = new();
    private Tween? _buttonsSequence;

    public UniqueTilesUnlockPopup() => (Prewarm, OpenStarts) = (false, SoundPlacements.UI_POPUP_UNIQU_TILE_OPEN_STARTS);

    /// <summary>Seconds until the button that declines appears. A free offer has none.</summary>
    public float SkipButtonShowDelay { get; init; } = 2;

    public bool IsHardEnable => _args.IsHardEnable;

    protected internal override bool KeepsStatusBar => IsHardEnable;

    protected internal override GameResourceTypes? PaysWith => IsHardEnable ? GameResourceTypes.HardCurrency : null;

    /// <summary>A free tile has no way out but to take it, so neither button shows.</summary>
    protected internal override Button WayOut => IsHardEnable ? _closeTopButton : _closeBottomButton;

    /// <summary>A level that is left offers the tile again. Over the results of a won one the player can still answer.</summary>
    protected internal override bool OutlivesLevel => Runtime.Current.World.Require<GameManager>().Session.Value is { IsComplete.Value: true };

    /// <summary>
    /// Either flag makes the offer a paid one. With both set, the advertisement and gem buttons
    /// show side by side.
    /// </summary>
    private bool IsFree => !_args.IsReward && !IsHardEnable;

    public override void SetData(UniqueTilesUnlockPopupArgs data)
    {
        // Stored first, because ShowRarity below reads the arguments from the field.
        _args = data;
        Title!.Text = Localization.LocalizeCode(data.Name);
        _stage.Show(data.BiomeType, data.CoverTypes);
        _thrownEffects.Show(data.UnlockKey);
        // The mode is read once here; the hint does not follow a change while the popup is open.
        _multiplierHint.SetActive(Runtime.Current.World.Require<UniqueTilesManager>().Mode.Value == UniqueTilesManager.Modes.Border);
        _buyButton.ShowPrice($"{data.HardPrice}");
        _priceBeforeDiscountText.Text = $"{data.HardPriceBeforeDiscount}";
        _discountRibbon.SetActive(data.IsHardEnable && data.HardPriceBeforeDiscount != 0);
        ShowRarity();
        InitOffer(data.IsOfferEnable, data.ShopProduct);
    }

    public override void CloseWithResult(bool result)
    {
        // Taken runs before the base class closes the popup, and only while it is open, so an
        // acceptance that arrives later does not call it.
        if (result && IsOpen)
            _args.Taken?.Invoke();
        base.CloseWithResult(result);
    }

    protected override void OnOpenStart()
    {
        // Both buttons start hidden, whatever an earlier opening left behind; ShowAfter brings
        // back the right one.
        _closeTopButton.Object.SetActive(false);
        _closeBottomButton.Object.SetActive(false);
        base.OnOpenStart();
        _adButton.Object.SetActive(_args.IsReward);
        _claimButton.Object.SetActive(IsFree);
        _buyButton.Object.SetActive(IsHardEnable);
        // Only an offer for an advertisement alone uses the bottom button. Its parent is switched
        // on at once, while the button itself waits for the delay.
        _closeBottomButton.Object.Parent!.SetActive(_args.IsReward && !IsHardEnable);
        FadeButtonsIn();
        // A free offer ends here: no button to decline is scheduled and no rewarded offer is
        // tracked.
        if (IsFree)
            return;

        _wayOut.ShowAfter(SkipButtonShowDelay, WayOut);
        AnalyticsManager.Instance.TrackRewardedOffer(AdPlace);
    }

    protected override void OnCloseStart()
    {
        _stage.KillTooltip();
        base.OnCloseStart();
    }

    /// <summary>A price appears a moment late, so that a tap that was meant for the board spends nothing.</summary>
    private void FadeButtonsIn()
    {
        // A sequence left from an earlier opening would go on changing the same group.
        _buttonsSequence?.Kill();
        (_buttonsGroup.Alpha, _buttonsGroup.BlocksInput) = (IsHardEnable ? 0 : 1, !IsHardEnable);
        if (!IsHardEnable)
            return;

        // BlocksInput is true when the row takes taps. With gems it is invisible and deaf for the
        // first 0.2 seconds, then takes taps while it fades in, and is fully visible at 0.4
        // seconds.
        _buttonsSequence = new Sequence()
            .AppendPause(FadeDuration)
            .Append(() => _buttonsGroup.BlocksInput = true)
            .Append(_buttonsGroup.FadeTo(1, FadeDuration))
            .OnRealTime()
            .TiedTo(this);
    }

    private void ShowRarity()
    {
        RarityViewConfig? view = ConfigAssets.Get<AdvancedGalleryConfig>().UniquePopupUpdated
            ? Runtime.Current.World.Require<RarityManager>().Config.GetViewByTileId(_args.UnlockKey)
            : null;
        // The row is hidden when the updated popup is switched off in the gallery config, and also
        // when the tile has no rarity view.
        _rarityRow.SetActive(view != null);
        if (view == null)
            return;

        Ribbon?.Dye(view.Color);
        _rarityIcon.Sprite = view.UIIcon;
        (_rarityText.Text, _rarityText.Color) = (Localization.LocalizeCode(view.NameKey), Color.Lerp(view.Color, Theme.Current.Ink, 0.2f));
        _biomeText.Text = Localization.LocalizeCode(ConfigAssets.Get<BiomesInfoConfig>().GetNameKey(_args.BiomeType));
    }

    private async Task EarnAsync()
    {
        // Null leaves the popup open, so the player can try again or choose otherwise. True
        // accepts the tile and false closes the popup as declined.
        if (await WatchAsync(AdPlace) is { } isWatched)
            CloseWithResult(isWatched);
    }

    private void Buy()
    {
        // Checked before paying, so that a tap on a closing popup spends no gems.
        if (!IsOpen)
            return;

        var monetization = Runtime.Current.World.Require<MonetizationManager>();
        // Payment and acceptance follow each other without an await, which lets Taken run in the
        // same frame. If the payment fails, the popup stays open and the player is asked to get
        // more gems.
        if (monetization.TryToPay(GameResourceTypes.HardCurrency, _args.HardPrice, UniqueTilesManager.UnlockPlacement))
            CloseWithResult(true);
        else
            monetization.RequestGameResource(GameResourceTypes.HardCurrency);
    }

    private static void ShowInfo()
    {
        var info = new ConfirmPopupArgs
        {
            TittleText = Localization.LocalizeCode("unique_tile_info_title"),
            MessageText = Localization.LocalizeCode("unique_tile_info_text"),
            OkButtonText = Localization.LocalizeCode("ok"),
        };
        // The answer is not used, and the offer beneath stays as it is. When no popup comes back,
        // there is nothing to turn into an overlay.
        Runtime.Current.World.Require<PopupManager>().OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(info)?.AsOverlay();
    }
}
