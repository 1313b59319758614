namespace Oskavel.Game.Features.Quests;

/// <summary>Raises what quests pay. The bonuses of all registered sources add up.</summary>
public interface IExtraReward
{
    /// <summary>The tiles that are added to the reward of every level.</summary>
    int GetBonus();
}
