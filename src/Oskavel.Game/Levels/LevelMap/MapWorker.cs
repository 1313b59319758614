namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level that has risen while nobody saw the map. The map shows it later.</summary>
/// <param name="PrevState">What the map has shown last.</param>
public readonly record struct MapWorker(LevelTypes LevelType, int LevelId, LevelStates PrevState, LevelStates TargetState)
{
    public override string ToString() => $"{LevelType}_{LevelId}, state: {PrevState}->{TargetState}";
}
