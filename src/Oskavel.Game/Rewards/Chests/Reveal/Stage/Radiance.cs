/*
 * Builds the light from slices around the middle of the node. Each slice is a triangle from the
 * full colour to a ring at 0.45 of the way out, and a quad from there to a clear edge.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>Light that fades from the middle of its node to the edge: evenly, or in soft rays.</summary>
public sealed class Radiance : Graphic
{
    private const int SlicesOfGlow = 40;

    /// <summary>0 for an even glow.</summary>
    public int Rays
    {
        get;
        set => Set(ref field, value);
    }

    public override void Paint(Painter painter)
    {
        Rect place = Node.Rect;
        Color clear = Color.WithAlpha(0);
        int slices = Rays > 0 ? 4 * Rays : SlicesOfGlow;
        for (int i = 0; i < slices; i++)
        {
            painter.Shape([place.Center, At(i, 0.45f), At(i + 1, 0.45f)], [Color, Halfway(i), Halfway(i + 1)]);
            painter.Shape([At(i, 0.45f), At(i, 1), At(i + 1, 1), At(i + 1, 0.45f)], [Halfway(i), clear, clear, Halfway(i + 1)]);
        }

        // With rays, corners 0 and 1 of each four are lit and 2 and 3 are clear, which gives one
        // beam with soft flanks per four slices.
        Color Halfway(int slice) => Color.WithAlpha(Color.A * (Rays == 0 ? 0.5f : slice % 4 < 2 ? 0.6f : 0));

        Vector2 At(int slice, float reach)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * slice / slices);
            return place.Center + reach * place.Size / 2 * new Vector2(sin, cos);
        }
    }
}
