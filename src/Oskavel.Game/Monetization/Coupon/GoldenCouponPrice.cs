/*
 * Draws a line through a product's amount and puts a golden tag with the multiplied amount above
 * it. AddTo places the view inside the amount's label and hides it, and Init supplies the product
 * and follows the coupon. TryShow gets the new amount from the controller, then fits the line and
 * the tag to the measured texts. While the view is enabled, the optional growing node is higher by
 * the tag's scaled height.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>Strikes out an amount that the active coupon multiplies, and shows above it what the player gets.</summary>
public sealed class GoldenCouponPrice : GoldenCouponView
{
    private const float TagHeight = 38;

    private Label _countLabel = null!;
    private UiNode? _growing;
    private Label _countLabelGoldenCoupon = null!;
    private UiNode _goldenCouponLine = null!;
    private UiNode _tag = null!;
    private string _productId = "";
    private GameResourceShopItem _shopItem = null!;

    /// <summary>
    /// The tag's measures are meant for an amount of font size 32. At 48 the scale is 1.5, and the
    /// tag is 57 high instead of 38.
    /// </summary>
    private float TagScale => _countLabel.MaxFontSize / 32;

    /// <param name="countLabel">Shows the usual amount, centred. Its text is set before <see cref="Init"/>.</param>
    /// <param name="growing">Gets higher by the tag while that is shown, to keep it off a picture above the amount.</param>
    public static GoldenCouponPrice AddTo(Label countLabel, UiNode? growing = null)
    {
        // The label is handed over during creation because OnEnable reads it through TagScale.
        GoldenCouponPrice price = new UITemplate<GoldenCouponPrice>().Create(
            countLabel.Node, made => (made._countLabel, made._growing) = (countLabel, growing));
        price.Object.SetActive(false);
        return price;
    }

    public void Init(string productId, GameResourceShopItem shopItem, ShopManager shop)
    {
        (_productId, _shopItem) = (productId, shopItem);
        // The product and the item must be set by now, since this can call TryShow at once.
        Follow(shop);
    }

    protected override void Build(UiNode root)
    {
        root.Fill();
        _goldenCouponLine = root.AddDisc("Line", diameter: 3, Color.Parse("E2574C")).Node;
        _goldenCouponLine.LocalEuler = new Vector3(0, 0, 8);
        Image tag = root.AddPanel(CouponLooks.GoldPanel(radius: 12), "Tag");
        (_tag, tag.TakesHits) = (tag.Node, false);
        _countLabelGoldenCoupon = _tag.AddText("", Theme.Current.Heading with { Size = 28, Color = CouponLooks.Ink });
        (_countLabelGoldenCoupon.Wraps, _countLabelGoldenCoupon.TakesHits) = (false, false);
        _countLabelGoldenCoupon.Node.Fill(new Insets(0, 3, 0, 0));
    }

    protected override bool TryShow(GoldenCouponController controller, StartedGoldenCouponData started)
    {
        // The web payment's factor is left out. The fraction is cut off: 15 with a multiplier of
        // 1.5 gives 22.
        int amount = controller.GetModifiedResourceAmount(_shopItem.Amount, _shopItem.ResourceType, isQuenPayPurchase: false);
        // The amount stays equal when the coupon doesn't multiply this currency, or when its
        // multiplier is 1. Striking it out would then tell the player nothing.
        if (!controller.CanModifyProduct(_productId) || amount == _shopItem.Amount)
            return false;

        _countLabelGoldenCoupon.Text = amount.UIFormat(6);
        _goldenCouponLine.SizeDelta = new Vector2(_countLabel.PreferredWidth + 10, 3);
        var tagSize = new Vector2(_countLabelGoldenCoupon.PreferredWidth + 24, TagHeight);
        _tag.At(Align.Center, tagSize, new Vector2(0, 1.1f * _countLabel.MaxFontSize));
        _tag.LocalScale = new Vector3(TagScale);
        return true;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // OnDisable subtracts the same product, so the label's MaxFontSize must not change in
        // between, or the node would keep the difference.
        Grow(TagHeight * TagScale);
    }

    protected override void OnDisable()
    {
        Grow(-TagHeight * TagScale);
        base.OnDisable();
    }

    private void Grow(float by)
    {
        if (_growing != null)
            _growing.SizeDelta += new Vector2(0, by);
    }
}
