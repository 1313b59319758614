namespace Oskavel.Game.Monetization;

/// <summary>Something that the shop sells.</summary>
public class ShopProduct
{
    public required string Id { get; init; }
}
