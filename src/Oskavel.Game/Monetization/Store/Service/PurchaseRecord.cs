namespace Oskavel.Game.Monetization.Store.Service;

/// <summary>One payment. The store keeps it until the game confirms it.</summary>
/// <param name="Number">Tells two payments for the same product apart.</param>
public sealed record PurchaseRecord(int Number, string ProductId, PurchaseStoreKind Store);
