using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>Keeps its node over a point of the world, where another camera shows that point.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class Pinned : Component
{
    public UiNode Node => (UiNode)Object;

    /// <summary>The camera that looks at the world.</summary>
    public Camera? Camera { get; set; }

    /// <summary>In the world; seen from <see cref="Thing"/> while there is one.</summary>
    public Vector3 Point { get; set; }

    /// <summary>What it follows.</summary>
    public SceneObject? Thing { get; set; }

    /// <summary>The node that stands for the camera's whole view; null for the parent.</summary>
    public UiNode? View { get; set; }

    /// <summary>Stays at the edge of the view while its point lies outside.</summary>
    public bool StaysInside { get; set; }

    /// <summary>With <see cref="StaysInside"/>: how far from the edge it stays.</summary>
    public Insets Margin { get; set; }

    /// <summary>The scale for each height of the camera; null for always the same.</summary>
    public Curve? ScaleByHeight { get; set; }

    /// <summary>Updates the position now, without waiting for the next frame.</summary>
    public void Place()
    {
        if (!Camera.Alive() || (View ?? Node.Parent as UiNode) is not { } view)
            return;

        Vector3 seen = Camera.WorldToViewport(Thing.Alive() ? Thing.Position + Point : Point);
        Vector2 point = view.Rect.Min + new Vector2(seen.X, seen.Y) * view.Size;
        if (StaysInside)
        {
            Vector2 min = view.Rect.Min + new Vector2(Margin.Left, Margin.Bottom);
            Vector2 max = view.Rect.Max - new Vector2(Margin.Right, Margin.Top);
            point = Vector2.Max(min, Vector2.Min(max, point));
        }

        Vector3 world = view.ToWorldPoint(new Vector3(point, 0));
        Vector3 place = Node.Parent?.ToLocalPoint(world) ?? world;
        Node.LocalPosition = place with { Z = Node.LocalPosition.Z };
        if (ScaleByHeight != null)
            Node.LocalScale = new Vector3(ScaleByHeight.At(Camera.Object.Position.Y));
    }

    protected override void OnEnable() => Place();
    protected override void OnLateFrame() => Place();
}
