using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Borders;

/// <summary>A piece of scenery on the edge between two covers. It stands on the side of its own cover and faces the other.</summary>
public sealed class Border : PoolableObject, IWeighedElement
{
    public CoverTypes MyCoverType { get; init; }

    /// <summary>The covers that it can face.</summary>
    public IReadOnlyList<CoverTypes> ConnectsWith { get; init; } = [];

    /// <summary>How often it is chosen among its like.</summary>
    public int Weight { get; init; } = 1;

    public float GetWeight() => Weight;
}
