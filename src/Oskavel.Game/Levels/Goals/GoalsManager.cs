using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels.Goals;

/// <summary>Holds the goals of the level that is played.</summary>
public sealed class GoalsManager : Component
{
    private readonly List<BaseGoal> _goals = [];

    public IReadOnlyList<BaseGoal> Goals => _goals;
}
