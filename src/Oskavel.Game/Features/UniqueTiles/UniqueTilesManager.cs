/*
 * Ties the unique tiles to the current level, from its start to its save. OnStart reads the mode;
 * switching on then adds a stage to the tile generator, follows the session and the board, and
 * creates the effect drawer, and switching off takes these down. FollowSession prepares the shared
 * state for each level: the biome, the tile container, the unlock counter and the generation
 * chance, restored from the save if there is one. GenerateUniqueTile then draws on the chance,
 * FollowBoard keeps track of placed tiles, and accepted offers raise the counter that decides
 * whether score rewards may still offer a tile.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Owed;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>
/// Offers the unique tiles that the player lacks, deals those that the player owns, and pays for the tiles around a placed one.
/// </summary>
public sealed partial class UniqueTilesManager : ToggleManagerBase<UniqueTilesMangerConfig>, ISavedWithLevel
{
    private readonly ReactiveValue<Modes> _mode = new();
    private readonly ReactiveValue<bool> _newContentIsAvailable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private ScoreManager _scoreManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;
    [Peer] private RarityManager _rarityManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private OwedRewards _owedRewards = null!;
    [Peer] private TargetsUI _targetsUI = null!;
    [Peer] private UnlockUniqueTileRenderRoom _unlockUniqueTileRenderRoom = null!;
    /// <summary>
    /// Built on first use from the current Biome, so it must be dropped whenever the biome changes.
    /// </summary>
    private UniqueTilesContainer? _uniqueTilesContainer;
    private UniqueEffectDrawer? _effectDrawer;
    /// <summary>
    /// Whether the biome still had a locked tile when the level began. Unlocks during the level do
    /// not change it.
    /// </summary>
    private bool _isFeatureActive;

    public enum Modes
    {
        /// <summary>A unique tile only multiplies the stars of its matching sides.</summary>
        Border = 0,

        /// <summary>It also pays a star for each tile within its radius.</summary>
        Radius = 1,
    }

    public ReadOnlyReactiveValue<Modes> Mode => _mode;

    /// <summary>An offer has shown a new tile since the gallery was last opened.</summary>
    public ReadOnlyReactiveValue<bool> NewContentIsAvailable => _newContentIsAvailable;

    /// <summary>The tiles of the level's biome, or of the Standard biome without a level. Each level gets a new container.</summary>
    public UniqueTilesContainer UniqueTilesContainer => _uniqueTilesContainer ??=
        new UniqueTilesContainer(TilesOf(Biome), UniqueTilesMangerConfig.GetUnlockConfigs(), _gameManager, _rarityManager);

    /// <summary>
    /// Lives in GameModel, not in the session, so FollowSession has to set it for each level.
    /// CountUnlock raises it.
    /// </summary>
    private static ReadOnlyReactiveValue<int> SessionUnlocks => GameModel.GetIntParam(GameKeys.Unique.SessionUnlockedTilesCounter, 0);

    private Session? Session => _gameManager.Session.Value;

    /// <summary>
    /// Set only by FollowSession. Tile lookups, the container and the generation of tiles all
    /// depend on it.
    /// </summary>
    private BiomeTypes Biome { get; set; } = BiomeTypes.Standard;

    private IEnumerable<UniqueTile> TilesOfAllBiomes => _coversManager.Config.BiomeConfigs.SelectMany(static biome => biome.GetUniqueTiles());

    public void SetMode(Modes mode) => _mode.Value = mode;

    public void ResetContentAvailable() => SetContentAvailable(false);

    /// <summary>Null when the level's biome has no tile of that key.</summary>
    public UniqueTile? GetUniqueTile(string unlockKey) => TilesOf(Biome).FirstOrDefault(tile => tile.UnlockKey == unlockKey);

    /// <inheritdoc cref="GetUniqueTile(string)"/>
    public HexCoverData? GetUniqueCoverData(string unlockKey) => GetUniqueTile(unlockKey) == null ? null : GetUniqueCoverData(unlockKey, Biome);

    /// <summary>Logs an error and returns null when the biome has no template for the key.</summary>
    public HexCoverData? GetUniqueCoverData(string unlockKey, BiomeTypes biome)
    {
        if (_coversManager.GetUniqPrefab(unlockKey, biome)?.Prototype is { } cover)
            return HexCoverData.OfSolid(cover, biome, CoverRarityTypes.Unique);

        GameDebug.LogError($"Couldn't find unique cover data for {unlockKey}");
        return null;
    }

    public UniqueTilesManagerSaveData ExportData() => new()
    {
        GenAccumData = _generationChanceAccumulator.ToSerializable(),
        UniqueUnlockedTilesCounter = SessionUnlocks.Value,
    };

    // While it is off, the accumulator and the counter may be those of another level.
    public void Export(SessionData record) => record.UniqueTilesManagerSaveData = IsEnabled() ? ExportData() : null;

    protected override void OnWake()
    {
        base.OnWake();
        // Only creates the object. Its charge, seed and chance arrive in FollowSession, once there
        // is a level.
        _generationChanceAccumulator = new GenerationChanceAccumulator(GetManagerId());
    }

    protected override void OnStart()
    {
        // The mode comes first, because switching on reads it.
        GameModel.GetIntParam(GameKeys.Unique.UniqueMode, (int)Config.Mode).Subscribe(mode => SetMode((Modes)mode)).AddTo(_compositeDisposable);
        base.OnStart();
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_unique_tiles_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // RemoveStage is given the same method when the manager is switched off, and delegates to
        // the same method of the same object compare equal.
        _tileGenerator.AddStage(GenerateUniqueTile, _generationChanceAccumulator.IncreaseCharges, TileGeneratorStageTypes.Features, FeatureTypes.Unique);
        _newContentIsAvailable.Value = Runtime.Current.Preferences.GetInt(GameKeys.Unique.UniqueTilesNewContentAvailable) > 0;

        // Comes before the state handler and FollowBoard, because both reach tiles through the
        // biome and container that FollowSession sets.
        _gameManager.Session.Subscribe(FollowSession).AddTo(_toggleCompositeDisposable);
        // Switch leaves the previous level's state stream when a new session arrives, so a late
        // win there can't be credited to the new level. A null session is filtered out and does
        // not cause a switch.
        _gameManager.Session.WhereNotNull()
            .Select(static Observable<Session.States> (session) => session.State)
            .Switch()
            .Subscribe(OnSessionStateChanged)
            .AddTo(_toggleCompositeDisposable);
        // An accepted offer or a level prize raises the counter, which may use up the level's
        // limit and turn the score reward off.
        SessionUnlocks.Subscribe(_ => UpdateScoreReward()).AddTo(_toggleCompositeDisposable);
        FollowBoard();

        _effectDrawer = Config.EffectDrawer.Create(Object);
        _effectDrawer.Init(this, _gridBehaviour);
        _targetsUI.AddLogicComponent(new UniqueEffectsTargetUiLogic(this)).AddTo(_toggleCompositeDisposable);
        Runtime.Current.World.Require<TutorialController>().AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        _scoreManager.SetRewardTypeState(ScoreRewardTypes.UniqTile, false);
        _tileGenerator.RemoveStage(GenerateUniqueTile, FeatureTypes.Unique);
        // These two collections are not tied to the subscriptions and must be emptied by hand.
        // FindPlacedTiles adds with TryAdd, so an entry left here would outlast the next switching
        // on.
        _uniqueEffects.Clear();
        _placedUniqueTilesDict.Clear();
        _effectDrawer.OrNone()?.Object.Destroy();
        DropContainer();
        base.OnManagerDisabled();
    }

    /// <summary>
    /// A biome without a config gives an empty list, so lookups by key return null instead of
    /// throwing.
    /// </summary>
    private IReadOnlyList<UniqueTile> TilesOf(BiomeTypes biome) => _coversManager.Config.GetBiomeConfig(biome)?.GetUniqueTiles() ?? [];

    private void FollowSession(Session? session)
    {
        // The old container holds the previous biome's tiles. It goes before Biome changes, and
        // the next access builds a new one.
        DropContainer();
        Biome = session?.Biome.Value ?? BiomeTypes.Standard;
        if (session == null)
            return;

        if (_coversManager.Config.GetBiomeConfig(Biome) == null)
            Log.Error("Uniq Tiles Manager: Can't find any uniq tile!!");
        // This access builds the container for the new biome, so it has to follow the assignment
        // of Biome.
        _isFeatureActive = UniqueTilesContainer.LockedCount.Value > 0;

        UniqueTilesManagerSaveData? saved = session.Saved?.UniqueTilesManagerSaveData;
        // A level without saved data starts from 0, or the unlocks of the previous level would
        // count against its limit.
        GameModel.SetIntParam(GameKeys.Unique.SessionUnlockedTilesCounter, saved?.UniqueUnlockedTilesCounter ?? 0);
        // Called directly because _isFeatureActive may have changed while the counter kept its
        // value, for example 0 in both levels.
        UpdateScoreReward();

        // ScoreManager gets the new session first, and has chosen its target from the previous level's tiles.
        if (_scoreManager.IsEnabled())
            _scoreManager.SetReward(_scoreManager.Score.Value);

        // The configured starting charge is only for a level without saved data. A restored one
        // passes 0 along with its saved accumulator state.
        int startCharge = saved == null ? Config.GenBaseStartSpawnCharge : 0;
        _generationChanceAccumulator.InitState(saved?.GenAccumData, session.SpawnSeed, Config.GenBaseChance, Config.GenBaseCharge, startCharge);
        _generationChanceAccumulator.SetSpawnRange(Config.SpawnRange);
    }

    private void DropContainer()
    {
        _uniqueTilesContainer?.Dispose();
        _uniqueTilesContainer = null;
    }

    /// <summary>
    /// Needs both a locked tile at the start of the level and room under the unlock limit. With the
    /// limit enabled and a maximum of 3, two unlocks keep the reward on (2 &lt; 3) and the third
    /// turns it off.
    /// </summary>
    private void UpdateScoreReward() =>
        _scoreManager.SetRewardTypeState(ScoreRewardTypes.UniqTile, _isFeatureActive && GetUnlockLimitConditionsSatisfied());

    /// <summary>
    /// Writes the flag to the preferences as well, as 1 or 0. OnManagerEnabled reads it back, so
    /// the mark survives a restart.
    /// </summary>
    private void SetContentAvailable(bool isAvailable)
    {
        _newContentIsAvailable.Value = isAvailable;
        Runtime.Current.Preferences.SetInt(GameKeys.Unique.UniqueTilesNewContentAvailable, isAvailable ? 1 : 0);
    }
}
