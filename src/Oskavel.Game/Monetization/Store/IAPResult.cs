namespace Oskavel.Game.Monetization.Store;

/// <summary>The end of a purchase, a confirmation or the restoring of one product.</summary>
/// <param name="Product">Null when the catalogue lacks it, or the store was not asked.</param>
/// <param name="Notice">What to tell the player of a failure; null on success.</param>
public sealed record IAPResult(IAPOperationStatus Status, string Message, StoreProduct? Product, PurchaseNotices? Notice = null)
{
    public bool IsSuccess => Status == IAPOperationStatus.Success;

    public static IAPResult Failure(PurchaseNotices notice, string message, StoreProduct? product = null) =>
        new(IAPOperationStatus.Fail, message, product, notice);
}
