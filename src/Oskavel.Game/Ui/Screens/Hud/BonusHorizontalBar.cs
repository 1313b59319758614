/*
 * Shows the stars as a number and the way to the next reward as a filling. The number follows the
 * Stars resource of the session through Follow, while the filling follows the score manager, so
 * the two have separate sources. SetReward replaces the item on the bar and brings both up to
 * date.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The progress from one reward of the score bar to the next as a long bar, with the reward lying on it.</summary>
public sealed class BonusHorizontalBar : RewardFollower
{
    [Peer] private UIManager _uiManager = null!;
    private BonusHorizontalBarRewardItem? _stageIndicator;
    private RewardScoreItem? _reward;
    /// <summary>
    /// Kept so that SetReward can write the number again with the new target, without waiting for
    /// the stars to change.
    /// </summary>
    private int _stars;

    public required Image FillImage { get; init; }

    /// <summary>The reward lies along it.</summary>
    public required UiNode StagePanel { get; init; }

    public required ITemplate<BonusHorizontalBarRewardItem> StageIndicator { get; init; }

    public required Label TotalScore { get; init; }

    public required AuthoredTween StarBounce { get; init; }

    public required MovingPointsTarget MovingPointsTarget { get; init; }

    /// <summary>Shows the stars, and those at which the reward comes.</summary>
    public void SetUiScore(int score)
    {
        _stars = score;
        TotalScore.Text = _reward is { } reward ? $"{score}/{reward.TargetScore}" : $"{score}";
    }

    /// <summary>Where its stars arrive.</summary>
    public Vector3 GetScoreUiPosition() => MovingPointsTarget.Object.Position;

    protected override void OnStart()
    {
        // May fire before there is a reward; UpdateFill then does nothing, and SetReward calls it
        // again later.
        _scoreManager.Score.Subscribe(_ => UpdateFill()).AddTo(_compositeDisposable);
        base.OnStart();
    }

    protected override void Follow(Session? session)
    {
        if (session?.GetResourceReactiveProperty(SessionResourceTypes.Stars) is not { } stars)
            return;

        stars.Subscribe(SetUiScore).AddTo(_sessionCompositeDisposable);
        // Pairwise needs two values, so the first one causes no bounce. A change from 10 to 12
        // bounces, one from 12 to 9 does not.
        stars.Pairwise().Where(static change => change.Current > change.Previous)
            .Subscribe(_ => StarBounce.Restart())
            .AddTo(_sessionCompositeDisposable);
    }

    protected override void SetReward(RewardScoreItem? reward)
    {
        _stageIndicator?.Object.Destroy();
        _stageIndicator = null;
        _reward = reward;
        VisualRoot.SetActive(reward != null);
        if (reward == null)
            return;

        // Comes after _reward is set, so 30 stars with a target of 50 read "30/50".
        SetUiScore(_stars);
        reward.Position = 1; // The bar ends where the reward is reached.
        _stageIndicator = StageIndicator.Create(StagePanel);
        _stageIndicator.Init(reward);
        // Init reads Position to place the item, so the viewport position can be taken only after
        // it.
        reward.RewardVpPosition = _uiManager.UiWorldPosToViewPortPos(_stageIndicator.Object.Position);
        UpdateFill();
    }

    /// <summary>
    /// Measured from StartScore and not from zero: between 100 and 200, a score of 150 is half way.
    /// </summary>
    private void UpdateFill()
    {
        if (_reward is { } reward)
            FillImage.Fill = Progress.Between(reward.StartScore, reward.TargetScore, _scoreManager.Score.Value);
    }
}
