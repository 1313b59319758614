namespace Oskavel.Game.Levels;

/// <summary>The event of a level advancing to a state.</summary>
public readonly record struct LevelStateData(LevelTypes LevelType, int Id, LevelStates LevelState);
