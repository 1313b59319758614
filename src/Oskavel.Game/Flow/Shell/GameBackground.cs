/*
 * Shows one visual under VisualRoot, which is active only in the game states listed in
 * ShowOnStates. On waking it moves to the board's start position, then follows grid creation and
 * the game state until it is destroyed. SetVisual swaps the visual independently of both.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Carries what stands behind and around the board. It stays at the board's first slot.</summary>
public sealed class GameBackground : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private Component? _visual;

    /// <summary>
    /// An empty list matches no state, so each state received turns the visual off.
    /// </summary>
    public IReadOnlyList<GameStates> ShowOnStates { get; set; } = [];

    public required SceneObject VisualRoot { get; init; }

    /// <summary>Replaces what is shown; null shows nothing.</summary>
    public void SetVisual(ITemplate<Component>? visual)
    {
        // The old visual goes first, so a null template leaves the root empty.
        _visual.OrNone()?.Object.Destroy();
        _visual = visual?.Create(VisualRoot);
    }

    public void SetGridPos(HexCoord gridPos) => Object.Position = gridPos.WorldPosition();

    protected override void OnWake()
    {
        GridBehaviour board = Runtime.Current.World.Require<GridBehaviour>();
        SetGridPos(board.StartGridPosition);
        // A new grid may start elsewhere, so the position is read again each time.
        board.OnAfterGridCreatedAsObservable().Subscribe(_ => SetGridPos(board.StartGridPosition)).AddTo(_compositeDisposable);
        Runtime.Current.World.Require<GameManager>().GameState
            .Subscribe(state => VisualRoot.SetActive(ShowOnStates.Contains(state)))
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
