using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

/// <summary>Emits from anywhere on a mesh, evenly over its area, along its normals. An empty mesh counts as its origin.</summary>
public sealed class MeshEmission : IEmission
{
    private readonly Vector3[] _positions;
    private readonly int[] _indices;

    // The cumulative area up to and including each triangle.
    private readonly float[] _areas;

    public MeshEmission(Mesh mesh)
    {
        _positions = mesh.Positions;
        _indices = mesh.Indices;
        _areas = new float[_indices.Length / 3];
        float area = 0;
        for (int i = 0; i < _areas.Length; i++)
            _areas[i] = area += Across(i).Length() / 2;
    }

    public (Vector3 Position, Vector3 Direction) Draw(RandomSource random)
    {
        if (_areas.Length == 0 || _areas[^1] <= 0)
            return (Vector3.Zero, Vector3.UnitY);

        int triangle = Array.BinarySearch(_areas, random.Range(0, _areas[^1]));
        triangle = Math.Min(triangle < 0 ? ~triangle : triangle, _areas.Length - 1);
        float u = random.Unit(), v = random.Unit();
        if (u + v > 1)
            (u, v) = (1 - u, 1 - v);
        (Vector3 a, Vector3 b, Vector3 c) = Corners(triangle);
        Vector3 across = Across(triangle);
        return (a + (b - a) * u + (c - a) * v, across == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(across));
    }

    private (Vector3, Vector3, Vector3) Corners(int triangle) => (
        _positions[_indices[triangle * 3]], _positions[_indices[triangle * 3 + 1]], _positions[_indices[triangle * 3 + 2]]);

    // Fronts are clockwise in a left-handed space, so this normal points out of the front.
    private Vector3 Across(int triangle)
    {
        (Vector3 a, Vector3 b, Vector3 c) = Corners(triangle);
        return Vector3.Cross(b - a, c - a);
    }
}
