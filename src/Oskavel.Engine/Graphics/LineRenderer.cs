using System.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// A band of even width through any number of points. It lies flat, like a line drawn on the ground, with mitred corners.
/// Along it the first texture coordinate counts widths, across it the second runs from 0 to 1.
/// </summary>
public sealed class LineRenderer : Drawable
{
    // Limits the mitre of sharp corners, whose tip would otherwise reach far out.
    private const float LongestMitre = 3f;

    private readonly List<Vector3> _points = [];
    private readonly Mesh _mesh = new("Line");
    private bool _isClosed;
    private bool _isInWorld = true;
    private float _width = 0.1f;
    private Vector3 _facing = Vector3.UnitY;
    private bool _isOld;

    public LineRenderer() => CastsShadow = false;

    public IReadOnlyList<Vector3> Points => _points;

    /// <summary>The last point is joined to the first.</summary>
    public bool IsClosed
    {
        get => _isClosed;
        set => Reshape(ref _isClosed, value);
    }

    /// <summary>The points are places in the world, whatever the object's own place is.</summary>
    public bool IsInWorld
    {
        get => _isInWorld;
        set => Change(ref _isInWorld, value);
    }

    public float Width
    {
        get => _width;
        set => Reshape(ref _width, value);
    }

    /// <summary>The side from which the band is seen at its full width.</summary>
    public Vector3 Facing
    {
        get => _facing;
        set => Reshape(ref _facing, value);
    }

    public override Matrix4x4 ToWorld => _isInWorld ? Matrix4x4.Identity : base.ToWorld;

    public override Mesh? Shape
    {
        get
        {
            if (_isOld)
                Build();
            return _mesh.Indices.Length > 0 ? _mesh : null;
        }
    }

    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        _points.Clear();
        _points.AddRange(points);
        Reshape();
    }

    private void Reshape<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
            Reshape();
    }

    private void Reshape()
    {
        _isOld = true;
        Changed();
    }

    private void Build()
    {
        _isOld = false;
        List<Vector3> points = WithoutRepeats();
        bool isClosed = _isClosed && points.Count > 2;
        int rows = points.Count < 2 ? 0 : points.Count + (isClosed ? 1 : 0);
        var positions = new Vector3[rows * 2];
        var uv = new Vector2[rows * 2];
        float length = 0;
        for (int row = 0; row < rows; row++)
        {
            Vector3 point = points[row % points.Count];
            if (row > 0)
                length += Vector3.Distance(points[row - 1], point);

            Vector3 side = SideAt(points, row % points.Count, isClosed) * (_width / 2);
            positions[row * 2] = point - side;
            positions[row * 2 + 1] = point + side;
            uv[row * 2] = new Vector2(length / _width, 0);
            uv[row * 2 + 1] = new Vector2(length / _width, 1);
        }

        var indices = new int[Math.Max(0, rows - 1) * 6];
        for (int i = 0; i < indices.Length; i += 6)
        {
            int left = i / 3, right = left + 1;
            (indices[i], indices[i + 1], indices[i + 2]) = (left, left + 2, right);
            (indices[i + 3], indices[i + 4], indices[i + 5]) = (right, left + 2, left + 3);
        }

        _mesh.Positions = positions;
        _mesh.Normals = new Vector3[positions.Length];
        Array.Fill(_mesh.Normals, Vector3.Normalize(_facing));
        _mesh.Uv = uv;
        _mesh.Indices = indices;
        _mesh.Changed();
    }

    private List<Vector3> WithoutRepeats()
    {
        List<Vector3> points = new(_points.Count);
        foreach (Vector3 point in _points)
        {
            if (points.Count == 0 || Vector3.DistanceSquared(points[^1], point) > 1e-10f)
                points.Add(point);
        }

        if (_isClosed && points.Count > 1 && Vector3.DistanceSquared(points[^1], points[0]) <= 1e-10f)
            points.RemoveAt(points.Count - 1);
        return points;
    }

    /// <summary>
    /// The offset to the right of the line, and longer at corners, so that the band keeps its width around them.
    /// </summary>
    private Vector3 SideAt(List<Vector3> points, int index, bool isClosed)
    {
        int count = points.Count;
        bool hasBefore = isClosed || index > 0;
        bool hasAfter = isClosed || index < count - 1;
        Vector3 before = hasBefore ? Side(points[(index + count - 1) % count], points[index]) : default;
        Vector3 after = hasAfter ? Side(points[index], points[(index + 1) % count]) : default;
        if (!hasBefore)
            return after;
        if (!hasAfter)
            return before;

        Vector3 middle = before + after;
        if (middle.LengthSquared() < 1e-6f)
            return after;
        middle = Vector3.Normalize(middle);
        return middle * Math.Min(LongestMitre, 1 / Math.Max(0.01f, Vector3.Dot(middle, after)));
    }

    private Vector3 Side(Vector3 from, Vector3 to)
    {
        Vector3 side = Vector3.Cross(_facing, to - from);
        // A segment that points along the facing direction has no defined side; any side will do.
        return side.LengthSquared() > 1e-12f ? Vector3.Normalize(side) : Vector3.UnitX;
    }
}
