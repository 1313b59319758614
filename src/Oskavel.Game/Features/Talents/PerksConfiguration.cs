namespace Oskavel.Game.Features.Talents;

/// <summary>The prices of all perks.</summary>
public sealed class PerksConfiguration
{
    /// <summary>The coins for the next level, by the present level. The last entry holds for all further levels.</summary>
    public List<int> UpgradePrices { get; } = [];
}
