using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Levels.Goals;

/// <summary>A goal as authors set it.</summary>
/// <param name="Param1">The target count.</param>
/// <param name="Param2">The name of a cover, or the stars of one turn, for the kinds that need it.</param>
public sealed record GoalData([property: JsonConverter(typeof(StringEnumConverter))] GoalType GoalType, int Param1, string? Param2 = "");
