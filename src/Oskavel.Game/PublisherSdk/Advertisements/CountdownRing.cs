/*
 * Builds a countdown from a full track, a progress bar of the same shape and a number, and redraws
 * it on request. AddTo assembles the parts under a panel; the ring has no clock of its own, so its
 * owner must call SetRemainingTime as time passes.
 */
using System.Globalization;
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>The seconds that are left, in a ring that runs empty with them.</summary>
public sealed class CountdownRing : Component
{
    private static readonly PanelShape Shape = new() { Radius = 56, Ring = 9 };

    public required Label TimerText { get; init; }
    public required Image Track { get; init; }
    public required Image ProgressBar { get; init; }

    public static CountdownRing AddTo(UiNode panel, Vector2 place)
    {
        Theme theme = Theme.Current;
        UiNode ring = panel.AddChild("Countdown");
        ring.AnchoredPosition = place;
        Image track = AddRing(ring, theme.Track.Color);
        Image progressBar = AddRing(ring, theme.BrightAccent);
        progressBar.FillKind = FillKind.Anticlockwise;
        Label timerText = ring.AddText("", theme.Title);
        timerText.Node.Name = "Seconds";
        timerText.ReadsMarks = false; // The publisher's layout can add words.
        return ring.Add(new CountdownRing { TimerText = timerText, Track = track, ProgressBar = progressBar });
    }

    /// <summary>Both in seconds. The display rounds up to whole seconds.</summary>
    public void SetRemainingTime(float remainingTime, float duration)
    {
        float left = Math.Max(0, remainingTime);
        // With 2.4 of 3 seconds left, the text is "3" and the bar is filled to 0.8; "0" appears
        // only once no time is left.
        TimerText.Text = ((int)MathF.Ceiling(left)).ToString(CultureInfo.InvariantCulture);
        // A duration of zero or less empties the bar instead of dividing by it.
        ProgressBar.Fill = duration > 0 ? left / duration : 0;
    }

    private static Image AddRing(UiNode holder, Color color)
    {
        Image ring = holder.AddPanel(new PanelStyle(Shape, color), "Ring");
        ring.SetNativeSize();
        return ring;
    }
}
