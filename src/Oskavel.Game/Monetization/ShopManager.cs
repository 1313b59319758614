using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization;

/// <summary>Sells what the player can buy.</summary>
public sealed class ShopManager : ManagerBase<ShopConfig>;
