namespace Oskavel.Game.Levels;

/// <summary>A reference to one level in authored data.</summary>
public sealed record LevelUnlock(int LevelId, LevelTypes LevelType);
