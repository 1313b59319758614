/*
 * Runs super tiles through a level, with subscriptions of three lifetimes: OnWake's last as long
 * as the manager, OnManagerEnabled's as long as the feature is on, and FollowSession's for one
 * session. When the grid has been created, LoadDataFromSession rebuilds the saved super tiles;
 * when the session starts, Resume tidies the offers on held tiles and begins the payments still
 * owed. From then on the grid's streams report each hex placed or removed. Payments are flushed
 * before the level is left, and ClearAll empties the board's list. The placed tiles in _superTiles
 * and the ids in _usedKeys are shared with the spawning code and written out by ExportSaveData.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Goal;
using Oskavel.Game.Features.SuperTiles.Pointers;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Framework.Tooltips;
using R3;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>
/// Great buildings over several hexes. A super-part tile offers blueprints; the player lays one over the board and fills its hexes
/// with the covers that they require, and is paid once when the last is filled. It knows no views: they follow its streams.
/// </summary>
public sealed partial class SuperTilesManager : ToggleManagerBase<SuperTileManagerConfig>, IGoalKindSource, ILevelUnlockSource, ISavedWithLevel
{
    private static readonly GoalKind FinishGoal =
        GoalKind.Of<FinishSuperTilesGoal>(GoalType.FinishSuperTiles, static (item, goal) => new FinishSuperTilesGoalItemLogic(item, goal));

    /// <summary>
    /// ClearAll empties this list. LoadDataFromSession does not, so the old level must have been
    /// cleared before a new grid is loaded.
    /// </summary>
    private readonly ReactiveList<SuperTile> _superTiles = new();
    private readonly EventStream<SuperTile> _onSuperTileCreated = new();
    /// <summary>
    /// Holds what FollowSession and BeginSpawning subscribe for one session. It is cleared and not
    /// disposed, because a disposed one would at once dispose whatever the next session adds.
    /// </summary>
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private LandInView _landInView = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private ScoreManager _scoreManager = null!;
    [Peer] private SaveManager _saveManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private TooltipManager _tooltipManager = null!;

    /// <summary>The placed ones, in the order in which they were placed.</summary>
    public IReadOnlyReactiveList<SuperTile> SuperTiles => _superTiles;

    public GoalKind GoalKind => FinishGoal;

    public bool IsGoalOn => IsEnabled();

    /// <summary>That of the running level.</summary>
    public BiomeTypes Biome => _gameManager.Session.Value?.Biome.Value ?? BiomeTypes.Standard;

    /// <summary>Raised for a blueprint that is shown or restored, before its first update. Views add themselves to its object.</summary>
    public Observable<SuperTile> OnSuperTileCreatedAsObservable() => _onSuperTileCreated;

    /// <summary>The placed super tile that covers a place, or null.</summary>
    public SuperTile? GetSuperTileInWorldCoord(HexCoord gridPos)
    {
        // A plain search in order of placement; the first one whose area contains the place is
        // returned.
        foreach (SuperTile superTile in _superTiles)
        {
            if (superTile.Model.IsAreaContainWorldHexCoord(gridPos))
                return superTile;
        }

        return null;
    }

    /// <summary>A blueprint of the current biome, or null.</summary>
    public SuperTileConfig? GetSuperTileConfig(string? key) => _coversManager.GetSuperTilesConfig(Biome)?.GetSuperTileConfig(key);

    /// <summary>The localised word for a blueprint's size; null for an unknown blueprint or size.</summary>
    public string? GetDifficultyForSuperTile(string key) => GetSuperTileConfig(key) is { } config
        ? Config.DifficultyConfiguration.Where(band => band.PatternCountRange.IsInRange(config.HexScheme.Count))
            .Select(band => Localization.LocalizeCode(Config.DifficultyLocalizationPrefix + band.Difficulty.ToString().ToLowerInvariant()))
            .FirstOrDefault()
        : null;

    /// <summary>The blueprints that winning a level opens; none while the feature is off.</summary>
    public IEnumerable<BaseUnlock> GetLevelUnlocks(LevelTypes levelType, int levelId) => _coversManager.Config.BiomeConfigs
        .SelectMany(biome => biome.SuperTilesConfig.SuperTileConfigs, (biome, config) => new SuperTileUnlock(biome.BiomeType, config))
        .Where(unlock => IsEnabled() && Config.GetUnlockConfigs().GetValueOrDefault(unlock.Blueprint.UniqId)?.IsMetByWinning(levelType, levelId) == true);

    /// <summary>
    /// Writes only what cannot be worked out again: id, blueprint, place and rotation. Filling and
    /// overrides are left out, and LoadDataFromSession restores them from the board. Nothing here
    /// asks whether the feature is on, so super tiles already placed stay in the save while it is
    /// off.
    /// </summary>
    public SuperTilesSaveData ExportSaveData() => new()
    {
        SuperTiles =
        [
            .. _superTiles.Select(superTile => superTile.Model).Select(model => new SuperTileSaveData
            {
                Id = model.ID,
                Key = model.Name,
                Pos = model.Origin.ToVec2Int(),
                Rot = model.SextantRotation,
                RotPos = model.RotationOrigin.ToVec2Int(),
            }),
        ],
        UsedKeys = [.. _usedKeys],
        GenAccum = GenerationChanceAccumulator.ToSerializable(),
        IsRewardOwed = _superTiles.Any(IsUnpaid),
    };

    public void Export(SessionData record) => record.SuperTilesData = ExportSaveData();

    protected override void OnWake()
    {
        base.OnWake();

        // Also while the feature is off: the super tiles of a saved level stay in it, and can be finished.
        _gridBehaviour.OnAfterGridCreatedAsObservable().Subscribe(_ => LoadDataFromSession(_gameManager.Session.Value)).AddTo(_compositeDisposable);
        // Filling follows the board through this stream and the next one, which is why both belong
        // to the manager's lifetime and not to the enabled time: a super tile from a save can be
        // completed with the feature off.
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(hex => ApplyHex(hex.GridPos)).AddTo(_compositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Subscribe(removed => OnTileRemoved(removed.HexCoord)).AddTo(_compositeDisposable);
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => ClearAll()).AddTo(_compositeDisposable);
        _gameManager.OnSessionStartedAsObservable().Subscribe(_ => Resume()).AddTo(_compositeDisposable);
        // LevelDeconstruction is handled twice, and the order matters: payments are flushed before
        // the state changes, and the super tiles are removed only after it has changed.
        _gameManager.OnBeforeGameStateChangedAsObservable()
            .Where(static state => state is GameStates.LevelDeconstruction or GameStates.LevelStart or GameStates.MainMenu)
            .Subscribe(_ => FlushPayments())
            .AddTo(_compositeDisposable);
        _gameManager.OnAfterGameStateChangedAsObservable().Where(static state => state == GameStates.LevelDeconstruction)
            .Subscribe(_ => ClearAll())
            .AddTo(_compositeDisposable);
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_supertiles_enabled;
        return true;
    }

    /// <summary>
    /// What is added to _toggleCompositeDisposable ends with it. The generator stage, the
    /// preprocessor and the reward type's state are not in it, so OnManagerDisabled has to undo
    /// those three by hand; anything new of that kind needs its counterpart there.
    /// </summary>
    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // ConditionReached is a reactive value, so it gives its present state on subscribing: the
        // reward type is right at once, also for a player who reached the condition long ago.
        ConditionReached.Subscribe(isReached => _scoreManager.SetRewardTypeState(ScoreRewardTypes.SuperTile, isReached)).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnAfterGameHexPlacedAsObservable().Subscribe(Commit).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRegisteredAsObservable().Subscribe(OnTileRegistered).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRotatedAsObservable().Subscribe(OnTileTurned).AddTo(_toggleCompositeDisposable);
        _tilesHand.CurrentTile.Subscribe(UpdateSchemeChosenState).AddTo(_toggleCompositeDisposable);
        // The current session is passed on at once as well, so turning the feature on in the
        // middle of a level still sets up its spawning.
        _gameManager.Session.Subscribe(FollowSession).AddTo(_toggleCompositeDisposable);
        // Placing needs both: a chosen scheme over a forbidden hex gives true and not true, which
        // is false, and an unchosen one gives false wherever it lies.
        _isSchemeChosen.CombineLatest(_isForbiddenHexes, static (isChosen, isForbidden) => isChosen && !isForbidden)
            .Subscribe(isAllowed => _isPlacingAllowed.Value = isAllowed)
            .AddTo(_toggleCompositeDisposable);

        Runtime.Current.World.Require<RegionsManager>().OnRegionUnlockedAsObservable().Subscribe(_ => FollowGround()).AddTo(_toggleCompositeDisposable);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _tooltipManager.AddSource(new SuperTileTooltips(this, _gridBehaviour)).AddTo(_toggleCompositeDisposable);
        ShowPointers();
        // The method group is passed directly because RemoveStage is later given the same one. Two
        // delegates made from the same method and object are equal, while a lambda written out in
        // both places would not be. The preprocessor below follows the same rule.
        _tileGenerator.AddStage(
            GenerateSuperSchemeHolder, GenerationChanceAccumulator.IncreaseCharges, TileGeneratorStageTypes.Features, FeatureTypes.SuperTile);
        _gridBehaviour.AddHexCoverDataPreprocessor(HexPlacementPreprocessor);
        // Opens the blueprints that have no unlock rule, since no win could open them. It runs at
        // every enabling, and Unlock skips those that are open already.
        Unlock(static rule => rule == null, "SuperTilesManager UnlockSuperTilesWithoutUnlockConfigs");
    }

    /// <summary>
    /// Takes the offers off held tiles but leaves _superTiles alone, so buildings already on the
    /// board remain and can be completed.
    /// </summary>
    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        _sessionCompositeDisposable.Clear();
        // When the manager is being destroyed, only subscriptions are dropped; the hand, the grid
        // and the generator are not touched.
        if (IsDestroyed)
            return;

        // This has to come before the loop: the check reads SuperTileHexData, which the loop
        // removes from held tiles, and a tile in the player's grip could then go unnoticed.
        if (_gridBehaviour.CurrentGameHex.Value?.HexCoverData?.SuperTileHexData != null)
            _gameManager.CancelGameHexManipulation();
        foreach (HexCoverData tile in GetHeldTiles())
            tile.RemoveSuperTileData();
        // Set by hand, because the combined stream that feeds it belongs to the enabled time and
        // would leave its last value standing.
        _isPlacingAllowed.Value = false;
        _gridBehaviour.RemoveHexCoverDataPreprocessor(HexPlacementPreprocessor);
        _tileGenerator.RemoveStage(GenerateSuperSchemeHolder, FeatureTypes.SuperTile);
        _scoreManager.SetRewardTypeState(ScoreRewardTypes.SuperTile, false);
    }

    protected override void OnDestroy()
    {
        DropPayments();
        base.OnDestroy();
    }

    private void ShowPointers()
    {
        TargetsUI targetsUI = Runtime.Current.World.Require<TargetsUI>();
        UIManager uiManager = Runtime.Current.World.Require<UIManager>();
        targetsUI.AddLogicComponents(new SuperTileTargetUiLogic(this), new CurrentSuperTileTargetUiLogic(this)).AddTo(_toggleCompositeDisposable);
        UICanvas canvas = uiManager.CreateDynamicCanvas(this);
        TilesHandRoom.PutUnderTray(canvas.Canvas!);
        ((UiNode)canvas.Object).AddChild("Blueprint markers").Fill().Add<SuperTilePlacingUI>();
        // The canvas is registered under this manager as its key, so it must be removed with the
        // same object. Wrapping the removal ties it to the enabled time like the other pointers.
        Disposable.Create(() => uiManager.RemoveDynamicCanvas(this)).AddTo(_toggleCompositeDisposable);
    }

    /// <summary>
    /// Clearing first means that the subscriptions of at most one session are alive. A null session
    /// therefore just ends those of the last one.
    /// </summary>
    private void FollowSession(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        if (session == null)
            return;

        // A blueprint without a rule gives null here, which is not true, so a win leaves it alone;
        // those are opened in OnManagerEnabled.
        session.State.Where(static state => state == Session.States.Win)
            .Subscribe(_ => Unlock(rule => rule?.IsMetByWinning(session.LevelType, session.Id) == true, "SuperTilesManager UnlockSuperTilesOnLevelWin"))
            .AddTo(_sessionCompositeDisposable);
        BeginSpawning(session);
    }

    /// <param name="isDue">Gets the rule of each locked blueprint, or null for one without a rule.</param>
    private void Unlock(Func<SuperTileUnlockConfig?, bool> isDue, string source)
    {
        // Goes through the blueprints of every biome and not just the current one, because winning
        // a level may open a blueprint for another biome.
        foreach (SuperTileConfig config in _coversManager.Config.BiomeConfigs.SelectMany(biome => biome.SuperTilesConfig.SuperTileConfigs))
        {
            if (!IsUnlocked(config) && isDue(Config.GetUnlockConfigs().GetValueOrDefault(config.UniqId)))
                GameModel.SetUnlock(config.UniqId, UnlockState.Unlocked, source);
        }
    }

    private static bool IsUnlocked(SuperTileConfig config) => GameModel.IsUnlocked(config.UniqId);

    private void LoadDataFromSession(Session? session)
    {
        GameDebug.Log("SuperTilesManager LoadDataFromSession");
        // Cleared before the check for a save, so that a level without one doesn't inherit the
        // used blueprints of the level before.
        _usedKeys.Clear();
        if (session?.Saved?.SuperTilesData is not { } record)
            return;

        // OfType drops null entries and copes with a missing list through the empty default. An
        // entry whose blueprint is unknown is logged and skipped, and the rest still load.
        foreach (SuperTileSaveData saved in record.SuperTiles?.OfType<SuperTileSaveData>() ?? [])
        {
            if (FindBlueprint(saved.Key) is not { } config)
                continue;

            SuperTile superTile = CreateSuperTile(
                new SuperTileModel(saved.Id, config, saved.Pos.ToHexCoord(), saved.Rot, saved.RotPos.ToHexCoord()), config);
            Place(superTile);
            // The record doesn't say which hexes are filled. This is found again from the board,
            // so loading has to wait until the grid has been created.
            UpdateFilling(superTile);

            // Overrides are not saved. Without them the areas around the blueprint would differ from those before the save.
            CreateOverrides(superTile.Model);
            TellOverrides(superTile.Model);
        }

        // BeginSpawning sets up the same accumulator from SuperTileSpawnSaveData. A record that
        // carries its own state replaces that one; a record without it leaves the accumulator as
        // it is.
        if (record.GenAccum != null)
            GenerationChanceAccumulator.InitState(record.GenAccum, session.SpawnSeed, Config.GenBaseSpawnChance, Config.GenBaseSpawnCharges);
        _usedKeys.AddRange(record.UsedKeys ?? []);
    }

    /// <summary>The tiles of the hand, those on their way to it, and the one that is put away.</summary>
    private IEnumerable<HexCoverData> GetHeldTiles()
    {
        // Without a stash skill, or with an empty stash, the last source is empty. Concat copies
        // nothing, so callers may change a tile's data while looping but must not add or remove
        // tiles.
        var stash = _skillsManager.GetSkill(SkillTypes.Stash) as StashSkill;
        return _tilesHand.Tiles.Concat(_gameManager.TilesFlyingToHead).Concat(stash?.StashHex.Value is { } tile ? [tile] : []);
    }

    /// <summary>Pays what a saved level still owes, and makes sure that every tile that the player holds can be placed.</summary>
    private void Resume()
    {
        foreach (HexCoverData tile in GetHeldTiles())
        {
            if (tile.SuperTileHexData is not { } offer)
                continue;

            // Keeps the options that exist in this biome: of A and B with B unknown, A stays.
            // While the feature is off, none stays. A tile left without options loses its offer,
            // as the player would otherwise face a choice with nothing to choose.
            offer.SetSelectionOptions([.. offer.SelectionOptions.Where(option => IsEnabled() && GetSuperTileConfig(option.Name) != null)]);
            if (offer.SelectionOptions.Count == 0)
                tile.RemoveSuperTileData();
        }

        // Done after the clean-up, since the current tile's offer may have changed without the
        // hand raising a new current tile.
        UpdateSchemeChosenState(_tilesHand.GetCurrentTile());
        // Which rewards are owed is asked of the super tiles themselves, not read from the
        // record's IsRewardOwed.
        foreach (SuperTile superTile in _superTiles.Where(IsUnpaid))
            BeginPayment(superTile, superTile.Model.Origin);
    }

    /// <summary>
    /// Adds an error to the log where GetSuperTileConfig would give null silently. The null is
    /// passed on, and the caller must skip the entry.
    /// </summary>
    private SuperTileConfig? FindBlueprint(string? key)
    {
        SuperTileConfig? config = GetSuperTileConfig(key);
        if (config == null)
            Log.Error($"Can't find SuperTile with key: {key}");
        return config;
    }

    /// <summary>
    /// Raises the event only once the super tile sits on its object, so that views can attach to
    /// it. It isn't in _superTiles at this point; LoadDataFromSession places it as a separate step.
    /// </summary>
    private SuperTile CreateSuperTile(SuperTileModel model, SuperTileConfig config)
    {
        SuperTile superTile = Object.AddChild($"SuperTile_{model.Name}").Add(new SuperTile(this, _gridBehaviour, model, config, Biome));
        _onSuperTileCreated.Raise(superTile);
        return superTile;
    }

    /// <summary>
    /// Can run twice for one level, after the change to LevelDeconstruction and before the grid is
    /// cleared. The second time the list is empty and only ClearCurrent has an effect.
    /// </summary>
    private void ClearAll()
    {
        GameDebug.Log("SuperTilesManager ClearAll");
        ClearCurrent();
        foreach (SuperTile superTile in _superTiles)
            superTile.Remove();
        _superTiles.Clear();
    }
}
