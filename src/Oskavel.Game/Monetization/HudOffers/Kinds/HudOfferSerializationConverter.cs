/*
 * Turns the type named in a record into the matching offer class through HudOfferBase.Create.
 */
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Monetization.HudOffers.Kinds;

public sealed class HudOfferSerializationConverter : TypedRecordConverter<HudOfferBase, HudOfferTypes>
{
    protected override HudOfferBase? Create(HudOfferTypes type) => HudOfferBase.Create(type);
}
