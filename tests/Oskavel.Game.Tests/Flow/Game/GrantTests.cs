/*
 * Grants tiles, stars and rewards through the GameManager of a running first level. A granted
 * amount shows up in two places: GetResourceCount includes it at once, while the reactive property
 * follows when it has arrived. Count and Real read these two, and SilentResourcesCollect makes
 * them agree immediately. The expected numbers build on a level that starts with 35 tiles and no
 * stars.
 */
using System.Numerics;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>What features give to the running level.</summary>
public sealed class GrantTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly GameManager _manager;
    private readonly Session _session;

    public GrantTests()
    {
        _manager = _game.StartFirstLevel().Require<GameManager>();
        _session = _manager.Session.Value!;
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_amount_counts_at_once_and_is_real_when_it_has_arrived(bool silent)
    {
        _manager.SilentResourcesCollect = silent;
        _manager.AddTilesInViewportPos(new Vector2(0.5f), 3, "test");
        _manager.AddTilesInWorldPos(Vector3.Zero, 2, "test", connectionsCount: 4);
        _manager.AddScoreInWorldPos(Vector3.Zero, 4);
        _manager.AddScoreInVpPos(new Vector2(0.5f), 1);
        (int Tiles, int Stars) before = (35, 0), after = (40, 5);
        // Tiles are 35 + 3 + 2 = 40 and stars 0 + 4 + 1 = 5. The connectionsCount of 4 doesn't
        // change the amount.
        Count().ShouldBe(after);
        Real().ShouldBe(silent ? after : before);
        _game.Play(2);
        Count().ShouldBe(after);
        Real().ShouldBe(after);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Given_tiles_come_next_in_their_order(bool silent)
    {
        TilesHand hand = _game.Runtime.World.Require<TilesHand>();
        // A snapshot, because the grant changes the hand's own list. The given tiles are copies of
        // these.
        HexCoverData[] before = [.. hand.Tiles];
        HexCoverData[] given = [.. before.Select(tile => tile.Copy())];
        _manager.SilentResourcesCollect = silent;
        _manager.AddTilesInWorldPosToHead(Vector3.Zero, given, "test");
        _game.Play(2);
        // The given tiles come before those already in hand, and both groups keep their order. The
        // count grows by the three given ones, from 35 to 38.
        hand.Tiles.Take(6).ShouldBe([.. given, .. before]);
        Real().Tiles.ShouldBe(38);
    }

    [Fact]
    public void A_level_pays_once_whatever_is_asked()
    {
        var reward = new SessionRewardData { Soft = 10, Hard = 1 };
        // The increase doubles the amounts in the passed object itself, 10 to 20 and 1 to 2. The
        // second call finds level 0 already paid and leaves them alone.
        _manager.ReceiveSessionReward(reward, LevelTypes.Main, 0, rewardIncreased: true);
        (reward.Soft, reward.Hard).ShouldBe((20, 2));
        _manager.ReceiveSessionReward(reward, LevelTypes.Main, 0, rewardIncreased: true);
        (reward.Soft, reward.Hard).ShouldBe((20, 2));
        // A paid level has no base reward any more, while level 1, not yet paid, still returns the
        // reward it was given.
        _manager.GetSessionBaseRewardCount(reward, LevelTypes.Main, 0).ShouldBeNull();
        _manager.GetSessionBaseRewardCount(reward, LevelTypes.Main, 1).ShouldBe(reward);
    }

    private (int Tiles, int Stars) Count() =>
        (_session.GetResourceCount(SessionResourceTypes.Tiles), _session.GetResourceCount(SessionResourceTypes.Stars));

    /// <summary>
    /// Lags behind Count while granted amounts are on their way, unless they are collected
    /// silently.
    /// </summary>
    private (int Tiles, int Stars) Real() => (
        _session.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Value,
        _session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Value);
}
