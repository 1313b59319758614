using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>Moves its node aside where the screen is too narrow for it and a neighbour.</summary>
public sealed class MovesWhenNarrow : Component
{
    private Vector2? _place;

    /// <summary>The widths of its parent at which it moves, from the first to below the second.</summary>
    public required (float From, float Below) Widths { get; init; }

    public required Vector2 By { get; init; }

    protected override void OnFrame()
    {
        var node = (UiNode)Object;
        _place ??= node.AnchoredPosition;
        float width = ((UiNode)node.Parent!).Size.X;
        Vector2 place = width >= Widths.From && width < Widths.Below ? _place.Value + By : _place.Value;
        if (node.AnchoredPosition != place)
            node.AnchoredPosition = place;
    }
}
