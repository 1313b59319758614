/*
 * Plays eight endless lands with the bot and prints, for each fifty turns, the mean of what came
 * in them. Run hands the land numbers 1 to 8 to Play on up to four threads; each call has its own
 * LateGame, started by StartLand. Play counts in two ways: subscriptions catch tiles, completions
 * and popups as they happen, and a look after each turn finds what is new since the last. Both end
 * in the local Add, which sums into the shared _sums under _lock. Run reads the sums without the
 * lock, since Parallel.For returns only when all lands are played.
 */
using System.Globalization;
using Oskavel.Bench.Bounds;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.Creatures.Behaviours;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Bench.Levels;

/// <summary>
/// The table from which the limits of endless lands are balanced: what comes in each fifty turns that the bot plays, as the mean of
/// several lands. The bot gets all the tiles that it needs.
/// </summary>
internal sealed class LandTable(int turns, BiomeTypes country)
{
    private const int Step = 50, Lands = 8, MostAtOnce = 4;
    private const float Frame = 1f / 16;

    private static readonly string[] Columns = ["buildings", "finished", "landmarks", "workshops", "waves", "chameleons", "places", "gifts", "creatures", "stars"];

    /// <summary>
    /// Guards _sums while lands run side by side. Adding to a cell is a read and a write, so
    /// without the lock two lands could lose each other's amounts.
    /// </summary>
    private readonly Lock _lock = new();
    /// <summary>
    /// A row for each step and a column for each name in Columns. The division rounds up, so 120
    /// turns get (120 + 49) / 50 = 3 rows.
    /// </summary>
    private readonly double[,] _sums = new double[(turns + Step - 1) / Step, Columns.Length];

    public int Run()
    {
        // The upper bound is exclusive, hence the + 1. The number is also the seed of its land, so
        // it must differ between them.
        Parallel.For(1, Lands + 1, new ParallelOptions { MaxDegreeOfParallelism = MostAtOnce }, Play);
        Console.WriteLine($"{"turns",9}{string.Concat(Columns.Select(static column => $"{column,12}"))}");
        for (int step = 0; step < _sums.GetLength(0); step++)
        {
            IEnumerable<string> cells = Enumerable.Range(0, Columns.Length)
                .Select(column => (_sums[step, column] / Lands).ToString("F1", CultureInfo.InvariantCulture).PadLeft(12));
            Console.WriteLine($"{$"{step * Step + 1}-{(step + 1) * Step}",9}{string.Concat(cells)}");
        }

        return 0;
    }

    /// <summary>
    /// The first case that matches wins: a unique tile that also has super tile data counts as a
    /// building, not as a landmark. Null, like a plain tile, matches none and gets no column.
    /// </summary>
    private static string? ColumnOf(HexCoverData? tile) => tile switch
    {
        { SuperTileHexData: not null } => "buildings",
        { TileType: CoverRarityTypes.Unique } => "landmarks",
        { TileType: CoverRarityTypes.Production } => "workshops",
        { CoverWaveData: not null } => "waves",
        _ => null,
    };

    private void Play(int number)
    {
        using var game = new LateGame();
        GameManager manager = game.Manager;
        // Counting begins only after this, so tiles that the start itself lays are left out. The
        // subscriptions are declared after the game and are therefore disposed before it.
        Session session = StartLand(game, number);
        using IDisposable tiles = game.World.Require<GridBehaviour>().OnBeforeGameHexPlaced.Subscribe(hex => Add(ColumnOf(hex.HexCoverData)));
        using IDisposable gifts = PopupManager.OnPopupOpenStarted.Subscribe(popup => Add(popup is BonusSelectionPopupBase ? "gifts" : null));

        using IDisposable finished = game.World.Require<SuperTilesManager>().OnSuperTileCompletionAsObservable().Subscribe(_ => Add("finished"));

        AutoPlay.Create(new AutoPlaySettings { AutoGetUniq = 2 }, GameScene.CreateBotMoves());
        var chameleonManager = game.World.Require<ChameleonManager>();
        // Add returns true only the first time, so an object counts in the turn in which it is
        // first found, however long it stays.
        HashSet<object> seen = [];
        for ((int turn, int chameleons, int stars) = (0, 0, 0); turn < turns; turn++)
        {
            // With 19 tiles or fewer the hand is filled up by 50, so that the land doesn't end for
            // want of tiles.
            if (session.GetResourceCount(SessionResourceTypes.Tiles) < 20)
                manager.AddTilesInViewportPos(new(0.5f), 50, "bench");
            // Returns once the turn with this index is over: for turn 0, when the session counts
            // 1.
            game.Runtime.StepUntil(() => manager.GetSessionTurnCount() > turn, Frame);

            Add("places", game.World.FindAll<PoiHexBase>().Count(seen.Add));
            Add("creatures", game.World.FindAll<LifeBase>().Count(seen.Add));
            // The manager and the session give totals, so the amount is the change since the turn
            // before. It's negative if a total has gone down.
            Add("chameleons", chameleonManager.PlacedSessionChameleonCount - chameleons);
            Add("stars", session.GetResourceCount(SessionResourceTypes.Stars) - stars);
            (chameleons, stars) = (chameleonManager.PlacedSessionChameleonCount, session.GetResourceCount(SessionResourceTypes.Stars));
        }

        void Add(string? column, int amount = 1)
        {
            if (column == null)
                return;

            // After the last turn the session's count equals turns: with 500, 500 / 50 = 10 is one
            // past the last row, 9, and is held there.
            int step = Math.Min(manager.GetSessionTurnCount() / Step, _sums.GetLength(0) - 1);
            // The name must be one of Columns, as IndexOf gives -1 for others and the access would
            // throw.
            lock (_lock)
                _sums[step, Array.IndexOf(Columns, column)] += amount;
        }
    }

    /// <summary>Starts a land for a player who owns everything of its biome.</summary>
    private Session StartLand(LateGame game, int number)
    {
        AdvancedGalleryManager gallery = game.World.Require<AdvancedGalleryManager>();
        foreach (string key in AdvancedGalleryManager.Pages.SelectMany(page => gallery.GetItemKeys(page, country)))
            GameModel.SetUnlock(key, UnlockState.Unlocked, "");

        // The first lands come before some features, and main levels bring the first chameleon.
        GameModel.SetIntParam(GameKeys.EndlessCounterKey, LateGame.Level + number);
        GameModel.SetBoolParam(GameKeys.Chameleon.ChameleonTileConditionReached, true);
        // Seeded before the start, so that what the land draws at random from here on follows from
        // its number.
        game.Runtime.Random.Seed((ulong)number);
        IReadOnlyList<GenerationRule> rules = game.World.Require<LocationsManager>().Config.GetGenRules(DifficultyTypes.Hard, country);
        // The lands take turns with the rules: with three of them, lands 1, 2 and 3 get rules 1, 2
        // and 0. An empty list would divide by zero.
        game.Manager.StartNewEndless(DifficultyTypes.Hard, rules[number % rules.Count], country);
        // The land starts over several frames, and the session is read only when the game has
        // reached its playing state.
        game.Runtime.StepUntil(() => game.Manager.GameState.Value == GameStates.Game, 0.25f);
        return game.Manager.Session.Value!;
    }
}
