/*
 * Draws a sprite or a plain rectangle into the node, whole or in part. Paint settles the place
 * first, with Fitted when proportions count. Circular fills then become a polygon; straight ones
 * draw the full shape behind a window that Part cuts out. A changed property asks for a redraw
 * through Set.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>Shows a sprite, or a plain colour, over its node.</summary>
public sealed class Image : Graphic
{
    /// <summary>Null for a plain rectangle.</summary>
    public Sprite? Sprite
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Fits the sprite into the node with its own proportions.</summary>
    public bool KeepsAspect
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Which way <see cref="Fill"/> goes.</summary>
    public FillKind FillKind
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>How much of it is shown, from 0 to 1.</summary>
    public float Fill
    {
        get;
        set => Set(ref field, Math.Clamp(value, 0f, 1f));
    } = 1f;

    /// <summary>Gives the node the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null)
            Node.Size = Sprite.Size;
    }

    public override void Paint(Painter painter)
    {
        // Fill counts only together with a kind: 0 with FillKind.None still shows everything.
        if (Color.A <= 0 || Fill <= 0 && FillKind != FillKind.None)
            return;

        Rect place = painter.Snap(KeepsAspect && Sprite != null ? Fitted(Node.Rect, Sprite.Size) : Node.Rect);
        if (place.Width <= 0 || place.Height <= 0)
            return;

        if (Fill < 1f && FillKind is FillKind.Clockwise or FillKind.Anticlockwise)
        {
            Span<Vector2> corners = stackalloc Vector2[CircularFill.MostCorners];
            // The sign carries the direction: a quarter is 0.25 clockwise and -0.25 anticlockwise.
            int count = CircularFill.Cut(place, FillKind == FillKind.Clockwise ? Fill : -Fill, corners);
            Picture picture = Sprite?.At(place.Size, painter.Density) ?? Atlas.Current.White;
            painter.Polygon(corners[..count], place, picture, Color);
            return;
        }

        if (Fill < 1f)
            painter.Window = Part(place, FillKind, Fill);
        if (Sprite == null)
            painter.Rectangle(place, Color);
        else
            Sprite.Paint(painter, place, Color);
    }

    private static Rect Fitted(Rect room, Vector2 size)
    {
        // The smaller scale lets the whole sprite fit: 50 by 50 in a node of 200 by 100 gets
        // min(4, 2) = 2. A sprite of size zero gives infinity or NaN, which becomes 0, so that
        // Paint stops at the empty place.
        float scale = MathF.Min(room.Width / size.X, room.Height / size.Y);
        Vector2 fitted = size * (float.IsFinite(scale) ? scale : 0);
        return Rect.FromCorners(room.Center - fitted / 2, room.Center + fitted / 2);
    }

    /// <summary>
    /// Leftwards and Downwards also move the start, so that the far edge stays: X 10, width 200 and
    /// fill 0.25 give X 160, width 50.
    /// </summary>
    private static Rect? Part(Rect place, FillKind kind, float fill) => kind switch
    {
        FillKind.Rightwards => place with { Width = place.Width * fill },
        FillKind.Upwards => place with { Height = place.Height * fill },
        FillKind.Leftwards => place with { X = place.XMax - place.Width * fill, Width = place.Width * fill },
        FillKind.Downwards => place with { Y = place.YMax - place.Height * fill, Height = place.Height * fill },
        _ => null,
    };
}
