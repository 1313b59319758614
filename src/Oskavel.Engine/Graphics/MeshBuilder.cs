using System.Numerics;
using System.Runtime.InteropServices;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// Makes meshes by code, shape by shape. What is set on it holds for everything that is added afterwards. Faces are flat
/// and their corners run clockwise, seen from the front.
/// </summary>
/// <param name="capacity">The vertices that a large mesh is expected to have, so that its lists don't have to grow.</param>
public sealed class MeshBuilder(int capacity = 0)
{
    private readonly List<Vector3> _positions = new(capacity);
    private readonly List<Vector3> _normals = new(capacity);
    private readonly List<Color> _colors = new(capacity);
    private readonly List<Vector2> _uv = new(capacity);
    private readonly List<Vector2> _uv2 = new(capacity);
    private readonly List<int> _indices = new(2 * capacity);
    private readonly List<int> _partStarts = [0];

    public Color Color { get; set; } = Color.White;

    /// <summary>The second texture channel of what is added.</summary>
    public Vector2 Uv2 { get; set; }

    /// <summary>Transforms what is added into the space of the mesh.</summary>
    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    public int VertexCount => _positions.Count;

    /// <summary>The vertex positions, in the space of the mesh. The span is valid until the next vertex is added.</summary>
    public Span<Vector3> Positions => CollectionsMarshal.AsSpan(_positions);

    /// <summary>What follows is drawn with the next material.</summary>
    public void NextPart() => _partStarts.Add(_indices.Count);

    /// <summary>Adds one vertex and returns its index; <see cref="Triangle"/> joins vertices.</summary>
    public int Vertex(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        _positions.Add(Vector3.Transform(position, Place));
        _normals.Add(Vector3.Normalize(TransformNormal(normal, Place)));
        _colors.Add(Color);
        _uv.Add(uv);
        _uv2.Add(Uv2);
        return _positions.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        _indices.Add(a);
        _indices.Add(b);
        _indices.Add(c);
    }

    /// <summary>A flat convex face with any number of corners.</summary>
    public void Face(params ReadOnlySpan<Vector3> corners)
    {
        Vector3 normal = Vector3.Zero;
        for (int i = 2; i < corners.Length; i++)
            normal += Vector3.Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
        if (normal == Vector3.Zero)
            return;

        int first = VertexCount;
        foreach (Vector3 corner in corners)
            Vertex(corner, normal);
        for (int i = 2; i < corners.Length; i++)
            Triangle(first, first + i - 1, first + i);
    }

    /// <summary>A box that stands on a point.</summary>
    public void Box(Vector3 foot, Vector3 size)
    {
        Vector3 min = foot - new Vector3(size.X / 2, 0, size.Z / 2);
        Vector3 max = min + size;
        Vector3 a = min, b = new(min.X, min.Y, max.Z), c = new(max.X, min.Y, max.Z), d = new(max.X, min.Y, min.Z);
        Vector3 up = new(0, size.Y, 0);
        Face(a + up, b + up, c + up, d + up);
        Face(d, c, b, a);
        Face(a, a + up, d + up, d);
        Face(d, d + up, c + up, c);
        Face(c, c + up, b + up, b);
        Face(b, b + up, a + up, a);
    }

    /// <summary>A column that stands on a point: a cylinder, a cone, or anything between, with as many sides as wanted.</summary>
    public void Column(Vector3 foot, float height, float lowerRadius, float upperRadius, int sides)
    {
        Span<Vector3> lower = stackalloc Vector3[sides];
        Span<Vector3> upper = stackalloc Vector3[sides];
        for (int i = 0; i < sides; i++)
        {
            // Clockwise, seen from above.
            (float sin, float cos) = MathF.SinCos(-MathF.Tau * i / sides);
            lower[i] = foot + new Vector3(cos * lowerRadius, 0, sin * lowerRadius);
            upper[i] = foot + new Vector3(cos * upperRadius, height, sin * upperRadius);
        }

        for (int i = 0; i < sides; i++)
        {
            int next = (i + 1) % sides;
            if (upperRadius > 0)
                Face(lower[i], lower[next], upper[next], upper[i]);
            else
                Face(lower[i], lower[next], upper[i]);
        }

        Face(upper);
        lower.Reverse();
        Face(lower);
    }

