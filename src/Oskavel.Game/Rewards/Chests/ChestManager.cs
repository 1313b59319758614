using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Chests.Drops;
using Oskavel.Game.Rewards.Chests.Settings;
using Oskavel.Game.Rewards.Chests.Strategies;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Owed;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Opens chests. What a chest gives is stored in the frame in which it is opened; the popup only shows it.</summary>
public sealed partial class ChestManager : ToggleManagerBase<ChestManagerConfig>
{
    private readonly EventStream<ChestPlacement> _onBeforeChestOpened = new();
    private readonly EventStream<ChestPlacement> _onAfterChestOpened = new();

    /// <summary>The attempts under way at the placements that give a chest only once.</summary>
    private readonly Dictionary<ChestPlacement, int> _pendingChestAttempts = [];

    private ChestStrategyResolver _strategyResolver = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private AdvancedGalleryManager _advancedGalleryManager = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private OwedRewards _owedRewards = null!;
    private PlacementContext _context;

    public DropGeneratorService DropGenerator { get; private set; } = null!;

    public RewardProcessor RewardProcessor { get; private set; } = null!;

    /// <summary>The key under which the openings at a placement are counted.</summary>
    public static string SaveKey(ChestPlacement placement) => $"chest_{placement}_count";

    public Observable<ChestPlacement> OnBeforeChestOpenedAsObservable() => _onBeforeChestOpened;

    /// <summary>Raised when the popup has closed, and for a skipped opening. Not raised for an opening that failed.</summary>
    public Observable<ChestPlacement> OnAfterChestOpenedAsObservable() => _onAfterChestOpened;

