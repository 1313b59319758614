using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Rewards.Gallery.Popups;

/// <param name="BiomeType">The biome that the landmark belongs to.</param>
/// <param name="IsForOffer">It is opened from an offer, so it doesn't say where else the landmark is found.</param>
public sealed record AdvancedGalleryUniqueTilePopupArgs(UniqueTile UniqueTile, BiomeTypes BiomeType, bool IsForOffer = false);
