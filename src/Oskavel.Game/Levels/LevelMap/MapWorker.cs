namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level's state change that happened while the map was hidden. The map animates it later.</summary>
/// <param name="PrevState">What the map has shown last.</param>
public readonly record struct MapWorker(LevelTypes LevelType, int LevelId, LevelStates PrevState, LevelStates TargetState)
{
    public override string ToString() => $"{LevelType}_{LevelId}, state: {PrevState}->{TargetState}";
}
