using System.Diagnostics.CodeAnalysis;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using R3;

namespace Oskavel.Game.Generation.Hand;

/// <summary>
/// The next tiles, the current one first. It fills itself from the generator while the level has tiles left; features put
/// tiles of their own in front. The objects that leave it are the ones that the board places.
/// </summary>
public sealed partial class TilesHand : Component
{
    private readonly ReactiveList<HexCoverData> _tiles = new();
    private readonly ReactiveValue<HexCoverData?> _currentTile = new();
    private readonly EventStream<HexCoverData> _onBeforeTileAddedToTail = new();
    private readonly EventStream<HexCoverData> _onTileAddedToTail = new();
    private readonly EventStream<HexCoverData> _onTileAddedToHead = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private SkillsManager _skillsManager = null!;

    public TilesHandConfig Config
    {
        get => field ??= ConfigAssets.Get<TilesHandConfig>();
        set;
    }

    /// <summary>What the hand is filled from.</summary>
    public TileGenerator Generator { get; private set; } = null!;

    public IReadOnlyReactiveList<HexCoverData> Tiles => _tiles;

    /// <summary>Null when the hand is empty.</summary>
    public ReadOnlyReactiveValue<HexCoverData?> CurrentTile => _currentTile;

    /// <summary>The tiles that have joined the end of the hand since it was cleared, and those it was restored with.</summary>
    public int FillTurn { get; private set; }

    /// <summary>The fill turn at which the last special tile came.</summary>
    public int PrevSpecialTurn { get; private set; }

    /// <summary>A generated tile, before it joins the hand.</summary>
    public Observable<HexCoverData> OnBeforeTileAddedToTailAsObservable() => _onBeforeTileAddedToTail;

    public Observable<HexCoverData> OnTileAddedToTailAsObservable() => _onTileAddedToTail;

    public Observable<HexCoverData> OnTileAddedToHeadAsObservable() => _onTileAddedToHead;

    /// <summary>Fills the hand up, but with no more tiles than the level has left. Those that fly to its front are among them.</summary>
    public void FillTilesQueue(int tilesLeft)
    {
        // Each tile is generated after the one before has joined: the generator looks at the hand.
        for (int missing = Math.Min(tilesLeft - _gameManager.TilesFlyingToHead.Count, Config.TilesCount) - _tiles.Count; missing > 0; missing--)
        {
            HexCoverData? tile = Generator.Generate();
            if (tile != null)
                _onBeforeTileAddedToTail.Raise(tile);
            AddTileToTail(tile);
        }
    }

    public void AddTileToTail(HexCoverData? tile)
    {
        if (!Exists(tile))
            return;

        if (tile.IsSpecial || (tile.CoverWaveData != null && Generator.Config.IsPatternOn))
            UpdatePrevSpecialTurn();
        _tiles.Add(tile);
        RegisterTile(tile);
        FillTurn++;
        UpdateCurrentTile();
        _onTileAddedToTail.Raise(tile);
    }

    /// <summary>
    /// Makes a tile the current one; the tile that is being placed is taken back for that. Of several tiles the last has to
    /// be added first.
    /// </summary>
    public void AddTileToHead(HexCoverData? tile)
    {
        if (!Exists(tile))
            return;

        _tiles.Insert(0, tile);
        RegisterTile(tile);
        _gameManager.CancelGameHexManipulation();
        UpdateCurrentTile();
        _onTileAddedToHead.Raise(tile);
    }

    public void AddTileToPosition(HexCoverData tile, int index)
    {
        _gameManager.CancelGameHexManipulation();
        _tiles.Insert(index, tile);
        RegisterTile(tile);
        UpdateCurrentTile();
    }

    /// <summary>
    /// Takes the first tile with an id out of the hand. The caller publishes the new current tile when all else is done
    /// (<see cref="UpdateCurrentTile"/>).
    /// </summary>
    public void RemoveCoverData(int id)
    {
        if (GetTileById(id) is not { } tile)
        {
            Log.Error($"Can't remove tile from hand: {id}");
            return;
        }

        _tiles.Remove(tile);
        UnregisterHex(tile);
    }

    /// <summary>Cuts a hand that has grown too long back from its end.</summary>
    public void TrimTiles()
    {
        for (int i = _tiles.Count - 1; i >= Config.TilesCount; i--)
        {
            UnregisterHex(_tiles[i]);
            _tiles.RemoveAt(i);
        }
    }

    public void ClearAll()
    {
        _tiles.Clear();
        _spawnedCovers.Clear();
        UpdateCurrentTile();
        FillTurn = 0;
        PrevSpecialTurn = 0;
    }

    public void UpdateCurrentTile() => _currentTile.Value = GetCurrentTile();

    /// <summary>Counts as if a special tile had come now.</summary>
    public void UpdatePrevSpecialTurn() => PrevSpecialTurn = FillTurn;

    protected override void OnWake() => Generator = Runtime.Current.World.Require<TileGenerator>();

    protected override void OnStart()
    {
        _gameManager.OnAfterGameStateChangedAsObservable()
            .Where(state => state == GameStates.LevelStart)
            .Subscribe(_ => ClearAll())
            .AddTo(_compositeDisposable);
        _gameManager.FillRequestAsObservable().Subscribe(FillTilesQueue).AddTo(_compositeDisposable);
        _gameManager.Session.Subscribe(Restore).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private static bool Exists([NotNullWhen(true)] HexCoverData? tile)
    {
        if (tile == null)
            Log.Error("TilesHand trying to add NULL!!");
        return tile != null;
    }

    private void Restore(Session? session)
    {
        if (session == null)
            return;

        ClearAll();
        foreach (CoverData saved in session.InitialCovers.Reverse())
        {
            AddTileToHead(HexCoverData.CreateFrom(saved));
            FillTurn++;
        }
    }
}
