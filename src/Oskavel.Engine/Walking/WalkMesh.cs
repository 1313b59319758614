using System.Numerics;

namespace Oskavel.Engine.Walking;

/// <summary>
/// The ground that one kind of walker can reach: faces, the gates between neighbours, and the borders that nothing crosses. It
/// never changes once it is built, so a worker can build the next one while this one is queried.
/// </summary>
internal sealed class WalkMesh
{
    /// <summary>Where a face leads to another, seen from inside the first.</summary>
    public readonly record struct Gate(int To, Vector3 Left, Vector3 Right);

    public required float Radius { get; init; }

    /// <summary>Three a face, clockwise seen from above.</summary>
    public required Vector3[] Corners { get; init; }

    /// <summary>The gates of face i begin at FirstGates[i] and end before FirstGates[i + 1].</summary>
    public required int[] FirstGates { get; init; }
    public required Gate[] Gates { get; init; }

    /// <summary>Faces with the same number can be reached from one another.</summary>
    public required int[] Islands { get; init; }

    public required (Vector2 From, Vector2 To)[] Borders { get; init; }
    public required PlaneGrid FaceGrid { get; init; }
    public required PlaneGrid BorderGrid { get; init; }

    public int FaceCount => Islands.Length;

    /// <summary>The nearest point that a walker of this mesh can stand on.</summary>
    public bool TryFindNearest(Vector3 point, float distance, out Vector3 found, out int face, int island = -1)
    {
        if (!TryFindNearestFace(point, distance, island, out found, out face))
            return false;

        Vector3 inner = KeepFromBorders(found);
        if (inner != found && TryFindNearestFace(inner, Radius + 0.5f, Islands[face], out inner, out int innerFace))
            (found, face) = (inner, innerFace);
        return Vector3.Distance(found, point) <= distance;
    }

    private bool TryFindNearestFace(Vector3 point, float distance, int island, out Vector3 found, out int face)
    {
        Vector2 place = point.Flat();
        (found, face) = (default, -1);

        // Most points lie on the mesh or next to it: look there first, then wider.
        for (float reach = Math.Min(distance, 0.5f); ; reach = Math.Min(distance, reach * 4))
        {
            float best = reach * reach;
            foreach (int candidate in FaceGrid.Near(place - new Vector2(reach), place + new Vector2(reach)))
            {
                if (island >= 0 && Islands[candidate] != island)
                    continue;

                Vector3 nearest = NearestOn(candidate, place);
                float away = Vector3.DistanceSquared(nearest, point);
                if (away > best || (away == best && face >= 0))
                    continue;
                (best, found, face) = (away, nearest, candidate);
            }

            if (face >= 0 || reach >= distance)
                return face >= 0;
        }
    }

    /// <summary>The height of the face right below or above a point.</summary>
    public bool TryFindHeight(Vector3 point, out float height)
    {
        const float Beside = 0.02f, Reach = 1f;
        float best = Reach;
        height = 0;
        foreach (int face in FaceGrid.Near(point.Flat(), point.Flat()))
        {
            Vector3 nearest = NearestOn(face, point.Flat());
            float away = MathF.Abs(nearest.Y - point.Y);
            if (away < best && Vector2.DistanceSquared(nearest.Flat(), point.Flat()) < Beside * Beside)
                (best, height) = (away, nearest.Y);
        }

        return best < Reach;
    }

    /// <summary>Moves a point away from the borders next to it, to the middle where the ground is narrower than the walker.</summary>
    private Vector3 KeepFromBorders(Vector3 point)
    {
        const int Passes = 8;
        Vector2 place = point.Flat(), before = place;
        int pass = 0;
        while (pass < Passes && TryPushIn(place, out Vector2 pushed))
        {
            (before, place) = (place, pushed);
            pass++;
        }

        if (pass == Passes)
            place = (place + before) / 2;
        return new Vector3(place.X, point.Y, place.Y);
    }

