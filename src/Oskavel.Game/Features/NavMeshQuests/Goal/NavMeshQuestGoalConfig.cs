using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.NavMeshQuests.Goal;

/// <summary>The icons of the travellers and their targets, by cover.</summary>
public sealed class NavMeshQuestGoalConfig
{
    private static readonly NavMeshQuestGoalConfigItem Fallback = new(CoverTypes.None, GoalSprite: "question", PointerSprite: "question");

    public IReadOnlyList<NavMeshQuestGoalConfigItem> Items { get; set; } = [];

    /// <summary>A cover without an item is logged, and gets question marks.</summary>
    public NavMeshQuestGoalConfigItem GetConfigForCoverType(CoverTypes coverType)
    {
        if (Items.FirstOrDefault(item => item.QuestType == coverType) is { } found)
            return found;

        Log.Error($"No config for cover type: {coverType}");
        return Fallback;
    }

    /// <param name="GoalSprite">The name of the target's icon.</param>
    /// <param name="PointerSprite">The name of the traveller's icon.</param>
    public sealed record NavMeshQuestGoalConfigItem(CoverTypes QuestType, string GoalSprite, string PointerSprite);
}
