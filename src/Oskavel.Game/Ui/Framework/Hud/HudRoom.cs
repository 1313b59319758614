using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Hud;

/// <summary>The geometry of <see cref="HudLayout"/>: which rectangles are taken, and where the next piece fits.</summary>
internal sealed class HudRoom
{
    /// <summary>Lower pieces at the upper edge are centred on this height, so that they line up with the pause button.</summary>
    public const float TopRowHeight = 72;

    /// <summary>Pieces that are exactly one gap apart must not count as touching after rounding.</summary>
    private const float Tolerance = 0.5f;

    private readonly List<Rect> _taken = [];
    private readonly List<Rect> _drawn = [];
    private readonly List<Rect> _lasting = [];

    /// <summary>What the present search has to keep clear of.</summary>
    private readonly List<Rect> _covers = [];

    private Rect _area;

    /// <summary>A hash of the rectangles in which something is drawn.</summary>
    public int DrawnHash => HashOf(_drawn);

    public int LastingHash => HashOf(_lasting);

    /// <summary>What is taken for more than a moment.</summary>
    public IReadOnlyList<Rect> Lasting => _lasting;

    /// <summary>Starts again with an empty screen.</summary>
    public void Reset(Rect screen)
    {
        _area = screen.Grow(-HudLayout.Margin);
        _taken.Clear();
        _drawn.Clear();
        _lasting.Clear();
    }

    /// <param name="isDrawn">False for room that is only kept free.</param>
    /// <param name="isBrief">True for what shows for a moment.</param>
    public void Take(Rect rect, bool isDrawn, bool isBrief = false)
    {
        _taken.Add(rect);
        if (!isBrief)
            _lasting.Add(rect);
        if (isDrawn)
            _drawn.Add(rect);
    }

    /// <summary>
    /// Returns the free rectangle nearest to the start of a place. A full row or column continues further inwards. Returns the
    /// start itself when there is no room at all. What belongs at the lower edge rather stands beside something there than above it.
    /// </summary>
    public Rect Find(HudPlaces place, Vector2 size)
    {
        (Align align, int along) = StartOf(place);
        int across = 1 - along;
        Vector2 fraction = align.Fraction();
        Vector2 inwards = Vector2.One - 2 * fraction;
        Vector2 start = _area.Min + (_area.Size - size) * fraction;
        if (fraction.Y == 1)
            start.Y -= MathF.Max(0, TopRowHeight - size.Y) / 2;

        Vector2 corner = start;
        float toNextLine = float.PositiveInfinity;
        while (true)
        {
            Rect rect = Rect.FromCorners(corner, corner + size);
            if (!IsInside(rect, across))
                return Rect.FromCorners(start, start + size);

            if (!IsInside(rect, along))
            {
                if (inwards[across] == 0 || float.IsInfinity(toNextLine))
                    return Rect.FromCorners(start, start + size);
                corner[along] = start[along];
                corner[across] += inwards[across] * toNextLine;
                toNextLine = float.PositiveInfinity;
            }
            else if (FindBlocker(rect, _taken) is { } blocker)
            {
                // In the middle of the board it would cover slots.
                if (place == HudPlaces.Bottom && corner == start && BesideOf(rect, blocker) is { } beside)
                    return beside;

                corner[along] += inwards[along] * DistancePast(rect, blocker, along, inwards);
                toNextLine = MathF.Min(toNextLine, DistancePast(rect, blocker, across, inwards));
            }
            else
            {
                return rect;
            }
        }
    }

    private static int HashOf(List<Rect> rects)
    {
        var hash = default(HashCode);
        foreach (Rect rect in rects)
            hash.Add(rect);
        return hash.ToHashCode();
    }

    private Rect? BesideOf(Rect rect, Rect blocker)
    {
        Vector2 side = blocker.Center.X > rect.Center.X ? -Vector2.UnitX : Vector2.UnitX;
        Rect moved = Move(rect, side * DistancePast(rect, blocker, 0, side));
        return IsInside(moved, 0) && FindBlocker(moved, _taken) == null ? moved : null;
    }

