/*
 * Checks the score bar in a running game: which star totals the rewards fall on, and how stars
 * reach the bar and are paid for over time. Start writes the rewards into the remote config as
 * JSON, starts the first level so that the managers exist, and then has StartSession replace its
 * session with one of 30 tiles that 40 stars win. The tests add stars to that session, let game
 * time run, and read the bar, the session or the coins in GameModel. Start has to run first in a
 * test, since it fills the bar and manager fields.
 */
using Newtonsoft.Json;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>Where the rewards lie along the score bar, and when it pays them.</summary>
public sealed class ScoreTargetTests : IDisposable
{
    /// <summary>
    /// Three words a reward: kind, amount, and the stars needed after the reward before it, which
    /// puts the targets at 5, 10 and 20.
    /// </summary>
    private const string ShortList = "Tiles 3 5, Soft 10 5, Tiles 3 10";

    private readonly TestGame _game = new();
    private ScoreManager _bar = null!;
    private GameManager _manager = null!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Once the list is through, its last two rewards repeat: after 20 come Soft at 25 and Tiles at
    /// 35. The next would lie at 40, which is what wins a Main level, so it is left out there,
    /// while an Endless level goes on. In the third case the fallback stands in for UniqTile, so
    /// Soft lies at 4 and Tiles at 4 + 10 = 14. Rewards that cost 0 stars give no target.
    /// </summary>
    [Theory]
    [InlineData(LevelTypes.Main, ShortList, "", "Tiles 5, Soft 10, Tiles 20, Soft 25, Tiles 35")]
    [InlineData(LevelTypes.Endless, ShortList, "", "Tiles 5, Soft 10, Tiles 20, Soft 25, Tiles 35, Soft 40, Tiles 50, Soft 55")]
    [InlineData(LevelTypes.Main, "UniqTile 1 9, Tiles 3 10", "Soft 20 4", "Soft 4, Tiles 14, Soft 18, Tiles 28, Soft 32")]
    [InlineData(LevelTypes.Main, "UniqTile 1 9, Tiles 3 50", "", "UniqTile 9")]
    [InlineData(LevelTypes.Main, "Tiles 3 0, Tiles 3 0", "Soft 20 4", "")]
    [InlineData(LevelTypes.Bonus, "", "", "")]
    public void Targets_follow_one_another_until_the_level_is_nearly_won(LevelTypes type, string rewards, string fallbacks, string expected)
    {
        Start(type, rewards, fallbacks);
        List<string> targets = [];
        // Asking again with the target just found gives the one after it. The limit of eight ends
        // the walk on an Endless level.
        for (int score = 0; _bar.GetRewardByScore(score) is { } next && targets.Count < 8; score = next.TargetScore)
            targets.Add($"{next.Type} {next.TargetScore}");
        string.Join(", ", targets).ShouldBe(expected);
    }

    [Fact]
    public void Stars_run_onto_the_bar_one_by_one_and_stop_where_something_is_paid()
    {
        Session session = Start(LevelTypes.Main, ShortList, "");
        // The session gets all 8 stars at once, but the bar takes them in over time: it shows 3
        // after a quarter of a second and then halts at the first target, 5.
        session.ChangeResource(SessionResourceTypes.Stars, 8);
        _game.Play(0.25f);
        _bar.Score.Value.ShouldBe(3);
        _game.Play(0.5f);
        _bar.Score.Value.ShouldBe(5);

        // Nothing is paid while a reward blocker is registered.
        int tiles = session.GetResourceCount(SessionResourceTypes.Tiles);
        _bar.AddBlocker(_bar);
        _game.Play(1);
        _bar.RemoveBlocker(_bar);
        // With the blocker gone the three tiles are paid, and the bar takes in the remaining 3 of
        // its 8 stars, short of the next target at 10.
        _game.Play(4);
        session.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Value.ShouldBe(tiles + 3);
        _bar.Score.Value.ShouldBe(8);
        _bar.CurrentReward.Value!.TargetScore.ShouldBe(10);
    }

