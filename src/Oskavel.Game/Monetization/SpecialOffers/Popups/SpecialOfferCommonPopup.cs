using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <summary>A bundle of currencies and tools, under a picture and a line that describes it.</summary>
public class SpecialOfferCommonPopup : SpecialOffersPopupBase
{
    private Label _description = null!;

    /// <summary>The panel behind the picture.</summary>
    protected Image Background { get; private set; } = null!;

    public override void SetData(SpecialOfferPopupData data)
    {
        base.SetData(data);
        _description.Text = Localization.LocalizeCode(Product.DescriptionKeyCode);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "", width: 640);
        card.Require<ColumnLayout>().Spacing = 20;
        Background = card.AddBundlePicture();
        _description = card.AddText("");
        AddItems(card);
        AddPayOptions(card);
    }
}
