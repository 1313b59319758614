using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A canvas that hangs before the interface camera.</summary>
public sealed class UICanvas : Component
{
    /// <summary>That of the same object where none is named.</summary>
    public Canvas? Canvas { get; set; }

    public float CameraDistance { get; set; } = 20;

    public void SetUp(Camera uiCamera)
    {
        Canvas?.Distance = CameraDistance;
        Canvas?.Camera = uiCamera;
    }

    protected override void OnWake() => Canvas ??= Get<Canvas>();
}
