/*
 * Turns a soup of triangles into the WalkMesh that walkers of one kind can walk on. Build makes a
 * new builder for each call and runs its steps over shared lists: faces are filtered and welded,
 * their edges become gates or borders, gates that are too narrow or have no way back are dropped,
 * and LayOut packs the rest into arrays. Each step reads what the ones before it have completed,
 * so their order matters. Until LayOut, a face's number is its place in _corners; LayOut gives new
 * numbers and leaves out small islands.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Walking;

/// <summary>
/// Makes a walking mesh of loose triangles, as the drawn meshes of many tiles give them: corners nearly meet, edges meet
/// in parts, small gaps and overlaps lie between the tiles.
/// </summary>
internal sealed class WalkMeshBuilder
{
    /// <summary>Vertices closer than this are merged.</summary>
    private const float Weld = 0.01f;

    /// <summary>How far the edges of neighbours may lie apart, and how far they may overlap.</summary>
    private const float MaxGap = 0.15f;
    private const float MaxOverlap = 0.05f;

    /// <summary>Two edges that share less than this length only touch at a corner.</summary>
    private const float MinMeeting = 0.04f;

    private readonly WalkerKind _kind;
    private readonly List<Vector3> _points = [];
    private readonly PlaneGrid _pointGrid = new(0.25f);
    /// <summary>
    /// Indices into _points, three a face, so face i owns entries 3i to 3i + 2. JoinEdges compares
    /// these indices and not positions.
    /// </summary>
    private readonly List<int> _corners = [];
    private readonly List<(int Face, WalkMesh.Gate Gate)> _gates = [];
    private readonly List<(int Face, Vector2 From, Vector2 To)> _borders = [];
    private float _area;

    private WalkMeshBuilder(WalkerKind kind) => _kind = kind;

    private int FaceCount => _corners.Count / 3;

    /// <param name="triangles">Three corners each, fronts clockwise.</param>
    /// <param name="minArea">Islands smaller than that are left out.</param>
    public static WalkMesh Build(IReadOnlyList<Vector3> triangles, WalkerKind kind, float minArea)
    {
        var builder = new WalkMeshBuilder(kind);
        builder.TakeWalkable(triangles);
        builder.JoinEdges();
        // Narrow gates go first: where edges only nearly meet, each face measures the gate on its
        // own edge, so one direction may be closed while the other stays. The next step then
        // removes the one that is left over.
        builder.CloseNarrowGates();
        builder.CloseOneWayGates();
        return builder.LayOut(minArea);
    }

    private Vector3 Corner(int corner) => _points[_corners[corner]];

    /// <summary>The corner after this one, round its face.</summary>
    private static int Next(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;

    private void TakeWalkable(IReadOnlyList<Vector3> triangles)
    {
        // A normal's Y divided by its length is the cosine of the slope, so the test below needs
        // no angle: at a MaxSlope of 45 degrees leastUp is about 0.707. Undersides have a negative
        // Y and are left out too.
        float leastUp = MathF.Cos(_kind.MaxSlope * Rotations.DegreesToRadians);
        for (int i = 0; i + 2 < triangles.Count; i += 3)
        {
            Vector3 a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            Vector3 normal = Vector3.Cross(b - a, c - a);
            // Also leaves out faces without any area.
            if (!(normal.Y > leastUp * normal.Length()) || normal.Y < 1e-8f)
                continue;

            int first = PointAt(a), second = PointAt(b), third = PointAt(c);
            // Welding can pull two corners of a sliver together. Its edge would then have no
            // length, and TryMeet divides by that length.
            if (first == second || second == third || third == first)
                continue;

            _corners.AddRange([first, second, third]);
            // The cross product is twice the face's area, and its Y part twice the area seen from
            // above. CellSize needs this sum.
            _area += normal.Y / 2;
        }
    }

    /// <summary>
    /// Heights may differ by up to MaxStep, so the corners of a low step become one point and its
    /// faces can share an edge. The first corner to come sets the position; later ones reuse its
    /// index without moving it.
    /// </summary>
    private int PointAt(Vector3 place)
    {
        Vector2 flat = place.Flat(), near = new(Weld);
        foreach (int known in _pointGrid.Near(flat - near, flat + near))
        {
            Vector3 point = _points[known];
            if (Vector2.DistanceSquared(point.Flat(), flat) <= Weld * Weld && MathF.Abs(point.Y - place.Y) <= _kind.MaxStep)
                return known;
        }

        _pointGrid.Add(_points.Count, flat, flat);
        _points.Add(place);
        return _points.Count - 1;
    }

    private void JoinEdges()
    {
        // An edge is named by the corner where it begins. Neighbours run through a shared edge in opposite directions.
        var edges = new Dictionary<long, int>(_corners.Count);
        // If two faces run the same way between the same points, the first keeps the entry. The
        // second still gets a gate out below, but none leads back to it through this edge.
        for (int edge = 0; edge < _corners.Count; edge++)
            edges.TryAdd(PlaneGrid.Key(_corners[edge], _corners[Next(edge)]), edge);

        List<int> loose = [];
        for (int edge = 0; edge < _corners.Count; edge++)
        {
            int from = _corners[edge], to = _corners[Next(edge)];
            // Inside lies to the right of an edge, so for someone looking out of the face the edge
            // begins on the left and ends on the right.
            if (edges.TryGetValue(PlaneGrid.Key(to, from), out int other))
                _gates.Add((edge / 3, new WalkMesh.Gate(other / 3, _points[from], _points[to])));
            else
                loose.Add(edge);
        }

        JoinLoose(loose);
    }

    /// <summary>Edges that only nearly meet, or only in part, become gates where they do and borders where they don't.</summary>
    private void JoinLoose(List<int> loose)
    {
        // The items in this grid are positions in loose, not edge numbers.
        var grid = new PlaneGrid(0.5f);
        var reach = new Vector2(MaxGap);
        for (int i = 0; i < loose.Count; i++)
        {
            Vector2 from = Corner(loose[i]).Flat(), to = Corner(Next(loose[i])).Flat();
            grid.Add(i, Vector2.Min(from, to), Vector2.Max(from, to));
        }

        // Holds i + 1 of the last edge that looked at this one, because a long edge comes up once
        // for each cell it fills. Zero means not yet seen, and no clearing is needed between
        // rounds.
        var seenBy = new int[loose.Count];
        List<(float Start, float End)> meetings = [];
        for (int i = 0; i < loose.Count; i++)
        {
            Vector3 from = Corner(loose[i]), to = Corner(Next(loose[i]));
            meetings.Clear();
            // The box grows by MaxGap because an edge across a gap may share no cell with this
            // one.
            foreach (int other in grid.Near(
                Vector2.Min(from.Flat(), to.Flat()) - reach, Vector2.Max(from.Flat(), to.Flat()) + reach))
            {
                if (seenBy[other] == i + 1 || loose[other] / 3 == loose[i] / 3)
                    continue;
                seenBy[other] = i + 1;
                if (!TryMeet(from, to, Corner(loose[other]), Corner(Next(loose[other])), out (float Start, float End) meeting))
                    continue;

                meetings.Add(meeting);
                // Only the way out is added here. The way back is made when the loop reaches the
                // other edge, and has its ends on that edge.
                _gates.Add((loose[i] / 3, new WalkMesh.Gate(
                    loose[other] / 3, Vector3.Lerp(from, to, meeting.Start), Vector3.Lerp(from, to, meeting.End))));
            }

            AddBorders(loose[i] / 3, from.Flat(), to.Flat(), meetings);
        }
    }

    private bool TryMeet(Vector3 from, Vector3 to, Vector3 otherFrom, Vector3 otherTo, out (float Start, float End) meeting)
    {
        const float Opposite = -0.95f;
        meeting = default;
        Vector2 way = to.Flat() - from.Flat(), otherWay = otherTo.Flat() - otherFrom.Flat();
        float length = way.Length();
        // Neighbours run in opposite directions; a cosine of -0.95 lets them be about 18 degrees
        // off.
        if (Vector2.Dot(way, otherWay) > Opposite * length * otherWay.Length())
            return false;

        // Parts of this edge from 0 to 1. The other edge runs backwards, so its end gives the
        // start: on an edge from 0 to 2, another from 3 to 1 meets it from 0.5 to 1, a length of
        // 1.
        meeting = (
            Ground.NearestPart(from.Flat(), to.Flat(), otherTo.Flat()),
            Ground.NearestPart(from.Flat(), to.Flat(), otherFrom.Flat()));
        if ((meeting.End - meeting.Start) * length < MinMeeting)
            return false;

        Vector3 here = Vector3.Lerp(from, to, (meeting.Start + meeting.End) / 2);
        Vector3 there = Vector3.Lerp(
            otherFrom, otherTo, Ground.NearestPart(otherFrom.Flat(), otherTo.Flat(), here.Flat()));
        // Measured only at the middle of the meeting. Outside lies to the left, so a gap is
        // positive and an overlap negative: 0.1 outwards still joins, 0.1 inwards doesn't.
        float gap = -Ground.RightOf(from.Flat(), to.Flat(), there.Flat()) / length;
        return gap is > -MaxOverlap and < MaxGap && MathF.Abs(here.Y - there.Y) <= _kind.MaxStep;
    }

    /// <summary>
    /// Sweeps along the edge, with free as the end of what is covered so far. With a length of 2
    /// and meetings (0.25, 0.5) and (0.4, 0.75), borders run from 0 to 0.25 and from 0.75 to 1.
    /// Without meetings the whole edge is one border.
    /// </summary>
    private void AddBorders(int face, Vector2 from, Vector2 to, List<(float Start, float End)> meetings)
    {
        float length = Vector2.Distance(from, to);
        float free = 0;
        meetings.Sort();
        // An empty meeting at the far end makes the loop also emit the last free stretch.
        meetings.Add((1, 1));
        foreach ((float start, float end) in meetings)
        {
            if ((start - free) * length > MinMeeting)
                _borders.Add((face, Vector2.Lerp(from, to, free), Vector2.Lerp(from, to, start)));
            // A meeting may lie inside an earlier, longer one; the maximum keeps free from moving
            // back.
            free = Math.Max(free, end);
        }
    }

    /// <summary>Between two borders a walker needs room for both of its sides.</summary>
    private void CloseNarrowGates()
    {
        PlaneGrid borders = GridOf(_borders.ConvertAll(static border => (border.From, border.To)));
        // A gate with only one end at a border stays however short it is, as the ground may go on
        // past its other end.
        _gates.RemoveAll(entry =>
            Vector2.Distance(entry.Gate.Left.Flat(), entry.Gate.Right.Flat()) < 2 * _kind.Radius
            && IsBorder(entry.Gate.Left.Flat()) && IsBorder(entry.Gate.Right.Flat()));

        bool IsBorder(Vector2 point)
        {
            foreach (int border in borders.Near(point - new Vector2(Weld), point + new Vector2(Weld)))
            {
                (_, Vector2 from, Vector2 to) = _borders[border];
                if (Vector2.Distance(Vector2.Lerp(from, to, Ground.NearestPart(from, to, point)), point) <= Weld)
                    return true;
            }

            return false;
        }
    }

    /// <summary>Edges that only nearly meet may do so for one of their faces alone, and every path has to lead back.</summary>
    private void CloseOneWayGates()
    {
        // Compares pairs of faces, not single gates. One pass is enough: a gate is removed only
        // when nothing leads back, so its removal can't leave another one without a return.
        HashSet<long> open = [.. _gates.Select(static entry => PlaneGrid.Key(entry.Face, entry.Gate.To))];
        _gates.RemoveAll(entry => !open.Contains(PlaneGrid.Key(entry.Gate.To, entry.Face)));
    }

    private WalkMesh LayOut(float minArea)
    {
        int[] places = PlaceIslands(minArea, out List<int> islands);
        var corners = new Vector3[islands.Count * 3];
        for (int corner = 0; corner < _corners.Count; corner++)
        {
            if (places[corner / 3] >= 0)
                corners[places[corner / 3] * 3 + corner % 3] = Corner(corner);
        }

        // A counting sort by face. Counts go one place further on, so that the sums become
        // beginnings: 2, 0 and 3 gates give 0, 2, 2, 5, and the last entry closes the last face.
        var firstGates = new int[islands.Count + 1];
        _gates.RemoveAll(entry => places[entry.Face] < 0);
        foreach ((int face, _) in _gates)
            firstGates[places[face] + 1]++;
        for (int i = 1; i < firstGates.Length; i++)
            firstGates[i] += firstGates[i - 1];
        var gates = new WalkMesh.Gate[_gates.Count];
        // A copy that moves on as each face's slots fill, while firstGates keeps the beginnings.
        int[] free = [.. firstGates];
        // A gate joins both its faces into one island, so the target of a kept face has a place
        // too.
        foreach ((int face, WalkMesh.Gate gate) in _gates)
            gates[free[places[face]]++] = gate with { To = places[gate.To] };

        List<(Vector2, Vector2)> borders = [];
        foreach ((int face, Vector2 from, Vector2 to) in _borders)
        {
            if (places[face] >= 0)
                borders.Add((from, to));
        }

        return new WalkMesh
        {
            Radius = _kind.Radius,
            Corners = corners,
            FirstGates = firstGates,
            Gates = gates,
            Islands = [.. islands],
            Borders = [.. borders],
            FaceGrid = GridOf(corners),
            BorderGrid = GridOf(borders),
        };
    }

    /// <summary>Numbers the faces of the islands that are large enough, island by island; the others get no place.</summary>
    private int[] PlaceIslands(float minArea, out List<int> islands)
    {
        // Each face starts as its own island, and each gate hangs one island's head under the
        // other's. As every gate left has a way back, faces under one head can reach each other.
        int[] heads = [.. Enumerable.Range(0, FaceCount)];
        foreach ((int face, WalkMesh.Gate gate) in _gates)
            heads[Head(face)] = Head(gate.To);

        var areas = new float[FaceCount];
        for (int face = 0; face < FaceCount; face++)
            areas[Head(face)] += Ground.RightOf(Corner(face * 3).Flat(), Corner(face * 3 + 1).Flat(), Corner(face * 3 + 2).Flat()) / 2;

        islands = [];
        var places = new int[FaceCount];
        for (int face = 0; face < FaceCount; face++)
        {
            int head = Head(face);
            bool isLarge = areas[head] >= minArea;
            // Places follow the old order of the faces, so islands may interleave. An island's
            // number is the old number of its head and may leave gaps.
            places[face] = isLarge ? islands.Count : -1;
            if (isLarge)
                islands.Add(head);
        }

        return places;

        int Head(int face)
        {
            // Each step also shortens the chain: with 5 under 4 and 4 under 3, asking for 5 puts
            // it directly under 3.
            while (heads[face] != face)
                face = heads[face] = heads[heads[face]];
            return face;
        }
    }

    private PlaneGrid GridOf(Vector3[] corners)
    {
        // CellSize relies on _area and the face count, so TakeWalkable must have run. Without
        // faces it gives 0.25.
        var grid = new PlaneGrid(CellSize());
        for (int face = 0; face < corners.Length / 3; face++)
        {
            Vector2 a = corners[face * 3].Flat(), b = corners[face * 3 + 1].Flat(), c = corners[face * 3 + 2].Flat();
            grid.Add(face, Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
        }

        return grid;
    }

    /// <summary>
    /// Items are positions in the list, so whoever queries the grid must index borders in the same
    /// order.
    /// </summary>
    private PlaneGrid GridOf(List<(Vector2 From, Vector2 To)> segments)
    {
        var grid = new PlaneGrid(CellSize());
        for (int i = 0; i < segments.Count; i++)
            grid.Add(i, Vector2.Min(segments[i].From, segments[i].To), Vector2.Max(segments[i].From, segments[i].To));
        return grid;
    }

    // About a face a cell, so that neither tiny nor huge faces fill the grid.
    private float CellSize() => Math.Max(0.25f, MathF.Sqrt(_area / Math.Max(1, FaceCount)));
}
