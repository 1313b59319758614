namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>Compares what a promotion and an in-play advertisement are worth for each second in the slot.</summary>
public static class InPlayMediationCalculator
{
    public const double RevenueToCpmMultiplier = 100_000;

    /// <param name="inPlayCoef">How many times the promotion's worth the advertisement must bring to win.</param>
    public static InPlayMediationWinner ChooseWinner(
        double crossCpm, int crossRefreshTimeout, double inPlayRevenue, int inPlayRefreshTimeout, float inPlayCoef, bool force)
    {
        double inPlayRate = inPlayRevenue * RevenueToCpmMultiplier / Math.Max(1, inPlayRefreshTimeout);
        double crossRate = crossCpm / Math.Max(1, crossRefreshTimeout);
        bool isWorthMore = inPlayRate > 0 && (!(crossRate > 0) || inPlayRate / crossRate >= inPlayCoef);
        return force || isWorthMore ? InPlayMediationWinner.InPlay : InPlayMediationWinner.CrossPromo;
    }
}
