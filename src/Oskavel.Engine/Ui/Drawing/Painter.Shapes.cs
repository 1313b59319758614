/*
 * Turns rectangles, stretched pictures and convex shapes into vertices, indices and batches in the
 * painter's shared lists. Stretched cuts its place into cells for Rectangle, which crops to the
 * window, drops what lies outside the clip and passes the rest to Whole, through Softened where
 * soft edges need cuts. Polygon and Shape skip those steps and fade only by the alpha at their
 * corners. Whatever is drawn first calls Begin, which counts the indices in advance, so exactly
 * that many must follow before the next Begin.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Drawing;

public sealed partial class Painter
{
    /// <summary>A plain rectangle.</summary>
    public void Rectangle(Rect place, Color color) => Rectangle(place, Atlas.Current.White, color);

    public void Rectangle(Rect place, Picture picture, Color color)
    {
        if (Window is { } window)
        {
            Rect seen = place.Intersect(window);
            if (seen.Width <= 0 || seen.Height <= 0)
                return;
            // The picture is cropped by the same fractions as the place: if only the right half is
            // seen, only the picture's right half is drawn, unsqueezed.
            picture = picture.Within(seen.In(place));
            place = seen;
        }

        // The clip is in canvas coordinates, hence the transform. A rectangle that overlaps it
        // partly stays whole, and its batch carries the clip.
        if (_around.Clip is { } clip && !clip.Overlaps(place.Transform(_toCanvas)))
            return;

        // The cuts are computed from scale and offset alone, which holds only while the node is
        // upright.
        if (_around.Soft != default && _isUpright)
            Softened(place, picture, color);
        else
            Whole(place, picture, color);
    }

    private void Whole(Rect place, Picture picture, Color color)
    {
        int first = Begin(picture.Texture, 6);
        // The new slots hold no defined values until all four are written. The span is taken
        // afterwards, since growing can replace the list's array.
        CollectionsMarshal.SetCount(_vertices, first + 4);
        Span<UiVertex> corners = CollectionsMarshal.AsSpan(_vertices)[first..];
        Rect part = picture.Part;
        corners[0] = Corner(place.Min, part.Min, color);
        corners[1] = Corner(new Vector2(place.X, place.YMax), new Vector2(part.X, part.YMax), color);
        corners[2] = Corner(place.Max, part.Max, color);
        corners[3] = Corner(new Vector2(place.XMax, place.Y), new Vector2(part.XMax, part.Y), color);
        Triangle(first, 1, 2);
        Triangle(first, 2, 3);
    }

    /// <summary>Cuts it where it begins to fade, because between its corners a colour only changes evenly.</summary>
    private void Softened(Rect place, Picture picture, Color color)
    {
        var scale = new Vector2(_toCanvas.M11, _toCanvas.M22);
        var offset = new Vector2(_toCanvas.M41, _toCanvas.M42);
        // Undoes the canvas transform: with scale 2 and offset 10, a clear edge at 50 lies at 20
        // here. Clamping keeps the cuts in ascending order within the place.
        Vector2 from = Vector2.Clamp((_around.Clear.Min - offset) / scale, place.Min, place.Max);
        Vector2 to = Vector2.Clamp((_around.Clear.Max - offset) / scale, from, place.Max);
        ReadOnlySpan<float> xs = [place.X, from.X, to.X, place.XMax];
        ReadOnlySpan<float> ys = [place.Y, from.Y, to.Y, place.YMax];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var cell = new Rect(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]);
                // A rectangle wholly in the clear area leaves only the middle cell, so it costs
                // one quad.
                if (cell is { Width: > 0, Height: > 0 })
                    Whole(cell, picture.Within(cell.In(place)), color);
            }
        }
    }

    /// <summary>A picture whose border keeps its width while the rest stretches.</summary>
    /// <param name="size">The picture's own size in units, as the border counts.</param>
    public void Stretched(Rect place, Picture picture, Vector2 size, Insets border, Color color)
    {
        // In a place that is smaller than the border, the border shrinks with it.
        float squeezeX = MathF.Min(1f, place.Width / MathF.Max(border.Along(0), 1e-3f));
        float squeezeY = MathF.Min(1f, place.Height / MathF.Max(border.Along(1), 1e-3f));
        // With borders of 10 and 10 in a width of 15, the squeeze is 0.75: both take 7.5 and the
        // middle column vanishes.
        Span<float> xs = [place.X, place.X + border.Left * squeezeX, place.XMax - border.Right * squeezeX, place.XMax];
        Span<float> ys = [place.Y, place.Y + border.Bottom * squeezeY, place.YMax - border.Top * squeezeY, place.YMax];
        // These fractions ignore the squeeze, so a narrowed border still shows its full part of
        // the picture.
        Span<float> us = [0, border.Left / size.X, 1f - border.Right / size.X, 1];
        Span<float> vs = [0, border.Bottom / size.Y, 1f - border.Top / size.Y, 1];

        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var cell = new Rect(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]);
                if (cell.Width <= 0 || cell.Height <= 0)
                    continue;
                Rectangle(cell, picture.Within(new Rect(us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row])), color);
            }
        }
    }

    /// <summary>A part of a picture with any convex outline. The picture lies over the whole place.</summary>
    public void Polygon(ReadOnlySpan<Vector2> corners, Rect place, Picture picture, Color color)
    {
        if (corners.Length < 3)
            return;

        // A fan of n corners has n - 2 triangles, so five corners need 9 indices.
        int first = Begin(picture.Texture, (corners.Length - 2) * 3);
        foreach (Vector2 corner in corners)
            _vertices.Add(Corner(corner, picture.Part.Min + (corner - place.Min) / place.Size * picture.Part.Size, color));
        for (int i = 2; i < corners.Length; i++)
            Triangle(first, i - 1, i);
    }

    /// <summary>A plain convex shape with a colour for each corner.</summary>
    public void Shape(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Color> colors)
    {
        // Needs at least three corners and a colour for each.
        Picture white = Atlas.Current.White;
        int first = Begin(white.Texture, (corners.Length - 2) * 3);
        for (int i = 0; i < corners.Length; i++)
            _vertices.Add(Corner(corners[i], white.Part.Min, colors[i]));
        for (int i = 2; i < corners.Length; i++)
            Triangle(first, i - 1, i);
    }

    /// <summary>Makes room in the last batch, or in a new one, and returns the index of the next vertex.</summary>
    private int Begin(Texture texture, int indexCount)
    {
        if (_batches.Count > 0)
        {
            // Only the last batch can grow, because a batch is one unbroken run of indices and
            // drawing order must hold.
            UiBatch last = _batches[^1];
            if (last.Texture == texture && last.Material == _material && last.Clip == _around.Clip)
            {
                _batches[^1] = last with { IndexCount = last.IndexCount + indexCount };
                return _vertices.Count;
            }
        }

        _batches.Add(new UiBatch(_indices.Count, indexCount, texture, _material, _around.Clip));
        return _vertices.Count;
    }

    private UiVertex Corner(Vector2 point, Vector2 uv, Color color)
    {
        Vector3 position = Vector3.Transform(new Vector3(point, 0), _toCanvas);
        // Fading is sampled per vertex at its canvas position, and the triangle blends between.
        float alpha = color.A * _around.Alpha * _around.Seen(new Vector2(position.X, position.Y));
        return new UiVertex
        {
            Position = position,
            Uv = uv,
            NodeUv = (point - _node.Min) * _perNode,
            Color = color.WithAlpha(alpha).ToRgba(),
        };
    }

    /// <summary>
    /// The second and third are offsets from the first: 12, 1, 2 adds 12, 13, 14.
    /// </summary>
    private void Triangle(int first, int second, int third)
    {
        _indices.Add(first);
        _indices.Add(first + second);
        _indices.Add(first + third);
    }
}
