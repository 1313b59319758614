using System.Numerics;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Board.Geometry;

/// <summary>
/// The outline of a set of hexes: a closed loop for its outer rim, each hole and each island, and which way is out at
/// every border and corner on it.
/// </summary>
public sealed class HexStroke
{
    private readonly Dictionary<HexBorder, HexCoord> _insideHexes = [];
    private readonly OrderedMap<HexBorder, Vector2> _borderForwards = new();
    private readonly OrderedMap<HexVertex, Vector2> _vertexForwards = new();
    private readonly List<IReadOnlyList<HexVertex>> _shapesLinked = [];
    private readonly List<IReadOnlyList<Vector2>> _shapes = [];

    /// <summary>A positive inset moves the outline away from the hexes, a negative one into them.</summary>
    public HexStroke(IEnumerable<HexCoord> hexes, float inset = 0)
    {
        OrderedSet<HexCoord> inside = [.. hexes];
        foreach (HexCoord hex in inside)
        {
            for (int side = 0; side < 6; side++)
            {
                if (inside.Contains(hex.Neighbor(side)))
                    continue;

                HexBorder border = hex.GetBorder(side);
                _insideHexes.Add(border, hex);
                _borderForwards.Add(border, HexCoord.GetSectorDirection(side));
            }
        }

        OrderedSet<HexBorder> pending = [.. _borderForwards.Keys];
        foreach (HexBorder border in pending)
            Trace(border, pending, inset);
    }

    /// <summary>The borders of the outline, each with its unit vector out of the set.</summary>
    public IReadOnlyDictionary<HexBorder, Vector2> BorderForwards => _borderForwards;

    /// <summary>The corners of the outline, each with its unit vector out of the set.</summary>
    public IReadOnlyDictionary<HexVertex, Vector2> VertexForwards => _vertexForwards;

    /// <summary>The corners of each loop; a loop ends with the two with which it begins.</summary>
    public IReadOnlyList<IReadOnlyList<HexVertex>> ShapesLinked => _shapesLinked;

    /// <summary>
    /// The points of each loop with the inset. A loop closes and repeats its first stretch, so that a line along it shows no
    /// seam.
    /// </summary>
    public IReadOnlyList<IReadOnlyList<Vector2>> Shapes => _shapes;

    private void Trace(HexBorder border, OrderedSet<HexBorder> pending, float inset)
    {
        pending.Remove(border);
        (HexVertex start, HexVertex second) = border.GetEndpoints();
        List<HexVertex> vertexes = [start, second];
        List<Vector2> points = [Place(second, inset), Place(start, inset)];

        HexVertex head = start;
        do
        {
            border = NextBorder(head, border);
            pending.Remove(border);
            border.TryToGetOppositeEndPoint(head, out head);
            vertexes.Add(head);
            points.Add(Place(head, inset));
        }
        while (head != start);

        _shapesLinked.Add(vertexes);
        _shapes.Add(points);
    }

    /// <summary>Of the three borders at a corner of the outline, exactly two are on it.</summary>
    private HexBorder NextBorder(HexVertex vertex, HexBorder current)
    {
        int index = 0;
        while (vertex.GetProtrude(index) == current || !_insideHexes.ContainsKey(vertex.GetProtrude(index)))
            index++;
        return vertex.GetProtrude(index);
    }

    private Vector2 Place(HexVertex vertex, float inset)
    {
        Vector2 position = vertex.Position();
        if (!_vertexForwards.TryGetValue(vertex, out Vector2 forward))
        {
            for (int i = 0; i < 3; i++)
            {
                if (_insideHexes.TryGetValue(vertex.GetProtrude(i), out HexCoord hex))
                    forward += position - hex.Position();
            }

            forward = Vector2.Normalize(forward);
            _vertexForwards.Add(vertex, forward);
        }

        return position + forward * inset;
    }
}
