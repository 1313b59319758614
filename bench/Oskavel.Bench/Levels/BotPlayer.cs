using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Bench.Levels;

/// <summary>
/// Lets the bot play a range of levels on the calling thread, in one game as a player does, so that it keeps what it earns. It
/// watches no advertisement. A level in which its tiles run out counts as lost, and is then ended as won, so that the next one opens.
/// </summary>
internal sealed class BotPlayer(int seed, int intelligenceLevel)
{
    /// <summary>The bot moves twice a second. The star bar takes one star a frame, so with longer frames its rewards would come late.</summary>
    private const float Frame = 1f / 16;

    private const float MostSecondsForATurn = 120;

    /// <summary>Random moves may never reach a goal such as a large area. The bot then gives up, which is no error.</summary>
    private const int MostTurns = 300;

    private readonly Lock _lock = new();
    private readonly List<LevelOutcome> _outcomes = [];

    public int Seed => seed;

    public int IntelligenceLevel => intelligenceLevel;

    public IReadOnlyList<LevelOutcome> Outcomes => _outcomes;

    private LevelOutcome Current => _outcomes[^1];

    public void Play(int first, int last)
    {
        for (int level = first; level <= last; level = Current.Level + 1)
            PlayInOneGame(level, last);
    }

    private void PlayInOneGame(int first, int last)
    {
        _outcomes.Add(new LevelOutcome(first));
        using var runtime = new Runtime();
        runtime.LogSink.Written += KeepError;
        GameManager manager = Start(runtime, first);

        // While the bot plays, a wave pays within the placement that starts it.
        (int waveCoins, int? before) = (0, null);
        var board = runtime.World.Require<GridBehaviour>();
        board.OnBeforeGameHexPlaced.Subscribe(hex => before = hex.HexCoverData?.CoverWaveData == null ? null : GameModel.AmountOf(GameResourceTypes.Soft));
        board.OnGameHexPlacedAsObservable().Subscribe(_ => waveCoins += GameModel.AmountOf(GameResourceTypes.Soft) - before ?? 0);

        manager.Session.WhereNotNull().Where(session => session.Id + 1 > Current.Level).Subscribe(session =>
        {
            lock (_lock)
                _outcomes.Add(new LevelOutcome(session.Id + 1));
        });
        PopupManager.OnPopupOpenStarted.Subscribe(popup => Current.IsGivenUp |= popup is LevelEndAdsPopup or RegionUnlockForAdsPopup);
        manager.Session.WhereNotNull().Subscribe(session =>
            Current.StartTiles = ConfigAssets.Get<LevelsManagerConfig>().GetTilesCountAtStart(session.Id, LevelTypes.Main));
        manager.OnLevelResultsAsObservable().Subscribe(session =>
        {
            Current.IsWon = session.IsComplete.Value && !Current.IsGivenUp;
            Current.Coins = GameModel.AmountOf(GameResourceTypes.Soft);
            Current.Gems = GameModel.AmountOf(GameResourceTypes.HardCurrency);
            Current.WaveCoins = waveCoins;
            Current.Turns = session.Turn.Value;
            Current.TilesLeft = session.GetResourceCount(SessionResourceTypes.Tiles);
        });

        var settings = new AutoPlaySettings { StartFromMap = true, StartLevel = first, EndLevel = last, IntelligenceLevel = intelligenceLevel };
        AutoPlay bot = AutoPlay.Create(settings, GameScene.CreateBotMoves());
        bot.Config.SkillRechargeInterval = 0;
        double lastTurn = runtime.Clock.ExactRealTime;
        manager.OnTurnChangedAsObservable().Subscribe(_ => lastTurn = runtime.Clock.ExactRealTime);
        while (!bot.IsStopped && manager.Session.Value?.State.Value != Session.States.Lose)
        {
            if (manager.Session.Value is { IsComplete.Value: false } session && manager.GameState.Value == GameStates.Game)
            {
                Current.IsGivenUp |= session.Turn.Value >= MostTurns;
                if (Current.IsGivenUp && runtime.World.Require<PopupManager>().GetTopContext() == null)
                    session.SetComplete(true);
            }

            if (runtime.Clock.ExactRealTime - lastTurn > MostSecondsForATurn)
            {
                string popup = runtime.World.Require<PopupManager>().GetTopContext()?.GetView().GetType().Name ?? "no popup";
                Log.Error($"The level doesn't end: turn {manager.GetSessionTurnCount()}, state {manager.GameState.Value}, {popup}.");
                return;
            }

            runtime.Step(Frame);
        }
    }

    /// <summary>Starts the shipped game for a player who has won the levels before this one.</summary>
    private GameManager Start(Runtime runtime, int level)
    {
        GameDebug.LogsEnabled = true;
        runtime.Preferences.SetInt(GameKeys.Progress, level - 1);
        OskavelGame.Start(runtime);
        World world = runtime.World;
        runtime.StepUntil(() => world.Find<GameManager>()?.IsGameLoaded.Value == true, Frame);

        runtime.Random.Seed((ulong)seed); // Only now, because loading takes any number of frames.
        return world.Require<GameManager>();
    }

    private void KeepError(LogLine line)
    {
        if (line.Level < LogLevel.Error)
            return;

        lock (_lock)
            Current.Errors.Add(line.Text);
    }
}
