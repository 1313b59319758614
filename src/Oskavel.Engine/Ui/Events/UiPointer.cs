using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Events;

/// <summary>
/// A mouse or a finger, as the interface sees it. The instance is reused, so its values are valid only for the current event.
/// </summary>
public sealed class UiPointer(int id)
{
    /// <summary>0 is the mouse, fingers count from 1.</summary>
    public int Id { get; } = id;

    /// <summary>Pixels from the bottom left of the screen.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Pixels since the last event.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>How far the wheel was turned, as <see cref="PointerEvent"/> counts it.</summary>
    public Vector2 Scroll { get; internal set; }

    public bool IsPressed { get; internal set; }

    /// <summary>Where the press that it holds, or held last, began.</summary>
    public Vector2 PressPosition { get; private set; }

    /// <summary>The press has become a drag, so its release clicks nothing.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>The node that it pressed, or else the one that it is over.</summary>
    public UiNode? Target { get; internal set; }

    internal IPressHandler? Presses { get; set; }
    internal IClickHandler? Clicks { get; set; }
    internal IRightClickHandler? RightClicks { get; set; }
    internal IDragHandler? Drags { get; set; }
    internal IHoverHandler? Hovers { get; set; }

    /// <summary>The point of a node's plane under the pointer, in the node's own space.</summary>
    public Vector2 In(UiNode node)
    {
        Camera? camera = node.Canvas?.Camera;
        return camera.Alive() && node.TryHit(camera.ScreenRay(Position), out Vector2 point) ? point : Vector2.Zero;
    }

    internal void MoveTo(Vector2 position)
    {
        Delta = position - Position;
        Position = position;
    }

    internal void BeginPress()
    {
        IsPressed = true;
        IsDragging = false;
        PressPosition = Position;
    }
}
