/*
 * Rewrites the label with each new playing time of the followed session; a null session subscribes
 * to nothing.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>How long the running level has been played.</summary>
public sealed class GameTimeUI : SessionFollower
{
    public required Label Text { get; init; }

    public Color TextColor { get; init; } = Color.Parse("9D67E2");

    public Color NumColor { get; init; } = Color.Parse("925A2A");

    protected override void Follow(Session? session) => session?.TimePlaying.Subscribe(seconds =>
    {
        // The format below has only the minutes within the hour, so hours are put in front: 3599
        // gives 59:59 and 3600 gives 1:00:00.
        string hours = seconds >= 3600 ? $"{seconds / 3600}:" : "";
        Text.Text = $@"<color=#{TextColor.ToHex()}>Time: <color=#{NumColor.ToHex()}>{hours}{TimeSpan.FromSeconds(seconds):mm\:ss}";
    }).AddTo(_sessionCompositeDisposable);
}
