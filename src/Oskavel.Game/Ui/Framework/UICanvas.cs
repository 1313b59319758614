using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A canvas in front of the interface camera.</summary>
public sealed class UICanvas : Component
{
    /// <summary>The layer that the interface camera shows.</summary>
    public const string Layer = "UI";

    /// <summary>Null for the canvas on the same object.</summary>
    public Canvas? Canvas { get; set; }

    public float CameraDistance { get; set; } = 20;

    /// <summary>A canvas with these parts on it, within the safe area of the screen.</summary>
    public static ITemplate<UICanvas> Template(string name, params IReadOnlyList<ITemplate<Component>> parts) => NodeTemplate.Of(name, node =>
    {
        node.Layer = Layers.Named(Layer);
        node.Add<Canvas>();
        SceneObject panel = node.AddChild("Safe area").Fill().Add<SafeAreaController>().Object;
        foreach (ITemplate<Component> part in parts)
            part.Create(panel);
        return node.Add<UICanvas>();
    });

    public void SetUp(Camera uiCamera)
    {
        Canvas?.Distance = CameraDistance;
        Canvas?.Camera = uiCamera;
    }

    protected override void OnWake() => Canvas ??= Get<Canvas>();
}
