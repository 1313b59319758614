using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Borders;

/// <summary>A piece of scenery on a vertex between six triangles.</summary>
public sealed class Intersection : PoolableObject
{
    /// <summary>
    /// The covers and shapes around the vertex that it fits. <see cref="CoverTypes.Any"/> stands for all that it does not
    /// name elsewhere.
    /// </summary>
    public CoverScheme Scheme { get; init; }

    /// <summary>Where it may stand.</summary>
    public VertexLocations Location { get; init; }

    public bool FitsVertexLocation(bool isInternal) =>
        Location.HasFlag(isInternal ? VertexLocations.Internal : VertexLocations.External);
}
