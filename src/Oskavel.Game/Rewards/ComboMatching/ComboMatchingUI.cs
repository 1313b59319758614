/*
 * Shows the manager's combo values in the HUD. OnStart follows the manager's switch, and
 * FollowSwitch subscribes to stage, shield, progress and game state each time it turns on. Those
 * subscriptions set labels, icons and a target fill, while OnLateFrame eases the front ring
 * towards the target. Data also flows back: the reward icon's position is given to the manager,
 * which starts its reward points there.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>
/// The combo meter in the HUD: a ring with the stage's progress, the next reward, and a shield that shows briefly when it has
/// forgiven a fail. It is there only while the meter is above zero.
/// </summary>
public sealed partial class ComboMatchingUI : UIElementBase
{
    private const float ShowDuration = 0.35f, HideDuration = 0.25f;

    /// <summary>The smoothing time of the front ring, in seconds.</summary>
    private const float ProgressBarDamping = 0.35f;

    /// <summary>Keeps the end of the back ring below the front ring once that has caught up.</summary>
    private const float BackRingInset = 0.01f;

    /// <summary>
    /// Holds the subscriptions of one enabled period. It is emptied with Clear, not disposed, so
    /// that it can be filled again.
    /// </summary>
    private readonly CompositeDisposable _toggleDisposable = new();
    [Peer] private ComboMatchingManager _comboMatchingManager = null!;
    [Peer] private GameManager _gameManager = null!;
    private Tween? _showHide;
    private bool _isShown;
    private float _targetProgression;
    /// <summary>
    /// Carried from frame to frame by the smoothing step. Reset it whenever the front ring's fill
    /// is set directly, or the old speed carries over.
    /// </summary>
    private float _dampingVel;

    protected override void OnWake()
    {
        base.OnWake();
        _toggleDisposable.AddTo(_compositeDisposable);
    }

    protected override void OnStart() => _comboMatchingManager.IsEnabledReactiveProperty.Subscribe(FollowSwitch).AddTo(_compositeDisposable);

    protected override void OnLateFrame()
    {
        // While the pill is inactive, the manager keeps the last reported reward position.
        if (!_showHideTweenRoot.ActiveSelf)
            return;

        _progressBar.Fill = Smoothing.Step(_progressBar.Fill, _targetProgression, ref _dampingVel, ProgressBarDamping, Runtime.Current.Clock.DeltaTime);

        // The HUD moves its pieces when others come and go, and when the window changes.
        _comboMatchingManager.RewardVpPosition = _uiManager!.UiWorldPosToViewPortPos(_rewardImage.Object.Position);
    }

    private void FollowSwitch(bool isEnabled)
    {
        // Drops the previous subscriptions first, so switching on again doesn't handle each change
        // twice.
        _toggleDisposable.Clear();
        if (!isEnabled)
        {
            SetShown(false);
            return;
        }

        ComboMatchingManager combo = _comboMatchingManager;
        combo.Stage.Subscribe(ChangeLevel).AddTo(_toggleDisposable);
        // Pairwise needs two values, so the shield's first value plays no animation.
        combo.Shield.Pairwise().Subscribe(change => ChangeShield(change.Previous, change.Current)).AddTo(_toggleDisposable);
        combo.Stage.CombineLatest(combo.Progress, _gameManager.GameState, static (stage, progress, state) => (stage, progress, state)).Subscribe(now =>
        {
            SetShown(now.state == GameStates.Game && (now.stage > 0 || now.progress > 0));
            UpdateProgression(now.progress, combo.Config.GetGoal(now.stage));
        }).AddTo(_toggleDisposable);
    }

    private void UpdateProgression(int cur, int max)
    {
        // The cast avoids integer division, and the lower bound of 1 avoids dividing by zero.
        // Progress 3 of 10 gives a target of 0.3 and a back ring of 0.29.
        _targetProgression = Math.Clamp((float)cur / Math.Max(1, max), 0, 1);
        _progressBarBack.Fill = Math.Max(0, _targetProgression - BackRingInset);
    }

    private void ChangeLevel(int stage)
    {
        ComboMatchingConfig config = _comboMatchingManager.Config;
        // The front ring restarts from empty, so it doesn't run backwards from the finished stage.
        _progressBar.Fill = _dampingVel = 0;
        _levelLabel.Text = stage < 1 ? "" : $"{stage}";
        _firstStageIcon.SetActive(stage < 1);

        // The pattern covers both a missing stage and an empty reward list. The amount label is
        // then blank.
        Reward? reward = config.GetRewards(stage) is [var first, ..] ? first : null;
        _rewardImage.Sprite = reward == null ? null : config.GetRewardSprite(reward.Type);
        _rewardImage.Object.SetActive(_rewardImage.Sprite != null);
        _rewardAmountLabel.Text = $"{reward?.Amount}";
        _topIcon.SetActive(reward == null && config.IsMaxLevel(stage));
        _newLevelPunch.Restart();
    }

    private void ChangeShield(int previous, int current)
    {
        // Stops a running animation before deciding. A refill only hides the shield, while a drop
        // from 2 to 1 plays the tween with the 1 that remains.
        _shieldTween.Rewind();
        _shieldRoot.LocalScale = Vector3.Zero;
        if (current >= previous)
            return;

        _shieldLabel.Text = $"{current}";
        _shieldTween.Restart();
    }

    private void SetShown(bool isShown)
    {
        // Every change of progress calls this, and without the check each would restart the show
        // animation.
        if (isShown == _isShown)
            return;

        _isShown = isShown;
        // An unfinished hide must not complete later, as its callback would switch off a pill that
        // is shown again.
        _showHide?.Kill();
        if (isShown)
        {
            _progressBar.Fill = _dampingVel = 0;
            _showHideTweenRoot.SetActive(true);
            _showHideTweenRoot.LocalScale = Vector3.Zero;
            _showHide = _showHideTweenRoot.ScaleTo(1, ShowDuration).Ease(Ease.OutBack);
        }
        else
        {
            // The pill stays active until it has shrunk, so the animation can be seen.
            _showHide = _showHideTweenRoot.ScaleTo(0, HideDuration).Ease(Ease.InBack).OnComplete(() => _showHideTweenRoot.SetActive(false));
        }
    }
}