    [Fact]
    public void Whoever_fails_at_hearing_of_the_bar_costs_nobody_the_next_reward()
    {
        Session session = Start(LevelTypes.Main, ShortList, "");
        using (_bar.OnScoreFillCompleteAsObservable().Subscribe(static _ => throw new InvalidOperationException("This part is broken.")))
        {
            session.ChangeResource(SessionResourceTypes.Stars, 1);
            _game.Play(1);
        }

        session.ChangeResource(SessionResourceTypes.Stars, 4);
        _game.Play(5);
        // 30 tiles from the setup and 3 from the reward at 5 stars, which is paid although a
        // listener threw after the first star.
        session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(33);
        _game.TakeExceptions().Count.ShouldBe(1);
    }

    [Fact]
    public void A_reward_belongs_to_its_level()
    {
        Start(LevelTypes.Main, ShortList, "").ChangeResource(SessionResourceTypes.Stars, 7);
        _game.Play(1);
        // By now the bar has reached the target at 5, yet the next session must keep its own 30
        // tiles, not 33, and begin with an empty bar.
        Session next = StartSession(LevelTypes.Main);
        _game.Play(5);
        next.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(30);
        _bar.Score.Value.ShouldBe(0);
        _bar.CurrentReward.Value!.TargetScore.ShouldBe(5);
    }

    [Fact]
    public void Coins_that_were_reached_before_the_win_are_paid_after_it()
    {
        Session session = Start(LevelTypes.Main, "Soft 10 5, Tiles 3 50", "");
        int coins = GameModel.AmountOf(GameResourceTypes.Soft);
        session.ChangeResource(SessionResourceTypes.Stars, 5);
        _game.StepUntil(() => _bar.Score.Value == 5);
        _game.Play(0.1f);
        // 5 + 35 makes the 40 stars that win. Coins are kept in GameModel and not in the session,
        // so they can still arrive when the level is over.
        session.ChangeResource(SessionResourceTypes.Stars, 35);
        session.CheckCompletion().ShouldBeTrue();
        _game.StepUntil(() => GameModel.AmountOf(GameResourceTypes.Soft) == coins + 10);
    }

    private Session Start(LevelTypes type, string rewards, string fallbacks)
    {
        object[] presets = [new { LevelType = type, RewardsConfiguration = new[] { new { LevelRange = new Vec2Int(0, 99), Rewards = Read(rewards) } } }];
        // The config has to be in place before the first level starts. The two reward settings are
        // JSON texts within the JSON, so they are serialized twice.
        _game.Runtime.PlayerData.Write("remote-config.json", JsonConvert.SerializeObject(new
        {
            game_settings = new
            {
                game_reward_score_offset = 1,
                game_score_manager_score_level_data = JsonConvert.SerializeObject(presets),
                game_score_manager_rewards_fallbacks = JsonConvert.SerializeObject(Read(fallbacks)),
            },
        }));
        _game.StartFirstLevel();
        _bar = _game.Runtime.World.Require<ScoreManager>();
        _manager = _game.Runtime.World.Require<GameManager>();
        return StartSession(type);
    }

    private Session StartSession(LevelTypes type)
    {
        // The generation rule is borrowed from the running session, so a level must have been
        // started before.
        var setup = new SessionSetup { LevelType = type, GenerationRule = _manager.Session.Value!.GenerationRule, Tiles = 30, ScoreToWin = 40 };
        Task start = _manager.StartSession(setup, CancellationToken.None);
        // Frames are stepped until the task is done, because the game advances only when the test
        // steps it.
        _game.StepUntil(() => start.IsCompleted);
        return _manager.Session.Value!;
    }

    /// <summary>Each with its kind, its amount and the stars that it takes.</summary>
    private static object[] Read(string rewards) =>
    [
        .. rewards.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(static reward => reward.Split(' ')).Select(static words =>
            new { RewardType = words[0], Amount = int.Parse(words[1]), ScoreToGetReward = int.Parse(words[2]) }),
    ];
}
