using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Geometry;

/// <summary>A piece of the outline of an area. It begins at its own place and runs forward along one side of a hex.</summary>
public sealed class HexAreaEdge : PoolableObject;
