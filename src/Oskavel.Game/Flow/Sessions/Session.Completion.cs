using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using R3;

namespace Oskavel.Game.Flow.Sessions;

/// <summary>When the level is won: by its goals, or by stars where it has no goals. Endless lands never are.</summary>
public sealed partial class Session
{
    /// <summary>
    /// Raised when the level ends, with whether it was won. The state and <see cref="IsComplete"/> have already changed.
    /// </summary>
    public Observable<bool> OnSessionCompletedAsObservable() => _onSessionCompleted;

    /// <summary>The stars that win the level.</summary>
    public int ScoreToWin => _goalsManager.Goals.FirstOrDefault(goal => goal.GoalType == GoalType.CollectStars)?.TargetProgress ?? _scoreToWin;

    private bool HasGoals => _goalsManager.Goals.Count > 0;

    /// <summary>From 0 to 1, and beyond where there are more stars than it takes.</summary>
    public float GetSessionCompletionPercent() => HasGoals
        ? _goalsManager.GetGoalsCompletionPercent()
        : (float)GetResourceCount(SessionResourceTypes.Stars) / _scoreToWin;

    public bool CanBeCompleted() => LevelType != LevelTypes.Endless && !IsComplete.Value;

    /// <summary>Ends the level if it is won by now.</summary>
    /// <returns>Whether it is won, now or before.</returns>
    public bool CheckCompletion()
    {
        if (CanBeCompleted() && (IsBonusOver() || IsGoalReached()))
            SetComplete(isWin: true);
        return IsComplete.Value;
    }

    public void SetComplete(bool isWin)
    {
        if (LevelType == LevelTypes.Endless)
        {
            GameDebug.LogError("Can't set complete on Endless levels!!!");
            return;
        }

        _state.Value = isWin ? States.Win : States.Lose;
        IsComplete.Value = isWin;
        _onSessionCompleted.Raise(isWin);
    }

    public void SetFail(LoseReason loseReason)
    {
        _state.Value = States.Lose;
        LevelLoseReason = loseReason;
    }

    /// <summary>The player has had so many stars in a land of this difficulty.</summary>
    public void KeepBestScore(int score)
    {
        string key = GameKeys.BestScoreKey(Difficulty);
        if (GameModel.GetIntParam(key, 0).Value < score)
            GameModel.SetIntParam(key, score);
    }

    /// <summary>The player stays on this level after it is won.</summary>
    public bool IsStayOnLevelModeEnabled()
    {
        int fromLevel = _gameManager.Config.StayOnLevelModeEnabledFromLevel;
        return fromLevel >= 1 && LevelType == LevelTypes.Main && Id + 1 >= fromLevel;
    }

    private void FollowCompletion()
    {
        if (LevelType == LevelTypes.Endless)
        {
            _scoreManager.OnScoreFillCompleteAsObservable().Subscribe(KeepBestScore).AddTo(_compositeDisposable);
            return;
        }

        _goalsManager.AllGoalsComplete.Where(static isComplete => isComplete)
            .Subscribe(_ => CheckCompletionAfterPlacement()).AddTo(_compositeDisposable);
        _goalsManager.AnyGoalInProcess.Where(isBusy => !isBusy && HasGoals)
            .Subscribe(_ => CheckCompletionAfterPlacement()).AddTo(_compositeDisposable);
        _scoreManager.Score.Where(_ => !HasGoals).Subscribe(_ => CheckCompletionAfterPlacement()).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Not while the level is built, when nothing could end it, and not for the goals of the next level. A resumed level is checked
    /// once it has begun.
    /// </summary>
    private void CheckCompletionAfterPlacement()
    {
        if (_state.Value != States.Starting && _gameManager.Session.Value == this)
            _gameManager.RunAfterPlacement(() => CheckCompletion());
    }

    private void FollowState(States before, States now)
    {
        if ((before, now) == (States.Starting, States.Game))
            CheckCompletionOnStart();
        else if ((before, now) == (States.Game, States.Win) && LevelType == LevelTypes.Bonus)
            RewardData.Soft = Math.Max(RewardData.Soft, GetResourceCount(SessionResourceTypes.Soft)); // At least what its start popup showed.
    }

    /// <summary>A level that was won before, but whose reward is still to be taken, counts as won again. The player ends it.</summary>
    private void CheckCompletionOnStart()
    {
        if (!IsComplete.Value || IsRewardReceived.Value)
            return;

        _state.Value = IsStayOnLevelModeEnabled() ? States.Continued : States.Win;
        _onSessionCompleted.Raise(true);
    }

    private bool IsBonusOver() => LevelType == LevelTypes.Bonus && GetResourceCount(SessionResourceTypes.Tiles) < 1;

    private bool IsGoalReached() => HasGoals
        ? _goalsManager.AllGoalsComplete.Value && !_goalsManager.AnyGoalInProcess.Value
        : GetResourceCount(SessionResourceTypes.Stars) >= _scoreToWin;
}
