/*
 * Paints the burst from Progress and Count alone: direction, reach, size and colour of a spark
 * follow from its index, so nothing is stored per spark and any moment can be drawn by itself.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>Sparks that burst from the middle of their node to its edge, sink and go out.</summary>
public sealed class Sparks : Graphic
{
    private const float GoldenAngle = 2.4f, Largest = 54, Sinking = 70;

    private readonly Sprite _spark = Sprites.Get("spark");

    public int Count { get; set; }

    /// <summary>From 0 to 1. Nothing is drawn at either end.</summary>
    public float Progress
    {
        get;
        set => Set(ref field, value);
    }

    public override void Paint(Painter painter)
    {
        if (Progress is <= 0 or >= 1)
            return;

        // Fast at first, then slow: at half progress 0.94 of the way is done.
        float flown = 1 - MathF.Pow(1 - Progress, 4);
        for (int i = 0; i < Count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * GoldenAngle);
            float reach = 0.5f + 0.5f * (i * 0.37f % 1);
            Vector2 middle = flown * reach * Node.Size / 2 * new Vector2(sin, cos) - new Vector2(0, Sinking * Progress * Progress);
            // Three sizes, 0.4, 0.7 and 1 times the largest, kept until progress 0.6 and then
            // shrunk to zero.
            var size = new Vector2(Largest * (0.4f + 0.3f * (i % 3)) * MathF.Min(1, 2.5f * (1 - Progress)));
            painter.Rectangle(Rect.FromCorners(middle - size / 2, middle + size / 2), _spark.At(new Vector2(Largest), 2), i % 2 == 0 ? Color : Color.White);
        }
    }
}
