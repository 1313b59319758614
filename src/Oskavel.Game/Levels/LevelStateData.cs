namespace Oskavel.Game.Levels;

/// <summary>Tells that a level has risen to a state.</summary>
public readonly record struct LevelStateData(LevelTypes LevelType, int Id, LevelStates LevelState);
