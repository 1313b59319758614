using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using R3;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>
/// A play of the game as it ships that must come to the same as another one, whatever interrupts it. What is dealt depends only on
/// the level and its turn, and the bot moves only when all that its last move has earned has arrived.
/// </summary>
/// <remarks>
/// A level deals other special tiles after a visit to the map. So every play visits it in the same turns, at the end of each, when
/// nothing is on its way. Only in these turns do interruptions lead there too.
/// </remarks>
public sealed partial class ComparablePlay : IDisposable
{
    /// <summary>Offers that come and go by the clock would come in other turns.</summary>
    private const string Settings = """ "feature_hud_offer_enable": 0, "game_flying_decor_enable": 0 """;

    /// <summary>On average.</summary>
    private const int TurnsToAVisit = 10, ActsToAnInterruption = 60, ActsToAnInterruptionBeforeVisit = 6;

    /// <summary>In seconds. Some rewards follow what they are paid for after a moment.</summary>
    private const float Rest = 0.7f;

    /// <summary>What the player has got and not yet seen. A chest that comes later adds to it later.</summary>
    private const string NewThings = "PendingUnlcokRewards";

    private readonly KillableGame _run;
    private readonly CampaignPlayer _player;
    private readonly List<IMayBringTiles> _tileSources;
    private readonly RandomSource? _interruptions;
    private readonly List<string> _log = [];
    private readonly HashSet<(string Session, int Turn)> _visits = [];
    private readonly HashSet<string> _visitsBeforeWin = [];
    private (string Session, int Turn) _moved;
    private double _lastUnrest;
    private bool _isVisitWanted;
    private bool _isBackFromVisit;

    /// <param name="progress">The levels that count as won.</param>
    /// <param name="seed">Chooses the interruptions; null for none.</param>
    public ComparablePlay(int progress, ulong? seed)
    {
        _interruptions = seed is { } chosen ? new RandomSource(chosen) : null;
        _run = new KillableGame(store => Seed(store, progress), asShipped: true, Settings);
        _player = new CampaignPlayer(_run.Game) { LetsPointsFly = true, FirstMoves = () => [new PatientMoves(MayMove)] };
        _player.CountAsPaid(progress);
        _tileSources = _run.World.FindAll<IMayBringTiles>();
        _run.World.Require<ChestManager>().OnBeforeChestOpenedAsObservable().Subscribe(_ => DealChest());
        _run.Game.Runtime.BeforeHooks += Deal;
        _run.Game.Runtime.AfterHooks += () =>
        {
            if (!IsAtRest)
                _lastUnrest = _run.Game.Runtime.Clock.ExactTime;
            Deal();
        };
        List<IFrameSystem> systems = _run.Game.Runtime.Systems;
        for (int i = systems.Count - 1; i > 0; i--)
            systems.Insert(i, new Dealer(Deal));
    }

    /// <summary>What the player had after each visit to the map, when the level went on.</summary>
    public List<Belongings> Seen { get; } = [];

    /// <summary>What has interrupted the play last, for the message of a failure.</summary>
    public string Interruptions => string.Join("\n", _log.TakeLast(6));

    private Session? Session => _run.Manager.Session.Value;

    private bool IsInLevel => _player.State == GameStates.Game && Session != null && !LoadingManager.Instance.InProgress.Value;

    private bool IsAtRest =>
        IsInLevel && !_run.Manager.IsReviveInProcess && !IsAnythingOpen && !IsAnythingOwed
        && Enum.GetValues<SessionResourceTypes>().All(type => Session!.GetMovingResourceReactiveProperty(type).Value == 0)
        && _run.World.Require<ScoreManager>() is var bar && bar.Score.Value == Session!.GetResourceCount(SessionResourceTypes.Stars) && !bar.IsEnoughToReward()
        && _tileSources.TrueForAll(static source => !source.IsBusy.Value)
        && _run.World.Require<NavMeshQuestManager>().Controller.Value?.Actors.Values.Any(static actor => !actor.FreeMoveStarted && actor.NavMeshAgent.HasPath) != true
        && !IsAreaOpening;

