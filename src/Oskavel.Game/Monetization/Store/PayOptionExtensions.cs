/*
 * Maps the player's choice to an analytics name and to a store: QuenPay stands alone, and every
 * other option, None and MethodsPopUp included, counts as the platform's store.
 */
namespace Oskavel.Game.Monetization.Store;

public static class PayOptionExtensions
{
    /// <summary>The option's name in analytics events.</summary>
    public static string ToStringOption(this PayOption option) => option == PayOption.QuenPay ? "quenpay" : "inapp";

    public static PurchaseStoreKind ToStoreKind(this PayOption option) =>
        option == PayOption.QuenPay ? PurchaseStoreKind.QuenPay : PurchaseStoreKind.AppStore;
}
