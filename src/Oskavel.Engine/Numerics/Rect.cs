using System.Numerics;

namespace Oskavel.Engine.Numerics;

/// <summary>A rectangle by its bottom-left corner and size; y points up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public static Rect FromCorners(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public float XMax => X + Width;
    public float YMax => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(XMax, YMax);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>The left and bottom edges belong to the rectangle, the right and top ones do not.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X < XMax && point.Y >= Y && point.Y < YMax;

    public bool Overlaps(Rect other) => other.XMax > X && other.X < XMax && other.YMax > Y && other.Y < YMax;

    public Rect Intersect(Rect other)
    {
        Vector2 min = Vector2.Max(Min, other.Min);
        Vector2 max = Vector2.Max(min, Vector2.Min(Max, other.Max));
        return FromCorners(min, max);
    }

    /// <summary>The smallest rectangle that holds both.</summary>
    public Rect Around(Rect other) => FromCorners(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>The same rectangle in fractions of another one.</summary>
    public Rect In(Rect whole) =>
        new((X - whole.X) / whole.Width, (Y - whole.Y) / whole.Height, Width / whole.Width, Height / whole.Height);

    /// <summary>The axis-aligned rectangle around this one after the transformation.</summary>
    public Rect Transform(in Matrix4x4 matrix)
    {
        Bounds around = new Bounds(new Vector3(Min, 0), new Vector3(Max, 0)).Transform(matrix);
        return new Rect(around.Min.X, around.Min.Y, around.Size.X, around.Size.Y);
    }

    /// <summary>Grown by that much on every side; a negative value shrinks it.</summary>
    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
}