    /// <summary>
    /// Whether the placement has a chest that can be opened now. Ask before offering one, and before taking its price. False while
    /// the feature is off.
    /// </summary>
    public bool IsChestExist(ChestPlacement placement)
    {
        try
        {
            return IsEnabled() && ChooseChest(placement) is { Length: > 0 } chestKey && Config.CanDrawFrom(chestKey);
        }
        catch (InvalidOperationException error)
        {
            Log.Error($"[Chest:ERROR] The chest for {placement} can't be chosen: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// Whether the player lacks a thing for each that the placement's chest promises, and a rare chest may still give what a common one
    /// doesn't. The shop takes no price for any other chest, because the coins that replace things are worth less.
    /// </summary>
    public bool IsWorthItsPrice(ChestPlacement placement) =>
        IsChestExist(placement)
        && (placement is not (ChestPlacement.RareX1 or ChestPlacement.RareX10) || GetRareShare(placement) > 0)
        && Config.GetChest(ChooseChest(placement)!).Presets.Any(entry =>
            entry.Weight > 0 && DropGenerator.AreThingsNew(Config.GetExpandedPresetFromBase(entry.Key), placement).All(static isNew => isNew));

    /// <summary>
    /// Whether the level that was started last has a chest that is still closed. The level's mark counts too: it is stored together with
    /// what the chest gave, and the session may be saved later.
    /// </summary>
    public bool IsLevelChestDue(Session session) =>
        !session.IsChestReceived.Value && !_levelsManager.GetChestReceived(session.LevelType, session.Id) && IsChestExist(ChestPlacement.Level);

    /// <summary>
    /// Grants the placement's chest before it returns, and completes when the popup has closed. An opening that fails is logged and
    /// completes too. A Level or Biome chest is skipped while another of that placement is open.
    /// </summary>
    public Task OpenChest(ChestPlacement placement) => OpenChest(placement, ContextOf(placement));

    /// <summary>Opens the chest that a level gives once, whatever is played now.</summary>
    /// <inheritdoc cref="OpenChest(ChestPlacement)"/>
    public async Task OpenLevelChest(LevelTypes levelType, int levelId)
    {
        _levelsManager.SetChestReceived(levelType, levelId);
        await OpenChest(ChestPlacement.Level, ContextOf(ChestPlacement.Level) with { Level = levelId, LevelType = levelType });
        AnalyticsManager.Instance.TrackChestOpen(ChestPlacement.Level, ChestPurchaseSource.Free);
    }

    private async Task OpenChest(ChestPlacement placement, PlacementContext context)
    {
        _onBeforeChestOpened.Raise(placement);
        GameDebug.Log($"[Chest:OPEN_REQUEST] Trying to open chest: {placement}");
        if (_strategyResolver.GetStrategy(placement) is not { } strategy)
        {
            Log.Error($"[Chest:ERROR] No strategy registered for: {placement}");
            return;
        }

        GameDebug.Log($"[Chest:CONTEXT] Attempt: {context.Attempt}, Biome: {context.Biome}, Level: {context.Level}");
        if (placement is ChestPlacement.Level or ChestPlacement.Biome && !_pendingChestAttempts.TryAdd(placement, context.Attempt))
        {
            GameDebug.LogWarning($"[Chest:SKIP] Chest already being opened: {placement}_{_pendingChestAttempts[placement]}");
            CountOpening(placement, _pendingChestAttempts[placement]);
            _onAfterChestOpened.Raise(placement);
            return;
        }

        bool isOpened = false;
        try
        {
            isOpened = await TryOpen(placement, strategy, context);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error($"[Chest:ERROR] Opening failed for {placement}: {error}");
        }
        finally
        {
            _pendingChestAttempts.Remove(placement);
        }

        if (isOpened)
            _onAfterChestOpened.Raise(placement);
    }

    /// <summary>Shows what a chest has given. Completes when the popup has closed.</summary>
    public async Task Show(ChestPopUpData chest)
    {
        bool result = await _popupManager.EnqueueOpenWithDataAndResult<ChestPopup, ChestPopUpData, bool>(chest);
        GameDebug.Log($"[Chest:POPUP_COMPLETED] Popup result: {result}");
    }

    protected override void OnWake()
    {
        base.OnWake();
        World world = Runtime.Current.World;
        _strategyResolver = new ChestStrategyResolver(Config);
        var catalog = new ContentCatalog(
            world.Require<CoversManager>().Config,
            world.Require<RarityManager>().Config,
            ConfigAssets.Get<SuperTileManagerConfig>(),
            ConfigAssets.Get<LifeManagerConfig>());
        DropGenerator = new DropGeneratorService(catalog, _levelsManager.Config, Config);
        RewardProcessor = new RewardProcessor(world.Require<MonetizationManager>(), world.Require<SkillsManager>());

        GameManager gameManager = world.Require<GameManager>();
        gameManager.Session.Subscribe(session =>
        {
            if (session != null)
                _context = _context with { Level = session.Id, Biome = session.Biome.Value, LevelType = session.LevelType };
        }).AddTo(_compositeDisposable);
        gameManager.OnBiomeUnlockOnMapAsObservable().Subscribe(biome => _context = _context with { Biome = biome }).AddTo(_compositeDisposable);
        CountInterruptedOpenings();
    }

    /// <summary>The key that holds the count from the moment of the grant, before the popup has closed.</summary>
    private static string GrantedKey(ChestPlacement placement) => $"chest_{placement}_granted";

    private static void CountOpening(ChestPlacement placement, int attempt)
    {
        GameModel.SetIntParam(SaveKey(placement), attempt + 1);
        Runtime.Current.Preferences.Delete(GrantedKey(placement));
        GameDebug.Log($"[Chest:COUNTER] Updated open count: {placement} = {attempt + 1}");
    }

    /// <summary>A chest whose popup was open when the last run ended has been granted, so its attempt must not come again.</summary>
    private static void CountInterruptedOpenings()
    {
        foreach (ChestPlacement placement in Enum.GetValues<ChestPlacement>())
        {
            if (Runtime.Current.Preferences.GetInt(GrantedKey(placement)) is > 0 and var count)
                CountOpening(placement, count - 1);
        }
    }

    private PlacementContext ContextOf(ChestPlacement placement) => _context with
    {
        Attempt = GameModel.GetIntParam(SaveKey(placement), 0).Value,
        Biome = placement == ChestPlacement.Gallery ? _advancedGalleryManager.Model.SelectedBiome.Value : _context.Biome,
    };

    /// <summary>Not a preset whose things would all turn into coins.</summary>
    private Func<Preset, bool> IsWantedFrom(ChestPlacement placement) =>
        preset => DropGenerator.AreThingsNew(preset, placement) is not { Count: > 0 } things || things.Contains(true);

    private string? ChooseChest(ChestPlacement placement) => _strategyResolver.GetStrategy(placement)?.PrepareChest(ContextOf(placement));

    private async Task<bool> TryOpen(ChestPlacement placement, IPreparable strategy, PlacementContext context)
    {
        if (strategy.PrepareChest(context) is not { Length: > 0 } chestKey)
        {
            Log.Error($"[Chest:ERROR] Strategy returned empty key for: {placement}");
            return false;
        }

        GameDebug.Log($"[Chest:STRATEGY] Strategy prepared key '{chestKey}' for: {placement}");
        Preset drawn = Config.GetExpandedPresetFromChest(chestKey, IsWantedFrom(placement));
        var chest = new ChestPopUpData(placement, Grant(drawn, chestKey, placement));
        OwedReward sight = _owedRewards.OweSight(chest);
        Runtime.Current.Preferences.SetInt(GrantedKey(placement), context.Attempt + 1);
        try
        {
            await Show(chest);
        }
        finally
        {
            CountOpening(placement, context.Attempt);
            _owedRewards.Settle(sight);
        }

        return true;
    }

    private DropResult Grant(Preset preset, string? chestKey, ChestPlacement placement)
    {
        string items = string.Join('\n', preset.Items.Select(item => item?.ToString() ?? "NULL"));
        GameDebug.Log($"[Chest:PRESET] Loaded preset: {preset.Key}, Items: {preset.Items.Count}\n{items}");
        DevMenuLog(preset, chestKey);

        DropResult drop = DropGenerator.GenerateDrop(preset, placement);
        GameDebug.Log($"[Chest:DROP_RAW] DropResult before sort:\n{drop.ToDebugString()}");
        drop.Sort();
        GameDebug.Log($"[Chest:DROP_SORTED] DropResult after sort:\n{drop.ToDebugString()}");

        RewardProcessor.ApplyRewards(drop, placement);
        GameDebug.Log("[Chest:REWARDS_APPLIED] Rewards granted and content unlocked.");
        return drop;
    }
}
