using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>An authored bonus tile.</summary>
/// <param name="UnlockKey">The key of its template. Saved levels hold it.</param>
/// <param name="CoverType">What lies on all its sides, and for the kinds that are bound to a cover also the booster's cover.</param>
public sealed record BonusTile(string UnlockKey, BonusTileType BonusType, CoverTypes CoverType);
