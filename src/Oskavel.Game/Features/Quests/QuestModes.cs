namespace Oskavel.Game.Features.Quests;

/// <summary>How the building of a quest gets its look. The numbers are stored.</summary>
public enum QuestModes
{
    /// <summary>It grows with each level of its quest.</summary>
    Progressive = 0,

    /// <summary>It comes at <see cref="QuestManager.LinearLevel"/> and stays so.</summary>
    Linear = 1,
}
