using System.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Flow.Game;

/// <summary>What a level gives to the player while it is played, and when it is won.</summary>
public sealed partial class GameManager
{
    /// <summary>Pays what a level earns for being won: once for each level.</summary>
    /// <param name="rewardIncreased">Twice the amount.</param>
    public void ReceiveSessionReward(SessionRewardData sessionRewardData, LevelTypes levelType, int levelId, bool rewardIncreased)
    {
        if (_levelsManager.GetRewardReceived(levelType, levelId))
            return;

        int times = rewardIncreased ? 2 : 1;
        var center = new Vector2(0.5f);
        string placement = rewardIncreased ? "level_reward_x2" : "level_reward";
        _monetizationManager.AddResourceWithMovingPoints(GameResourceTypes.Soft, sessionRewardData.Soft * times, center, placement);
        _monetizationManager.AddResourceWithMovingPoints(GameResourceTypes.HardCurrency, sessionRewardData.Hard * times, center, placement);
        _levelsManager.SetRewardReceived(levelType, levelId);
    }

    /// <summary>Gives tiles that come flying from a part of the screen.</summary>
    public void AddTilesInViewportPos(Vector2 vpPos, int count, string placement)
    {
        if (_session.Value is not { } session)
            return;

        session.ChangeMovingResource(SessionResourceTypes.Tiles, count);
        _movingPointsController.CreateMovingPointsViewportPos(
            MovingPointTypes.Tile, count, vpPos,
            arrived =>
            {
                session.ChangeMovingResource(SessionResourceTypes.Tiles, -arrived);
                session.ChangeResource(SessionResourceTypes.Tiles, arrived);
            },
            collectAllAction: null, count);
    }
}
