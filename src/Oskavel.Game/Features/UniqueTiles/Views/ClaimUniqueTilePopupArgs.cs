using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <param name="Title">The tile's name, already localised.</param>
public sealed record ClaimUniqueTilePopupArgs(string Title, BiomeTypes BiomeType, CoverTypes CoverType);
