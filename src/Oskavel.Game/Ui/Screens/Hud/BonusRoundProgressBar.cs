using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>A ring that fills up with stars, around the reward that waits at its end.</summary>
public sealed class BonusRoundProgressBar : RewardFollower, IHideOnSuperTileSelection
{
    private readonly CompositeDisposable _rewardDisposable = new();
    private (int Start, int Target) _rewardScoreRange;
    private int _scoreToWin;

    /// <summary>The level is won and the player goes on building.</summary>
    private bool _isBuiltOn;

    private LevelTypes _levelType;

    public required Image RewardImage { get; init; }

    /// <summary>Shown in place of <see cref="RewardImage"/> where no reward waits.</summary>
    public required SceneObject NoRewardRoot { get; init; }

    public required Label ProgressData { get; init; }

    /// <summary>Takes the stars since the last reward, and those from one to the next.</summary>
    public string ProgressDataFormat { get; init; } = "<sprite index=0> {0}/{1}";

    /// <summary>Takes the stars alone, where no reward waits and there is no target to show.</summary>
    public string NoRewardFormat { get; init; } = "<sprite index=0> {0}";

    public required Image FillUiCircle { get; init; }

    /// <summary>When a reward is given.</summary>
    public required AuthoredTween RewardAnimation { get; init; }

    public required AuthoredTween HideAnimation { get; init; }

    public BonusRoundProgressBarConfig Config { get; init; } = ConfigAssets.Get<BonusRoundProgressBarConfig>();

    public void Hide() => HideAnimation.Restart();

    public void Restore() => HideAnimation.PlayBackwards();

    protected override void OnStart()
    {
        _scoreManager.Score.Subscribe(_ => UpdateIndicator()).AddTo(_compositeDisposable);
        base.OnStart();
    }

    protected override void Follow(Session? session)
    {
        if (session == null)
            return;

        (_scoreToWin, _levelType) = (session.ScoreToWin, session.LevelType);

        // When a win ends the level, the counters fade, and a ring that was not there does not appear for that moment.
        session.IsComplete.CombineLatest(session.State, static (isComplete, state) => isComplete && state != Session.States.Win)
            .Subscribe(isBuiltOn =>
            {
                _isBuiltOn = isBuiltOn;
                UpdateIndicator();
            }).AddTo(_sessionCompositeDisposable);
    }

    protected override void OnDestroy()
    {
        _rewardDisposable.Dispose();
        base.OnDestroy();
    }

    protected override void SetReward(RewardScoreItem? reward)
    {
        _rewardDisposable.Clear();
        _rewardScoreRange = reward == null ? (0, 0) : (reward.StartScore, reward.TargetScore);
        NoRewardRoot.SetActive(reward == null);
        if (reward == null)
        {
            (RewardImage.Sprite, RewardImage.Enabled) = (null, false);
        }
        else
        {
            Config.Show(reward.Type, RewardImage);
            reward.OnCompleteAsObservable().Subscribe(_ => RewardAnimation.Restart()).AddTo(_rewardDisposable);
        }

        UpdateIndicator();
    }

    private void UpdateIndicator()
    {
        (int start, int target) = _rewardScoreRange;
        int score = _scoreManager.Score.Value;
        FillUiCircle.Fill = Progress.Between(start, target, score);
        ProgressData.Text = target > 0
            ? string.Format(null, ProgressDataFormat, Math.Min(score, target) - start, target - start)
            : string.Format(null, NoRewardFormat, score);
        VisualRoot.SetActive((target > 0 && _scoreToWin >= target) || _isBuiltOn || _levelType == LevelTypes.Endless);
    }
}
