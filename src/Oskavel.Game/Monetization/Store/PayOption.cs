namespace Oskavel.Game.Monetization.Store;

/// <summary>How the player wants to pay for a product.</summary>
public enum PayOption
{
    /// <summary>Web payment is not offered; the platform's store is used.</summary>
    None = 0,

    /// <summary>Web payment is offered, but had no button of its own: <see cref="Popups.PurchaseMethodPopup"/> asks.</summary>
    MethodsPopUp = 1,

    /// <summary>The player chose the platform's store.</summary>
    Standard = 2,

    /// <summary>The player chose web payment.</summary>
    QuenPay = 3,
}
