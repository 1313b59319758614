using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Events;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Levels.LevelMap;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>Keeps a medal over each level that is in view. A drag or the wheel on a medal scrolls the map, as they do beside it.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class MapWindowContemporary : MapWindow, IDragHandler, IScrollHandler
{
    /// <summary>How far outside the view a level gets its medal, in parts of the view.</summary>
    private const float Lead = 0.15f;

    private const float UprightScale = 1.35f;

    private Camera? _gameCamera;
    private (Vector3 Origin, Rect Window, int Chunks) _synced;

    /// <summary>Holds the medals.</summary>
    public UiNode UiRoot { get; private set; } = null!;

    public override void OnCreated()
    {
        base.OnCreated();
        _gameCamera = Runtime.Current.World.Require<CameraController>().GetCamera();
    }

    /// <summary>The game's camera covers the whole canvas, also outside the safe area in which the window lies.</summary>
    public void SyncPosition(SceneObject element, Vector3 worldPos)
    {
        Vector3 seen = _gameCamera!.WorldToViewport(worldPos);
        element.Position = MathExt.GetWorldPosFromViewportPosUnclamped(UiRoot.Canvas!.Node, new Vector2(seen.X, seen.Y));

        // An upright window shows the land larger than the interface, and the medals grow with it.
        element.LocalScale = new Vector3(Math.Clamp(UiRoot.Size.Y / UiRoot.Size.X, 1, UprightScale));
    }

    void IDragHandler.OnDragBegin(UiPointer pointer)
    {
    }

    void IDragHandler.OnDrag(UiPointer pointer) => Map.ScrollByDrag(pointer.Delta.Y / Runtime.Current.Screen.Height);

    void IDragHandler.OnDragEnd(UiPointer pointer)
    {
    }

    void IScrollHandler.OnScroll(UiPointer pointer) => Map.ScrollByWheel(pointer.Scroll.Y / PointerEvent.WheelNotch);

    protected override void Build(UiNode root)
    {
        UiRoot = root.AddChild("Levels").Fill();
        base.Build(root);
    }

    protected override void OnLateFrame()
    {
        // Where the world's origin is seen changes with every move and zoom of the camera.
        (Vector3, Rect, int) view = (_gameCamera!.WorldToViewport(Vector3.Zero), UiRoot.Rect, Map.Chunks.Count);
        if (view == _synced)
            return;

        _synced = view;
        foreach (LevelItemContemporary item in Map.LevelItems.OfType<LevelItemContemporary>())
        {
            item.ShowIn(_gameCamera.WorldToViewport(item.OriginWorldPos).Y is > -Lead and < 1 + Lead ? this : null);
            if (item.CurrentUi is { } medal)
                SyncPosition(medal.Object, item.OriginWorldPos);
        }
    }
}
