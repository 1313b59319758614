using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>Shows one of several looks of a widget.</summary>
/// <param name="roots">By index; null for a look that shows nothing.</param>
public sealed class DevMenuElementSwitcher(IReadOnlyList<UiNode?> roots, Label? customLabel = null) : Component
{
    public void Init(int stateIndex, string? text)
    {
        customLabel?.Text = text ?? "";
        foreach ((int index, UiNode? root) in roots.Index())
            root?.SetActive(index == stateIndex);
    }
}
