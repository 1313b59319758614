namespace Oskavel.Game.Monetization.Store.Service;

/// <summary>A product as the store sells it.</summary>
public sealed record AvailableProduct(
    string Id, string Name, ProductType Type, string Description, float Price, string CurrencyCode, string LocalizedPrice, bool IsInWebStore);
