using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Rewards.Chests.Strategies;

/// <summary>What a strategy chooses a chest by.</summary>
/// <param name="Attempt">How many chests were opened at the placement before.</param>
/// <param name="Level">The id of the level that was started last.</param>
public readonly record struct PlacementContext(int Attempt, int Level, BiomeTypes Biome, LevelTypes LevelType);
