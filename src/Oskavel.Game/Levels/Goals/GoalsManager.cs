using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Levels.Goals;

/// <summary>Holds the goals of the level that is played. Where it is off, stars alone win a level.</summary>
public sealed class GoalsManager : Component, IMayBringTiles
{
    private readonly List<BaseGoal> _goals = [];
    private readonly ReactiveValue<bool> _allGoalsComplete = new();
    private readonly ReactiveValue<bool> _anyGoalInProcess = new();

    public IReadOnlyList<BaseGoal> Goals => _goals;
    public ReadOnlyReactiveValue<bool> AllGoalsComplete => _allGoalsComplete;

    /// <summary>A goal still has something to count, such as points on their way to it.</summary>
    public ReadOnlyReactiveValue<bool> AnyGoalInProcess => _anyGoalInProcess;

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => AnyGoalInProcess;

    public bool IsEnabled() => false;

    /// <summary>From 0 to 1.</summary>
    public float GetGoalsCompletionPercent() => 0;
}
