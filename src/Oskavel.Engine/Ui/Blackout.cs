using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>A veil over its node with a hole between four corners, each of which moves by itself. Touches pass through the hole.</summary>
public sealed class Blackout : Graphic
{
    private static readonly Vector2[] Clockwise = [new(1, 1), new(1, -1), new(-1, -1), new(-1, 1)];
    private static readonly Vector2[] Anticlockwise = [new(1, 1), new(-1, 1), new(-1, -1), new(1, -1)];

    private readonly Vector2[] _corners = new Vector2[4];

    /// <summary>How wide the hole's edge fades, outwards.</summary>
    public float Softness
    {
        get;
        set => Set(ref field, value);
    } = 12f;

    /// <summary>Puts the corners at points of the world, in their order around the hole.</summary>
    public void SetHole(ReadOnlySpan<Vector3> corners)
    {
        for (int i = 0; i < 4; i++)
        {
            Vector3 corner = Node.ToLocalPoint(corners[i]);
            _corners[i] = new Vector2(corner.X, corner.Y);
        }

        Redraw();
    }

    public override bool IsHit(Vector2 point, in Ray ray) => base.IsHit(point, ray) && !IsInHole(point);

    public override void Paint(Painter painter)
    {
        Rect veil = Node.Rect;
        float turn = Turn();
        if (turn == 0)
        {
            painter.Rectangle(veil, Color);
            return;
        }

        // The corner of the hole that lies farthest to the top right belongs to that corner of the veil, and so on around.
        int first = 0;
        for (int i = 1; i < 4; i++)
        {
            if (_corners[i].X + _corners[i].Y > _corners[first].X + _corners[first].Y)
                first = i;
        }

        ReadOnlySpan<Vector2> sides = turn < 0 ? Clockwise : Anticlockwise;
        Span<Vector2> rim = stackalloc Vector2[4];
        Span<Vector2> outside = stackalloc Vector2[4];
        for (int i = 0; i < 4; i++)
        {
            Vector2 side = sides[(i - first + 4) % 4];
            rim[i] = _corners[i] + side * Softness;
            outside[i] = veil.Center + side * veil.Size / 2;
        }

        Color clear = Color.WithAlpha(0);
        for (int i = 0; i < 4; i++)
        {
            int next = (i + 1) % 4;
            painter.Shape([_corners[i], _corners[next], rim[next], rim[i]], [clear, clear, Color, Color]);
            painter.Shape([rim[i], rim[next], outside[next], outside[i]], [Color, Color, Color, Color]);
        }
    }

    /// <summary>Above 0 when the corners go anticlockwise, 0 while there is no hole between them.</summary>
    private float Turn()
    {
        Vector2 across = _corners[2] - _corners[0], other = _corners[3] - _corners[1];
        return across.X * other.Y - across.Y * other.X;
    }

    private bool IsInHole(Vector2 point)
    {
        int left = 0;
        for (int i = 0; i < 4; i++)
        {
            Vector2 edge = _corners[(i + 1) % 4] - _corners[i], to = point - _corners[i];
            left += edge.X * to.Y - edge.Y * to.X >= 0 ? 1 : -1;
        }

        return Math.Abs(left) == 4 && Turn() != 0;
    }
}
