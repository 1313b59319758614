using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Chameleons;

/// <param name="Range">The first and the last level id, both included.</param>
/// <param name="BaseSpawnChance">The chance of a chameleon for each charge of the accumulator.</param>
public readonly record struct ChameleonSpawnChanceConfig(Vec2Int Range, float BaseSpawnChance);
