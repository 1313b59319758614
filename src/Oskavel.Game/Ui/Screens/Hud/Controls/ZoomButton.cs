using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Analytics;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>Moves the view nearer or farther while it is held. At the end of the way it is faint.</summary>
public sealed class ZoomButton : HeldButton
{
    private IDisposable? _end;

    public required ZoomUI ZoomUI { get; init; }

    /// <summary>Above 0 leads away from the board.</summary>
    public float ZoomStep { get; init; }

    protected override void OnStart() => _end = ZoomUI.CanZoom(ZoomStep).Subscribe(canZoom => Require<Button>().IsInteractable = canZoom);

    protected override void OnDestroy()
    {
        _end?.Dispose();
        base.OnDestroy();
    }

    protected override void Press()
    {
        if (ZoomStep > 0)
            AnalyticsManager.Instance.TrackZoomOut("button_minus");
        else
            AnalyticsManager.Instance.TrackZoomIn("button_plus");
        base.Press();
    }

    protected override void Step(float steps) => ZoomUI.ZoomChange(ZoomStep * steps);
}
