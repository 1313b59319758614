/*
 * Lays out the shop card for a kit of chests: the chest items in its lower right corner, and a
 * title, a description and a button for the chances in the room that is left. Build keeps the
 * header made by the base as the section's title, hidden until SetAsMainKit, and then points
 * _header and _headerLabel at a second title inside the card. Init colours and fills the built
 * card, and UpdateGridLayout arranges it for a width. For a rare kit the description is rewritten
 * after each chest opening.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Monetization.Shop.Ui.Kits;

/// <summary>A kit of chests, in both skins: a coloured card that says what they hold, with a button that lists their chances.</summary>
public sealed class ShopKitUIChestContemporary : ShopKitUI
{
    private const float Padding = 14, ItemHeight = 162, WideItemWidth = 372, TextHeight = 104;

    private static readonly Color CommonBackground = Color.Parse("C88244"), RareBackground = Color.Parse("6E86DB");

    private UiNode _mainHeader = null!;
    private Image _body = null!;
    private UiNode _texts = null!;
    private Label _description = null!;
    private Button _tooltipButton = null!;
    private ChestProbabilityHint? _hint;

    private static ChestManager Chests => Runtime.Current.World.Require<ChestManager>();

    /// <summary>Shows the title of the whole section above this kit.</summary>
    public void SetAsMainKit() => _mainHeader.SetActive(true);

    public override void Init(ShopKit kit, ShopManager shop)
    {
        base.Init(kit, shop);
        // The last chest product decides for the whole kit. Without a chest product the placement
        // is null, which matches neither pattern, so the kit counts as common.
        bool isRare = ShopProducts.OfType<IChestProduct>().LastOrDefault()?.GetPlacement() is ChestPlacement.RareX1 or ChestPlacement.RareX10;
        _body.Color = isRare ? RareBackground : CommonBackground;
        _description.Text = Description;
        // Prepend emits once on subscribing, so the text fits the current share before any chest
        // is opened.
        if (isRare)
            Chests.OnAfterChestOpenedAsObservable().AsUnitObservable().Prepend(Unit.Default).Subscribe(_ => DescribeRare()).AddTo(_compositeDisposable);
        _tooltipButton.Object.SetActive(kit is ChestShopKit);
    }

    protected override void Build(UiNode root)
    {
        base.Build(root);
        // The section's header must be saved, and its text set, before both fields are pointed at
        // the card's own title further down. Otherwise SetAsMainKit would show the wrong node.
        _mainHeader = _header;
        _mainHeader.SetActive(false);
        _headerLabel.Text = Localization.LocalizeCode("shop_chests_header");

        _body = root.AddPanel(ShopLooks.Card.WithRadius(32), "Body");
        _body.Node.Add<LayoutItem>();
        _gridLayoutGroup.Object.SetParent(_body.Node, false);
        _texts = _body.Node.AddChild("Texts");
        TextStyle onColor = Theme.Current.Button.Text;
        _headerLabel = _texts.AddFittedText(onColor with { Size = 34 }, Align.Left);
        _header = _headerLabel.Node.AlongTop(48);
        _description = _texts.AddText("", onColor with { Font = Font.Bold, Size = 22 });
        (_description.FitsRoom, _description.Align) = (true, Align.TopLeft);

        ButtonStyle quiet = Theme.Current.QuietButton;
        quiet = ShopLooks.BuyButton with { Face = quiet.Face.WithRadius(18), Text = quiet.Text with { Size = 22 }, IconSize = 24 };
        _tooltipButton = _texts.AddButton(Localization.LocalizeCode("shop_chest_chances"), ShowHint, quiet, "info");
    }

    protected override void BuildTitle()
    {
        // Both branches set _headerLabel, which Build needs for the section's text.
        _headerLabel = Theme.Current.Banner == null ? _header.AddText("", Theme.Current.Heading) : _header.AddKitRibbon().Title;
        _headerLabel.Wraps = false;
    }

    protected override void UpdateGridLayout(float width, int itemsCount)
    {
        bool isWide = width >= WideWidth;
        // Rows are rounded up: 3 items give 2 columns and (3 + 1) / 2 = 2 rows. With no items the
        // clamp still gives one column, so nothing is divided by zero.
        int columns = Math.Clamp(itemsCount, 1, 2), rows = (itemsCount + columns - 1) / columns;
        // In a narrow card the cells share the width between the paddings. If Gap were 10, a width
        // of 400 with two columns would give (400 - 28 + 10) / 2 - 10 = 181 each.
        var cell = new Vector2(isWide ? WideItemWidth : (width - 2 * Padding + Gap) / columns - Gap, ItemHeight);
        // Each cell is counted with one gap, and the gap after the last one is taken off again.
        Vector2 items = new Vector2(columns, rows) * (cell + new Vector2(Gap)) - new Vector2(Gap);
        (_gridLayoutGroup.Columns, _gridLayoutGroup.CellSize) = (columns, cell);
        _gridLayoutGroup.Node.At(Align.BottomRight, items, new Vector2(-Padding, Padding + 3));
        // The extra 3 matches the lift of the grid in the line above. One row needs 162 + 28 + 3 =
        // 193, and 297 in a narrow card, where the texts stand above the items and not beside
        // them.
        _body.Node.Require<LayoutItem>().PreferredHeight = items.Y + 2 * Padding + 3 + (isWide ? 0 : TextHeight);

        var button = new Vector2(164, 52);
        _texts.Fill(isWide ? new Insets(28, Padding + 6, items.X + 2 * Padding, Padding) : new Insets(24, items.Y + Padding + 10, Padding, Padding));
        // The top 52 clears the title. In a wide card the button stands below the description, so
        // room is left for it there; in a narrow one it moves up beside the title.
        _description.Node.Fill(new Insets(0, isWide ? button.Y + 4 : 0, 0, 52));
        _tooltipButton.Node.At(isWide ? Align.BottomLeft : Align.TopRight, button);
    }

    /// <summary>
    /// The hint hangs on the tooltip canvas and not under this view, so it has to be hidden
    /// separately.
    /// </summary>
    protected override void OnDisable() => _hint.OrNone()?.Hide();

    /// <summary>When the player has the rare things of all countries so far, the chests give others.</summary>
    private void DescribeRare()
    {
        float share = Chests.GetRareShare(ChestPlacement.RareX1);
        // Above 0.995 the percentage would be rounded to 100, so the kit's usual description is
        // shown. A share of 0.4 gives the mixed text with "40", and 0 the plain one.
        _description.Text = share > 0.995f ? Description
            : share > 0 ? Localization.LocalizeCode("shop_kit_rare_chests_mixed", $"{100 * share:0}")
            : Localization.LocalizeCode("shop_kit_rare_chests_plain");
    }

    /// <summary>A chest that is sold out has no chances, unless it is given again after a while.</summary>
    private static bool CanBeHad(IChestProduct chest) => chest is ITimeProduct timed && timed.GetTime() >= 1 || Chests.IsWorthItsPrice(chest.GetPlacement());

    private void ShowHint()
    {
        // Does nothing while an earlier hint is alive or when there is no canvas to put one on.
        if (_hint.Alive() || Runtime.Current.World.Require<TooltipManager>().Canvas is not { } canvas)
            return;

        _hint = new UITemplate<ChestProbabilityHint>().Create(canvas.Object);
        _hint.Setup([.. ShopProducts.OfType<IChestProduct>().Where(CanBeHad).Select(static chest => chest.GetPlacement())]);
        _hint.PlaceBeside(_tooltipButton.Node);
    }
}
