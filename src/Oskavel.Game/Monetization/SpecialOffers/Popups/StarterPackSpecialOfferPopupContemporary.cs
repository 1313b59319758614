using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <summary>The starter pack in the Contemporary skin. Each product may have a background of its own.</summary>
public sealed class StarterPackSpecialOfferPopupContemporary : SpecialOfferCommonPopup
{
    public override void SetData(SpecialOfferPopupData data)
    {
        base.SetData(data);
        Background.Color = ConfigAssets.Get<SpecialOffersConfig>().StarterPackBackgrounds.GetValueOrDefault(Product.ID, SpecialOfferLooks.Backdrop);
    }
}
