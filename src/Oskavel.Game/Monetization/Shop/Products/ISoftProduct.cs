namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A product that may cost coins.</summary>
public interface ISoftProduct
{
    /// <summary>Below 1 when it costs no coins.</summary>
    int GetSoftPrice();
}
