using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Monetization;

/// <summary>Sells what the player can buy.</summary>
public sealed class ShopManager : Component;