    /// <summary>Its locks are gone, but its slots come a moment later. Until then the bot would have fewer to choose from.</summary>
    private bool IsAreaOpening => _run.World.Require<BoardEffectsManager>().Controller.Value?.Model.Hexes.Keys.Any(IsWithoutItsSlot) == true;

    /// <summary>A chest that a level was left without comes a moment later, on the map or in the next level.</summary>
    private bool IsAnythingOwed => _run.Store.GetText("OwedRewards") is not ("" or "[]");

    private bool IsAnythingOpen => _run.World.Require<PopupManager>().IsBusy || _run.World.Require<TutorialController>().CurrentStep.Value != null;

    /// <summary>Also once when the stars for the win are there, so that the last moments of a level are interrupted as well.</summary>
    private bool IsVisitDue =>
        IsInLevel && Session is { } session && !_visits.Contains((session.Guid, session.Turn.Value))
        && (new RandomSource(SeedOf(session)).Range(0, TurnsToAVisit) == 0
            || (session.GetResourceCount(SessionResourceTypes.Stars) >= session.ScoreToWin && !_visitsBeforeWin.Contains(session.Guid)));

    public bool HasPassed(int level) => _player.HasPassed(level);

    public void Act()
    {
        Deal();
        if (_isVisitWanted && IsInLevel)
            VisitMap();
        else if (IsInterrupted())
            Interrupt();
        else
            _player.Act();
    }

    /// <summary>
    /// All that is stored, but for times, names that are drawn anew in each play, and statistics. What is owed comes first: the player
    /// stays on the map for that long.
    /// </summary>
    public IReadOnlyList<string> ReadStore()
    {
        _run.Game.Step(12, CampaignPlayer.Frame);
        _player.TryReturnToMap().ShouldBeTrue(_player.Whereabouts);
        IsAnythingOwed.ShouldBeFalse();
        return
        [
            .. _run.ReadValues()
                .Where(static value => !value.Name.StartsWith("Session_", StringComparison.Ordinal) && !Incomparable().IsMatch(value.Name))
                .Select(static value => Drawn().Replace($"{value.Name}: {(value.Name == NewThings ? InOrder(value.Value) : value.Value)}", ""))
                .Order(),
        ];
    }

    public void Dispose() => _run.Dispose();

    /// <summary>The lessons of the levels that are won would otherwise come all at once, one with each visit to the map.</summary>
    private static void Seed(Preferences store, int progress)
    {
        store.SetInt(GameKeys.Progress, progress);
        foreach ((string lesson, int due) in CampaignTests.Timeline)
        {
            if (due <= progress)
                store.SetInt(TutorialController.GetStepKeyName(lesson), 1);
        }
    }

    [GeneratedRegex("Analytics|Time|^OwedRewards$")]
    private static partial Regex Incomparable();

    [GeneratedRegex("\"(SaveTime|TimeCreated)\": ?[0-9]+|[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}")]
    private static partial Regex Drawn();

    /// <summary>Whatever was drawn before, such as by a wandering animal, the next tile or the content of a chest is the same.</summary>
    private void Deal() => _run.Game.Runtime.Random.Seed(Session is { } session ? SeedOf(session) : (ulong)GameModel.Progress);

    /// <summary>The chest of a won level may open at its results, on the map or in the next level.</summary>
    private void DealChest() => _run.Game.Runtime.Random.Seed((ulong)GameModel.Progress);

    private static string InOrder(string names) => string.Join(',', names.Split(',').Order());

    private static ulong SeedOf(Session session) => (ulong)(session.Id * 1000 + session.Turn.Value);

    private bool IsWithoutItsSlot(HexCoord place)
    {
        var board = _run.World.Require<GridBehaviour>();
        return !board.IsGameHexExists(place) && !board.CheckBound(place) && board.IsGridPosUnlocked(place) && board.CanSpawnBoundAtPoint(place)
            && HexCoord.SingleRing(place, 1).Exists(neighbour => board.GetGameHex(neighbour) is { HexState.Value: HexStates.Active });
    }

