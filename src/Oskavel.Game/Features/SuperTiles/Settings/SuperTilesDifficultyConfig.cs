using Oskavel.Game.Core;

namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <param name="PatternCountRange">The smallest and the largest number of hexes.</param>
public readonly record struct SuperTilesDifficultyConfig(SuperTilesDifficulty Difficulty, Vec2Int PatternCountRange);
