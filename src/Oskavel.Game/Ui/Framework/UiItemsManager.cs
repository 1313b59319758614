using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Shows timed items over points of the board. It lies on a node that fills the screen.</summary>
public sealed class UiItemsManager : Component
{
    [Peer] private CameraController _cameraController = null!;

    /// <summary>Creates an item that follows the point, at the edge of the screen while it is out of view, until its time is up.</summary>
    public void ShowInWorldPos(Vector3 worldPos, ITemplate<UIScreenItemBase> uiScreenItem)
    {
        UIScreenItemBase item = uiScreenItem.Create(Object);
        item.Object.Add(new Pinned { Camera = _cameraController.GetCamera(), Point = worldPos, StaysInside = true });
        Runtime.Current.Timers.After(item.LifeTimeDuration, item.Object.Destroy);
    }

}
