using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.HexUpgrades;

/// <summary>Now and then lays a pickup on a tile that can still grow. Collecting it raises all pieces of that tile by a level.</summary>
public sealed class HexUpgradeManager : ToggleManagerBase<HexUpgradeManagerConfig>
{
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    private IDisposable? _spawning;

    public static void HexUpgrade(GameHex hex)
    {
        foreach (CoverElement element in hex.HexCoverData!.Elements)
        {
            hex.ChangeSectorLevel(element, 1);
            element.UpgradedLevel = element.Level;
        }
    }

    /// <summary>Does nothing when no tile can grow.</summary>
    public void PickUpSpawn()
    {
        if (GetRandomHex() is { } hex)
            _gridBehaviour.SpawnUpgradePickUp(hex.WorldPos, hex.GridPos, _gameManager.GetSessionPlayTime());
    }

    /// <summary>
    /// Of the tiles that can grow, the oldest with the preferred cover; else a random one, weighted by its pieces that can grow.
    /// Returns null when no tile can grow.
    /// </summary>
    public GameHex? GetRandomHex()
    {
        List<GameHex> candidates =
        [
            .. from hex in _gridBehaviour.GameHexes.Values
               where CanTakePickup(hex)
               from element in hex.HexCoverData!.Elements
               where element.Level < _coversManager.GetGroupMaxLevel(element.CoverName)
               select hex,
        ];
        CoverTypes preferred = Config.GetCoverTypeToUpgrade();
        return candidates.Find(hex => hex.HexCoverData!.Elements.Any(element => element.CoverType == preferred)) ?? candidates.RandomElement();
    }

    /// <summary>Does nothing where the tile has been erased, or has become part of a super tile.</summary>
    public void UpgradeAtGridPos(HexCoord gridPos)
    {
        if (_gridBehaviour.GetGameHex(gridPos) is { } hex && ShowsLevels(hex))
            HexUpgrade(hex);
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.GameState.Subscribe(state =>
        {
            _spawning?.Dispose();
            _spawning = state == GameStates.Game ? StartSpawning(_gameManager.GetSessionTurnCount()) : null;
        }).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        _spawning?.Dispose();
        base.OnManagerDisabled();
    }

    /// <param name="firstTurn">It is announced again when a level is resumed, but has had its pickup.</param>
    private IDisposable StartSpawning(int firstTurn) => Config.SpawnType == UpgradeSpawnType.Turn
        ? _gameManager.OnTurnChangedAsObservable().DistinctUntilChanged().Where(turn => turn != firstTurn && IsSpawnTurn(turn))
            .Subscribe(_ => PickUpSpawn())
        : Runtime.Current.Timers.Every(Config.PickUpSpawnInterval, () =>
        {
            if (_gameManager.GetSessionTurnCount() > Config.StartSpawnTurn)
                PickUpSpawn();
        });

    private bool IsSpawnTurn(int turn) =>
        turn > 0 && turn >= Config.StartSpawnTurn && Config.PickUpSpawnTurnsInterval != 0 && turn % Config.PickUpSpawnTurnsInterval == 0;

    /// <summary>A place that has had a pickup gets no upgrade, also after that pickup was collected.</summary>
    private bool CanTakePickup(GameHex hex) =>
        hex != _gridBehaviour.CurrentGameHex.Value && ShowsLevels(hex) && !_gridBehaviour.ActivePickups.ContainsKey(hex.GridPos);

    /// <summary>The level of a production building is left alone, because it shows how often that building has paid.</summary>
    private bool ShowsLevels(GameHex hex) =>
        hex is { MovingState.Value: HexCellMovingStates.Placed, HexState.Value: not (HexStates.Disable or HexStates.Mystic) }
        && hex.HexCoverData is { TileType: not CoverRarityTypes.Production }
        && !_gridBehaviour.ReservedHexCoords.Contains(hex.GridPos);
}
