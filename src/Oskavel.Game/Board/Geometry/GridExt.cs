using System.Runtime.CompilerServices;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>Between hexes and the six triangles of each: triangle i lies between the centre and side i.</summary>
public static class GridExt
{
    /// <summary>A hex turned about another by sextants, anticlockwise.</summary>
    public static HexCoord RotateAround(this HexCoord hex, HexCoord center, int sextants) =>
        center + (hex - center).SextantRotation(sextants);

    /// <summary>Where a hex given relative to an anchor lies on the board, after a rotation about the anchor.</summary>
    public static HexCoord LocalToWorld(HexCoord localHex, HexCoord anchor, int sextantRotation) =>
        anchor + localHex.SextantRotation(sextantRotation);

    public static InlineArray6<TriTile> GetTriangles(this HexCoord hex) => CenterVertex(hex).GetTouches();

    /// <summary>The triangle at a side.</summary>
    public static TriTile GetTriGridPos(this HexCoord hex, int side) =>
        CenterVertex(hex).GetTouches()[MathExt.NormalizeCycledIndex(side, 6)];

    /// <summary>The triangle on the far side of a side, in the neighbour there.</summary>
    public static TriTile GetOuterNeighborTriGridPos(this HexCoord hex, int side) =>
        hex.Neighbor(side).GetTriGridPos(side + 3);

    /// <summary>The hex that a triangle belongs to.</summary>
    public static HexCoord GetHexCoord(this TriTile triangle) =>
        new(NearestThird(triangle.B - triangle.A), NearestThird(triangle.A - triangle.C));

    /// <summary>The side of its hex that a triangle lies at.</summary>
    public static int GetTriIndexInHex(this TriTile triangle)
    {
        InlineArray6<TriTile> triangles = triangle.GetHexCoord().GetTriangles();
        return ((ReadOnlySpan<TriTile>)triangles).IndexOf(triangle);
    }

    /// <summary>Whether a vertex is the centre of the hex; all others lie on rims.</summary>
    public static bool IsTriVertexInsideHex(TriVertex vertex, HexCoord hex) => vertex == CenterVertex(hex);

    /// <summary>Whether an edge runs between two triangles of the hex.</summary>
    public static bool IsTriEdgeInsideHex(TriEdge edge, HexCoord hex)
    {
        GridTriEdge ends = edge.GetEndpoints();
        return IsTriVertexInsideHex(ends.One, hex) || IsTriVertexInsideHex(ends.Two, hex);
    }

    /// <summary>The edge that two triangles share; false when they are no neighbours.</summary>
    public static bool CommonEdge(TriTile one, TriTile two, out TriEdge edge)
    {
        int index = EdgeTo(one, two);
        edge = index < 0 ? default : one.GetEdges()[index];
        return index >= 0;
    }

    /// <summary>The shared edge by its ends, in the order in which the first triangle lists them.</summary>
    public static bool GetCommonEdge(TriTile one, TriTile two, out GridTriEdge edge)
    {
        int index = EdgeTo(one, two);
        InlineArray3<TriVertex> vertexes = one.GetVertexes();
        edge = index switch
        {
            0 => new GridTriEdge(vertexes[0], vertexes[1]),
            1 => new GridTriEdge(vertexes[0], vertexes[2]),
            2 => new GridTriEdge(vertexes[1], vertexes[2]),
            _ => default,
        };
        return index >= 0;
    }

    /// <summary>
    /// The path back from the nearest triangle that completes the search to the start, over allowed triangles; null when there
    /// is no such triangle within the limit.
    /// </summary>
    public static List<TriTile>? GetPathToTargetTri(
        TriTile start, Predicate<TriTile> completes, Predicate<TriTile> isAllowed, int maxLength = 300)
    {
        Dictionary<TriTile, int> waves = new() { [start] = 0 };
        Queue<TriTile> front = new([start]);
        while (front.TryDequeue(out TriTile triangle))
        {
            int wave = waves[triangle];
            if (wave > 0 && wave >= maxLength)
                break;

            foreach (TriTile neighbour in triangle.GetNeighbours())
            {
                if (waves.ContainsKey(neighbour))
                    continue;
                bool isTarget = completes(neighbour);
                if (!isTarget && !isAllowed(neighbour))
                    continue;

                waves.Add(neighbour, wave + 1);
                if (isTarget)
                    return WayBack(neighbour, waves);
                front.Enqueue(neighbour);
            }
        }

        return null;
    }

    private static List<TriTile> WayBack(TriTile target, Dictionary<TriTile, int> waves)
    {
        List<TriTile> path = [target];
        for (int wave = waves[target] - 1; wave >= 0; wave--)
        {
            foreach (TriTile neighbour in path[^1].GetNeighbours())
            {
                if (!waves.TryGetValue(neighbour, out int reached) || reached != wave)
                    continue;
                path.Add(neighbour);
                break;
            }
        }

        return path;
    }

    private static int EdgeTo(TriTile one, TriTile two)
    {
        InlineArray3<TriTile> neighbours = one.GetNeighbours();
        return ((ReadOnlySpan<TriTile>)neighbours).IndexOf(two);
    }

    private static TriVertex CenterVertex(HexCoord hex) => new(hex.R - hex.Q, 2 * hex.Q + hex.R);

    private static int NearestThird(int value) => (int)Math.Floor((value + 1) / 3.0);
}
