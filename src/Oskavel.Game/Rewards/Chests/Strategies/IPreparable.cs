namespace Oskavel.Game.Rewards.Chests.Strategies;

/// <summary>Chooses the chest of a placement.</summary>
public interface IPreparable
{
    /// <summary>The key of the chest; null or empty when the placement has no chest for the context.</summary>
    /// <exception cref="InvalidOperationException">Two entries of the settings match the context.</exception>
    string? PrepareChest(PlacementContext context);
}
