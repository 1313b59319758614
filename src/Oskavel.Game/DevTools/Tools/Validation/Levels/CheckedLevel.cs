using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Layouts;

namespace Oskavel.Game.DevTools.Tools.Validation.Levels;

/// <summary>A level as a <see cref="LevelDataValidatorBase"/> gets it.</summary>
/// <param name="Name">The beginning of every message about it.</param>
/// <param name="Goals">As they are authored; never empty.</param>
/// <param name="Predefine">Its layout; null when it names no layout, or one that doesn't exist.</param>
public sealed record CheckedLevel(string Name, LevelData Data, IReadOnlyList<GoalData> Goals, LevelPredefineData? Predefine);
