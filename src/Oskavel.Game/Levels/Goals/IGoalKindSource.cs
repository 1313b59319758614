namespace Oskavel.Game.Levels.Goals;

/// <summary>A feature's manager that brings a kind of goal. <see cref="GoalsManager"/> finds it in the scene.</summary>
public interface IGoalKindSource
{
    GoalKind GoalKind { get; }

    /// <summary>False while the feature is switched off; goals of the kind are then left out.</summary>
    bool IsGoalOn => true;
}
