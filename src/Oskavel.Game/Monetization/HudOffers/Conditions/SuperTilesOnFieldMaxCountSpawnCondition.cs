namespace Oskavel.Game.Monetization.HudOffers.Conditions;

/// <summary>Holds while the board has fewer super tiles than this.</summary>
public sealed class SuperTilesOnFieldMaxCountSpawnCondition() : HudOfferSpawnConditionBase(HudOfferSpawnConditionTypes.SuperTilesOnFieldMaxCount)
{
    public int SuperTilesOnFieldMaxCount { get; init; }

    public override bool Holds(HudOfferSituation situation) => situation.SuperTiles.Count < SuperTilesOnFieldMaxCount;
}
