using Oskavel.Engine.Ui;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <summary>The starter pack in the Classic skin: no description, and a single button.</summary>
public sealed class StarterPackSpecialOfferPopup : SpecialOffersPopupBase
{
    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "", width: 640);
        card.AddBundlePicture();
        AddItems(card);
        AddGetButton(card);
    }
}
