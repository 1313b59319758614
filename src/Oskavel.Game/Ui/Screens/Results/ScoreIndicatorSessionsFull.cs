/*
 * Keeps the star count, the winning score and a fill bar in step with the session; each part is
 * optional and skipped when absent.
 */
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>The stars of the level beside those that win it.</summary>
public sealed class ScoreIndicatorSessionsFull : SessionFollower
{
    public Label? ScoreText { get; init; }

    public Label? TotalText { get; init; }

    public Image? FillImage { get; init; }

    public AuthoredTween? Bounce { get; init; }

    protected override void Follow(Session? session) =>
        session?.GetResourceReactiveProperty(SessionResourceTypes.Stars).Subscribe(stars =>
        {
            ScoreText?.Text = $"{stars}";
            // The winning score is read again with each star update, so a change to it alone does
            // not refresh the label or the bar.
            TotalText?.Text = $"{session.ScoreToWin}";
            FillImage?.Fill = Progress.Of(stars, session.ScoreToWin);
            Bounce?.Restart();
        }).AddTo(_sessionCompositeDisposable);
}
