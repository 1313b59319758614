/*
 * Picks the class for each kit kind when Json.NET reads a ShopKit.
 */
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>Reads each kit as the kind that its "Type" names.</summary>
public sealed class ShopKitsSerializationConverter() : TypedRecordConverter<ShopKit, ShopKitsTypes>("shopkitType")
{
    /// <summary>
    /// Here 0 is a real kind, SimpleShopKit, so only numbers outside 0 to 2 give null.
    /// </summary>
    protected override ShopKit? Create(ShopKitsTypes type) => type switch
    {
        ShopKitsTypes.SimpleShopKit => new SimpleShopKit(),
        ShopKitsTypes.QueuedShopKit => new QueuedShopKit(),
        ShopKitsTypes.ChestShopKit => new ChestShopKit(),
        _ => null,
    };
}
