using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>The stars that the unique tile at a place will pay if the pending tile is confirmed.</summary>
public sealed record UniqueEffect(HexCoord GridPos, int EffectAmount);
