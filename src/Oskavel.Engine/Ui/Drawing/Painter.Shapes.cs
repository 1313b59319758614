using System.Numerics;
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
            picture = picture.Within(new Rect(
                (seen.X - place.X) / place.Width,
                (seen.Y - place.Y) / place.Height,
                seen.Width / place.Width,
                seen.Height / place.Height));
            place = seen;
        }

        if (_clip is { } clip && !clip.Overlaps(Around(place, _toCanvas)))
            return;

        int first = Begin(picture.Texture, 6);
        uint rgba = Rgba(color);
        Rect part = picture.Part;
        Corner(place.Min, part.Min, rgba);
        Corner(new Vector2(place.X, place.YMax), new Vector2(part.X, part.YMax), rgba);
        Corner(place.Max, part.Max, rgba);
        Corner(new Vector2(place.XMax, place.Y), new Vector2(part.XMax, part.Y), rgba);
        Triangle(first, 1, 2);
        Triangle(first, 2, 3);
    }

    /// <summary>A picture whose border keeps its width while the rest stretches.</summary>
    /// <param name="size">The picture's own size in units, as the border counts.</param>
    public void Stretched(Rect place, Picture picture, Vector2 size, Insets border, Color color)
    {
        // In a place that is smaller than the border, the border shrinks with it.
        float squeezeX = MathF.Min(1f, place.Width / MathF.Max(border.Along(0), 1e-3f));
        float squeezeY = MathF.Min(1f, place.Height / MathF.Max(border.Along(1), 1e-3f));
        Span<float> xs = [place.X, place.X + border.Left * squeezeX, place.XMax - border.Right * squeezeX, place.XMax];
        Span<float> ys = [place.Y, place.Y + border.Bottom * squeezeY, place.YMax - border.Top * squeezeY, place.YMax];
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

        int first = Begin(picture.Texture, (corners.Length - 2) * 3);
        uint rgba = Rgba(color);
        foreach (Vector2 corner in corners)
            Corner(corner, picture.Part.Min + (corner - place.Min) / place.Size * picture.Part.Size, rgba);
        for (int i = 2; i < corners.Length; i++)
            Triangle(first, i - 1, i);
    }

    /// <summary>A plain convex shape with a colour for each corner.</summary>
    public void Shape(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Color> colors)
    {
        Picture white = Atlas.Current.White;
        int first = Begin(white.Texture, (corners.Length - 2) * 3);
        for (int i = 0; i < corners.Length; i++)
            Corner(corners[i], white.Part.Min, Rgba(colors[i]));
        for (int i = 2; i < corners.Length; i++)
            Triangle(first, i - 1, i);
    }

    /// <summary>Makes room in the last batch, or in a new one, and tells the number of the next corner.</summary>
    private int Begin(Texture texture, int indexCount)
    {
        if (_batches.Count > 0)
        {
            UiBatch last = _batches[^1];
            if (last.Texture == texture && last.Material == _material && last.Clip == _clip)
            {
                _batches[^1] = last with { IndexCount = last.IndexCount + indexCount };
                return _vertices.Count;
            }
        }

        _batches.Add(new UiBatch(_indices.Count, indexCount, texture, _material, _clip));
        return _vertices.Count;
    }

    private void Corner(Vector2 point, Vector2 uv, uint rgba) => _vertices.Add(new UiVertex
    {
        Position = Vector3.Transform(new Vector3(point, 0), _toCanvas),
        Uv = uv,
        NodeUv = (point - _node.Min) / Vector2.Max(_node.Size, new Vector2(1e-3f)),
        Color = rgba,
    });

    private void Triangle(int first, int second, int third)
    {
        _indices.Add(first);
        _indices.Add(first + second);
        _indices.Add(first + third);
    }

    private uint Rgba(Color color) => color.WithAlpha(color.A * _alpha).ToRgba();
}
