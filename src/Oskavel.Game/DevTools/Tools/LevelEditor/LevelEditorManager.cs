/*
 * Holds the editor's shared state: the mode, the current position, the tile there and the ordered
 * selection. OnWake creates the mode controllers and subscribes to pointer, game state and turn
 * events. A press stores its world point, and the release turns that point into a board place and
 * updates position and selection. Code that changes the board must call FollowBoard afterwards,
 * because the current tile and the selection are references that would otherwise go stale.
 */
using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>In the game state Editor, turns clicks into a current position, a current tile and, with Shift, a selection of tiles.</summary>
public sealed partial class LevelEditorManager : ManagerBase<LevelEditorManagerConfig>
{
    private readonly ReactiveValue<LevelEditorModes> _mode = new();
    private readonly ReactiveValue<GameHex?> _currentGameHex = new();
    private readonly ReactiveValue<HexCoord> _curGridPos = new();
    /// <summary>
    /// The order matters: the first tile is the anchor from which GetGroupOffset measures a move.
    /// </summary>
    private readonly List<GameHex> _selectedHexes = [];
    private readonly List<LevelEditorModeController> _modeControllers = [];
    [Peer] private InputManager _inputManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private GameManager _gameManager = null!;

    public ReadOnlyReactiveValue<LevelEditorModes> Mode => _mode;

    /// <summary>The placed tile at the current position, or null.</summary>
    public ReadOnlyReactiveValue<GameHex?> CurrentGameHex => _currentGameHex;

    public ReadOnlyReactiveValue<HexCoord> CurGridPos => _curGridPos;
    public Vector3 PointerDownWorldPos { get; private set; }

    /// <summary>In the order in which they were selected.</summary>
    public IReadOnlyList<GameHex> SelectedHexes => _selectedHexes;

    public bool IsEditing => _gameManager.GameState.Value == GameStates.Editor;

    public void SetMode(LevelEditorModes mode) => _mode.Value = mode;

    public T? GetController<T>()
        where T : LevelEditorModeController => _modeControllers.OfType<T>().FirstOrDefault();

    public int GetSelectedCount() => _selectedHexes.Count;

    /// <summary>Call it after a change of the board: it drops the tiles that are gone, and looks up the current one again.</summary>
    public void FollowBoard()
    {
        // Comparing instances, not just places, also drops a tile whose place has since been taken
        // by another one.
        _selectedHexes.RemoveAll(hex => GetPlacedHex(hex.GridPos) != hex);
        _currentGameHex.Value = GetPlacedHex(_curGridPos.Value);
    }

    protected override void OnWake()
    {
        base.OnWake();
        // The controllers are put on this manager's own object. The views look them up through
        // GetController, so they must exist before a view wakes.
        _modeControllers.AddRange(Config.ModesConfigs.Select(mode => mode.Controller.Create(Object)));

        _inputManager.OnPointerDownWorldAsObservable().Subscribe(BeginPress).AddTo(_compositeDisposable);
        _inputManager.OnPointerUpWorldAsObservable().Where(_ => IsEditing).Subscribe(_ => EndPress()).AddTo(_compositeDisposable);
        _gameManager.OnAfterGameStateChangedAsObservable().Where(_ => IsEditing).Subscribe(_ => BeginEditing()).AddTo(_compositeDisposable);
        _gameManager.OnTurnCompleteAsObservable().Where(_ => IsEditing).Subscribe(_ => FollowBoard()).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Misc has the value 0 and so is the enum's default; the editor is meant to open in Tiles
    /// instead.
    /// </summary>
    protected override void OnStart() => SetMode(LevelEditorModes.Tiles);

    private void BeginEditing()
    {
        FollowBoard();
        // The editor can be entered with an empty hand, and PlaceCurTile needs a tile to put down.
        if (_tilesHand.Tiles.Count == 0)
            _gameManager.RequestTilesFill();
    }

    private void BeginPress(Vector3 point) => PointerDownWorldPos = point;

    private void EndPress()
    {
        // The place comes from where the pointer went down, not from where it was released.
        HexCoord pressed = HexCoordExt.GridPosFromWorld(PointerDownWorldPos);
        // A drag keeps the current position, yet with Shift held the code below still applies to
        // the place where the drag began.
        if (!_inputManager.IsDrag)
        {
            _curGridPos.Value = pressed;
            FollowBoard();
        }

        if (!_inputManager.GetKey(Key.LeftShift))
            return;

        // Shift on a place without a placed tile clears the selection. On a tile it toggles:
        // Remove returns false for one that was not selected, which is then added at the end.
        if (GetPlacedHex(pressed) is not { } hex)
            _selectedHexes.Clear();
        else if (!_selectedHexes.Remove(hex))
            _selectedHexes.Add(hex);
    }

    /// <summary>
    /// A pending tile is on the grid too, but its moving state is not Placed, so it counts as no
    /// tile here and can't become current or selected.
    /// </summary>
    private GameHex? GetPlacedHex(HexCoord place) =>
        _gridBehaviour.GetGameHex(place) is { MovingState.Value: HexCellMovingStates.Placed } hex ? hex : null;
}
