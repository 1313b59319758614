namespace Oskavel.Game.Levels.Goals;

/// <summary>The goals of a saved level.</summary>
public sealed class GoalsSaveData
{
    public List<GoalSaveData>? Goals { get; set; }
}
