/*
 * Offers more tiles when a level has run out of them, for a watched advertisement or for hard
 * currency; both ways meet in CloseAsEarned. Build makes the nodes, OnCreate follows the player's
 * balance, and SetData fills in the offer and keeps its price and callback for later. Declining
 * closes with false, and the button for it appears only some time after the popup has opened.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Ui.Screens.Offers;

/// <summary>
/// The tiles have run out: more of them for an advertisement or for gems. It gives nothing itself, but says at
/// once when they are earned; true says so again when it has closed.
/// </summary>
public sealed class LevelEndAdsPopup : PopupWithOfferBase<LevelEndAdsPopupArgs, bool>
{
    private const string Place = "ad_rewarded_levelend_tiles";
    private static readonly Color NotEnoughCurrencyColor = Color.Parse("FFB4A6");

    private Button _adButton = null!;
    private Button _buyButton = null!;
    private Button _cancelButton = null!;
    private Label _rewardsCountText = null!;
    private Label _descrText = null!;
    private Label _buyCostText = null!;
    private Label _bottomHint = null!;
    private SimpleTooltip _storeTooltip = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    private ReadOnlyReactiveValue<int> _hardCurrency = null!;
    private int _buyCost;
    private Action? _earned;

    public LevelEndAdsPopup() => Prewarm = false;

    /// <summary>Seconds until the player can decline.</summary>
    public float CancelButtonShowDelay { get; init; } = 3;

    protected internal override bool KeepsStatusBar => true;

    /// <summary>
    /// Names a currency only while the buy button is switched on; an offer for an advertisement
    /// alone gives null.
    /// </summary>
    protected internal override GameResourceTypes? PaysWith => _buyButton.Object.ActiveSelf ? GameResourceTypes.HardCurrency : null;

    public override void SetData(LevelEndAdsPopupArgs data)
    {
        _rewardsCountText.Text = $"+{data.RewardTilesCount}";
        _descrText.Text = Localization.LocalizeCode("level_end_tiles_descr", $"{data.RewardTilesCount}");
        _buyButton.Object.SetActive(data.ShowBuyButton);
        _adButton.Object.SetActive(data.ShowRewardedButton);
        _buyCost = data.BuyCost;
        _earned = data.Earned;
        _buyButton.ShowPrice(data.BuyCost.UIFormat(0));
        // The subscription in OnCreate reacts to the balance alone, so a new price needs its own
        // update.
        UpdateBuyTextColor();
        // With 3 revivals allowed and 1 used, 2 are left and the hint names that number. With 2
        // used, 1 is left and the hint for the last time is chosen.
        int timesLeft = data.LevelsAdsReviveCount - data.ContinuesCount;
        // The order of the cases matters. The loss of the land goes before any count, and the last
        // time must be tested before the general case, which would match it too. An allowance of 1
        // gives the same hint whatever has been used, and 0 or less gives none, so the label is
        // hidden below.
        _bottomHint.Text = data.LevelsAdsReviveCount switch
        {
            _ when data.EndsLand => Localization.LocalizeCode("level_end_hint_land"),
            1 => Localization.LocalizeCode("level_end_hint_once"),
            > 1 when timesLeft == 1 => Localization.LocalizeCode("level_end_hint_last"),
            > 1 => Localization.LocalizeCode("level_end_hint_multiple", $"{timesLeft}"),
            _ => "",
        };
        _bottomHint.Object.SetActive(_bottomHint.Text != "");
        InitOffer(data.IsOfferEnable, data.ShopProduct);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("level_end_tiles_title"), closes: false);
        card.AnchoredPosition = new Vector2(0, -26); // What the player owns stands above it.
        _rewardsCountText = card.AddAmount("tile");
        _descrText = card.AddText("");

        UiNode buttons = card.AddRow("Buttons", spacing: 20);
        _buyButton = buttons.AddGemButton(Buy);
        // The label is kept apart from the button because its colour changes with the balance.
        _buyCostText = _buyButton.Object.RequireInChildren<Label>();
        _adButton = buttons.AddRewardedButton(Place, EarnTilesAsync);
        _storeTooltip = AddStoreTooltip(_buyButton.Node);

        // The back key doesn't press it: who declines loses the land.
        _cancelButton = card.AddWayOut(Localization.LocalizeCode("no_thanks"), () => CloseWithResult(false));
        _cancelButton.Price = "The land";
        _bottomHint = card.AddText("", Theme.Current.Small);
        AddOfferPlace(card);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // This has to come after Build, since the handler colours a label made there, and before
        // SetData, which reads the balance through UpdateBuyTextColor.
        _hardCurrency = GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0);
        _hardCurrency.Subscribe(_ => UpdateBuyTextColor()).AddTo(_compositeDisposable);
    }

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        // It stays hidden until OnOpenComplete starts the wait, so the delay counts from the end
        // of the opening, not from its start.
        _cancelButton.Object.SetActive(false);
        AnalyticsManager.Instance.TrackRewardedOffer(Place);
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        SoundManager.Instance.PlaySound(SoundPlacements.UI_POPUP_LEVEL_END_TILES_ADD_OPEN_COMPLETE);
        _wayOut.ShowAfter(CancelButtonShowDelay, _cancelButton);
    }

    private async Task EarnTilesAsync()
    {
        // False and null both leave the popup open with the offer unchanged.
        if (await WatchAsync(Place) == true)
            CloseAsEarned();
    }

    private void Buy()
    {
        if (!IsOpen)
            return;

        // Having exactly the price is enough: at a cost of 50, a player with 49 sees the tooltip,
        // while one with 50 goes on to the payment. If the payment is refused, the popup stays
        // open and nothing is earned.
        if (_hardCurrency.Value < _buyCost)
            _storeTooltip.Show();
        else if (_monetizationManager.TryToPay(GameResourceTypes.HardCurrency, _buyCost, nameof(LevelEndAdsPopup)))
            CloseAsEarned();
    }

    private void CloseAsEarned()
    {
        // The callback runs before the closing starts, so whoever listens needn't wait for the
        // result. It may be null.
        _earned?.Invoke();
        CloseWithResult(true);
    }

    /// <summary>Leads to the shop when the player has too few gems.</summary>
    private SimpleTooltip AddStoreTooltip(UiNode buyButton)
    {
        (SimpleTooltip tooltip, UiNode box) = buyButton.AddSimpleTooltip("Not enough", new Vector2(300, 92));
        Label text = box.AddText(Localization.LocalizeCode("not_enough_gems"), TooltipLooks.Text);
        // The text ends 92 before the right edge: 14 of margin, 64 for the button and 14 between
        // the two.
        text.Node.Fill(new Insets(20, 12, 92, 12));
        ButtonStyle style = Theme.Current.Button with { Size = new Vector2(64), IconSize = 30 };
        Button store = box.AddIconButton("plus", () => _monetizationManager.RequestGameResource(GameResourceTypes.HardCurrency), style);
        store.Node.At(Align.Right, style.Size, new Vector2(-14, 0));
        store.Object.Name = "To the shop";
        return tooltip;
    }

    /// <summary>
    /// The same comparison as in Buy, so the price changes colour exactly when a press would lead
    /// to the tooltip.
    /// </summary>
    private void UpdateBuyTextColor() => _buyCostText.Color = _hardCurrency.Value < _buyCost ? NotEnoughCurrencyColor : Color.White;
}
