using Oskavel.Game.Core.Analytics;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>Moves the view nearer or farther while it is held.</summary>
public sealed class ZoomButton : HeldButton
{
    public required ZoomUI ZoomUI { get; init; }

    /// <summary>Above 0 leads away from the board.</summary>
    public float ZoomStep { get; init; }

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
