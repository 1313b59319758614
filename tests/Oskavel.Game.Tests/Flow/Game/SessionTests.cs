/*
 * Checks the rules of a single session: how it counts resources, when it is won, what state it
 * starts in, and what a connected edge pays. Start gives the setups the same goal of 20 stars and
 * the same generation rule, starts the level on an otherwise empty board, and records completions
 * in a shared list. Most tests then change resources directly and read the session back. The edge
 * test goes the whole way instead, laying one tile, registering a second beside it and placing
 * that one.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Generation;
using R3;

namespace Oskavel.Game.Tests.Flow.Game;

public sealed class SessionTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();
    /// <summary>
    /// Gathers what the sessions begun through Start report on completion, true for a win, so that
    /// its length also shows how often they reported.
    /// </summary>
    private readonly List<bool> _completed = [];

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void What_flies_counts_and_nothing_falls_below_none()
    {
        // A negative start is raised to 0. The count adds landed and flying stars: 5 + 3 = 8.
        Session session = Start(new SessionSetup { Score = 5, Tiles = -3 });
        session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(0);
        session.ChangeMovingResource(SessionResourceTypes.Stars, 3);
        session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(8);
        // The loss touches only the 5 landed stars and stops at 0, so the 3 flying ones are what
        // remains.
        session.ChangeResource(SessionResourceTypes.Stars, -20);
        session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(3);
        session.GetResourceCount(SessionResourceTypes.Soft).ShouldBe(0);
    }

    /// <summary>
    /// With 20 stars to win, 19 are too few for a Main level. A Bonus level is won with 3 stars
    /// because its tiles are at 0, and an Endless one is not won even with 50.
    /// </summary>
    [Theory]
    [InlineData(LevelTypes.Main, 19, 5, false)]
    [InlineData(LevelTypes.Main, 20, 5, true)]
    [InlineData(LevelTypes.Bonus, 3, 0, true)]
    [InlineData(LevelTypes.Endless, 50, 5, false)]
    public void Stars_win_a_level_and_a_bonus_level_ends_with_its_tiles(LevelTypes type, int stars, int tiles, bool isWon)
    {
        Session session = Start(new SessionSetup { LevelType = type, Tiles = 5 });
        session.SetResource(SessionResourceTypes.Tiles, tiles);
        session.ChangeResource(SessionResourceTypes.Stars, stars - 1);
        // One star of the total is still flying, so the case of 20 has just 19 landed and proves
        // that flying stars count towards the win.
        session.ChangeMovingResource(SessionResourceTypes.Stars, 1);
        session.SetResource(SessionResourceTypes.Soft, 7);

        session.CheckCompletion().ShouldBe(isWon);
        // Asking again gives the same answer but must not report the win a second time, hence the
        // single entry expected below.
        session.CheckCompletion().ShouldBe(isWon);
        _completed.ShouldBe(isWon ? [true] : []);
        session.State.Value.ShouldBe(isWon ? Session.States.Win : Session.States.Game);
        // The 7 coins gathered in the session go into the reward data on a Bonus level and stay
        // out of it on the others.
        session.RewardData.Soft.ShouldBe(type == LevelTypes.Bonus ? 7 : 0);
    }

    /// <summary>
    /// The setting is compared with the id plus one: id 3 meets a setting of 4, id 2 does not. A
    /// setting of 0 turns the mode off.
    /// </summary>
    [Theory]
    [InlineData(3, 4, true)]
    [InlineData(2, 4, false)]
    [InlineData(3, 0, false)]
    public void From_some_level_on_the_player_stays(int levelId, int fromLevel, bool stays)
    {
        QuendleExt.GetQuendleGameConfig().game_stay_on_level_mode_enabled_from_level = fromLevel;
        Start(new SessionSetup { Id = levelId, Tiles = 5 }).IsStayOnLevelModeEnabled().ShouldBe(stays);
    }

    [Fact]
    public void A_win_whose_reward_is_still_to_be_taken_is_told_again()
    {
        Session session = Start(new SessionSetup { IsCompleted = true, Tiles = 5 });
        session.State.Value.ShouldBe(Session.States.Win);
        // Once the reward has been received, the same completed level starts in play again instead
        // of in the won state.
        Start(new SessionSetup { IsCompleted = true, IsRewardReceived = true, Tiles = 5 }).State.Value.ShouldBe(Session.States.Game);
    }

    [Fact]
    public void Endless_lands_count_games_and_their_time_runs_only_while_they_are_played()
    {
        Session session = Start(new SessionSetup { LevelType = LevelTypes.Endless, Difficulty = DifficultyTypes.Hard, Tiles = 5 });
        GameModel.GetIntParam("GamesCount_Hard", 0).Value.ShouldBe(1);
        // An Endless session refuses to be completed: it logs the error expected below and reports
        // nothing to the list.
        session.SetComplete(isWin: true);
        _completed.ShouldBeEmpty();
        _fixture.Game.ExpectErrors("Can't set complete on Endless levels");

        _fixture.Game.Play(3.5f);
        _fixture.Manager.SetGameState(GameStates.LevelResults);
        _fixture.Game.Play(3);
        // Whole seconds are counted, so 3.5 played give 3, and the 3 seconds spent in the results
        // state add nothing.
        session.TimePlaying.Value.ShouldBe(3);
    }

    /// <summary>
    /// A null count means that the edge pays nothing. Field beside Water pays Keys, because Water
    /// matches all types and the placed side is Field. The other way round nothing is paid, since
    /// Water has no reward setting, and Town beside Town fails for the same reason. Two unique
    /// tiles, a multiplier of 2 and one booster raise 1 star to 8.
    /// </summary>
    [Theory]
    [InlineData(CoverTypes.Forest, CoverTypes.Forest, false, 0, 1, SessionResourceTypes.Stars)]
    [InlineData(CoverTypes.Forest, CoverTypes.Field, false, 0, null, null)]
    [InlineData(CoverTypes.Forest, CoverTypes.Forest, true, 1, 8, SessionResourceTypes.Stars)]
    [InlineData(CoverTypes.Field, CoverTypes.Water, false, 0, 1, SessionResourceTypes.Keys)]
    [InlineData(CoverTypes.Water, CoverTypes.Field, false, 0, null, null)]
    [InlineData(CoverTypes.Town, CoverTypes.Town, false, 0, null, null)]
    public void An_edge_pays_by_the_placed_tiles_own_side(
        CoverTypes mine, CoverTypes theirs, bool areUnique, int boost, int? count, SessionResourceTypes? resource)
    {
        GameManagerConfig config = _fixture.Manager.Config;
        config.ConnectionRewardSettings =
        [
            new HexConnectionRewardSettings(CoverTypes.Forest, SessionResourceTypes.Stars),
            new HexConnectionRewardSettings(CoverTypes.Field, SessionResourceTypes.Keys),
        ];
        config.CoverTypesMatchingAllTypes = [CoverTypes.Water];
        config.RewardMultSettings = [new RewardMultConfigEntry(CoverRarityTypes.Unique, 2)];
        Session session = Start(new SessionSetup { Tiles = 5 });
        if (boost > 0)
            _fixture.Boosters.AddBooster(new StarRewardBooster { CoverType = mine, Count = boost }, new BonusInfo { UsedCount = 1 });

        CoverRarityTypes rarity = areUnique ? CoverRarityTypes.Unique : CoverRarityTypes.Common;
        // Both tiles have one cover on all six sides, so their turn has no influence on which
        // covers meet.
        _fixture.Lay(HexCoord.Zero, EmptyBoardFixture.Tile(rarity, (theirs, 6)));
        HexCoverData tile = EmptyBoardFixture.Tile(rarity, (mine, 6));
        _fixture.Hand.AddTileToHead(tile);
        _fixture.Board.TryToCreateCell(new HexCoord(1, 0), tile, 0).ShouldBeTrue();
        _fixture.Board.RegisterCurrentGameHex(isMoving: false);

        // The shared edge has an entry even when it pays nothing; its value is then null. The
        // checks with a question mark are skipped in that case, which is why null itself is
        // compared further down.
        HexConnectionRewardData? reward = session.CurConnectionRewardDict.Values.ShouldHaveSingleItem();
        reward?.RewardCount.ShouldBe(count!.Value);
        reward?.SessionResourceType.ShouldBe(resource!.Value);
        session.CurrentReward.Value.ShouldBe(count ?? 0);
        (reward == null).ShouldBe(count == null);
        _fixture.Board.PlaceCurrentGameHex();
        // No time passes after the placement, so the count already includes a star that is still
        // flying. Placing also empties the pending connections.
        session.GetResourceCount(resource ?? SessionResourceTypes.Stars).ShouldBe(count ?? 0);
        session.CurConnectionRewardDict.ShouldBeEmpty();
    }

    private Session Start(SessionSetup setup)
    {
        // The goal and the rule given here replace those of the setup; its other values are kept.
        Session session = _fixture.StartLevel(setup with
        {
            ScoreToWin = 20,
            GenerationRule = GenerationFixture.Rule([6], CoverTypes.Field, CoverTypes.Forest),
        });
        // The subscription begins after the level has started, so the list holds completions from
        // then on.
        session.OnSessionCompletedAsObservable().Subscribe(_completed.Add);
        return session;
    }
}
