namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>Turns the stars of a successful placement into progress.</summary>
public sealed class ProgressConversion
{
    public List<ProgressConversionItem> Items { get; set; } = [];

    /// <summary>By the first row that holds the stars; 0 without one.</summary>
    public int Convert(int input) => Items.Find(item => item.From <= input && input <= item.To)?.Result ?? 0;
}
