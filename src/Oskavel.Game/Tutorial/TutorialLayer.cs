using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tutorial;

/// <summary>The canvas on which lessons are shown, with the <see cref="TutorialController"/> and its steps.</summary>
public static class TutorialLayer
{
    /// <summary>Holes are measured in this many interface units: 1 is the height of a wide screen.</summary>
    public const float Unit = 720;

    /// <summary>Above everything except the input blocker.</summary>
    private const int CanvasOrder = 450;

    public static SceneObject Create(IEnumerable<ITemplate<TutorialStep>> baseSteps)
    {
        var root = new UiNode(nameof(TutorialController)) { Layer = Layers.Named(UICanvas.Layer) };
        root.Add(new UICanvas { Canvas = root.Add<Canvas>(canvas => canvas.Order = CanvasOrder) });
        root.Add(new TutorialController { BaseSteps = [.. baseSteps.Select(step => step.Create(root))] });
        return root;
    }
}
