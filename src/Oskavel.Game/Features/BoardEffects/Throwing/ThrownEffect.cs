using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>An effect that has set off from one place to another.</summary>
/// <param name="Duration">The seconds until it lands.</param>
public readonly record struct ThrownEffect(HexCoord Source, HexCoord Target, float Duration);
