using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>A veil over its node with soft holes over several others, which they follow. Touches pass through the holes.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class Spotlights : Graphic
{
    /// <summary>The shader's limit.</summary>
    public const int MostHoles = 8;

    private static readonly string[] HoleNames = [.. Enumerable.Range(0, MostHoles).Select(i => $"_Hole{i}")];

    private readonly Material _blackout = new("Blackout");

    public Spotlights()
    {
        Material = _blackout;
        Smoothness = 1f;
    }

    /// <summary>The nodes that stay bright; what has been destroyed is skipped.</summary>
    public List<UiNode> Bright { get; } = [];

    /// <summary>Whether the veil takes the touches in its holes too.</summary>
    public Func<bool> IsClosed { get; set; } = static () => false;

    /// <summary>0 is dark with sharp holes; towards 1 all gets lighter and softer, until nothing of it is left.</summary>
    public float Smoothness
    {
        get => _blackout.GetFloat("_Smoothness");
        set => _blackout.Set("_Smoothness", Math.Clamp(value, 0f, 1f));
    }

    public override bool IsHit(Vector2 point, in Ray ray)
    {
        if (Smoothness >= 1f || !base.IsHit(point, ray))
            return false;
        if (IsClosed())
            return true;
        foreach (UiNode node in Bright)
        {
            if (node.Alive() && node.TryHit(ray, out Vector2 inside) && node.Rect.Contains(inside))
                return false;
        }

        return true;
    }

    public override void Paint(Painter painter)
    {
        PlaceHoles();
        painter.Rectangle(Node.Rect, Color);
    }

    protected override void OnLateFrame() => PlaceHoles();

    private void PlaceHoles()
    {
        int count = 0;
        foreach (UiNode node in Bright)
        {
            if (!node.Alive() || !node.IsActive || count == MostHoles)
                continue;
            Rect hole = Node.RectOf(node).In(Node.Rect);
            _blackout.Set(HoleNames[count++], new Vector4(hole.X, hole.Y, hole.Width, hole.Height));
        }

        while (count < MostHoles)
            _blackout.Set(HoleNames[count++], Vector4.Zero);
    }
}
