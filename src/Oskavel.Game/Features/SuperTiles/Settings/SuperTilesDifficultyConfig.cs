using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <param name="PatternCountRange">The smallest and the largest number of hexes.</param>
public readonly record struct SuperTilesDifficultyConfig(SuperTilesDifficulty Difficulty, Vec2Int PatternCountRange);
