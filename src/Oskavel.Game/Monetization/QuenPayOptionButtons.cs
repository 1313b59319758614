using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Monetization;

/// <summary>Lets the player choose how to pay.</summary>
public sealed class QuenPayOptionButtons : Component
{
    public enum ItemPlacement
    {
        StoreItem = 0,
        StorePacks = 1,
        OfferPopup = 2,
    }

    /// <summary>Where the product is shown.</summary>
    public ItemPlacement Placement { get; set; }
}
