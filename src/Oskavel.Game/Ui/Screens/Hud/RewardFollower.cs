using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Scores;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>A part of the interface that shows the next reward for stars. It fades when none follows.</summary>
public abstract class RewardFollower : SessionFollower
{
    private const float FadeDuration = 0.2f;

    [Peer] protected ScoreManager _scoreManager = null!;
    private Group _fade = null!;

    private bool _isFading;

    /// <summary>What the player has last seen here, or sees fade.</summary>
    private RewardScoreItem? _seenReward;

    /// <summary>Everything that shows.</summary>
    public required SceneObject VisualRoot { get; init; }

    protected override void OnStart()
    {
        _fade = VisualRoot.Add<Group>();
        _scoreManager.CurrentReward.Subscribe(SetReward).AddTo(_compositeDisposable);
        base.OnStart();
    }

    // After everything that may take the reward, and hide it with that.
    protected override void OnLateFrame()
    {
        RewardScoreItem? reward = _scoreManager.CurrentReward.Value;
        if (_isFading)
        {
            _fade.Alpha -= Runtime.Current.Clock.RealDeltaTime / FadeDuration;
            if (_fade.Alpha <= 0 || reward != null)
                EndFade();
        }
        else if (reward == null && _seenReward != null && !VisualRoot.ActiveSelf)
        {
            _isFading = true;
            SetReward(_seenReward);
        }
        else
        {
            _seenReward = VisualRoot.ActiveSelf ? reward : null;
        }
    }

    protected override void OnDisable()
    {
        if (_isFading)
            EndFade();
        _seenReward = null;
    }

    /// <summary>Null where none is left. That may hide the <see cref="VisualRoot"/>.</summary>
    protected abstract void SetReward(RewardScoreItem? reward);

    private void EndFade()
    {
        (_isFading, _seenReward, _fade.Alpha) = (false, null, 1);
        SetReward(_scoreManager.CurrentReward.Value);
    }
}