    private bool TryPushIn(Vector2 place, out Vector2 pushed)
    {
        float best = Radius;
        pushed = place;
        foreach (int border in BorderGrid.Near(place - new Vector2(Radius), place + new Vector2(Radius)))
        {
            (Vector2 from, Vector2 to) = Borders[border];
            float part = Ground.NearestPart(from, to, place);
            Vector2 on = Vector2.Lerp(from, to, part);
            float away = Vector2.Distance(on, place);
            if (away >= best)
                continue;

            // Inside lies to the right of a border. Around a corner that juts in, every way off its tip leads inside.
            Vector2 way = Vector2.Normalize(to - from);
            bool isTip = part is 0 or 1 && away > 1e-4f;
            Vector2 inwards = isTip ? (place - on) / away : new Vector2(way.Y, -way.X);
            best = away;
            pushed = on + inwards * (Radius * 1.001f);
        }

        return best < Radius;
    }

    /// <summary>The nearest point of an island, however far it is.</summary>
    public (Vector3 Point, int Face) NearestOf(int island, Vector3 point)
    {
        (Vector3 Point, int Face) best = (default, -1);
        float least = float.PositiveInfinity;
        for (int face = 0; face < FaceCount; face++)
        {
            if (Islands[face] != island)
                continue;

            Vector3 nearest = NearestOn(face, point.Flat());
            float away = Vector3.DistanceSquared(nearest, point);
            if (away < least)
                (least, best) = (away, (nearest, face));
        }

        return TryFindNearest(best.Point, Radius + 0.5f, out Vector3 inner, out int innerFace, island) ? (inner, innerFace) : best;
    }

    /// <summary>The part of a gate that a walker can pass: it keeps its distance from where a border begins.</summary>
    public (Vector3 Left, Vector3 Right) Passage(in Gate gate)
    {
        float part = Math.Min(Radius / Vector3.Distance(gate.Left, gate.Right), 0.5f);
        return (
            IsAtBorder(gate.Left) ? Vector3.Lerp(gate.Left, gate.Right, part) : gate.Left,
            IsAtBorder(gate.Right) ? Vector3.Lerp(gate.Right, gate.Left, part) : gate.Right);
    }

    private bool IsAtBorder(Vector3 point)
    {
        const float Near = 0.01f;
        Vector2 place = point.Flat();
        foreach (int border in BorderGrid.Near(place - new Vector2(Near), place + new Vector2(Near)))
        {
            (Vector2 from, Vector2 to) = Borders[border];
            if (Vector2.Distance(Vector2.Lerp(from, to, Ground.NearestPart(from, to, place)), place) < Near)
                return true;
        }

        return false;
    }

    /// <summary>Whether a walker can go from one point of the mesh to another in a straight line.</summary>
    public bool IsStraightWay(Vector3 from, Vector3 to)
    {
        // A corner of the way often lies on an edge, so more than one face may begin it.
        foreach (int face in FaceGrid.Near(from.Flat(), from.Flat()))
        {
            if (IsOn(face, from) && IsStraightWay(from.Flat(), face, to))
                return true;
        }

        return false;
    }

    private bool IsStraightWay(Vector2 from, int face, Vector3 to)
    {
        const int MostFaces = 1000;
        int before = -1;
        for (int i = 0; i < MostFaces && face >= 0; i++)
        {
            if (IsOn(face, to))
                return true;

            int next = -1;
            for (int gate = FirstGates[face]; gate < FirstGates[face + 1] && next < 0; gate++)
            {
                if (Gates[gate].To != before && LeadsThrough(from, to.Flat(), Gates[gate]))
                    next = Gates[gate].To;
            }

            (before, face) = (face, next);
        }

        return false;
    }

    private bool LeadsThrough(Vector2 from, Vector2 to, in Gate gate)
    {
        const float Nearly = 1e-4f;
        if (Ground.RightOf(gate.Left.Flat(), gate.Right.Flat(), to) > Nearly)
            return false;
        (Vector3 left, Vector3 right) = Passage(gate);
        return Ground.RightOf(from, to, left.Flat()) <= Nearly && Ground.RightOf(from, to, right.Flat()) >= -Nearly;
    }

    private Vector3 NearestOn(int face, Vector2 place) =>
        Ground.NearestOnFace(Corners[face * 3], Corners[face * 3 + 1], Corners[face * 3 + 2], place);

    private bool IsOn(int face, Vector3 point)
    {
        const float Nearly = 1e-3f;
        Vector3 nearest = NearestOn(face, point.Flat());
        return Vector2.DistanceSquared(nearest.Flat(), point.Flat()) < Nearly * Nearly;
    }
}
