using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>
/// The bot: it plays the real game through the operations that a player's taps reach. It plays either one level, the one that runs
/// or starts next, or a range of main levels, on which it then reports. Features teach it their part through <see cref="BotMoves"/>.
/// </summary>
public sealed partial class AutoPlay : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private readonly CancellationTokenSource _cancellationTokenSource = new();
    private readonly EventStream<Unit> _onStopped = new();
    private readonly IReadOnlyList<BotMoves> _moves;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private GoalsManager _goalsManager = null!;
    [Peer] private CameraController _cameraController = null!;
    private Task _rangeRoutine = Task.CompletedTask;

    private AutoPlay(AutoPlaySettings settings, IEnumerable<BotMoves> moves) => (Settings, _moves) = (settings, [.. moves]);

    public AutoPlaySettings Settings { get; }

    public AutoPlayConfig Config { get; } = ConfigAssets.Get<AutoPlayConfig>();

    /// <summary>True once its level or its range is over, or it was told to stop. It then does nothing until it is destroyed.</summary>
    public bool IsStopped => _cancellationTokenSource.IsCancellationRequested;

    /// <summary>Raised once, when <see cref="IsStopped"/> has become true.</summary>
    public Observable<Unit> OnStopped => _onStopped;

    /// <summary>Adds a bot to the game scene. It begins to play when components start next.</summary>
    public static AutoPlay Create(AutoPlaySettings settings, IEnumerable<BotMoves> moves) =>
        Runtime.Current.World.Scene.Add(nameof(AutoPlay)).Add(new AutoPlay(settings, moves));

    /// <summary>Stops the bot, and destroys its object once a running range has shown its report.</summary>
    public void StartSafeDestroy()
    {
        Stop();
        TaskUtils.AvoidUnobserved(DestroyAfterReport());

        async Task DestroyAfterReport()
        {
            await Task.WhenAny(_rangeRoutine); // However it ends.
            Object.Destroy();
        }
    }

    protected override void OnStart()
    {
        SetUnattended(true);
        Disposable.Create(() => SetUnattended(false)).AddTo(_compositeDisposable);
        foreach (BotMoves moves in _moves)
            moves.Start(this, _compositeDisposable);
        _gameManager.CreateMode.Where(static mode => mode == CreateModes.Removing)
            .Subscribe(_ => EraseRandomTile())
            .AddTo(_compositeDisposable);
        _tutorialController.CurrentStep.WhereNotNull()
            .Subscribe(step => Launch(ProcessTutorialStep(step, _cancellationTokenSource.Token)))
            .AddTo(_compositeDisposable);

        if (Settings.StartFromMap)
            Launch(_rangeRoutine = AutoPlayLevelRangeRoutine(_cancellationTokenSource.Token));
        else
            _gameManager.Session.Subscribe(Attach).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => Stop();

    private void Attach(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        if (session == null)
            return;

        StartLevelRoutine();
        // A level that is lost for lack of tiles only changes its state.
        session.OnSessionCompletedAsObservable().AsUnitObservable()
            .Merge(session.State.Where(static state => state == Session.States.Lose).AsUnitObservable())
            .Subscribe(_ =>
            {
                GameDebug.Log("Session completed. Summary.");
                Stop();
            })
            .AddTo(_sessionCompositeDisposable);
    }

    private void Stop()
    {
        if (IsStopped)
            return;

        _cancellationTokenSource.Cancel();
        _sessionCompositeDisposable.Dispose();
        _compositeDisposable.Dispose();
        _onStopped.Raise(Unit.Default);
    }

    /// <summary>While nobody plays, the screen must not sleep, and amounts are added without flying to their counters.</summary>
    private void SetUnattended(bool isUnattended) =>
        Runtime.Current.Screen.StaysAwake = _gameManager.SilentResourcesCollect = isUnattended;

    /// <summary>Runs a flow that nobody awaits. Cancellation is its expected end; any other exception is logged.</summary>
    private void Launch(Task flow)
    {
        TaskUtils.AvoidUnobserved(Follow());

        async Task Follow()
        {
            try
            {
                await flow;
            }
            catch (OperationCanceledException cancellation)
            {
                if (IsStopped)
                    GameDebug.Log($"Bot is canceled {cancellation}");
            }
        }
    }
}
