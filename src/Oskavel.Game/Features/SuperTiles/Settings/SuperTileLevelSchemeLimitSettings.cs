using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <param name="LevelRange">The first and the last progress.</param>
/// <param name="SuperTilesSchemeSectorsCountRange">The smallest and the largest number of hexes.</param>
public readonly record struct SuperTileLevelSchemeLimitSettings(Vec2Int LevelRange, Vec2Int SuperTilesSchemeSectorsCountRange);
