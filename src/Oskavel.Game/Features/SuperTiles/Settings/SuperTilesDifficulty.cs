/*
 * Grades blueprints by size, through the hex ranges in SuperTilesDifficultyConfig.
 */
namespace Oskavel.Game.Features.SuperTiles.Settings;

public enum SuperTilesDifficulty
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}
