using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A product that opens a chest.</summary>
public interface IChestProduct
{
    ChestPlacement GetPlacement();
}
