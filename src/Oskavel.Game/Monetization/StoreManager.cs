using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Monetization;

/// <summary>Talks to the store of the platform.</summary>
public sealed class StoreManager : Component
{
    /// <summary>No desktop has a store that purchases could come back from.</summary>
    public bool IsRestoreButtonAvailable() => false;

    public void RestorePurchases()
    {
    }
}
