using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Board.Grid;

/// <summary>The board of a level: the tiles on it, the places around them, and what happens to them.</summary>
public sealed class GridBehaviour : Component
{
    private readonly ReactiveMap<HexCoord, GameHex> _gameHexes = new();
    private readonly ReactiveValue<GameHex?> _currentGameHex = new();
    private readonly ReactiveValue<GridModes> _mode = new();
    private readonly Dictionary<TriTile, TriCell> _triCells = [];
    private readonly Dictionary<HexCoord, ReactiveValue<bool>> _gameHexesHideStates = [];
    private readonly Dictionary<HexCoord, IGridUser> _gridUsers = [];
    private readonly EventStream<GridData?> _onAfterGridCreated = new();
    private readonly EventStream<GameHex> _onGameHexPlaced = new();
    private readonly EventStream<GameHex> _onHexBecameVisible = new();
    private readonly EventStream<GameHex> _onHexStateChanged = new();
    private readonly EventStream<Unit> _onGridUsersUpdated = new();
    private readonly EventStream<Bounds> _onBoundsEncapsulated = new();
    private Bounds _gridBounds;
    private Bounds _additionalBounds;

    public GridBehaviourConfig Config
    {
        get => field ??= ConfigAssets.Get<GridBehaviourConfig>();
        set;
    }

    public IReadOnlyReactiveMap<HexCoord, GameHex> GameHexes => _gameHexes;

    /// <summary>The tile that is being placed, or one that is chosen to be erased.</summary>
    public ReadOnlyReactiveValue<GameHex?> CurrentGameHex => _currentGameHex;

    public ReadOnlyReactiveValue<GridModes> Mode => _mode;

    /// <summary>Where a level begins on the empty board.</summary>
    public HexCoord StartGridPosition { get; private set; }

    /// <summary>Where tiles take no levels.</summary>
    public HashSet<HexCoord> ReservedHexCoords { get; } = [];

    /// <summary>The box around the placed tiles.</summary>
    public Bounds GetGridBounds => _gridBounds;

    /// <summary>The box around the placed tiles and all places that features have reserved.</summary>
    public Bounds GetFullBounds => _additionalBounds;

    /// <summary>The box around the placed tiles, whenever a tile has joined it.</summary>
    public Observable<Bounds> OnBoundsEncapsulated => _onBoundsEncapsulated;

    public Observable<GameHex> OnHexBecameVisible => _onHexBecameVisible;
    public Observable<GameHex> OnHexStateChanged => _onHexStateChanged;

    public Observable<GridData?> OnAfterGridCreatedAsObservable() => _onAfterGridCreated;
    public Observable<GameHex> OnGameHexPlacedAsObservable() => _onGameHexPlaced;
    public Observable<Unit> OnGridUsersUpdatedAsObservable() => _onGridUsersUpdated;

    public GameHex? GetGameHex(HexCoord gridPos) => _gameHexes.TryGetValue(gridPos, out GameHex? hex) ? hex : null;

    public void BoundsEncapsulate(Vector3 worldPos)
    {
        _gridBounds = _gridBounds.Include(worldPos);
        _additionalBounds = _additionalBounds.Include(worldPos);
        _onBoundsEncapsulated.Raise(_gridBounds);
    }

    public IGridUser? GetGridUser(HexCoord hexCoord) => _gridUsers.GetValueOrDefault(hexCoord);

    public bool TryGetTriCellInPosition(Vector2 pos, out TriCell triCell) =>
        _triCells.TryGetValue(TriGridLayout.One.PickTri(pos), out triCell);

    public int GetGameNeighborsCount(HexCoord hexCoord)
    {
        int count = 0;
        foreach (HexCoord neighbour in hexCoord.Neighbors())
        {
            if (_gameHexes.ContainsKey(neighbour))
                count++;
        }

        return count;
    }

    /// <summary>True while something else stands in for the tile there.</summary>
    public ReadOnlyReactiveValue<bool> GetGameHexHideProperty(HexCoord hexCoord)
    {
        if (!_gameHexesHideStates.TryGetValue(hexCoord, out ReactiveValue<bool>? isHidden))
            _gameHexesHideStates[hexCoord] = isHidden = new ReactiveValue<bool>();
        return isHidden;
    }

    public void NotifyHexBecameVisible(GameHex gameHex) => _onHexBecameVisible.Raise(gameHex);

    public void NotifyHexStateChanged(GameHex gameHex) => _onHexStateChanged.Raise(gameHex);

    /// <summary>Makes, renews and removes free slots around a place where something has changed.</summary>
    public void UpdateBound(HexCoord gridPos)
    {
    }
}
