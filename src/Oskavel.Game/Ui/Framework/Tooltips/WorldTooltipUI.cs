/*
 * Shows short-lived tooltips over places of the board and keeps them there while the camera moves.
 * Requests from the tooltip manager arrive in Show, which creates a tooltip and files it under its
 * cell. Each late frame then projects the stored world point to the screen, or drops the entry
 * once its tooltip is gone. A popup that opens or a change of game state only starts the hiding,
 * so entries outlast that call.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>Keeps the tooltips of the board at their places, one for a place at most. It lies on a node that fills the screen.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class WorldTooltipUI : Component
{
    private readonly ReactiveMap<HexCoord, TooltipInfo> _worldTooltips = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private CameraController _cameraController = null!;
    [Peer] private TooltipManager _tooltipManager = null!;

    public IReadOnlyReactiveMap<HexCoord, TooltipInfo> WorldTooltips => _worldTooltips;

    protected override void OnWake()
    {
        _tooltipManager.OnWorldTooltipCreateRequest.Subscribe(Show).AddTo(_compositeDisposable);

        // This canvas lies over popups and screens, which can also open without a tap.
        PopupManager.OnPopupOpenStarted.Subscribe(_ => HideAll()).AddTo(_compositeDisposable);
        Runtime.Current.World.Require<GameManager>().GameState.Subscribe(_ => HideAll()).AddTo(_compositeDisposable);
    }

    protected override void OnLateFrame()
    {
        // The viewport position is scaled to this node's rectangle: with Min (-960, -540) and Size
        // (1920, 1080), (0.5, 0.75) becomes (0, 270). Without a camera the anchor stays where it
        // was.
        Rect screen = ((UiNode)Object).Rect;
        foreach ((HexCoord cell, TooltipInfo info) in _worldTooltips)
        {
            if (!info.Tooltip.Alive())
                _worldTooltips.Remove(cell);
            else if (_cameraController.GetCamera()?.WorldToViewport(info.WorldPosition) is { } seen)
                info.Tooltip.AnchorPoint = screen.Min + new Vector2(seen.X, seen.Y) * screen.Size;
        }
    }

    protected override void OnDestroy()
    {
        _compositeDisposable.Dispose();
        // Whatever has hidden itself for a tooltip must hear that it is gone.
        foreach ((HexCoord cell, _) in _worldTooltips)
            _worldTooltips.Remove(cell);
    }

    private void Show(WorldTooltipCreateRequest request)
    {
        // A tooltip that is still hiding also blocks its cell, because its entry stays until
        // OnLateFrame finds it dead.
        if (_worldTooltips.ContainsKey(request.Root))
            return;

        Tooltip tooltip = _tooltipManager.Config.WorldUITooltipPrefab.Create(Object);
        tooltip.SetText(request.Text);
        tooltip.SetAutoHide(isEnabled: true, _tooltipManager.Config.AutoHideDelay);
        // The entry is released only when the tooltip dies, so one that merely hid would block its
        // cell for good.
        tooltip.DestroyAfterHide = true;
        tooltip.Show();
        _worldTooltips.Add(request.Root, new TooltipInfo(tooltip, request.Root.WorldPosition() + new Vector3(request.WorldOffset, 0)));
    }

    private void HideAll()
    {
        foreach ((_, TooltipInfo info) in _worldTooltips)
            info.Tooltip.Hide();
    }

    public sealed record TooltipInfo(Tooltip Tooltip, Vector3 WorldPosition);
}