    /// <summary>An ellipsoid with flat facets: 20 of them at detail 0, four times as many with each step.</summary>
    public void Ball(Vector3 center, Vector3 radii, int detail = 1)
    {
        float t = (1 + MathF.Sqrt(5)) / 2;
        ReadOnlySpan<Vector3> corners =
        [
            new(-1, t, 0), new(1, t, 0), new(-1, -t, 0), new(1, -t, 0), new(0, -1, t), new(0, 1, t),
            new(0, -1, -t), new(0, 1, -t), new(t, 0, -1), new(t, 0, 1), new(-t, 0, -1), new(-t, 0, 1),
        ];
        ReadOnlySpan<byte> faces =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
        for (int i = 0; i < faces.Length; i += 3)
            Facet(corners[faces[i]], corners[faces[i + 1]], corners[faces[i + 2]], detail);

        void Facet(Vector3 a, Vector3 b, Vector3 c, int steps)
        {
            if (steps == 0)
            {
                Face(OnBall(a), OnBall(b), OnBall(c));
                return;
            }

            Vector3 ab = (Vector3.Normalize(a) + Vector3.Normalize(b)) / 2;
            Vector3 bc = (Vector3.Normalize(b) + Vector3.Normalize(c)) / 2;
            Vector3 ca = (Vector3.Normalize(c) + Vector3.Normalize(a)) / 2;
            Facet(a, ab, ca, steps - 1);
            Facet(ab, b, bc, steps - 1);
            Facet(ca, bc, c, steps - 1);
            Facet(ab, bc, ca, steps - 1);
        }

        Vector3 OnBall(Vector3 direction) => center + Vector3.Normalize(direction) * radii;
    }

    /// <summary>Appends a whole mesh, all of it with the current part's material.</summary>
    public void Add(Mesh mesh)
    {
        int first = VertexCount;
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            _positions.Add(Vector3.Transform(mesh.Positions[i], Place));
            _normals.Add(mesh.Normals.Length > i ? Vector3.Normalize(TransformNormal(mesh.Normals[i], Place)) : Vector3.UnitY);
            _colors.Add(mesh.Colors.Length > i ? mesh.Colors[i] * Color : Color);
            _uv.Add(mesh.Uv.Length > i ? mesh.Uv[i] : default);
            _uv2.Add(mesh.Uv2.Length > i ? mesh.Uv2[i] : Uv2);
        }

        foreach (int index in mesh.Indices)
            _indices.Add(first + index);
    }

    public Mesh Build(string name = "")
    {
        var parts = new SubMesh[_partStarts.Count];
        for (int i = 0; i < parts.Length; i++)
        {
            int end = i + 1 < parts.Length ? _partStarts[i + 1] : _indices.Count;
            parts[i] = new SubMesh(_partStarts[i], end - _partStarts[i]);
        }

        return new Mesh(name)
        {
            Positions = [.. _positions],
            Normals = [.. _normals],
            Colors = [.. _colors],
            Uv = [.. _uv],
            Uv2 = [.. _uv2],
            Indices = [.. _indices],
            Parts = parts.Length > 1 ? parts : [],
        };
    }

    /// <summary>Keeps normals perpendicular under non-uniform scale; the result is not normalised.</summary>
    public static Vector3 TransformNormal(Vector3 normal, in Matrix4x4 place)
    {
        var x = new Vector3(place.M11, place.M12, place.M13);
        var y = new Vector3(place.M21, place.M22, place.M23);
        var z = new Vector3(place.M31, place.M32, place.M33);
        return Vector3.Cross(y, z) * normal.X + Vector3.Cross(z, x) * normal.Y + Vector3.Cross(x, y) * normal.Z;
    }
}
