using System.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Game;

/// <summary>What a level pays for being won: once, and more with the right perks.</summary>
public sealed partial class GameManager
{
    /// <summary>The part that all perks add together.</summary>
    public float GetLevelRewardBonus() =>
        _perkManager.Perks.Values.OfType<ILevelRewardPerk>().Aggregate(0f, static (bonus, perk) => bonus + perk.GetAmount());

    /// <summary>Raises a reward by the perks, in place; null when the level has paid before.</summary>
    public SessionRewardData? GetSessionBaseRewardCount(SessionRewardData sessionRewardData, LevelTypes levelType, int levelId)
    {
        if (_levelsManager.GetRewardReceived(levelType, levelId))
            return null;

        float bonus = GetLevelRewardBonus();
        sessionRewardData.Soft = Raise(sessionRewardData.Soft);
        sessionRewardData.Hard = Raise(sessionRewardData.Hard);
        return sessionRewardData;

        int Raise(int amount) => (int)MathF.Ceiling(bonus * amount + amount);
    }

    /// <param name="rewardIncreased">Twice the amount.</param>
    public void ReceiveSessionReward(SessionRewardData sessionRewardData, LevelTypes levelType, int levelId, bool rewardIncreased)
    {
        if (GetSessionBaseRewardCount(sessionRewardData, levelType, levelId) is not { } reward)
            return;

        if (rewardIncreased)
        {
            reward.Soft *= 2;
            reward.Hard *= 2;
        }

        AddRewardToPlayer(reward, rewardIncreased);
        _levelsManager.SetRewardReceived(levelType, levelId);
    }

    public void AddRewardToPlayer(SessionRewardData rewardData, bool rewardIncreased)
    {
        if (rewardData.Soft > 0)
            _monetizationManager.AddSoftWithMovingPoints(rewardData.Soft);
        if (rewardData.Hard <= 0)
            return;

        AnalyticsManager.Instance.TrackHardIncome(
            rewardData.Hard,
            GameModel.AmountOf(GameResourceTypes.HardCurrency),
            rewardIncreased ? "level_reward_x2" : "level_reward");
        _monetizationManager.AddHardWithMovingPointsInVp(rewardData.Hard, new Vector2(0.5f), rewardData.Hard);
    }

    /// <summary>Pays a won level that is left before its results have paid. Its chest comes later.</summary>
    private void PayLeftLevel()
    {
        if (_session.Value is not { IsComplete.Value: true } session)
            return;

        _owedRewards.OweClosedChest(session);
        if (session.IsRewardReceived.Value)
            return;

        ReceiveSessionReward(session.RewardData, session.LevelType, session.Id, rewardIncreased: false);
        session.SetRewardReceived();
    }
}
