namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>A moment at which a special offer may show, if all conditions hold.</summary>
public sealed class OfferPlacement
{
    public OfferPlacementTypes Type { get; init; }

    public List<OfferConditionBase> Conditions { get; init; } = [];
}
