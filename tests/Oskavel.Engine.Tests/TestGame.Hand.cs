using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Tests;

/// <summary>Simulated touches. They go through hit testing, so whatever lies over a node gets the touch.</summary>
public sealed partial class TestGame
{
    /// <summary>An interface camera with a canvas over the whole screen.</summary>
    public UiNode AddCanvas(Vector2? referenceSize = null, int order = 0)
    {
        Camera camera = Runtime.World.Find<Camera>() ?? Runtime.World.Scene.Add("Interface camera").Add<Camera>(made =>
        {
            made.IsOrthographic = true;
            made.Object.Position = new Vector3(0, 0, -50);
        });
        return Runtime.World.Scene.Add(new UiNode("Canvas")).Add<Canvas>(canvas =>
        {
            canvas.Camera = camera;
            canvas.Order = order;
            canvas.ReferenceSize = referenceSize ?? new Vector2(1280, 720);
        }).Node;
    }

    /// <summary>The first active object of this name, anywhere in the scene.</summary>
    public SceneObject Find(string name) =>
        Runtime.World.Scene.Roots.Concat(Runtime.World.Kept.Roots).Select(root => Search(root, name)).FirstOrDefault(found => found != null)
        ?? throw new InvalidOperationException($"There is no active '{name}'.");

    public UiNode FindNode(string name) => (UiNode)Find(name);

    /// <summary>Taps the middle of a node and plays the frame that handles it.</summary>
    public void Tap(UiNode node)
    {
        // Like a person, who waits where something else has just been tapped, and leaves what goes meanwhile.
        StepUntil(() => !node.IsActive || !Interface.IsMeantForAnother(PointOn(node)));
        if (node.IsActive)
            Tap(PointOn(node));
    }

    public void Tap(string name) => Tap(FindNode(name));

    public void Tap(Vector2 screen)
    {
        LetSee(screen);
        Press(screen);
        Release(screen);
        Step();
    }

    /// <summary>Waits until a tap here means what is here now.</summary>
    public void LetSee(Vector2 screen) => StepUntil(() => !Interface.IsMeantForAnother(screen));

    /// <summary>Drags a finger from one point of the screen to another, a step each frame.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 6)
    {
        Press(from);
        Step();
        for (int i = 1; i <= frames; i++)
        {
            Move(Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }

        Release(to);
        Step();
    }

    public void Drag(UiNode node, Vector2 by, int frames = 6) => Drag(PointOn(node), PointOn(node) + by, frames);

    /// <summary>These only queue the event; the next frame handles it.</summary>
    public void Press(Vector2 screen, int pointer = 1)
    {
        Move(screen, pointer);
        Runtime.Input.Push(new PointerEvent(PointerPhase.Pressed, screen, pointer));
    }

    public void Move(Vector2 screen, int pointer = 1) =>
        Runtime.Input.Push(new PointerEvent(PointerPhase.Moved, screen, pointer));

    public void Release(Vector2 screen, int pointer = 1) =>
        Runtime.Input.Push(new PointerEvent(PointerPhase.Released, screen, pointer));

    public void Scroll(UiNode over, float notches) => Runtime.Input.Push(new PointerEvent(
        PointerPhase.Scrolled, PointOn(over), Scroll: new Vector2(0, notches * PointerEvent.WheelNotch)));

    /// <summary>The middle of a node on the screen, or another point of it in fractions.</summary>
    public static Vector2 PointOn(UiNode node, float x = 0.5f, float y = 0.5f)
    {
        Camera camera = node.Canvas?.Camera ?? throw new InvalidOperationException($"'{node}' is on no canvas with a camera.");
        Vector2 point = node.Rect.Min + node.Rect.Size * new Vector2(x, y);
        Vector3 screen = camera.WorldToScreen(node.ToWorldPoint(new Vector3(point, 0)));
        return new Vector2(screen.X, screen.Y);
    }

    private static SceneObject? Search(SceneObject at, string name)
    {
        if (!at.IsActive)
            return null;
        return at.Name == name ? at : at.Children.Select(child => Search(child, name)).FirstOrDefault(found => found != null);
    }
}
