using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Lifts its node from the lower edge where a neighbour needs the place beside it.</summary>
public sealed class RisesWhenNarrow : Component
{
    private float? _height;

    /// <summary>The width that both need.</summary>
    public float Width { get; init; }

    public float By { get; init; }

    protected override void OnFrame()
    {
        var node = (UiNode)Object;
        _height ??= node.AnchoredPosition.Y;
        float height = ((UiNode)node.Parent!).Size.X < Width ? _height.Value + By : _height.Value;
        if (node.AnchoredPosition.Y != height)
            node.AnchoredPosition = node.AnchoredPosition with { Y = height };
    }
}
