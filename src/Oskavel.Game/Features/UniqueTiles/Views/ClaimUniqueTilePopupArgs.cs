using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <param name="Title">The tile's name, already localised.</param>
public sealed record ClaimUniqueTilePopupArgs(string Title, BiomeTypes BiomeType, CoverTypes CoverType);
