using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <summary>The sizes of the blueprints that the levels of one type offer.</summary>
public readonly record struct SuperTileSchemeLimitSettings(LevelTypes LevelType, List<SuperTileLevelSchemeLimitSettings>? Settings);
