namespace Oskavel.Game.Monetization.Store.Service;

/// <summary>How the test store behaves. Chosen in the developer menu, for the running program only.</summary>
public enum TestStoreModes
{
    Sell,
    Cancel,
    Fail,

    /// <summary>Every request fails, not only purchases.</summary>
    NoNetwork,

    /// <summary>The payment goes through some seconds after the purchase has ended as pending.</summary>
    LeavePending,
    FailConfirmation,
}
