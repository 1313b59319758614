/*
 * Holds the regions of the current board, opens them and tells whether a place is unlocked.
 * FillGrid rebuilds the list from a save through LoadRegions or from a named layout through
 * CreateNewRegions, and both clear the old regions first. A tap on the board or on a region's
 * padlock ends in TryToUnlockRegion, which checks the stars and then calls UnlockRegion, where the
 * open state, the event, the grid, the key price and the analytics are brought up to date in that
 * order. Being enabled registers the manager as a grid layer, and being disabled takes that back
 * and clears the regions.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.Regions.Layouts;
using Oskavel.Game.Features.Regions.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Regions;

/// <summary>Covers parts of the board with clouds. The player unlocks each with a tap, in any order, once the stars have reached its price.</summary>
public sealed class RegionsManager : ToggleManagerBase<RegionsManagerConfig>, IGridLayer
{
    private readonly ReactiveList<Region> _regions = new();
    private readonly ReactiveValue<int> _unlockPrice = new();
    private readonly ReactiveValue<bool> _outOfPlace = new();
    private readonly EventStream<Region> _onRegionUnlocked = new();
    /// <summary>
    /// The drawers of regions that were made locked. They stay here after an unlock, until Clear
    /// destroys their objects.
    /// </summary>
    private readonly List<RegionDrawer> _drawers = [];
    /// <summary>
    /// Made once, because the same instance that is added on enabling has to be removed on
    /// disabling.
    /// </summary>
    private readonly RegionTargetsUiLogic _regionTargetsUiLogic;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private BoosterManager _boosterManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private TargetsUI _targetsUI = null!;
    [Peer] private ScoreManager _scoreManager = null!;

    public RegionsManager() => _regionTargetsUiLogic = new RegionTargetsUiLogic(this);

    public IReadOnlyReactiveList<Region> Regions => _regions;

    /// <summary>No free place is left outside the locked regions.</summary>
    public ReadOnlyReactiveValue<bool> OutOfPlace => _outOfPlace;

    /// <summary>The keys that a player who is out of place is expected to have. Regions themselves are unlocked by stars.</summary>
    public ReadOnlyReactiveValue<int> UnlockPrice => _unlockPrice;

    /// <summary>The start position of the last layout or save that had one.</summary>
    public HexCoord StartPosition { get; private set; }

    /// <summary>
    /// Without a session the stars count as 0.
    /// </summary>
    private int Stars => _gameManager.Session.Value?.GetResourceCount(SessionResourceTypes.Stars) ?? 0;

    public Observable<Region> OnRegionUnlockedAsObservable() => _onRegionUnlocked;

    public void SetOutOfPlace(bool isOutOfPlace) => _outOfPlace.Value = isOutOfPlace;

    /// <summary>
    /// Includes the start region, which is why UpdateUnlockPrice subtracts 1.
    /// </summary>
    public int GetUnlockedRegionsCount() => _regions.Count(static region => region.IsUnlock.Value);

    /// <summary>The locked regions whose price the stars have reached.</summary>
    public List<Region> GetAffordableRegions() => [.. _regions.Where(region => region.CanUnlockWith(Stars))];

    /// <summary>The first region that holds a place, or null.</summary>
    public Region? GetRegionInGridPos(HexCoord gridPos)
    {
        foreach (Region region in _regions)
        {
            if (region.Hexes.Contains(gridPos))
                return region;
        }

        return null;
    }

    /// <summary>Unlocks a locked region if the stars have reached its price. Nothing is spent.</summary>
    public void TryToUnlockRegion(Region region)
    {
        if (!region.CanUnlockWith(Stars))
            return;

        // Off during the unlock, so that code run by its notifications finds the region not
        // interactable.
        region.IsInteractable = false;
        UnlockRegion(region, withAnimation: true);
        // The opened region brings new places, so the player is no longer out of place.
        SetOutOfPlace(false);
        UpdateAvailableState();
        region.IsInteractable = true;
    }

    /// <summary>Unlocks a region whatever its price. Does nothing for null.</summary>
    public void UnlockRegion(Region? region, bool withAnimation)
    {
        if (region == null)
            return;

        // Comes first: IsGridPosUnlocked has to be true for these places before the cells are
        // updated, and the price and the analytics count this region as unlocked.
        region.SetRegionUnlock(true, withAnimation);
        _onRegionUnlocked.Raise(region);
        _gridBehaviour.UpdateAllBoundCells(); // Unlike UpdateBound, it makes no slots around a pending tile.
        UpdateUnlockPrice();
        AnalyticsManager.Instance.TrackAreaUnlocked(GetUnlockedRegionsCount());
    }

    public void CreateNewRegions(string name)
    {
        Clear();
        // The old regions are gone by now, so a layout that can't be found leaves the board
        // without regions.
        if (Config.GetRegions(name) is not { } layout)
            return;

        StartPosition = layout.StartPosition;
        foreach (RegionInfo? info in layout.Regions ?? [])
        {
            // Skips null entries and those without hexes.
            if (info?.Hexes is { Count: > 0 } hexes)
                CreateRegion(hexes, info.UnlockPrice, isUnlocked: false);
        }

        // The start region opens whatever its price. UnlockRegion also refreshes the key price, so
        // no separate call follows, unlike in LoadRegions.
        UnlockRegion(GetRegionInGridPos(StartPosition), withAnimation: false);
        UpdateAvailableState();
    }

    public void LoadRegions(RegionsData? data)
    {
        Clear();
        if (data == null)
            return;

        // X carries Q and Y carries R, the same pairing that ExportRegions writes.
        StartPosition = new HexCoord(data.StartPos.X, data.StartPos.Y);
        if (data.Regions == null)
            Log.Warning("Can't create regions!!!");
        // A missing list is logged above and then treated as an empty one.
        foreach (RegionData? saved in data.Regions ?? [])
        {
            if (saved?.Hexes is { Count: > 0 } hexes)
                CreateRegion(RegionExt.ToHexes(hexes), saved.UnlockPrice, saved.IsUnlocked);
        }

        // Regions saved as unlocked are created that way and skip UnlockRegion. They raise no
        // event and send no analytics, but the price still has to count them.
        UpdateUnlockPrice();
        UpdateAvailableState();
    }

    /// <summary>
    /// The counterpart of LoadRegions. A field added to one has to be added to the other, or it is
    /// lost on reload.
    /// </summary>
    public RegionsData ExportRegions() => new()
    {
        StartPos = new Vec2Int(StartPosition.Q, StartPosition.R),
        Regions =
        [
            .. _regions.Select(static region => new RegionData
            {
                IsUnlocked = region.IsUnlock.Value,
                UnlockPrice = region.UnlockPrice,
                Hexes = [.. region.Hexes.Select(static hex => new Vec2Int(hex.Q, hex.R))],
            }),
        ],
    };

    public void FillGrid(GridData? gridData)
    {
        // A save wins over the layout name in the session's custom data, so a resumed board keeps
        // its unlocked regions.
        if (gridData != null)
            LoadRegions(gridData.RegionsData);
        else if (_gameManager.Session.Value?.GetCustomData().GetValueOrDefault(GameManager.RegionsKey) is { } name)
            CreateNewRegions(name);

        // StartPosition can be left over from an earlier board, so it is used only when there are
        // regions.
        if (_regions.Count > 0)
            _gridBehaviour.SetStartGridPos(StartPosition);
    }

    /// <summary>
    /// Null stands for a board without regions, and LoadRegions answers it by clearing.
    /// </summary>
    public void ExportGrid(GridData gridData) => gridData.RegionsData = _regions.Count > 0 ? ExportRegions() : null;

    public void Clear()
    {
        foreach (RegionDrawer drawer in _drawers)
            drawer.Object.Destroy();
        _drawers.Clear();
        _regions.Clear();
    }

    /// <summary>Always false: the tap goes on, and may put the tile on a slot that has just appeared.</summary>
    public bool TryToInteractGridLayers(HexCoord gridPos)
    {
        // Passes on locked and unlocked regions alike, as TryToUnlockRegion checks the price
        // itself.
        foreach (Region region in _regions.Where(region => region.Hexes.Contains(gridPos)))
            TryToUnlockRegion(region);
        return false;
    }

    /// <summary>
    /// A place that belongs to no region counts as unlocked.
    /// </summary>
    public bool IsGridPosUnlocked(HexCoord gridPos) => GetRegionInGridPos(gridPos)?.IsUnlock.Value ?? true;

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_regions_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // The discount is part of the key price, so a new booster of this kind changes it.
        _boosterManager.OnBoosterAdded()
            .Where(static handler => handler is KeyDiscountBoosterHandler)
            .Subscribe(_ => UpdateUnlockPrice())
            .AddTo(_toggleCompositeDisposable);
        _gameManager.OnAfterGameStateChangedAsObservable()
            .Where(_ => _gameManager.GameState.Value == GameStates.Game)
            .Subscribe(_ => UpdateUnlockPrice())
            .AddTo(_toggleCompositeDisposable);
        _scoreManager.SetRewardTypeState(ScoreRewardTypes.Keys, true);
        _gridBehaviour.AddGridLayer(this);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _targetsUI.AddLogicComponent(_regionTargetsUiLogic);
    }

    protected override void OnManagerDisabled()
    {
        // Remembered now, because Clear empties the list before the grid is updated.
        bool hadRegions = _regions.Count > 0;
        _gridBehaviour.RemoveGridLayer(this);
        _targetsUI.RemoveLogicComponent(_regionTargetsUiLogic);
        _scoreManager.SetRewardTypeState(ScoreRewardTypes.Keys, false);
        Clear();
        base.OnManagerDisabled();
        // Comes after the layer is removed and the regions are cleared, so the update no longer
        // meets their locks.
        if (hadRegions && !IsDestroyed)
            _gridBehaviour.UpdateAllBoundCells();
    }

    private void CreateRegion(HashSet<HexCoord> hexes, int price, bool isUnlocked)
    {
        // A region that is made unlocked gets no clouds, and so no drawer.
        RegionDrawer? drawer = isUnlocked ? null : RegionLooks.AddDrawer(Object);
        var region = new Region(hexes, price, isUnlocked, drawer);
        _regions.Add(region);
        if (drawer == null)
            return;

        _drawers.Add(drawer);
        // The region's constructor takes the drawer and the drawer needs the region, so it is
        // initialised only once both exist.
        drawer.Init(region, _gameManager);
    }

    private void UpdateAvailableState()
    {
        foreach (Region region in _regions)
            region.UpdateAvailableState();
    }

    /// <summary>
    /// The start region is not counted, and the price never falls below 1. With prices 5, 8, 12 and
    /// two unlocked regions the index is 1 and the price 8; a discount of 3 makes it 5, and one of
    /// 10 makes it 1. With five unlocked regions the index 4 is capped at 2, which gives 12.
    /// </summary>
    private void UpdateUnlockPrice() => _unlockPrice.Value =
        Math.Max(1, Config.GetUnlockPrice(GetUnlockedRegionsCount() - 1) - _boosterManager.GetBonusValue<KeyDiscountBoosterHandler>());
}
