using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Monetization.Shop.Kits;

/// <summary>Reads each kit as the kind that its "Type" names.</summary>
public sealed class ShopKitsSerializationConverter : KindConverter<ShopKit>
{
    protected override ShopKit Create(JObject members)
    {
        _ = TryGetKind(members, "Type", out ShopKitsTypes type);
        return type switch
        {
            ShopKitsTypes.SimpleShopKit => new SimpleShopKit(),
            ShopKitsTypes.QueuedShopKit => new QueuedShopKit(),
            ShopKitsTypes.ChestShopKit => new ChestShopKit(),
            _ => throw new JsonSerializationException($"shopkitType '{type}' is not supported."),
        };
    }
}
