using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.PublisherSdk;

/// <summary>
/// Where the SDK shows its own windows: above all of the game's, in every scene, before a camera of its own. It is switched off
/// while no such window is open.
/// </summary>
internal sealed class PublisherCanvas : Singleton<PublisherCanvas>
{
    private const string Layer = "Publisher";

    // Out of sight of the game's cameras.
    private static readonly Vector3 Place = new(0, -5000, 0);

    private UiNode _node = null!;

    public T Open<T>(ITemplate<T> window, Action<T> setUp)
        where T : Component
    {
        Object.SetActive(true);
        return window.Create(_node, setUp);
    }

    public void Close(Component window)
    {
        window.Object.Destroy();
        FollowWindows();
    }

    /// <summary>Takes over a hidden window that is used again and again (<see cref="SetShown"/>).</summary>
    public T Keep<T>(T window, string name)
        where T : Component
    {
        window.Object.Name = name;
        _node.AddChild(window.Object);
        FollowWindows();
        return window;
    }

    public void SetShown(SceneObject window, bool isShown)
    {
        window.SetActive(isShown);
        if (isShown)
            window.MoveToFront();
        FollowWindows();
    }

    protected override void OnWake()
    {
        base.OnWake();
        Object.Position = Place;
        Camera camera = Object.AddChild("Camera").Add<Camera>(camera =>
        {
            camera.IsOrthographic = true;
            camera.Order = QNManager.Instance.Config.canvasSortingOrder;
            camera.Layers = Layers.Mask(Layer);
            camera.Background = null;
        });
        _node = Object.AddChild(new UiNode("Canvas") { Layer = Layers.Named(Layer) });
        _node.Add<Canvas>(canvas =>
        {
            canvas.Camera = camera;
            QNUtils.SetupCanvas(canvas);
        });
    }

    private void FollowWindows() => Object.SetActive(_node.Children.Any(static window => window.ActiveSelf));
}
