/*
 * Keeps the active boosters in step with the bonus tiles on the board. A new session clears the
 * placed tiles and counts, and its biome then fills the maps that lead from a tile's key to a
 * booster id and back. While the manager is enabled, grid events add and remove tiles, and both
 * paths end in ChangeUses, which adjusts the booster's count and hands it to the booster manager.
 * The map of placed tiles feeds the pins and tooltips, while the counts also limit which boosters
 * can be offered.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Framework.Tooltips;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>Each bonus tile on the board is one use of its booster. Nothing is saved: the uses are counted from the board.</summary>
public sealed partial class BonusTilesManager : ToggleManagerBase<BonusTilesMangerConfig>, ITooltipSource
{
    private readonly OrderedMap<int, Booster> _bonusesDict = new();
    private readonly Dictionary<string, int> _unlockKeyToBonusId = [];
    /// <summary>
    /// Several tiles can share one booster: two UniqueTileStars tiles with different covers both
    /// land in the list of the same featured booster, and an offer later picks one of them by
    /// cover.
    /// </summary>
    private readonly Dictionary<int, List<BonusTile>> _bonusIdToUnlockKeys = [];
    private readonly Dictionary<int, BonusInfo> _usedBonuses = [];
    private readonly ReactiveMap<HexCoord, BonusTile?> _placedBonusTilesDict = new();
    /// <summary>
    /// Holds the biome subscription of the current session. It is cleared and reused for each
    /// session, and disposed only with the manager.
    /// </summary>
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private BoosterManager _boosterManager = null!;
    [Peer] private ScoreManager _scoreManager = null!;

    /// <summary>A value is null for a tile that the biome doesn't list.</summary>
    public IReadOnlyReactiveMap<HexCoord, BonusTile?> PlacedBonusTilesDict => _placedBonusTilesDict;

    /// <summary>The biome of the running level.</summary>
    public BiomeTypes Biome { get; private set; }

    private static World World => Runtime.Current.World;

    private IReadOnlyList<BonusTile> TilesOfBiome => _coversManager.Config.GetBiomeConfig(Biome)?.BonusTilesConfig.BonusTiles ?? [];

    /// <summary>The active booster of the bonus tile at a place; null where there is no such tile.</summary>
    public IBonusInfo? GetBonusTileInfo(HexCoord cell) =>
        _placedBonusTilesDict.TryGetValue(cell, out BonusTile? tile)
        && BoosterOf(tile) is { } booster
        && _boosterManager.ActiveBoosters.TryGetValue(booster.Id, out BaseBoosterHandler? handler) ? handler : null;

    public bool CanShowTooltipOnGridInteraction(HexCoord gridPos) => GetBonusTileInfo(gridPos) != null;

    public TooltipType GetTooltipType(HexCoord gridPos) => TooltipType.BonusTile;

    public string GetTooltipText(TooltipManagerConfig config, HexCoord gridPos) => GetBonusTileInfo(gridPos)?.GetDescriptionText(Biome) ?? "";

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_bonus_tiles_enabled;
        return true;
    }

    protected override void OnWake()
    {
        base.OnWake();

        // Subscribed before the score manager starts, which asks at the beginning of a level whether there is anything to offer.
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // With a start of 2, progress 0 and 1 are filtered out. The reward type is only switched
        // on here; OnManagerDisabled switches it off again.
        GameModel.GetIntParam(GameKeys.Progress, 0)
            .Where(progress => progress >= Config.GetStartBonusFromProgress())
            .Subscribe(_ => _scoreManager.SetRewardTypeState(ScoreRewardTypes.BonusTile, true))
            .AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnAfterGridCreatedAsObservable().Subscribe(_ => AddTilesFromGrid()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => RemoveTileBonuses()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(AddBonusTile).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Subscribe(removed => RemoveBonusTile(removed.HexCoord)).AddTo(_toggleCompositeDisposable);

        World.Require<TargetsUI>().AddLogicComponent(new BonusTileTargetsUiLogic(this)).AddTo(_toggleCompositeDisposable);
        World.Require<TooltipManager>().AddSource(this).AddTo(_toggleCompositeDisposable);

        // When the manager is enabled in the middle of a level, the tiles already on the board are
        // counted below instead of through the grid events.
        if (_gameManager.GameState.Value != GameStates.Game)
            return;

        _gameManager.CancelGameHexManipulation(); // A pending tile would count as placed.
        AddTilesFromGrid();
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        // Only a switch-off takes back the boosters and the reward type; on destruction the other
        // managers are not touched.
        if (IsDestroyed)
            return;

        RemoveTileBonuses();
        _scoreManager.SetRewardTypeState(ScoreRewardTypes.BonusTile, false);
    }

    protected override void OnDestroy()
    {
        _sessionCompositeDisposable.Dispose();
        base.OnDestroy();
    }

    private void FollowSession(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        _placedBonusTilesDict.Clear();
        _usedBonuses.Clear();
        session?.Biome.Subscribe(InitBonuses).AddTo(_sessionCompositeDisposable);
    }

    private void InitBonuses(BiomeTypes biome)
    {
        _bonusesDict.Clear();
        _unlockKeyToBonusId.Clear();
        _bonusIdToUnlockKeys.Clear();
        Biome = biome;
        // Must come before the tile loop, because FindBoosterId searches this map. OfType drops
        // the null entries.
        foreach (Booster booster in Config.Bonuses.OfType<Booster>())
            _bonusesDict[booster.Id] = booster;

        foreach (BonusTile tile in TilesOfBiome)
        {
            // An id of 0 means no match, so a booster needs a positive id for its tiles to work. A
            // tile skipped here enters neither map: it is never offered, and on the board it
            // counts for nothing.
            if (FindBoosterId(tile.BonusType, tile.CoverType) is not (> 0 and int id))
                continue;

            _unlockKeyToBonusId[tile.UnlockKey] = id;
            _bonusIdToUnlockKeys.TryAdd(id, []);
            _bonusIdToUnlockKeys[id].Add(tile);
        }
    }

    /// <summary>0 when no configured booster belongs to such a tile.</summary>
    private int FindBoosterId(BonusTileType tileBonusType, CoverTypes coverType) => _bonusesDict.Values.FirstOrDefault(booster => tileBonusType switch
    {
        BonusTileType.StarRewardCover => booster is StarRewardBooster && booster.CoverType == coverType,
        BonusTileType.UniqueTileStars => booster is FeaturedRewardBooster,
        BonusTileType.SuperTileTiles => booster is SuperTileRewardBooster,
        BonusTileType.ProdTileTilesCover => booster is ProductionSimpleRewardBooster && booster.CoverType == coverType,
        BonusTileType.ProdTileTilesGlobal => false,
        _ => throw new ArgumentOutOfRangeException(nameof(tileBonusType)),
    })?.Id ?? 0;

    /// <summary>
    /// The booster is read without a check because InitBonuses rebuilds both maps together, so an
    /// id stored for a key has its booster.
    /// </summary>
    private Booster? BoosterOf(BonusTile? tile) =>
        tile != null && _unlockKeyToBonusId.TryGetValue(tile.UnlockKey, out int id) ? _bonusesDict[id] : null;

    private void AddTilesFromGrid()
    {
        foreach ((_, GameHex hex) in _gridBehaviour.GameHexes)
            AddBonusTile(hex);
    }

    /// <summary>
    /// Serves both the scan of the whole grid and single placements. A place already in the map is
    /// ignored, so a tile that arrives both ways counts once.
    /// </summary>
    private void AddBonusTile(GameHex hex)
    {
        if (hex.HexCoverData is not { TileType: CoverRarityTypes.Bonus } data || _placedBonusTilesDict.ContainsKey(hex.GridPos))
            return;

        // Stays null when the biome doesn't list the key. The place is still recorded, but
        // ChangeUses then changes no booster.
        BonusTile? tile = TilesOfBiome.FirstOrDefault(known => known.UnlockKey == data.GetCoverUnlockKey());
        ChangeUses(tile, 1); // First, because the tile's pointer shows the active booster.
        _placedBonusTilesDict.Add(hex.GridPos, tile);
    }

    private void RemoveBonusTile(HexCoord cell)
    {
        if (!_placedBonusTilesDict.TryGetValue(cell, out BonusTile? tile))
            return;

        _placedBonusTilesDict.Remove(cell);
        ChangeUses(tile, -1);
    }

    private void RemoveTileBonuses()
    {
        // Loops over a copy of the keys, because RemoveBonusTile takes entries out of the map.
        foreach (HexCoord cell in _placedBonusTilesDict.Keys.ToArray())
            RemoveBonusTile(cell);
    }

    /// <summary>
    /// Passes the booster on after each change, also when its last tile has gone; the record is
    /// kept for the next use. With a limit of 2, a booster with two tiles on the board is not
    /// offered, and removing one lowers the count to 1, so it can be offered again.
    /// </summary>
    private void ChangeUses(BonusTile? tile, int delta)
    {
        if (BoosterOf(tile) is not { } booster)
            return;

        if (!_usedBonuses.TryGetValue(booster.Id, out BonusInfo? record))
            _usedBonuses[booster.Id] = record = new BonusInfo { Id = booster.Id };
        record.UsedCount += delta;
        _boosterManager.AddBooster(booster, record);
    }
}
