using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Monetization.Store;

/// <summary>
/// The buy button of a product for money. Where web payment is offered with a button of its own, a pair of buttons takes its
/// place. A host makes it with <see cref="AddTo"/> and calls <see cref="Setup"/> for each product that it shows.
/// </summary>
public sealed class QuenPayOptionButtons : Component
{
    private const float Gap = 8;

    private Button _mainPurchaseButton = null!;
    private Label _mainPurchaseButtonText = null!;
    private UiNode _optionButtonsRoot = null!;
    private Button _standardPayButton = null!;
    private Button _quenPayButton = null!;
    private Label _quenPayMultiplierText = null!;

    public event Action<PayOption>? OnPurchaseClicked;

    public enum ItemPlacement
    {
        StoreItem = 0,
        StorePacks = 1,
        OfferPopup = 2,
    }

    public UiNode Node => (UiNode)Object;

    /// <summary>Where the product is shown.</summary>
    public ItemPlacement Placement { get; set; }

    /// <summary>Leaves the single button beneath the pair, without its text and out of use, instead of hiding it.</summary>
    public bool DisableOnlyButton { get; set; }

    /// <summary>As decided by the last <see cref="Setup"/>.</summary>
    public bool IsQuenPayAvailable { get; private set; }

    /// <inheritdoc cref="IsQuenPayAvailable"/>
    public bool IsOptionButtonsAvailable { get; private set; }

    private bool ShowsPair => IsQuenPayAvailable && IsOptionButtonsAvailable;

    /// <summary>
    /// Adds a node of this size, which the single button fills and the pair shares side by side. The bonus of web payment stands
    /// on a tag that reaches 16 above the node.
    /// </summary>
    public static QuenPayOptionButtons AddTo(UiNode parent, Vector2 size, ItemPlacement placement = ItemPlacement.StoreItem, ButtonStyle? style = null)
    {
        var buttons = parent.AddChild(new UiNode("Pay") { SizeDelta = size }).Add<QuenPayOptionButtons>();
        buttons.Placement = placement;
        buttons.Build(style ?? Theme.Current.Button);
        return buttons;
    }

    /// <summary>Call it before <see cref="Setup"/>.</summary>
    public void UpdateQuenPayButtonPlacement(ItemPlacement placement) => Placement = placement;

    public void Setup(Data data)
    {
        IsQuenPayAvailable = data.ShopManager.IsQuenPayAvailable(data.ProductName, data.Source);
        IsOptionButtonsAvailable = Placement.IsOptionButtonsAvailable();
        _mainPurchaseButton.Object.SetActive(!ShowsPair || DisableOnlyButton);
        _mainPurchaseButton.IsInteractable = !ShowsPair;
        _mainPurchaseButtonText.Object.SetActive(!ShowsPair);
        _optionButtonsRoot.SetActive(ShowsPair);

        _mainPurchaseButton.ShowPrice(data.StandardPrice);
        _standardPayButton.ShowPrice(data.StandardPrice);
        _quenPayButton.ShowPrice(data.QuenPayPrice);
        _quenPayMultiplierText.Text = $"+{QuendleExt.GetQuendleGameConfig().quen_pay_reward_multiplier.ToPercentage()}%";
    }

    /// <summary>For a narrow card: puts a pair one above the other, and makes the node higher by that. Call it once, after <see cref="Setup"/>.</summary>
    public void StackPair()
    {
        const float Between = 18, LowerBy = 2;
        if (!ShowsPair)
            return;

        float height = Node.SizeDelta.Y - LowerBy;
        Node.Add<LayoutItem>(item => item.PreferredHeight = 2 * height + Between);
        ((UiNode)_optionButtonsRoot.Children[0]).AlongTop(height);
        ((UiNode)_optionButtonsRoot.Children[1]).AlongBottom(height);
    }

    private static Button AddPriceButton(UiNode parent, string name, ButtonStyle style, Action onClick)
    {
        Button button = parent.AddButton(name, onClick, style with { Padding = new Insets(10, 6) });
        button.Node.Fill();
        return button;
    }

    private void Build(ButtonStyle style)
    {
        _mainPurchaseButton = AddPriceButton(Node, "Buy", style, OnStandardButtonClicked);
        _mainPurchaseButtonText = _mainPurchaseButton.Object.RequireInChildren<Label>(includeInactive: true); // A purchase may end after the shop was left.
        _optionButtonsRoot = Node.AddChild("Options").Fill();
        _standardPayButton = AddPriceButton(_optionButtonsRoot, "Standard", style, OnStandardButtonClicked);
        ButtonStyle webStyle = style with { Face = style.Face with { Color = StoreLooks.WebButton.Face.Color } };
        _quenPayButton = AddPriceButton(_optionButtonsRoot, "Web", webStyle, OnQuenPayButtonClicked);
        UiNode standard = _standardPayButton.Node, web = _quenPayButton.Node;
        (standard.AnchorMax, standard.OffsetMax) = (new Vector2(0.5f, 1), new Vector2(-Gap / 2, 0));
        (web.AnchorMin, web.OffsetMin) = (new Vector2(0.5f, 0), new Vector2(Gap / 2, 0));

        Image tag = web.AddPanel(new PanelStyle(new PanelShape { Radius = 12 }, Color.Parse("FFD45E")), "Bonus");
        tag.Node.At(Align.Top, new Vector2(96, 24), new Vector2(0, 16));
        tag.Node.Add<RowLayout>(row => (row.Align, row.Spacing) = (Align.Center, 4));
        TextStyle small = Theme.Current.Heading with { Size = 17, Color = Theme.Current.Ink, Outline = 0 };
        tag.Node.AddText(Localization.LocalizeCode("purchase_web_bonus"), small).Wraps = false;
        _quenPayMultiplierText = tag.Node.AddText("", small);
        _quenPayMultiplierText.Wraps = false;
        _optionButtonsRoot.SetActive(false);
    }

    private void OnStandardButtonClicked() =>
        OnPurchaseClicked?.Invoke(ShowsPair ? PayOption.Standard : IsQuenPayAvailable ? PayOption.MethodsPopUp : PayOption.None);

    private void OnQuenPayButtonClicked() => OnPurchaseClicked?.Invoke(PayOption.QuenPay);

    /// <param name="Source">The place that offers the product, as "quen_pay_available_sources" names it.</param>
    public readonly record struct Data(ShopProductNames ProductName, ShopManager ShopManager, string StandardPrice, string QuenPayPrice, string Source);
}
