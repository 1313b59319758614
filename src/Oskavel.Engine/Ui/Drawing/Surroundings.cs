using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>What the nodes above do to what is drawn below them, in canvas space.</summary>
/// <param name="Clip">What a mask leaves to be seen.</param>
/// <param name="Soft">How far from the sides of the clip it fades.</param>
/// <param name="Squeeze">The shrinking of pressed buttons.</param>
internal readonly record struct Surroundings(float Alpha, Rect? Clip, Insets Soft, Matrix4x4 Squeeze)
{
    public static Surroundings None => new(1f, null, default, Matrix4x4.Identity);

    public bool IsHidden => Alpha <= 0 || Clip is { Width: <= 0 } or { Height: <= 0 };

    /// <summary>The part of the clip that is seen in full.</summary>
    public Rect Clear => Clip is not { } clip ? default : new Rect(
        clip.X + Soft.Left, clip.Y + Soft.Bottom, clip.Width - Soft.Along(0), clip.Height - Soft.Along(1));

    public Surroundings Within(Rect mask, Insets soft) => this with
    {
        Clip = Clip?.Intersect(mask) ?? mask,
        Soft = soft,
    };

    /// <summary>The opacity at a point after the fade at the clip's sides.</summary>
    public float Seen(Vector2 point)
    {
        if (Soft == default || Clip is not { } clip)
            return 1f;
        return Side(point.X - clip.X, Soft.Left) * Side(clip.XMax - point.X, Soft.Right)
            * Side(point.Y - clip.Y, Soft.Bottom) * Side(clip.YMax - point.Y, Soft.Top);

        static float Side(float way, float soft) => soft <= 0 ? 1f : Math.Clamp(way / soft, 0f, 1f);
    }
}
