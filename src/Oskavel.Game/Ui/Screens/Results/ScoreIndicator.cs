/*
 * Writes the session's star count to a label and restarts the optional bounce whenever the count
 * is published. Without a session the whole chain is skipped, and the label keeps its last text.
 */
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>The stars of the level.</summary>
public sealed class ScoreIndicator : SessionFollower
{
    public required Label ScoreText { get; init; }

    public AuthoredTween? Bounce { get; init; }

    protected override void Follow(Session? session) =>
        session?.GetResourceReactiveProperty(SessionResourceTypes.Stars).Subscribe(stars =>
        {
            ScoreText.Text = $"{stars}";
            Bounce?.Restart();
        }).AddTo(_sessionCompositeDisposable);
}
