namespace Oskavel.Game.Monetization.Shop.Products;

/// <summary>A product that may be given for a rewarded advertisement, once per cooldown.</summary>
public interface ITimeProduct
{
    /// <summary>The cooldown in seconds; below 1 when the product is never given for an advertisement.</summary>
    int GetTime();

    bool IsRewardAvailable();

    /// <summary>The rest of the cooldown; -1 when the product has no cooldown.</summary>
    int GetRemainingSeconds();

    void ResetCooldown();
}
