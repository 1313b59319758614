/*
 * Rewrites the label as minutes and seconds, such as 02:05 for 125, with each new playing time; a
 * null session subscribes to nothing.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>How long the running level has been played.</summary>
public sealed class GameTimeUI : SessionFollower
{
    public required Label Text { get; init; }

    protected override void Follow(Session? session) => session?.TimePlaying
        .Subscribe(seconds => Text.Text = $@"<color=#9D67E2>Time: <color=#925A2A>{TimeSpan.FromSeconds(seconds):mm\:ss}")
        .AddTo(_sessionCompositeDisposable);
}
