namespace Oskavel.Game.Monetization.Shop;

/// <summary>The chances that are shown with a kit of chests.</summary>
public sealed class ChestProbabilityHintConfig
{
    public string Id { get; init; } = "";

    public List<ChestProbabilityHintConfigItem> Items { get; init; } = [];
}
