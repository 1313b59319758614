using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Makes its node as wide as a text.</summary>
public sealed class AutoResizeTextContainer : Component
{
    public Label? Text { get; init; }

    /// <summary>Of both sides together.</summary>
    public float Padding { get; init; } = 8;

    public void UpdateContainerSize()
    {
        var container = (UiNode)Object;
        if (Text != null)
            container.Size = container.Size with { X = Text.PreferredWidth + Padding };
    }
}
