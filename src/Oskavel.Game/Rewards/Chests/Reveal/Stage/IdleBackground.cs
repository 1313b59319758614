/*
 * Draws rows of hexagons over the node, every second row shifted by half a period. OnFrame moves
 * _currentOffset, counted in periods, and Paint starts the grid that much further before the
 * node's minimum corner, so a growing X offset drifts the pattern to the left.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>A faint pattern of hexagons that drifts across its node for ever.</summary>
public sealed class IdleBackground : Graphic
{
    private const float Radius = 58;

    /// <summary>The pattern repeats after this distance.</summary>
    private static readonly Vector2 Period = new(132, 228);

    private Vector2 _currentOffset;

    /// <summary>In periods of the pattern a second.</summary>
    public Vector2 ScrollSpeed { get; init; } = new(0.1f, 0);

    public override void Paint(Painter painter)
    {
        Span<Vector2> hexagon = stackalloc Vector2[6];
        for (int i = 0; i < hexagon.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / hexagon.Length);
            // Sine goes to x, so the first corner points straight up.
            hexagon[i] = Radius * new Vector2(sin, cos);
        }

        Span<Vector2> corners = stackalloc Vector2[6];
        Span<Color> colors = stackalloc Color[6];
        colors.Fill(Color);
        // Starts at least one period early while the offset is from 0 to 1, and ends a radius
        // late, so hexagons cut by the edges are drawn too.
        Vector2 first = Node.Rect.Min - Period * (Vector2.One + _currentOffset), last = Node.Rect.Max + new Vector2(Radius);
        for (int row = 0; first.Y + row * Period.Y / 2 < last.Y; row++)
        {
            for (float x = first.X + row % 2 * Period.X / 2; x < last.X; x += Period.X)
            {
                for (int i = 0; i < corners.Length; i++)
                    corners[i] = new Vector2(x, first.Y + row * Period.Y / 2) + hexagon[i];

                painter.Shape(corners, colors);
            }
        }
    }

    protected override void OnFrame()
    {
        Vector2 offset = _currentOffset + ScrollSpeed * Runtime.Current.Clock.DeltaTime;
        // Whole periods look alike, so only the fraction is kept: 1.03 becomes 0.03.
        Set(ref _currentOffset, offset - Vector2.Truncate(offset));
    }
}
