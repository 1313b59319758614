using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>What the player has earned, but not been given yet when the program was closed.</summary>
public sealed class OwedRewardTests
{
    [Theory]
    [InlineData(0.05f, "runs onto the bar")]
    [InlineData(1, "has reached the target")]
    [InlineData(2.5f, "is paid")]
    public void A_target_of_the_score_bar_is_paid_once(float seconds, string moment)
    {
        using Life life = Life.InEndlessLand();
        RewardScoreItem reward = life.World.Find<ScoreManager>()!.CurrentReward.Value!;
        int tiles = life.Session.GetResourceCount(SessionResourceTypes.Tiles);
        life.Session.ChangeResource(SessionResourceTypes.Stars, reward.TargetScore - 1);
        life.Game.Play(2);
        life.Session.ChangeResource(SessionResourceTypes.Stars, 2);
        life.Game.Play(seconds);
        life.Game.Runtime.Events.Quit();

        using Life next = Life.After(life.LeaveBehind());
        next.Game.Play(6);
        next.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + reward.Amount, moment);
    }
}
