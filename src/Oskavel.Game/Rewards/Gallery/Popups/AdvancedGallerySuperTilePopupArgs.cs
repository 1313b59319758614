using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.Rewards.Gallery.Popups;

/// <param name="BiomeType">The biome that the building belongs to.</param>
public sealed record AdvancedGallerySuperTilePopupArgs(SuperTileConfig Config, BiomeTypes BiomeType);
