/*
 * Each change of the session's stars stores the count with the score to win, replays the bounce
 * and rewrites texts and fill. SessionFollower clears the subscription before it follows the next
 * session; a null session leaves the last values standing.
 */
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The stars of the level beside those that win it.</summary>
public sealed class ScoreIndicatorSessionsFull : SessionFollower
{
    private int _score;
    private int _scoreToWin;

    public Label? ScoreText { get; init; }

    public Label? TotalText { get; init; }

    public Image? FillImage { get; init; }

    public AuthoredTween? Bounce { get; init; }

    protected override void Follow(Session? session) =>
        session?.GetResourceReactiveProperty(SessionResourceTypes.Stars).Subscribe(stars =>
        {
            (_score, _scoreToWin) = (stars, session.ScoreToWin);
            Bounce?.Restart();
            UpdateIndicator();
        }).AddTo(_sessionCompositeDisposable);

    private void UpdateIndicator()
    {
        ScoreText?.Text = $"{_score}";
        TotalText?.Text = $"{_scoreToWin}";
        // With 30 of 120 stars the fill is 0.25; past the score to win it stays at 1.
        FillImage?.Fill = Progress.Of(_score, _scoreToWin);
    }
}
