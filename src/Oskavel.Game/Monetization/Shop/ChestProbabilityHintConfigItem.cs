namespace Oskavel.Game.Monetization.Shop;

/// <summary>One line of a chest's chances.</summary>
public sealed class ChestProbabilityHintConfigItem
{
    /// <summary>The id of a hint item in the chests' view configuration.</summary>
    public string HintDataId { get; init; } = "";

    /// <summary>In percent.</summary>
    public int Probability { get; init; }
}
