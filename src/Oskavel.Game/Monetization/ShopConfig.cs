using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization;

public sealed class ShopConfig : ManagerConfigBase
{
    /// <summary>How products look.</summary>
    public ShopResourceConfig ShopResourceConfig { get; } = new();
}