    private bool MayMove()
    {
        if (!IsAtRest || _run.Game.Runtime.Clock.ExactTime - _lastUnrest < Rest)
            return false;

        _isVisitWanted = IsVisitDue;
        if (_isVisitWanted)
            return false;

        if (_isBackFromVisit)
            Seen.Add(new Belongings($"level {Session!.Id + 1}, turn {Session.Turn.Value}", Describe()));
        _isBackFromVisit = false;
        _moved = (Session!.Guid, Session.Turn.Value);
        Deal();
        return true;
    }

    private string Describe()
    {
        _run.Saves.SaveCurrentLocation(force: false);
        SessionData level = _run.Saves.LoadSessionByGuid(Session!.Guid)!;
        level.Time = 0;
        level.FocusPos = default;
        level.CamRot = 0;
        level.Zoom = 0;
        foreach (CoverData tile in level.AllTiles)
            tile.UniqId = 0;
        var all = new { Coins = _run.Store.GetInt(GameKeys.Soft), Gems = _run.Store.GetInt(nameof(GameResourceTypes.HardCurrency)), level };
        return Drawn().Replace(JObject.FromObject(all).ToString(), "");
    }

    private void VisitMap()
    {
        _isVisitWanted = false;
        _isBackFromVisit = true;
        _visits.Add((Session!.Guid, Session.Turn.Value));
        if (Session.GetResourceCount(SessionResourceTypes.Stars) >= Session.ScoreToWin)
            _visitsBeforeWin.Add(Session.Guid);
        _run.Manager.ExitToMainMenu("");
        _run.Game.StepUntil(() => _player.State == GameStates.MainMenu);
        _run.Game.Step(8, CampaignPlayer.Frame);
        _player.TryReturnToMap().ShouldBeTrue(_player.Whereabouts); // With the lessons that are due there.
    }

    /// <summary>Not while the bot turns a tile or uses a tool: it would begin its move with other choices.</summary>
    private bool IsInterrupted() =>
        _interruptions != null && (Session == null || _moved != (Session.Guid, Session.Turn.Value))
        && _interruptions.Range(0, IsVisitDue || _player.State == GameStates.LevelEnd ? ActsToAnInterruptionBeforeVisit : ActsToAnInterruption) == 0;

    private void Interrupt()
    {
        string where = $"{_player.State} at level {GameModel.Progress + 1}, turn {_run.Manager.GetSessionTurnCount()}";
        if (_player.State == GameStates.LevelEnd && _interruptions!.Range(0, 4) == 0)
        {
            _log.Add($"Left in {where}");
            _run.Manager.ExitToMainMenu(""); // As from a pause that was open when the level was won.
        }
        else if (_run.World.Find<PauseButton>()?.Object.GetInChildren<Button>() is not { } pause || _interruptions!.Range(0, 4) == 0)
        {
            _log.Add($"Back key in {where}");
            _run.Game.Strike(Key.Escape);
        }
        else
        {
            _run.Game.Tap(pause.Node);
            _run.Game.Step(_interruptions.Range(0, 12), 0.1f);
        }

        if (_player.TopPopup is not PausePopup)
            return;

        string way = IsVisitDue || Session is { IsComplete.Value: true } ? "Menu" : "Resume";
        _log.Add($"{way} in {where}");
        _player.TryTap(way);
    }

    public sealed record Belongings(string Place, string Description);

    /// <summary>Between two systems of a frame, so that a wandering boat doesn't change a gift that is drawn after it has set out.</summary>
    private sealed class Dealer(Action deal) : IFrameSystem
    {
        public void Step() => deal();
    }

    private sealed class PatientMoves(Func<bool> mayMove) : BotMoves
    {
        public override Task<bool> TryMoveFirst(CancellationToken token) => Task.FromResult(!mayMove());
    }
}
