using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Core.Analytics;

/// <summary>Reports the clicks of a button, without code of its own in the screen that holds it.</summary>
public sealed class AnalyticsTrackButtonClick : Component
{
    public string ScreenName { get; set; } = "";
    public string ButtonName { get; set; } = "";
    public Button? Button { get; set; }

    protected override void OnStart() =>
        Button?.Clicked.Subscribe(_ => AnalyticsManager.Instance.TrackClick(ScreenName, ButtonName));
}
