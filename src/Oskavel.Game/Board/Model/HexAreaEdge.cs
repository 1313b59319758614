using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Model;

/// <summary>A piece of the outline of an area. It begins at its own place and runs forward along one side of a hex.</summary>
public sealed class HexAreaEdge : PoolableObject;
