using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Timing;

namespace Oskavel.Engine.Walking;

/// <summary>
/// All active walking surfaces and agents. A kind of walker is known by its number, as queries and agents take it; kind 0 is
/// always there.
/// </summary>
public sealed class WalkingSurfaces : IFrameSystem
{
    /// <summary>How far from a surface a path may begin or end.</summary>
    internal const float Reach = 0.5f;

    private readonly List<WalkerKind> _kinds = [new WalkerKind("Walker")];
    private readonly List<WalkingSurface> _surfaces = [];
    private readonly Dictionary<int, int> _versions = [];
    private readonly PathSearch _search = new();

    internal WalkingSurfaces()
    {
    }

    public static WalkingSurfaces Current => Runtime.Current.Surfaces;

    public IReadOnlyList<WalkerKind> Kinds => _kinds;

    /// <summary>Registers a kind, or updates a known one's measures for surfaces built later. Returns its number.</summary>
    public int Define(WalkerKind kind)
    {
        int number = _kinds.FindIndex(known => known.Name == kind.Name);
        if (number < 0)
        {
            _kinds.Add(kind);
            return _kinds.Count - 1;
        }

        _kinds[number] = kind;
        return number;
    }

    /// <summary>The nearest point within a distance on which that kind can stand.</summary>
    public bool TryFindNearest(Vector3 point, float distance, int kind, out Vector3 found) =>
        TryFindNearest(point, distance, kind, out found, out _, out _);

    /// <summary>The path between two points. Each has to lie on the surface or next to it.</summary>
    public WalkPath FindPath(Vector3 from, Vector3 to, int kind)
    {
        List<Vector3> corners = [];
        return new WalkPath(FindPath(from, to, kind, corners), corners);
    }

    /// <summary>Replaces the contents of <paramref name="corners"/> with the path, so that the caller can reuse its list.</summary>
    internal WalkPathStatus FindPath(Vector3 from, Vector3 to, int kind, List<Vector3> corners)
    {
        corners.Clear();
        if (!TryFindNearest(from, Reach, kind, out Vector3 start, out WalkMesh? mesh, out int startFace)
            || !mesh!.TryFindNearest(to, Reach, out Vector3 end, out int endFace))
            return WalkPathStatus.Invalid;

        int island = mesh.Islands[startFace];
        bool isComplete = mesh.Islands[endFace] == island;
        if (!isComplete)
            (end, endFace) = mesh.NearestOf(island, to);
        _search.Find(mesh, start, startFace, end, endFace, corners);
        return isComplete ? WalkPathStatus.Complete : WalkPathStatus.Partial;
    }

    /// <summary>The status that <see cref="FindPath(Vector3, Vector3, int)"/> would give, without the cost of the search.</summary>
    public WalkPathStatus GetPathStatus(Vector3 from, Vector3 to, int kind)
    {
        if (!TryFindNearest(from, Reach, kind, out _, out WalkMesh? mesh, out int startFace) || !mesh!.TryFindNearest(to, Reach, out _, out int endFace))
            return WalkPathStatus.Invalid;

        return mesh.Islands[startFace] == mesh.Islands[endFace] ? WalkPathStatus.Complete : WalkPathStatus.Partial;
    }

    /// <summary>The same point at the height of the ground; unchanged if there is no ground below it.</summary>
    internal Vector3 OnGround(Vector3 point, int kind)
    {
        foreach (WalkingSurface surface in _surfaces)
        {
            if (surface.Kind == kind && surface.Mesh?.TryFindHeight(point, out float height) == true)
                return point with { Y = height };
        }

        return point;
    }

    internal void Add(WalkingSurface surface)
    {
        _surfaces.Add(surface);
        Changed(surface.Kind);
    }

    internal void Remove(WalkingSurface surface)
    {
        _surfaces.Remove(surface);
        Changed(surface.Kind);
    }

    /// <summary>Incremented whenever a surface of that kind comes, goes or changes.</summary>
    internal int GetVersion(int kind) => _versions.GetValueOrDefault(kind);

    internal void Changed(int kind) => _versions[kind] = GetVersion(kind) + 1;

    void IFrameSystem.Step()
    {
        for (int i = 0; i < _surfaces.Count; i++)
            _surfaces[i].FinishUpdate();
    }

    private bool TryFindNearest(
        Vector3 point, float distance, int kind, out Vector3 found, out WalkMesh? mesh, out int face)
    {
        (found, mesh, face) = (default, null, -1);
        foreach (WalkingSurface surface in _surfaces)
        {
            if (surface.Kind != kind || surface.Mesh == null
                || !surface.Mesh.TryFindNearest(point, distance, out Vector3 candidate, out int candidateFace))
                continue;

            (found, mesh, face) = (candidate, surface.Mesh, candidateFace);
            distance = Vector3.Distance(candidate, point);
        }

        return mesh != null;
    }
}
