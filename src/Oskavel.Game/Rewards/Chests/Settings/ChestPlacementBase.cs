namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>Names a chest by its key; derived records say when it is given.</summary>
public abstract class ChestPlacementBase
{
    public string Chest { get; init; } = "";
}
