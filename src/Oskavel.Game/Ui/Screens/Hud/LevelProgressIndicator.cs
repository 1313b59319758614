/*
 * Shows the stars of a level against the score that wins it, as a filled image and an optional
 * label, and swaps to a completed view with an exit button. OnStart wires the button and picks
 * percent or stars before the base class starts; Follow then connects each session's completion
 * and stars. Star values reach the widgets through UpdateIndicator.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The stars of the level on the way to those that win it, and then the way out of the level.</summary>
public sealed class LevelProgressIndicator : SessionFollower
{
    public Label? ProgressLabel { get; init; }

    public required Image FillImage { get; init; }

    public AuthoredTween? Bounce { get; init; }

    public required SceneObject VisualRoot { get; init; }

    /// <summary>Shows until the level is won.</summary>
    public required SceneObject ProgressRoot { get; init; }

    /// <summary>Shows from then on.</summary>
    public required SceneObject CompleteRoot { get; init; }

    /// <summary>Leaves the level.</summary>
    public required Button LevelButton { get; init; }

    /// <summary>Percent instead of stars. The remote setting wins.</summary>
    public bool IsPercentIndicator { get; private set; }

    protected override void OnStart()
    {
        // Kept in _compositeDisposable and not in the session's, since the button doesn't depend
        // on which session is followed.
        LevelButton.Clicked.Subscribe(_ => _gameManager.ExitToMainMenu("ad_interstitial_lvlend")).AddTo(_compositeDisposable);
        // Mode 0 selects percent and any other value selects stars. This comes before
        // base.OnStart, so that whatever starts there already formats with the right unit.
        if (QuendleExt.IsQuendleEnabled)
            IsPercentIndicator = QuendleExt.GetQuendleGameConfig().game_level_progress_indicator_mode == 0;
        base.OnStart();
    }

    protected override void Follow(Session? session)
    {
        // Hidden first and shown again only as the last step, so the early return for no session
        // or an Endless level leaves it hidden.
        VisualRoot.SetActive(false);
        if (session == null || session.LevelType == LevelTypes.Endless)
            return;

        int target = session.ScoreToWin;
        session.IsComplete.Subscribe(isComplete =>
        {
            ProgressRoot.SetActive(!isComplete);
            CompleteRoot.SetActive(isComplete);
        }).AddTo(_sessionCompositeDisposable);
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Subscribe(stars =>
        {
            // The stars aren't capped here: 130 of 100 reads "130/100".
            UpdateIndicator(stars, target);
            if (!session.IsRewardReceived.Value)
                Bounce?.Restart();
        }).AddTo(_sessionCompositeDisposable);
        VisualRoot.SetActive(true);
    }

    private void UpdateIndicator(int cur, int target)
    {
        float fill = Progress.Of(cur, target);
        FillImage.Fill = fill;
        ProgressLabel?.Text = IsPercentIndicator ? Progress.Percent(fill) : $"{cur}/{target}";
    }
}
