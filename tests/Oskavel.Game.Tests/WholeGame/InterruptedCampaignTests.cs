using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tests.Flow.Save;
using R3;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>A new player's way through the game as it ships, with the process killed again and again and started on what it left.</summary>
public sealed class InterruptedCampaignTests : IDisposable
{
    /// <summary>Three biomes, two level chests, and the first talent.</summary>
    private const int Levels = 20;

    private const int MostKills = 200;

    /// <summary>On average. Little time passes between two levels, and much is paid then.</summary>
    private const int ActsToAKillInLevel = 350, ActsToAKillBetweenLevels = 45;

    private readonly RandomSource _random = new(1);
    private readonly HashSet<string> _unlockKeys = [];

    /// <summary>All that the player has owned in each play of a level, by its turns.</summary>
    private readonly HashSet<(string Session, int Turn, Belongings Owned)> _moments = [];

    /// <summary>Level rewards and chests, each time that one was handed out.</summary>
    private readonly List<string> _payments = [];

    private KillableGame _run;
    private Preferences _store = null!;
    private CampaignPlayer _player = null!;

    public InterruptedCampaignTests() => _run = new KillableGame(WatchFromStart, asShipped: true);

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Coins_gems_unlocks_and_progress_never_fall_and_never_double()
    {
        SetOut();
        int kills = 0;
        while (!_player.HasPassed(Levels))
        {
            Act();
            if (_random.Range(0, _player.State == GameStates.Game ? ActsToAKillInLevel : ActsToAKillBetweenLevels) > 0)
                continue;

            KillAndResume();
            if (++kills > MostKills)
                Assert.Fail($"No headway in {_player.Whereabouts}");
        }

        LevelsManagerConfig levels = _run.World.Require<LevelsManager>().Config;
        IEnumerable<int> all = Enumerable.Range(1, Levels);
        _payments.ShouldBe(
            [
                .. all.Select(level => $"Reward after level {level}"),
                .. all.Where(level => level >= 15 && level % 5 == 0).Select(level => $"Level chest after level {level}"),
                .. all.Prepend(0).DistinctBy(id => levels.GetLevelBiomeType(LevelTypes.Main, id)).Skip(1).Select(won => $"Biome chest after level {won}"),
            ],
            ignoreOrder: true);
    }

    /// <summary>A chest that is owed comes while the game still loads.</summary>
    private void WatchFromStart(Preferences store)
    {
        _store = store;
        GameModel.OnUnlockAsObservable().Subscribe(unlock => _unlockKeys.Add(unlock.Key));
        World world = Runtime.Current.World;
        world.SceneLoaded += _ => world.Find<ChestManager>()?.OnBeforeChestOpenedAsObservable()
            .Where(placement => placement is ChestPlacement.Level or ChestPlacement.Biome)
            .Subscribe(placement => _payments.Add($"{placement} chest after level {LastWon(world)}"));
    }

    /// <summary>Counted from 1. At the results it is the level that they belong to.</summary>
    private static int LastWon(World world) =>
        world.Require<GameManager>() is { GameState.Value: GameStates.LevelResults, Session.Value: { } session } ? session.Id + 1 : GameModel.Progress;

    private void SetOut()
    {
        _player = new CampaignPlayer(_run.Game) { LetsPointsFly = true };
        _run.Game.Runtime.Random.Seed((ulong)_random.Range(0, int.MaxValue));
        _run.Saves.OnSessionSavedAsObservable().Subscribe(_ => Remember());
    }

    private void Act()
    {
        Belongings before = Owned();
        int payments = _payments.Count;
        bool isAtResults = _player.State == GameStates.LevelResults;
        _player.Act();
        Remember();
        if (isAtResults && _payments.Count == payments && Owned().Coins > before.Coins)
            _payments.Add($"Reward after level {LastWon(_run.World)}");
    }

    private void Remember()
    {
        if (_run.Manager.Session.Value is { } session)
            _moments.Add((session.Guid, session.Turn.Value, Owned()));
    }

    private void KillAndResume()
    {
        string where = $"Killed in {_player.Whereabouts}";
        bool isInLevel = _player.State == GameStates.Game;
        Belongings owned = Owned(), stored = default;
        int payments = _payments.Count;
        DirectoryInfo left = _run.LeaveBehind();
        _run.Dispose();
        _run = KillableGame.After(left, asShipped: true, store =>
        {
            WatchFromStart(store);
            stored = Owned();
        });
        SetOut();

        // A level goes on from its last save. What it has paid since then is earned again, so it must be gone as well.
        if (isInLevel && _run.Manager.Session.Value is { CreatedFromSave: true } resumed)
        {
            _moments.Where(moment => moment.Session == resumed.Guid && moment.Turn == resumed.Turn.Value).Select(moment => moment.Owned)
                .ShouldContain(stored, $"{where}; resumed in turn {resumed.Turn.Value}");
            _moments.RemoveWhere(moment => moment.Turn > resumed.Turn.Value);
        }
        else if (isInLevel)
        {
            _moments.Select(moment => moment.Owned).ShouldContain(stored, $"{where}; resumed on the map, or began the first level again before its first save was written");
        }
        else
        {
            stored.ShouldBe(owned, where);
        }

        // A level that was saved while its winning stars flew is won as it resumes.
        bool isWonAtStart = _run.Manager.Session.Value is { WasComplete: false, IsComplete.Value: true };
        if (_payments.Count == payments && !isWonAtStart)
            Owned().ShouldBe(stored, $"{where}; the start has changed it");
    }

    /// <summary>The store counts what still flies to a counter.</summary>
    private Belongings Owned() => new(
        _store.GetInt(nameof(GameResourceTypes.Soft)),
        _store.GetInt(nameof(GameResourceTypes.HardCurrency)),
        _unlockKeys.Count(key => _store.GetInt(key) == (int)UnlockState.Unlocked),
        _store.GetInt(GameKeys.Progress));

    private readonly record struct Belongings(int Coins, int Gems, int Unlocks, int Progress);
}
