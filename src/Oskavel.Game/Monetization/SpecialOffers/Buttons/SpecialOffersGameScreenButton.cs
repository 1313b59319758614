/*
 * Shows an offer as a small card with its name and a picture, and opens the offer's popup on a
 * tap. Build makes the card with a gift as the picture; Init has to follow, since it writes to the
 * label and icon made there and stores the offer and the shop that the tap needs.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Conditions;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Window;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Monetization.SpecialOffers.Buttons;

/// <summary>Opens an offer. It shakes briefly now and then.</summary>
public sealed class SpecialOffersGameScreenButton : UIElementBase
{
    private Image _iconImage = null!;
    private Label _label = null!;
    private SpecialOffer? _specialOffer;
    private ShopManager _shopManager = null!;

    public static ITemplate<SpecialOffersGameScreenButton> Template { get; } = new UITemplate<SpecialOffersGameScreenButton>();

    /// <summary>
    /// Null until Init; the column compares it with the name of a bought product to find the button
    /// to remove.
    /// </summary>
    public ShopProductNames? SpecialOfferProductName => _specialOffer?.ShopProductName;

    public void Init(SpecialOffer specialOffer, ShopManager shop)
    {
        (_specialOffer, _shopManager) = (specialOffer, shop);
        SpecialOfferShopProduct product = specialOffer.SpecialOfferShopProduct;
        _label.Text = Localization.LocalizeCode(product.NameKeyCode);
        // Takes the first biome condition whose biome has files. If the offer has no conditions
        // for this placement, or none that fits, the gift stays.
        if (product.GetConditionsForPlacement(OfferPlacementTypes.OnGameScreen)?.OfType<BiomeOfTypeOfferCondition>()
            .FirstOrDefault(condition => BiomeFiles.Exists(condition.BiomeType)) is { } biome)
        {
            _iconImage.Sprite = ConfigAssets.Get<BiomesInfoConfig>().GetPreviewSprite(biome.BiomeType);
            // The biome preview is wider than the square gift icon of 58, so the node is resized
            // along with the sprite.
            _iconImage.Node.SizeDelta = new Vector2(92, 58);
        }
    }

    protected override void Build(UiNode root)
    {
        root.AddCardFace(new Vector2(108));
        root.Add<ShakesNowAndThen>();
        root.MakeButton(OnGetButtonClicked);
        _iconImage = root.AddIcon("gift", 58);
        _iconImage.Node.At(Align.Top, new Vector2(58), new Vector2(0, -8));
        _label = root.AddFittedText(Theme.Current.Small with { Font = Font.Bold, Size = 16 }, wraps: true);
        _label.Node.AlongBottom(38, above: 3, sides: 6);
    }

    private void OnGetButtonClicked()
    {
        // The click handler does not wait for the popup, so the task is handed over here.
        if (_specialOffer != null)
            TaskUtils.AvoidUnobserved(_shopManager.ShowSpecialOffer(_specialOffer, OfferOrigins.Player, "game_screen_offer_button"));
    }
}
