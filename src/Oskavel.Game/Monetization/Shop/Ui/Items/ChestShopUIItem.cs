/*
 * Draws one chest card whose single button carries five stacked faces: free, advertisement,
 * ticket, gem price and coin price. Build makes all the faces once, and RefreshView switches them
 * on and off to match the product. RefreshView runs each second while the view is enabled, and
 * also through Refresh when the view is enabled or the saved number for this chest's placement
 * changes. It paints only if the state differs from the one last painted, which is kept in _shown.
 * Clearing _shown and _isSoldOut forces the next run to work everything out again.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Monetization.Shop.Ui.Items;

/// <summary>
/// A chest, which is free, given for an advertisement, or sold while the time to the next advertisement runs. It is sold out while the
/// player lacks too few things to fill it.
/// </summary>
public sealed class ChestShopUIItem : ShopItemUI, IUITarget
{
    private const float RefreshPeriod = 1, SideWidth = 152;

    private Button _button = null!;
    private Label _context = null!;
    private Label _timerText = null!;
    private Label _hardPriceLabel = null!;
    private Label _softPriceLabel = null!;
    private SceneObject _freeContainer = null!;
    private SceneObject _rewardContainer = null!;
    private SceneObject _ticketContainer = null!;
    private Label _soldOutLabel = null!;
    private UiNode _notification = null!;
    private ChestShopProduct? _chestProduct;
    private IDisposable? _timer;
    private IDisposable? _unlocks;
    /// <summary>
    /// The state last painted. RefreshView leaves the view alone while it stays equal, so anything
    /// newly painted from other data must join this tuple or be followed by Refresh.
    /// </summary>
    private (bool IsFree, bool IsReward, bool TakesTicket, bool IsSoldOut, int SecondsLeft)? _shown;

    /// <summary>Null until it is worked out again, which is too much for every refresh.</summary>
    private bool? _isSoldOut;

    public override void Init(ShopProduct shopProduct, ShopManager shop)
    {
        base.Init(shopProduct, shop);
        _chestProduct = shopProduct as ChestShopProduct;
        // A product that is no chest, or a placement other than these four, leaves the heading
        // empty.
        _context.Text = _chestProduct?.GetPlacement() switch
        {
            ChestPlacement.CommonX1 or ChestPlacement.RareX1 => Localization.LocalizeCode("shop_chest_open_x1"),
            ChestPlacement.CommonX10 or ChestPlacement.RareX10 => Localization.LocalizeCode("shop_chest_open_x10"),
            _ => "",
        };
        // The number saved for the placement feeds the state, so a change of it repaints at once
        // instead of at the next tick.
        if (_chestProduct != null)
            GameModel.GetIntParam(ChestManager.SaveKey(_chestProduct.GetPlacement()), 0).Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
    }

    public string GetTargetId() => _chestProduct?.GetPlacement().ToString() ?? "";

    public Vector3 GetButtonUiWorldPos() => _button.Object.Position;

    public UiNode GetRectTransform() => _button.Node;

    protected override void Build(UiNode root)
    {
        AddCard(root, new Insets(2)).Fill(new Insets(9, 12, SideWidth + 18, 9));
        // Fill sets the right edge 10 from the card's, and the next line pins the left edge 152
        // further in. The column thus runs from 162 to 10 before the card's right edge, and the
        // stage, which ends at 170, stays 8 clear of it.
        UiNode side = root.AddChild("Side").Fill(new Insets(0, 13, 10, 8));
        (side.AnchorMin, side.OffsetMin) = (new Vector2(1, 0), new Vector2(-10 - SideWidth, 13));
        _context = side.AddFittedText(Theme.Current.Heading with { Size = 28 });
        _context.Node.AlongTop(36);

        // The green of the remaining time needs a dark ground.
        UiNode timer = side.AddBackground(new PanelStyle(new PanelShape { Radius = 14 }, Theme.Current.Ink), "Timer").AlongTop(44, below: 35);
        _timerText = timer.AddText("", Theme.Current.Small with { Font = Font.Bold, Size = 18, Color = Color.White });
        _timerText.Node.Fill(new Insets(8, 2));
        _timerText.FitsRoom = true;

        // The button gets no text of its own, because the faces are laid inside it. Whichever face
        // shows, a tap makes the same call, and the shop is not told which face it was.
        _button = side.AddButton("", () => Buy(PayOption.None), ShopLooks.BuyButton);
        _button.Object.Name = "Buy";
        _button.Node.AlongBottom(ShopLooks.ButtonHeight);
        // AddFace returns the label, but the row around it, icon included, is what must be shown
        // or hidden, so the parent is kept. The two price faces keep the label, as its text
        // changes, and ShowPrice reaches the row through it.
        _freeContainer = AddFace("Free", icon: null, Localization.LocalizeCode("shop_chest_free")).Object.Parent!;
        _rewardContainer = AddFace("Reward", "play", Localization.LocalizeCode("watch")).Object.Parent!;
        _ticketContainer = AddFace("Ticket", "ticket", Localization.LocalizeCode("use_ticket")).Object.Parent!;
        _hardPriceLabel = AddFace("Hard", "gem", "");
        _softPriceLabel = AddFace("Soft", "coin", "");
        _notification = _button.Node.AddDisc("Notification", 22, ContemporaryLooks.Berry, shadow: 4).Node.At(Align.TopRight, new Vector2(22), new Vector2(5));

        // The button is faint then, and its own letters could hardly be read.
        _soldOutLabel = side.AddFittedText(Theme.Current.Heading with { Size = 23 });
        _soldOutLabel.Node.AlongBottom(ShopLooks.ButtonHeight, above: 3, sides: 4);
    }

    protected override void OnEnable()
    {
        _uiManager?.RegisterUiTarget(this);
        _timer = Runtime.Current.Timers.Every(RefreshPeriod, RefreshView);
        // An unlock only drops the cached state. The next tick, at most a second later, repaints,
        // so several unlocks in a row cost one new calculation.
        _unlocks = GameModel.OnUnlockAsObservable().Subscribe(_ => (_shown, _isSoldOut) = (null, null));
        // Nothing ticks or listens for unlocks while the view is disabled, so it catches up here.
        // Before Init there is no chest, and RefreshView returns at once.
        Refresh();
    }

    protected override void OnDisable()
    {
        _timer?.Dispose();
        _unlocks?.Dispose();
        _uiManager?.UnregisterUiTarget(this);
    }

    private Label AddFace(string name, string? icon, string text)
    {
        ButtonStyle style = ShopLooks.BuyButton;
        // The faces go into the button's first child, so that child must stay first and be a
        // UiNode.
        UiNode face = ((UiNode)_button.Object.Children[0]).AddRow(name, spacing: 6);
        if (icon != null)
            face.AddIcon(icon, style.IconSize);
        Label label = face.AddFittedText(style.Text);
        label.Text = text;
        return label;
    }

    private void Refresh()
    {
        (_shown, _isSoldOut) = (null, null);
        RefreshView();
    }

    private void RefreshView()
    {
        if (_chestProduct is not { } chest)
            return;

        // Free goes before the advertisement, and that before a price, so exactly one of the three
        // is true.
        bool isFree = chest.IsFree(), isReward = !isFree && chest.IsRewardAvailable(), costs = !isFree && !isReward;
        // Being sold out matters only for a chest that costs something. The answer is kept until
        // Refresh or an unlock clears it, and it is not asked for while the chest is free or given
        // for an advertisement.
        bool isSoldOut = costs && (_isSoldOut ??= !Runtime.Current.World.Require<ChestManager>().IsWorthItsPrice(chest.GetPlacement()));
        bool takesTicket = isReward && Runtime.Current.World.Require<MonetizationManager>().HasSkipTicket;
        int secondsLeft = TimeFormatter.RoundDownToShown(chest.GetRemainingSeconds());
        // A null _shown equals no tuple, so a cleared state is repainted even when nothing in it
        // has changed.
        if (_shown == (isFree, isReward, takesTicket, isSoldOut, secondsLeft))
            return;

        _shown = (isFree, isReward, takesTicket, isSoldOut, secondsLeft);
        _notification.SetActive(chest.HasNotification());
        _freeContainer.SetActive(isFree);
        _rewardContainer.SetActive(isReward && !takesTicket);
        _ticketContainer.SetActive(takesTicket);
        _soldOutLabel.Object.SetActive(isSoldOut);
        // The wait comes first. After that, a sold out CommonX10 says "too few" if CommonX1 is
        // still worth its price, while a sold out CommonX1 puts the same question about itself and
        // ends at "sold out".
        _soldOutLabel.Text = Localization.LocalizeCode(
            chest.GetTime() >= 1 ? "shop_chest_later"
            : isSoldOut && IsSoldSingly(chest.GetPlacement()) ? "shop_chest_too_few"
            : "shop_chest_sold_out");
        // A price of 0 hides its face, which is how both price faces vanish for a free, rewarded
        // or sold out chest.
        bool costsGems = ShowPrice(_hardPriceLabel, costs && !isSoldOut ? chest.GetHardPrice() : 0);
        bool costsCoins = ShowPrice(_softPriceLabel, costs && !isSoldOut ? chest.GetSoftPrice() : 0);
        // The ticket's colour goes first, and coins go before gems if the chest has both prices.
        _button.Require<Image>().Color = takesTicket ? RewardedButtons.TicketFace
            : costsCoins ? ShopLooks.CoinButton
            : costsGems ? ShopLooks.GemButton
            : Theme.Current.Button.Face.Color;

        _button.Price = isFree ? null
            : isReward ? (takesTicket ? "Ticket" : "Advertisement")
            : $"{_hardPriceLabel.Text} {_softPriceLabel.Text}";

        bool isWaiting = costs && chest.GetTime() >= 1;
        // A price keeps the button alive even during the wait. Without one, a free or rewarded
        // chest can still be tapped, but a waiting or sold out one cannot.
        _button.IsInteractable = costsGems || costsCoins || !(isWaiting || isSoldOut);
        // The label's parent is the dark panel, which must go along with the text.
        _timerText.Object.Parent!.SetActive(isWaiting);
        _timerText.Text = isWaiting
            ? $"{Localization.LocalizeCode("shop_chest_timer")}: <color=#32FF2F>{TimeFormatter.FormatRemainingTime(secondsLeft)}</color>"
            : "";
    }

    /// <summary>Where ten chests are too many, one may still be sold.</summary>
    private static bool IsSoldSingly(ChestPlacement placement) => Runtime.Current.World.Require<ChestManager>().IsWorthItsPrice(
        placement is ChestPlacement.CommonX1 or ChestPlacement.CommonX10 ? ChestPlacement.CommonX1 : ChestPlacement.RareX1);

    private static bool ShowPrice(Label label, int price)
    {
        label.Object.Parent!.SetActive(price > 0);
        if (price > 0)
            label.Text = price.UIFormat(0);
        return price > 0;
    }
}