    /// <summary>Returns the shortest move towards the middle of the screen after which a rectangle is clear of all that is drawn, or zero.</summary>
    public Vector2 FindWayInwards(Rect rect)
    {
        Vector2 toMiddle = _area.Center - rect.Center;
        for (float share = 0; share < 1;)
        {
            Vector2 way = toMiddle * share;
            Rect moved = Move(rect, way);
            if (FindBlocker(moved, _drawn) is not { } blocker)
                return way;
            share += MathF.Min(
                DistancePast(moved, blocker, 0, toMiddle) / MathF.Abs(toMiddle.X),
                DistancePast(moved, blocker, 1, toMiddle) / MathF.Abs(toMiddle.Y));
        }

        return Vector2.Zero;
    }

    /// <summary>
    /// Returns the shortest move after which a rectangle is on the screen and clear of what lasts and of other things. Where there is no
    /// such room, the other things alone count; where there is none either, it returns zero.
    /// </summary>
    public Vector2 FindWayClear(Rect rect, ReadOnlySpan<Rect> others)
    {
        _covers.Clear();
        _covers.AddRange(others);
        Vector2? wayClearOfOthers = FindShortestWay(rect);
        _covers.AddRange(_lasting);
        return FindShortestWay(rect) ?? wayClearOfOthers ?? Vector2.Zero;
    }

    /// <summary>The shortest way clear of all covers leads, along each axis, nowhere or to an edge.</summary>
    private Vector2? FindShortestWay(Rect rect)
    {
        Vector2? shortest = null;
        int steps = 3 + 2 * _covers.Count;
        for (int i = 0; i < steps * steps; i++)
        {
            var way = new Vector2(StepToEdge(rect, i / steps).X, StepToEdge(rect, i % steps).Y);
            if ((shortest == null || way.LengthSquared() < shortest.Value.LengthSquared()) && IsClear(Move(rect, way)))
                shortest = way;
        }

        return shortest;
    }

    private Vector2 StepToEdge(Rect rect, int index) => index switch
    {
        0 => Vector2.Zero,
        1 => _area.Min - rect.Min,
        2 => _area.Max - rect.Max,
        _ when index % 2 == 1 => _covers[(index - 3) / 2].Max - rect.Min,
        _ => _covers[(index - 3) / 2].Min - rect.Max,
    };

    private bool IsClear(Rect rect)
    {
        if (!IsInside(rect, 0) || !IsInside(rect, 1))
            return false;

        Rect inner = rect.Grow(-Tolerance);
        foreach (Rect cover in _covers)
        {
            if (cover.Overlaps(inner))
                return false;
        }

        return true;
    }

    /// <summary>Where a place starts, and whether it runs along x (0) or y (1).</summary>
    private static (Align Start, int Axis) StartOf(HudPlaces place) => place switch
    {
        HudPlaces.TopRight or HudPlaces.TopRightRest => (Align.TopRight, 0),
        HudPlaces.TopLeft => (Align.TopLeft, 0),
        HudPlaces.BottomRight => (Align.BottomRight, 1),
        HudPlaces.BottomLeft => (Align.BottomLeft, 1),
        HudPlaces.Top or HudPlaces.Notice => (Align.Top, 1),
        HudPlaces.Bottom => (Align.Bottom, 1),
        HudPlaces.Left => (Align.TopLeft, 1),
        HudPlaces.Right => (Align.TopRight, 1),
        _ => throw new ArgumentOutOfRangeException(nameof(place)),
    };

    private static Rect Move(Rect rect, Vector2 way) => Rect.FromCorners(rect.Min + way, rect.Max + way);

    private static float DistancePast(Rect rect, Rect blocker, int axis, Vector2 direction) =>
        HudLayout.Gap + (direction[axis] > 0 ? blocker.Max[axis] - rect.Min[axis] : rect.Max[axis] - blocker.Min[axis]);

    private bool IsInside(Rect rect, int axis) =>
        rect.Min[axis] >= _area.Min[axis] - Tolerance && rect.Max[axis] <= _area.Max[axis] + Tolerance;

    private static Rect? FindBlocker(Rect rect, List<Rect> among)
    {
        Rect withGap = rect.Grow(HudLayout.Gap - Tolerance);
        foreach (Rect taken in among)
        {
            if (taken.Overlaps(withGap))
                return taken;
        }

        return null;
    }
}
