using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>
/// Flat meshes of hexes on the ground. A set of hexes is moved by a pivot, so that its mesh can lie around the object that
/// shows it.
/// </summary>
public static class MeshGenerator
{
    /// <summary>The centre, then the corners anticlockwise.</summary>
    private static readonly Vector3[] UnitVertices =
        [Vector3.Zero, .. Enumerable.Range(0, 6).Select(corner => HexCoord.CornerVector(corner).ConvertToVector3())];

    private static readonly int[] UnitTriangles = [0, 2, 1, 0, 3, 2, 0, 4, 3, 0, 5, 4, 0, 6, 5, 0, 1, 6];

    private static readonly Vector2[] UnitUv =
        [.. UnitVertices.Select(vertex => new Vector2(vertex.X, vertex.Z) * 0.5f + new Vector2(0.5f))];

    public static Mesh GetHexMesh() => new("Hex")
    {
        Positions = [.. UnitVertices],
        Normals = Upright(UnitVertices.Length),
        Uv = [.. UnitUv],
        Indices = [.. UnitTriangles],
    };

    /// <param name="width">A fraction of the hex's radius.</param>
    public static Mesh GetHexRimMesh(float width)
    {
        var builder = new MeshBuilder();
        for (int corner = 1; corner <= 6; corner++)
        {
            Vector3 from = UnitVertices[corner], to = UnitVertices[corner % 6 + 1];
            builder.Face(from, from * (1 - width), to * (1 - width), to);
        }

        return builder.Build("Hex rim");
    }

    /// <summary>
    /// A mesh that fades where its corners are black: at the given vertices of the outline, or without any at every corner of
    /// each hex.
    /// </summary>
    /// <param name="isMappedToWorld">The texture lies over the whole area instead of on each hex.</param>
    public static Mesh GetHexesMesh(
        IReadOnlyCollection<HexCoord> hexes, IReadOnlySet<TriVertex>? boundCorners, Vector2 pivotPos, bool isMappedToWorld)
    {
        List<Vector3> positions = [];
        List<Color> colors = [];
        List<int> indices = [];
        foreach (HexCoord hex in hexes)
        {
            int first = positions.Count;
            indices.AddRange(UnitTriangles.Select(index => first + index));
            foreach (Vector3 vertex in UnitVertices)
                positions.Add((hex.Position() + pivotPos).ConvertToVector3() + vertex);

            colors.Add(Color.White);
            for (int corner = 0; corner < 6; corner++)
                colors.Add(boundCorners == null ? Color.Clear : IsBound(hex, corner, boundCorners) ? Color.Black : Color.White);
        }

        return new Mesh("Hexes")
        {
            Positions = [.. positions],
            Normals = Upright(positions.Count),
            Colors = [.. colors],
            Uv = [.. positions.Select((position, i) => isMappedToWorld ? new Vector2(position.X, position.Z) : UnitUv[i % UnitUv.Length])],
            Indices = [.. indices],
        };
    }

    /// <summary>A mesh whose second texture channel rises to 1 at the outline; null for no hexes.</summary>
    public static Mesh? GetHexesMeshWithBorders(IReadOnlyCollection<HexCoord> hexes, Vector2 pivotPos)
    {
        if (hexes.Count == 0)
            return null;

        HashSet<HexCoord> area = [.. hexes];
        List<Vector3> positions = [];
        List<Vector2> nearness = [];
        List<int> indices = [];
        foreach (HexCoord hex in hexes)
        {
            int first = positions.Count;
            Vector2 center = hex.Position() + pivotPos;
            Add(center, isOuter: false);
            for (int corner = 0; corner < 6; corner++)
                Add(center + HexCoord.CornerVector(corner), IsOuterEdge(hex, corner, area));
            for (int corner = 0; corner < 6; corner++)
                Add(center + (HexCoord.CornerVector(corner) + HexCoord.CornerVector(corner + 1)) / 2, IsOuterEdgeMid(hex, corner, area));
            for (int corner = 0; corner < 6; corner++)
            {
                int here = first + 1 + corner, middle = here + 6, next = first + 1 + (corner + 1) % 6;
                indices.AddRange([first, middle, here, first, next, middle]);
            }
        }

        return new Mesh("Hexes")
        {
            Positions = [.. positions],
            Normals = Upright(positions.Count),
            Uv2 = [.. nearness],
            Indices = [.. indices],
        };

        void Add(Vector2 point, bool isOuter)
        {
            positions.Add(point.ConvertToVector3());
            nearness.Add(isOuter ? Vector2.UnitX : Vector2.Zero);
        }
    }

    /// <summary>Whether a corner of a hex touches the outside of a set.</summary>
    public static bool IsOuterEdge(HexCoord hex, int cornerIndex, IReadOnlySet<HexCoord> hexes) =>
        !hexes.Contains(hex.Neighbor(cornerIndex)) || !hexes.Contains(hex.Neighbor(cornerIndex + 1));

    /// <summary>Whether the side behind a corner lies at the outside of a set.</summary>
    public static bool IsOuterEdgeMid(HexCoord hex, int sideIndex, IReadOnlySet<HexCoord> hexes) =>
        !hexes.Contains(hex.Neighbor(sideIndex + 1));

    private static bool IsBound(HexCoord hex, int corner, IReadOnlySet<TriVertex> boundCorners)
    {
        Vector2 place = hex.Corner(corner);
        foreach (TriVertex vertex in hex.GetTriGridPos(corner).GetVertexes())
        {
            if (boundCorners.Contains(vertex) && Vector2.Distance(TriGridLayout.One.GetVertexPosition(vertex), place) < 0.5f)
                return true;
        }

        return false;
    }

    private static Vector3[] Upright(int count)
    {
        var normals = new Vector3[count];
        Array.Fill(normals, Vector3.UnitY);
        return normals;
    }
}
