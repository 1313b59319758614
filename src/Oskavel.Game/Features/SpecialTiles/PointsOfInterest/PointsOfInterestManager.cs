/*
 * Creates, pays and removes the points of interest of a level. While enabled it follows the
 * session, which restores the turn of the last spawn, the game state, which sets the turn of the
 * next, and each placed tile. A placement first settles the mark under the tile; then, if a spawn
 * is due, a charged slot is drawn and a random walk adds the rest of its group. Turns are counted
 * in tiles on the board. The marks themselves belong to GridBehaviour; this class keeps only the
 * two turn counters.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Every few placements it marks a slot that has long stayed free, and it pays for the tile that is placed on a mark.</summary>
public sealed class PointsOfInterestManager : ToggleManagerBase<PointsOfInterestManagerConfig>, ISavedWithLevel, ISessionAdditionalScoreProvider
{
    /// <summary>What a <see cref="ScoreMultPoiHex"/> pays, whatever number was saved with it.</summary>
    private const int Stars = 2;

    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;

    /// <summary>The tiles on the board when the last point came.</summary>
    private int _prevSpawnTurn;

    /// <summary>The tiles on the board from which the next point is due.</summary>
    private int _nextSpawnTurn;

    /// <summary>
    /// The next turn is not saved: it is drawn anew from this one when the game state is entered
    /// again.
    /// </summary>
    public PoiSaveData GetSaveData() => new() { SpawnTurn = _prevSpawnTurn };

    public void Export(SessionData record) => record.PoiSaveData = GetSaveData();

    /// <summary>
    /// Looks up the mark under the tile, so it gives stars only while that mark stands; once
    /// TryToCollectPoi has removed it, the result is 0.
    /// </summary>
    public int GetAdditionalScore(GameHex tile) => _gridBehaviour.GetPoiHex(tile.GridPos) is ScoreMultPoiHex ? Stars : 0;

    /// <summary>Lays out the points for stars that the settings hold for a new board at a progress.</summary>
    public void CreatePoiOnNewGrid(int progress)
    {
        // A fixed layout for exactly this progress wins over a row; with neither, the board starts
        // without points.
        if (Config.GetPredefinedPoiConfigItem(progress) is { } layout)
        {
            foreach (PoiPredefinedConfigItem.PoiItem item in layout.PoiItems)
                _gridBehaviour.CreateScoreMultPoiHex(item.GridPos.ToHexCoord(), Stars);
        }
        else if (Config.GetConfigForProgress(progress) is { } row)
        {
            Vector2 way = MathExt.RandomDirectionOnPlane();
            for (int i = 0; i < row.PoiCount; i++)
            {
                // The step is drawn anew for each point and multiplied by its index: with an
                // offset of 2 and a step of 2 or 3, point 0 lies at 2 and point 3 at 8 or 11.
                int distance = row.FirstOffset + i * row.StepRange.RandomValueInRange(inclusiveRange: false);
                _gridBehaviour.CreateScoreMultPoiHex(HexCoord.AtPosition(way * distance), Stars);
            }
        }
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(OnGameHexPlaced).AddTo(_toggleCompositeDisposable);
        // Comes before the state's subscription because FollowState reckons from this value. A
        // session without saved data starts at 0.
        _gameManager.Session.Subscribe(session => _prevSpawnTurn = session?.Saved?.PoiSaveData?.SpawnTurn ?? 0).AddTo(_toggleCompositeDisposable);
        _gameManager.GameState.Subscribe(FollowState).AddTo(_toggleCompositeDisposable);
        Runtime.Current.World.Require<TargetsUI>().AddLogicComponent(new PoiTargetsUiLogic(_gridBehaviour)).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        // The keys are copied first, since removing a point changes the collection that the loop
        // would be walking.
        foreach (HexCoord place in _gridBehaviour.PoiHexes.Keys.ToArray())
            _gridBehaviour.RemovePoi(place);
        base.OnManagerDisabled();
    }

    /// <summary>The cover that most sides of a slot face, of those that a tile can simply have; else Plain.</summary>
    private static CoverTypes GetFacedCover(BoundHex slot) =>
        Enumerable.Range(0, 6)
            .Select(side => slot.GetCover(side, out CoverTypes cover) ? cover : CoverTypes.None)
            .Where(GridBehaviour.IsOrdinaryCover)
            .GroupBy(static cover => cover)
            .MaxBy(static sides => sides.Count())?.Key ?? CoverTypes.Plain;

    private void FollowState(GameStates state)
    {
        // With a last spawn at 10 and a draw of 5 the next is due at 15. On a new board a draw of
        // 4 gives only 4, so the default minimum of 7 holds.
        if (state == GameStates.Game)
            _nextSpawnTurn = Math.Max(_prevSpawnTurn + DrawInterval(), Config.EndlessMinSpawnTurn);
        else if (state == GameStates.LevelEnd)
            _prevSpawnTurn = 0;
    }

    private int DrawInterval() => Config.SpawnTurnsRange.RandomValueInRange(inclusiveRange: true);

    private void OnGameHexPlaced(GameHex hex)
    {
        // The old mark is settled before a new one may come, so the tile is never paid for a point
        // that its own placement brings.
        TryToCollectPoi(hex);
        if (_gridBehaviour.GameHexes.Count >= _nextSpawnTurn)
            TryToCreatePoi();
    }

    private void TryToCollectPoi(GameHex hex)
    {
        switch (_gridBehaviour.GetPoiHex(hex.GridPos))
        {
            // Most placements meet no mark; leaving here also skips the removal below.
            case null:
                return;
            // Each matching side counts once, so a tile with three sides of the cover drops a
            // pickup worth 3. This case must stand before the unguarded one, which takes the tiles
            // with no such side.
            case CoverPoiHex poi when hex.HexCoverData!.GetSectorCountOfType(poi.CoverType) is > 0 and var sides:
                _gridBehaviour.SpawnScorePickUp(hex.WorldPos, poi.CoverType, sides, _gameManager.GetSessionPlayTime(), exactLocation: false);
                break;
            case CoverPoiHex:
                SoundManager.Instance.PlaySound(Config.LosePoiSoundPlacement);
                break;
            case TilePoiHex poi:
                _gameManager.AddTilesInWorldPos(hex.WorldPos, poi.Amount, nameof(TilePoiHex), connectionsCount: 0);
                break;
            case ScoreMultPoiHex:
                _gameManager.AddScoreInWorldPos(hex.WorldPos, Stars);
                break;
            default:
                GameDebug.LogWarning("Unimplemented POI type!");
                break;
        }

        // The mark goes even when the tile lacked the cover and nothing was paid.
        _gridBehaviour.RemovePoi(hex.GridPos);
    }

    /// <summary>Without a charged slot the point stays due, so the next placement tries again.</summary>
    private void TryToCreatePoi()
    {
        int count = _gridBehaviour.GameHexes.Count;
        // The limit is exclusive: at the default of 700 a slot with 700 stays out and one with 701
        // is in. Each slot is paired with its charge, which is its weight in the draw below.
        List<KeyValuePair<BoundHex, int>> charges =
        [
            .. _gridBehaviour.BoundHexes.Values
                .Where(slot => slot.Charge > Config.ScoreMultMinChargeToSpawn && !_gridBehaviour.IsGameHexExists(slot.GridPos))
                .Select(static slot => KeyValuePair.Create(slot, slot.Charge)),
        ];
        // A tile count outside every configured range also ends here, with both counters
        // untouched.
        if (charges.Count == 0 || Config.GetConfigForEndless(count) is not { } item)
            return;

        (PoiTypes type, int groupSize) = (item.GetPoiType(), item.GetGroupSize());
        if (charges.RandomElementByWeight() is not { } chosen)
            return;

        // Equal counts go to the cover met first from side 0. The whole group takes this cover,
        // whatever its other places face.
        CoverTypes cover = GetFacedCover(chosen);
        // The interval runs from the actual count, not from the turn that was due: a point due at
        // 18 that comes at 20 with a draw of 5 puts the next at 25.
        CreatePoi(chosen.GridPos, type, cover);
        (_prevSpawnTurn, _nextSpawnTurn) = (count, count + DrawInterval());
        // Points for stars come alone. For the others the chosen slot is the first of the group,
        // so a size of 1 leaves no steps.
        if (type != PoiTypes.ScoreMult)
            CreateRestOfGroup(chosen.GridPos, groupSize - 1, type, cover);
    }

    /// <summary>Walks at random beyond the slots. A step that would meet a slot or another point is lost.</summary>
    private void CreateRestOfGroup(HexCoord walker, int steps, PoiTypes type, CoverTypes cover)
    {
        // Lost steps are not made up for, so a group of 4 that loses one of its three steps ends
        // with 3 points.
        for (int i = 0; i < steps; i++)
        {
            HexCoord next = walker.Neighbor(GlobalRandom.Range(0, 6));
            if (_gridBehaviour.GetPoiHex(next) != null || _gridBehaviour.CheckBound(next))
                continue;

            CreatePoi(next, type, cover);
            walker = next;
        }
    }

    private void CreatePoi(HexCoord place, PoiTypes type, CoverTypes cover)
    {
        switch (type)
        {
            case PoiTypes.Cover:
                _gridBehaviour.CreateCoverPoiHex(place, cover);
                break;
            case PoiTypes.Tile:
                // The amount is fixed now, not when it is paid. By the default ranges 20 or more
                // tiles left give 1, 11 give 3, and 2 or fewer give 5; without a session the count
                // is 0 and gives 5 too.
                int tilesLeft = _gameManager.Session.Value?.GetResourceCount(SessionResourceTypes.Tiles) ?? 0;
                _gridBehaviour.CreateTilePoiHex(place, Config.GetTilePoiAmount(tilesLeft));
                break;
            case PoiTypes.ScoreMult:
                _gridBehaviour.CreateScoreMultPoiHex(place, Stars);
                break;
        }
    }
}
