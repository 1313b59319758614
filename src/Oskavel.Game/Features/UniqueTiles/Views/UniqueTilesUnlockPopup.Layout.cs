/*
 * Lays out the card of the unlock popup from top to bottom: rarity, stage, thrown effects, texts,
 * buttons, the button that declines and the place for a shop offer. The nodes are made once with
 * empty or neutral contents; SetData fills them, and OnOpenStart picks the buttons that fit the
 * offer. Every way to accept sits in one row under one group, and both ways to decline close with
 * false.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Game.Features.UniqueTiles.Views;

public sealed partial class UniqueTilesUnlockPopup
{
    private UniqueTileStage _stage = null!;
    private ThrownEffectsRow _thrownEffects = null!;
    private UiNode _rarityRow = null!;
    private Image _rarityIcon = null!;
    private Label _rarityText = null!;
    private Label _biomeText = null!;
    private UiNode _multiplierHint = null!;
    /// <summary>
    /// Fades the whole button row and switches its input, whichever buttons are shown in it.
    /// </summary>
    private Group _buttonsGroup = null!;
    private Button _adButton = null!;
    private Button _claimButton = null!;
    private Button _buyButton = null!;
    private UiNode _discountRibbon = null!;
    private Label _priceBeforeDiscountText = null!;
    private Button _closeTopButton = null!;
    private Button _closeBottomButton = null!;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "", width: 560);
        card.Require<ColumnLayout>().Spacing = 14;

        // The base class would show it as soon as the popup is open.
        (_closeTopButton, CloseButton) = (CloseButton!, null);
        _closeTopButton.Clicked.Subscribe(_ => CloseWithResult(false)).AddTo(_compositeDisposable);

        // Starts with a common icon and empty texts; ShowRarity fills the row or hides it.
        _rarityRow = card.AddRow("Rarity", spacing: 10);
        _rarityIcon = _rarityRow.AddIcon("rarity-common", 32);
        _rarityText = _rarityRow.AddText("", Theme.Current.Body with { Font = Font.Bold });
        _rarityRow.AddText("·");
        _biomeText = _rarityRow.AddText("");

        _stage = new UniqueTileStage(card);
        ButtonStyle round = Theme.Current.QuietButton with { Size = new Vector2(64), IconSize = 30 };
        // Belongs to the stage's node, in the corner opposite the cover medal.
        Button info = _stage.Node.AddIconButton("info", ShowInfo, round);
        info.Node.At(Align.BottomLeft, round.Size, new Vector2(0, 6));
        info.Object.Name = "Info";

        _thrownEffects = new ThrownEffectsRow(card);
        card.AddText(Localization.LocalizeCode("unique_tile_description"));
        _multiplierHint = card.AddText(Localization.LocalizeCode("unique_tile_multiplier_hint"), Theme.Current.Small).Node;
        AddButtons(card.AddRow("Buttons", spacing: 20));
        _closeBottomButton = card.AddWayOut(Localization.LocalizeCode("no_thanks"), () => CloseWithResult(false));
        AddOfferPlace(card);
    }

    private void AddButtons(UiNode row)
    {
        _buttonsGroup = row.Add<Group>();
        // A free tile is accepted at once. The other two buttons go through Buy and EarnAsync,
        // which close the popup only when the payment or the advertisement has an outcome.
        _claimButton = row.AddButton(Localization.LocalizeCode("get"), () => CloseWithResult(true));
        _buyButton = row.AddGemButton(Buy);
        _adButton = row.AddRewardedButton(AdPlace, EarnAsync);

        _discountRibbon = _buyButton.Node.AddDisc("Discount", diameter: 56, Color.Parse("E2574C"), shadow: 4).Node;
        // The ribbon is placed by hand at the button's corner, so the layout must not count it
        // among the button's contents.
        _discountRibbon.Add<LayoutItem>(item => item.IsIgnored = true);
        _discountRibbon.At(Align.TopRight, new Vector2(56), new Vector2(30, 4));
        _priceBeforeDiscountText = _discountRibbon.AddText("", Theme.Current.Body with { Font = Font.Bold, Color = Color.White });
        _priceBeforeDiscountText.Node.Fill();
        // A disc of diameter 3, stretched to 42 by 3 and turned by 20 degrees, becomes the line
        // that crosses out the old price.
        UiNode stroke = _discountRibbon.AddDisc("Stroke", diameter: 3, Color.White).Node;
        (stroke.SizeDelta, stroke.LocalEuler) = (new Vector2(42, 3), new Vector3(0, 0, 20));
    }
}
