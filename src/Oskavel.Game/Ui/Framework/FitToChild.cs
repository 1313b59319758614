using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Changes the width of its node by as much as a child's width has changed.</summary>
/// <param name="initialChildWidth">The child's width at which the node has the width that it started with.</param>
public sealed class FitToChild(UiNode child, float initialChildWidth) : Component
{
    private float _initialWidth;
    private float _lastChildWidth;

    /// <summary>The node never gets narrower than it started.</summary>
    public bool OnlyGrow { get; init; }

    private UiNode Node => (UiNode)Object;

    protected override void OnStart() => _initialWidth = Node.SizeDelta.X;

    protected override void OnFrame()
    {
        if (MathF.Abs(child.Size.X - _lastChildWidth) < 0.001f)
            return;

        _lastChildWidth = child.Size.X;
        float change = _lastChildWidth - initialChildWidth;
        Node.SizeDelta = Node.SizeDelta with { X = _initialWidth + (OnlyGrow ? MathF.Max(0, change) : change) };
    }
}
