using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Monetization;

/// <summary>Talks to the store of the platform.</summary>
public sealed class StoreManager : Component
{
    /// <summary>Desktops have no store from which purchases could be restored.</summary>
    public bool IsRestoreButtonAvailable() => false;

    public void RestorePurchases()
    {
    }
}
