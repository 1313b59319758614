using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.App;

/// <summary>The surface that the game is shown on. Points on it count in pixels from the bottom left.</summary>
public sealed class Screen
{
    /// <summary>Fingers, and hands that haven't quite stopped, move so far within a tap.</summary>
    private const float TapInches = 0.08f;

    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;

    public ScreenOrientation Orientation => Height > Width ? ScreenOrientation.Portrait : ScreenOrientation.Landscape;

    /// <summary>Pixels per inch; 96 when unknown.</summary>
    public float Dpi { get; private set; } = 96f;

    /// <summary>The part that no rounded corner or system bar covers.</summary>
    public Rect SafeArea { get; private set; } = new(0, 0, 1280, 720);

    /// <summary>True keeps the screen from sleeping; false leaves that to the system's setting.</summary>
    public bool StaysAwake { get; set; }

    /// <summary>After the size, the safe area or the dpi has changed, before the next frame.</summary>
    public event Action? Changed;

    /// <summary>Whether a press that has moved from one point to another is no tap any more.</summary>
    public bool IsDrag(Vector2 from, Vector2 to) => Vector2.Distance(from, to) > TapInches * Dpi;

    public void Set(int width, int height, float dpi = 96f, Rect? safeArea = null)
    {
        Rect safe = safeArea ?? new Rect(0, 0, width, height);
        if (width == Width && height == Height && dpi == Dpi && safe == SafeArea)
            return;

        Width = width;
        Height = height;
        Dpi = dpi > 0 ? dpi : 96f;
        SafeArea = safe;
        Guard.CallEach(Changed);
    }
}
