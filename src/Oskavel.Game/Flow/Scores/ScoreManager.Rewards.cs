using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.UniqueTiles.Offers;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Flow.Scores;

/// <summary>
/// Fills the bar, star by star, and pays what it reaches: one reward at a time, while no popup or tutorial needs the player.
/// </summary>
public sealed partial class ScoreManager
{
    private const int EarnedByScore = 5;

    public IUniqueChoosingStrategy GetUniqueTileStrategy() => Config.UniqueChoosingStrategyType switch
    {
        UniqueChoosingStrategyTypes.Simple => new SimpleChoosingStrategy(_uniqueTilesManager, _rarityManager, _monetizationManager, Config),
        UniqueChoosingStrategyTypes.PayersWithHard => new PayersWithHardChoosingStrategy(_uniqueTilesManager, _rarityManager, _monetizationManager, Config),
        var type => throw new ArgumentException($"Uniq Tile Strategy {type} not implemented"),
    };

    private async Task StartRewardProcessing(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            await Wait.Until(() => _scoreEarned > 0 && _gameManager.GameState.Value is not (GameStates.LevelStart or GameStates.Spectator), token);
            try
            {
                await FillAndPay(token);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                // One failed reward must not stop the following ones.
                Log.Exception(error);
            }
        }
    }

    private async Task FillAndPay(CancellationToken token)
    {
        RewardScoreItem? reached = await FillBar(token);
        _onScoreFillComplete.Announce(_score.Value);
        if (reached == null)
            return;

        // Popups and tutorials come first, and the player may leave the level meanwhile.
        await Wait.Until(() => _rewardBlockers.Count == 0, token);
        if (reached == _currentReward.Value)
            await ProcessReward(reached, token);
    }

    /// <summary>The target at which it has stopped, or null when all stars are on the bar.</summary>
    private async Task<RewardScoreItem?> FillBar(CancellationToken token)
    {
        while (_scoreEarned > 0)
        {
            _scoreEarned--;
            _score.Value++;
            if (_currentReward.Value is { } reward && _score.Value >= reward.TargetScore)
                return reward;
            await Wait.Seconds(Config.ScoreFillDelay, token);
        }

        return null;
    }

    private async Task ProcessReward(RewardScoreItem rewardScoreItem, CancellationToken token)
    {
        Session? session = _session;
        if (session is not { IsComplete.Value: false })
            return;

        Vector2 rewardPos = FindRewardPos();
        rewardScoreItem.SetAsComplete();
        await Wait.Seconds(Config.RewardDelay, token);

        // The choice of a gift or a landmark would take back the tile that the player has just put down, or cover the results.
        if (rewardScoreItem.Type is ScoreRewardTypes.Bonus or ScoreRewardTypes.BonusTile or ScoreRewardTypes.UniqTile)
        {
            await Wait.Until(() => session != _session || session.IsComplete.Value || _gameManager.CreateMode.Value == CreateModes.None, token);
            if (session.IsComplete.Value)
                return;
        }

        if (session != _session)
            return; // The player has left the level.
        if (rewardScoreItem != _currentReward.Value)
            return; // The end of the level has paid it.

        try
        {
            await Grant(rewardScoreItem, rewardPos);
        }
        catch (Exception error)
        {
            // One failed reward must not stop the following ones.
            Log.Exception(error);
        }

        if (session != _session)
            return;
        MoveOnToNextTarget();
        _gameManager.CheckIsItEnoughResourcesToPlay();
    }

    /// <summary>From now on a saved level no longer owes the reward that was reached.</summary>
    private void MoveOnToNextTarget()
    {
        if (_session?.State.Value == Sessions.Session.States.Game)
            _currentReward.Value = GetRewardByScore(_score.Value);
    }

    /// <summary>
    /// The level is over, and its save won't owe anything. It pays what its stars have reached now, and offers the landmarks later.
    /// </summary>
    private void EndRewards()
    {
        int stars = _session?.GetResourceCount(SessionResourceTypes.Stars) ?? 0;
        RewardScoreItem? next = _currentReward.Value;
        Vector2 rewardPos = FindRewardPos(); // The bar leaves with its reward.
        _currentReward.Value = null;
        while (next != null && next.TargetScore <= stars)
        {
            if (next.Type == ScoreRewardTypes.UniqTile && (next.Landmark ?? GetUniqueTileStrategy().ChooseUniqueTile(next.RarityType)) is { } tile)
                _owedRewards.OweLandmark(tile.UnlockKey);
            else if (OutlastsLevel(next.Type))
                TaskUtils.AvoidUnobserved(Grant(next, rewardPos));
            next = GetRewardByScore(next.TargetScore);
        }
    }

    /// <summary>Tiles and keys serve the player who builds on after a win. Gifts would have to be chosen over the results.</summary>
    private bool OutlastsLevel(ScoreRewardTypes type) => type switch
    {
        ScoreRewardTypes.Soft or ScoreRewardTypes.Chameleon or ScoreRewardTypes.Stash or ScoreRewardTypes.Eraser or ScoreRewardTypes.Hint => true,
        ScoreRewardTypes.Tiles or ScoreRewardTypes.Keys => _session?.State.Value == Sessions.Session.States.Win,
        _ => false,
    };

    private async Task Grant(RewardScoreItem reward, Vector2 rewardPos)
    {
        int amount = reward.Amount;
        switch (reward.Type)
        {
            case ScoreRewardTypes.Tiles:
                amount += _boosterManager.GetBonusHandler<TileCountBoosterHandler>()?.GetBonus() ?? 0;
                _gameManager.AddTilesInViewportPos(rewardPos, amount, "tiles_reward");
                Track($"tiles_{amount}");
                break;
            case ScoreRewardTypes.Keys:
                _gameManager.AddKeysInViewportPos(rewardPos, amount);
                Track($"keys_{amount}");
                break;
            case ScoreRewardTypes.UniqTile:
                await GrantUniqueTile(reward, rewardPos);
                break;
            case ScoreRewardTypes.Chameleon:
                _skillsManager.AddCharges(GameResourceTypes.ChameleonBooster, amount, EarnedByScore);
                break;
            case ScoreRewardTypes.Stash:
                _skillsManager.AddCharges(GameResourceTypes.StashBooster, amount, EarnedByScore);
                break;
            case ScoreRewardTypes.Eraser:
                _skillsManager.AddCharges(GameResourceTypes.EraserBooster, amount, EarnedByScore);
                break;
            case ScoreRewardTypes.Hint:
                _skillsManager.AddCharges(GameResourceTypes.HintBooster, amount, EarnedByScore);
                break;
            case ScoreRewardTypes.Bonus:
                await _bonusManager.BonusSelection();
                Track("bonus");
                break;
            case ScoreRewardTypes.BonusTile:
                await _bonusTilesManager.BonusSelection();
                Track("bonus");
                break;
            case ScoreRewardTypes.SuperTile:
                _superTilesManager.AddSuperTileToHand("super_tile_reward");
                break;
            case ScoreRewardTypes.Soft:
                PayCoins(amount, rewardPos);
                break;
        }
    }

    private void PayCoins(int amount, Vector2 rewardPos) =>
        _monetizationManager.AddResourceWithMovingPoints(GameResourceTypes.Soft, amount, rewardPos, "score_manager_reward_indicator");

    private async Task GrantUniqueTile(RewardScoreItem reward, Vector2 rewardPos)
    {
        IUniqueChoosingStrategy strategy = GetUniqueTileStrategy();
        if (strategy.ChooseUniqueTile(reward.RarityType) is not { } tile || strategy.ChooseUniqueTilePopupArgs(tile) is not { } args)
            return;

        reward.Landmark = tile;
        args.Taken = MoveOnToNextTarget; // The tile is in the hand while the popup still closes.
        string key = await _uniqueTilesManager.TryToUnlockUniqueTileWithMovingPoints(rewardPos, tile, args, isRewarded: true);
        if (!string.IsNullOrWhiteSpace(key))
            Track($"uniq_tile_{key}");
    }

    private static Vector2 FindRewardPos() =>
        Runtime.Current.World.Find<ScoreRewardTarget>()?.GetViewportPosition() is { } position ? new Vector2(position.X, position.Y) : default;

    private static void Track(string reward) => AnalyticsManager.Instance.TrackStarProgressReward(reward);
}
