namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>A preset in a chest, and how likely it is drawn.</summary>
public sealed class PresetEntry
{
    public string Key { get; init; } = "";

    public int Weight { get; init; }
}
