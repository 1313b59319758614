using System.Numerics;

namespace Oskavel.Engine.Input;

/// <summary>A mouse or touch event.</summary>
/// <param name="Pointer">0 is the mouse, fingers count from 1.</param>
/// <param name="Position">Pixels from the bottom left of the screen.</param>
/// <param name="Button">Of a press or release: 0 left or finger, 1 right, 2 middle.</param>
/// <param name="Scroll">
/// How far the wheel was turned, <see cref="WheelNotch"/> for each notch; up and right are positive. Of a pinch, the turn that
/// zooms as far; apart is positive.
/// </param>
public readonly record struct PointerEvent(
    PointerPhase Phase, Vector2 Position, int Pointer = 0, int Button = 0, Vector2 Scroll = default)
{
    /// <summary>One notch of a mouse wheel. Fine wheels and touch pads report parts of it.</summary>
    public const float WheelNotch = 10f;
}
