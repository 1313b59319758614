/*
 * Counts finished super tiles as the goal's progress and helps the next one to come in time.
 * Activate subscribes to completions, to placed hexes and to the session start, where progress is
 * raised to the number of rewarded super tiles but never lowered. These subscriptions and the
 * lifted limits last until _compositeDisposable is disposed. WouldFinish serves previews, while
 * CanContributeIn tells whether a matched edge lies on a super tile.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Goals;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Goal;

/// <summary>Finish so many super tiles. It lifts their limits, and hurries the next one while the player has had too few.</summary>
public sealed class FinishSuperTilesGoal : BaseGoal
{
    private readonly SuperTilesManager _superTilesManager = Runtime.Current.World.Require<SuperTilesManager>();
    private readonly GridBehaviour _gridBehaviour = Runtime.Current.World.Require<GridBehaviour>();
    private readonly GameManager _gameManager = Runtime.Current.World.Require<GameManager>();
    private readonly TilesHand _tilesHand = Runtime.Current.World.Require<TilesHand>();
    private readonly FinishSuperTilesGoalConfig _config = ConfigAssets.Get<FinishSuperTilesGoalConfig>();

    public override void Activate(Session session)
    {
        // Null values are dropped, so only an actual super tile adds 1.
        _superTilesManager.SuperTileComplete.WhereNotNull().Subscribe(_ => SetProgress(CurrentProgress.Value + 1)).AddTo(_compositeDisposable);
        _gridBehaviour.OnAfterGameHexPlaced.Where(_ => IsTimeForSuperTile())
            .Subscribe(_ => _superTilesManager.GenerationChanceAccumulator.MaximizeChance())
            .AddTo(_compositeDisposable);

        // One that was paid while the player left the level has not been counted yet.
        _gameManager.OnSessionStartedAsObservable()
            .Subscribe(_ => SetProgress(Math.Max(CurrentProgress.Value, _superTilesManager.SuperTiles.Count(superTile => superTile.IsRewardReceived))))
            .AddTo(_compositeDisposable);

        _superTilesManager.SetSpawnConditionsState(isPaused: true);
        // Ties the end of the pause to the goal's own disposal. Without it the spawn conditions
        // would stay paused after the goal is gone.
        Disposable.Create(() => _superTilesManager.SetSpawnConditionsState(isPaused: false)).AddTo(_compositeDisposable);
        UpdateCompletion();
    }

    public override bool CanContributeIn(CoverTypes coverType, HexCoord gridPos, GameHex neighborHex, bool matched) =>
        matched && _superTilesManager.GetSuperTileInWorldCoord(gridPos) != null;

    /// <summary>Whether confirming the pending tile would finish a super tile that has not counted yet.</summary>
    public bool WouldFinish(GameHex pending)
    {
        // There is nothing to finish where no super tile lies, where its reward has been received,
        // or when the tile is already placed.
        if (_superTilesManager.GetSuperTileInWorldCoord(pending.GridPos) is not { IsRewardReceived: false, Model: var model }
            || pending.MovingState.Value == HexCellMovingStates.Placed)
            return false;

        // The pending tile has to offer the cover that its hex requires, and each other hex has to
        // be a Success already. In a blueprint of 4 hexes the other 3 must be. Keys are local
        // hexes and values are world hexes, so the position is compared with the value and the
        // state is looked up by the key.
        return pending.HexCoverData is { IsSpecial: false } tile
            && tile.HasCompatibleCoverType(model.GetWorldHexCoverType(pending.GridPos))
            && model.HexWorldCoords.All(hex => hex.Value == pending.GridPos || model.GetLocalHexState(hex.Key) == SuperTileHexStates.Success);
    }

    /// <summary>
    /// Super-part tiles still in the hand count as well, or the chance would be raised again for
    /// one that is already dealt. With 1 super tile and 1 such tile in the hand, a table value of 2
    /// is met and 3 is not.
    /// </summary>
    private bool IsTimeForSuperTile() =>
        _superTilesManager.SuperTiles.Count + _tilesHand.Tiles.Count(tile => tile.TileType == CoverRarityTypes.SuperPart)
        < _config.GetSuperTilesCountByTurn(_gameManager.GetSessionTurnCount());
}
