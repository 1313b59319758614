namespace Oskavel.Game.Monetization.Store;

public static class MultiplierExtensions
{
    /// <summary>By how many percent a multiplier changes an amount, up or down: 20 for 1.2 and for 0.8.</summary>
    public static int ToPercentage(this float multiplier) => (int)MathF.Round(MathF.Abs(1 - multiplier) * 100);
}
