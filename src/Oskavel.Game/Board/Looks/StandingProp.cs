using System.Numerics;

namespace Oskavel.Game.Board.Looks;

/// <summary>A tree, house or the like within the mesh of a cover: where it stands on the unturned tile, and its vertices.</summary>
public readonly record struct StandingProp(Vector2 Foot, Range Vertices);
