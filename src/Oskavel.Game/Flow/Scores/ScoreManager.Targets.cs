using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Scores;

/// <summary>
/// Where the targets of the bar lie. The list that authors give a level is laid out along it, each target so many stars after
/// the one before, and its last ones repeat until the level is nearly won.
/// </summary>
public sealed partial class ScoreManager
{
    // Features switch on what they can pay.
    private readonly Dictionary<ScoreRewardTypes, bool> _rewardsEnabledDict = new()
    {
        [ScoreRewardTypes.Soft] = true,
        [ScoreRewardTypes.Chameleon] = true,
        [ScoreRewardTypes.Hint] = true,
        [ScoreRewardTypes.Eraser] = true,
        [ScoreRewardTypes.Stash] = true,
    };

    public void SetRewardTypeState(ScoreRewardTypes rewardType, bool isOn) => _rewardsEnabledDict[rewardType] = isOn;

    /// <summary>Whether there is something of the kind that the player could get.</summary>
    public bool IsRewardAvailable(ScoreRewardTypes rewardType) => _rewardsEnabledDict.GetValueOrDefault(rewardType) && rewardType switch
    {
        ScoreRewardTypes.UniqTile => _uniqueTilesManager.IsNextUniqueTileExists(Config.GetFallbackRarities()),
        ScoreRewardTypes.Bonus => _bonusManager.IsBonusExists(),
        ScoreRewardTypes.BonusTile => _bonusTilesManager.HaveAnyBonuses(),
        ScoreRewardTypes.SuperTile => _superTilesManager.IsNexSuperTileCanBeSpawn(),
        _ => true,
    };

    /// <summary>Chooses the target after so many stars.</summary>
    public void SetReward(int curScore)
    {
        _currentReward.Value = null;
        _currentReward.Value = GetRewardByScore(curScore);
    }

    /// <summary>The first target beyond so many stars; null when the level has no more.</summary>
    public RewardScoreItem? GetRewardByScore(int curScore)
    {
        if (_session is not { WasComplete: false } session
            || Config.GetScoreRewardsByProgress(session.LevelType, session.Id) is not { Count: > 0 } list)
            return null;

        IReadOnlyList<ScoreRewardData?> fallbacks = Config.GetRewardsFallbacks();
        int end = session.LevelType == LevelTypes.Endless ? int.MaxValue : session.ScoreToWin - Config.RewardScoreOffset;
        int tail = Math.Min(Config.AutoAddRewardsCount, list.Count);
        int counter = 0, fallbackIndex = 0, number = 0;

        IEnumerable<ScoreRewardData?> pass = list;
        while (true)
        {
            int before = counter;
            foreach (ScoreRewardData? entry in pass)
            {
                if (Available(entry) is not { } reward)
                    continue;

                int start = counter;
                // Without the limit, a huge discount in a damaged save would take passes almost without end to make up for.
                counter += Math.Max(0, reward.ScoreToGetReward - GetDiscount(number++));
                if (counter >= end)
                    return null;
                if (curScore < counter)
                    return new RewardScoreItem
                    {
                        StartScore = start,
                        TargetScore = counter,
                        Type = reward.RewardType,
                        Amount = reward.Amount,
                        RarityType = reward.RarityType,
                    };
            }

            // Discounts can eat up a whole pass, which would then go on for ever.
            if (pass != list && (counter <= before || !IsAnyRewardExist(list, tail)))
                return null;
            pass = list.TakeLast(tail);
        }

        ScoreRewardData? Available(ScoreRewardData? entry) => entry == null || IsRewardAvailable(entry.RewardType) || fallbacks.Count == 0
            ? entry
            : fallbacks[fallbackIndex++ % fallbacks.Count];
    }

    /// <summary>
    /// Whether the level has room for a target after the current one. Looking for that target itself would already fix its discount.
    /// </summary>
    public bool CanTargetFollow() =>
        IsEnabled()
        && _session is { WasComplete: false } session
        && (session.LevelType == LevelTypes.Endless
            || _currentReward.Value is not { } current
            || 2 * current.TargetScore - current.StartScore < session.ScoreToWin - Config.RewardScoreOffset);

    private bool IsAnyRewardExist(IReadOnlyList<ScoreRewardData?> list, int tail) =>
        (tail < list.Count && list.Skip(1).Take(tail).Any(entry => entry != null && IsRewardAvailable(entry.RewardType)))
        || Config.GetRewardsFallbacks().Count > 0;

    /// <summary>Counts for the whole level as it was when the target was first looked for.</summary>
    private int GetDiscount(int target)
    {
        if (!_discountHistory.TryGetValue(target, out int discount))
            _discountHistory[target] = discount = _boosterManager.GetBonusHandler<BonusIndicatorDiscountBoosterHandler>()?.GetBonus() ?? 0;
        return discount;
    }
}
