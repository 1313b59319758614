/*
 * Turns the arranged text into rectangles for the painter, one for each visible letter or icon.
 * Paint brings _layout up to date with Arrange, then walks the lines once for the outline, if
 * there is one, and once for the letters. Pen positions count down from the node's top left corner
 * and are turned upwards only when a piece is drawn.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Drawing;
using Oskavel.Engine.Ui.Text;

namespace Oskavel.Engine.Ui;

public sealed partial class Label
{
    // Above this size in pixels, subpixel placement of letters makes no visible difference.
    private const float LargestPlaced = 48f;

    public override void Paint(Painter painter)
    {
        Arrange();
        if (Color.A <= 0 || painter.Density <= 0)
            return;
        // All outlines go first, so that none covers a neighbouring letter.
        if (Outline > 0)
            Paint(painter, Outline);
        Paint(painter, 0);
    }

    private void Paint(Painter painter, float outline)
    {
        Rect room = Node.Rect;
        Vector2 corner = painter.Snap(new Vector2(room.X, room.YMax));
        float top = (room.Height - _layout.Size.Y) * Align.Before(1);
        for (int i = 0; i < _layout.Lines.Count; i++)
        {
            TextLine line = _layout.Lines[i];
            var start = new Vector2((room.Width - line.Width) * Align.Before(0), top + line.BaseLine);
            for (int at = line.Start; at < line.End; at++)
                Paint(painter, corner, start + new Vector2(_layout.StartOf(at), 0), _pieces[at], outline);
            // The dots look like the last letter of the line; if the line is empty, the piece at
            // its start index serves instead.
            if (_layout.EndsInDots && i == _layout.Lines.Count - 1)
                Paint(painter, corner, start + new Vector2(_layout.StartOf(line.End), 0), TextLayout.DotsLike(_pieces[Math.Max(line.End - 1, line.Start)]), outline);
        }
    }

    /// <param name="pen">Where the piece begins on its base line, from the node's top left corner; down counts up.</param>
    private void Paint(Painter painter, Vector2 corner, Vector2 pen, in TextPiece piece, float outline)
    {
        float size = _layout.SizeOf(piece);
        Color color = outline > 0 ? OutlineColor : piece.Color ?? Color;
        // Color already holds the label's opacity, but an outline or a piece's own colour must be
        // multiplied by it: 0.5 of 0.5 gives 0.25.
        color = color.WithAlpha(color.A * (outline > 0 || piece.Color != null ? Color.A : 1f));
        if (piece.Icon != null)
        {
            if (outline == 0)
                PaintIcon(painter, piece.Icon, corner + new Vector2(pen.X, -pen.Y), size, piece.Icon.IsPlain ? color : Color.White.WithAlpha(Color.A));
            return;
        }

        float density = painter.Density;
        float pixels = size * density;
        float x = pen.X * density;
        // Small letters keep the fraction of a pixel as one of Glyphs.Places; large ones go to the
        // nearest pixel. Floor keeps that fraction positive left of the corner, where a cast would
        // not: -0.25 gives column -1 and fraction 0.75.
        int column = pixels > LargestPlaced ? (int)MathF.Round(x) : (int)MathF.Floor(x);
        int place = pixels > LargestPlaced ? 0 : (int)((x - column) * Glyphs.Places);
        Glyph glyph = Glyphs.Current.Get(_layout.FontOf(piece), piece.Letter, pixels, outline * density, place);
        if (glyph.IsEmpty)
            return;

        // Whole pixels from the snapped corner; dividing by the density leads back to the node's
        // units.
        var from = new Vector2(column + glyph.Left, glyph.Bottom - MathF.Round(pen.Y * density));
        painter.Rectangle(
            Rect.FromCorners(corner + from / density, corner + (from + new Vector2(glyph.Width, glyph.Height)) / density),
            glyph.Picture,
            color);
    }

    private void PaintIcon(Painter painter, Sprite icon, Vector2 pen, float fontSize, Color color)
    {
        Vector2 size = TextLayout.SizeOfIcon(icon, fontSize);
        // Centres the icon on the height of the capitals: if they are 28 high and the icon 40, it
        // begins 6 below the base line.
        float bottom = pen.Y + (Font.CapHeight * fontSize - size.Y) / 2;
        Vector2 from = painter.Snap(new Vector2(pen.X, bottom));
        painter.Rectangle(new Rect(from.X, from.Y, size.X, size.Y), icon.At(size, painter.Density), color);
    }
}
