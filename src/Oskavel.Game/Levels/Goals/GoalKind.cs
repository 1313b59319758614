using Oskavel.Engine.Scenes;
using Oskavel.Game.Levels.Goals.Views;

namespace Oskavel.Game.Levels.Goals;

/// <summary>The code behind a <see cref="Goals.GoalType"/>. Its texts and icon are in <see cref="GoalsManagerConfig.GoalTypeInfos"/>.</summary>
/// <param name="CreateItemLogic">Makes what fills the goal's item in the HUD.</param>
public sealed record GoalKind(GoalType GoalType, Func<BaseGoal> CreateGoal, Func<GoalItemUI, BaseGoal, IGoalItemLogic> CreateItemLogic)
{
    /// <summary>The kinds that need only the board.</summary>
    public static readonly IReadOnlyList<GoalKind> Basic =
    [
        Of<CollectStarsGoal>(GoalType.CollectStars, static (item, goal) => new CollectStarsGoalItemLogic(item, goal)),
        Of<MatchCoverTypeGoal>(GoalType.MatchCoverType, static (item, goal) => new MatchCoverTypeGoalItemLogic(item, goal))
            with { ImagePrefab = CoverGoalImage.Match },
        Of<AreaCoverTypeGoal>(GoalType.AreaCoverType, static (item, goal) => new AreaCoverTypeGoalItemLogic(item, goal))
            with { ImagePrefab = CoverGoalImage.Area },
        Of<MultiStarsCollectGoal>(GoalType.MultiStarsCollect, static (item, goal) => new MultiStarsCollectGoalItemLogic(item, goal))
            with { ImagePrefab = MultiStarsGoalImage.Template },
    ];

    /// <summary>A picture that depends on the goal; with null, the kind's icon is shown.</summary>
    public ITemplate<GoalImage>? ImagePrefab { get; init; }

    public static GoalKind Of<TGoal>(GoalType goalType, Func<GoalItemUI, TGoal, IGoalItemLogic> createItemLogic)
        where TGoal : BaseGoal, new() =>
        new(goalType, static () => new TGoal(), (item, goal) => createItemLogic(item, (TGoal)goal));
}
