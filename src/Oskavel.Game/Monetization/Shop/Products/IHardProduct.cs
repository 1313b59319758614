namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A product that may cost gems.</summary>
public interface IHardProduct
{
    /// <summary>Below 1 when it costs no gems.</summary>
    int GetHardPrice();
}
