using Oskavel.Engine.App;

namespace Oskavel.Game.Monetization.Store;

/// <summary>The catalogue of what is sold for money.</summary>
public sealed class IAPSettings
{
    public const string File = "store/IAPData.json";

    /// <summary>Logs each step of a purchase.</summary>
    public bool debug;

    public List<StoreProduct> shopProducts = [];

    /// <summary>Null when the file is missing, can't be read or lists nothing.</summary>
    public static IAPSettings? Load()
    {
        IAPSettings? settings = Runtime.Current.Content.ReadJson<IAPSettings>(File);
        settings?.shopProducts?.RemoveAll(static entry => entry == null);
        return settings is { shopProducts.Count: > 0 } ? settings : null;
    }
}
