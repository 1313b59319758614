namespace Oskavel.Game.Monetization.Store;

/// <summary>What the player is told when nothing is handed over, or after a restore. The names are parts of text codes.</summary>
public enum PurchaseNotices
{
    Cancelled,
    Failed,
    NoNetwork,
    Pending,

    /// <summary>It is paid for and stays with the store until it is claimed.</summary>
    NotConfirmed,
    AlreadyOwned,
    Unavailable,
    Restored,
    NothingToRestore,
    NotRestored,
}
