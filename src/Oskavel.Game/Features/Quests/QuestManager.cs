using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Quests;

/// <summary>
/// Quests are the other kind of production building: without a limit on their number, they pay more with each level, and throw their
/// tiles onto the board as pickups. Every tile with quest data counts, so with productions on as well each building pays twice.
/// </summary>
public sealed partial class QuestManager : ToggleManagerBase<QuestManagerConfig>
{
    private readonly ReactiveList<Quest> _quests = new();
    private readonly ReactiveValue<QuestModes> _questMode = new();
    private readonly ReactiveValue<int> _linearLevel = new();
    private readonly List<IExtraReward> _extraRewards = [];
    private readonly List<IProdProgressDiscount> _progressDiscounts = [];
    private readonly QuestsTargetsUiLogic _targetsUiLogic;
    private IReadOnlyList<int> _defaultLevelProgression = [];
    private GameManager _gameManager = null!;
    private GridBehaviour _gridBehaviour = null!;
    private TilesHand _tilesHand = null!;
    private TileGenerator _tileGenerator = null!;
    private CoversManager _coversManager = null!;
    private TutorialController _tutorialController = null!;
    private TargetsUI _targetsUI = null!;

    public QuestManager() => (_accumulator, _targetsUiLogic) = (new GenerationChanceAccumulator(GetManagerId()), new QuestsTargetsUiLogic(this));

    /// <summary>The quests on the board, in the order in which they were placed.</summary>
    public IReadOnlyReactiveList<Quest> Quests => _quests;

    public int ActiveQuestCount => _quests.Count;

    public ReadOnlyReactiveValue<QuestModes> QuestMode => _questMode;

    /// <summary>The level of the building on a generated tile.</summary>
    public ReadOnlyReactiveValue<int> LinearLevel => _linearLevel;

    public void SetMode(QuestModes mode)
    {
        _questMode.Value = mode;
        GameModel.SetIntParam(GameKeys.ProductionTiles.Mode, (int)mode);
    }

    public void SetLinearLevel(int level)
    {
        _linearLevel.Value = level;
        GameModel.SetIntParam(GameKeys.ProductionTiles.GlobalLevel, level);
    }

    /// <summary>Registers a source for this session. Registering it again changes nothing.</summary>
    public void AddExtraReward(IExtraReward source)
    {
        if (!_extraRewards.Contains(source))
            _extraRewards.Add(source);
    }

    /// <summary>
    /// Registers a discount for this session. Registering it again changes nothing. It takes effect with
    /// <see cref="UpdateLevelProgressListsWithDiscount"/>.
    /// </summary>
    public void AddProgressDiscount(IProdProgressDiscount discount)
    {
        if (!_progressDiscounts.Contains(discount))
            _progressDiscounts.Add(discount);
    }

    /// <summary>Works the targets out anew, for tiles to come and for the levels that the quests have not passed.</summary>
    public void UpdateLevelProgressListsWithDiscount()
    {
        _defaultLevelProgression = BuildingRules.Discount(Config.GetQuestLevelProgress(), _progressDiscounts);
        foreach (Quest quest in _quests)
            quest.UpdateLevelProgressList(_defaultLevelProgression);
    }

    /// <summary>The tiles for completing a level, without the extra rewards.</summary>
    public int GetQuestReward(int level) => Config.GetRewards()[Math.Clamp(level, 0, Config.GetRewards().Count - 1)];

    public int GetQuestRewardWithExtras(int level) => GetQuestReward(level) + _extraRewards.Sum(static source => source.GetBonus());

    /// <summary>The triangles of the area at a side of a tile.</summary>
    public int GetFillCount(GameHex gameHex, int sector) => _gridBehaviour.GetArea(gameHex, sector)?.Size ?? 0;

    /// <summary>Makes a quest of a placed tile, and pays nothing. Returns null for a tile without quest data.</summary>
    /// <param name="initialProgress">The size of its area from which progress counts.</param>
    public Quest? TryToCreateQuestOnGameHex(GameHex? gameHex, int initialProgress, int totalProgress)
    {
        if (gameHex?.HexCoverData?.HexQuestData is not { } data)
            return null;

        (data.StartProgress, data.GlobalProgress) = (initialProgress, totalProgress);
        var quest = new Quest(this, gameHex, data);
        quest.Begin(_gridBehaviour, _defaultLevelProgression);
        _quests.Add(quest);
        return quest;
    }

    /// <summary>The pickups are saved with the board, so the reward is safe from this call on.</summary>
    internal void QuestLevelUp(Quest quest, int level)
    {
        if (_gridBehaviour.GetGameHex(quest.GridPos) is not { HexCoverData: { } tile } hex)
            return;

        if (_questMode.Value == QuestModes.Progressive)
        {
            foreach (CoverElement element in tile.Elements)
                hex.ChangeSectorLevel(element, 1);
        }

        int tiles = GetQuestRewardWithExtras(level);
        AnalyticsManager.Instance.TrackProductionComplete(tiles, level, quest.CoverType.ToString());
        _gridBehaviour.SpawnTilePickUp(hex.WorldPos, tiles, _gameManager.GetSessionPlayTime(), exactLocation: false);
    }

    protected override void OnWake()
    {
        base.OnWake();
        World world = Runtime.Current.World;
        _gameManager = world.Require<GameManager>();
        _gridBehaviour = world.Require<GridBehaviour>();
        _tilesHand = world.Require<TilesHand>();
        _tileGenerator = world.Require<TileGenerator>();
        _coversManager = world.Require<CoversManager>();
        _tutorialController = world.Require<TutorialController>();
        _targetsUI = world.Require<TargetsUI>();

        // Also while the feature is off: perks and boosters register then too.
        _gameManager.Session.Where(static session => session == null).Subscribe(_ => ForgetModifiers()).AddTo(_compositeDisposable);
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowGameState).AddTo(_compositeDisposable);
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_prodbuildings_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        SetMode(QuestManagerConfig.GetQuestMode());
        _gameManager.OnSessionPreparedAsObservable().Subscribe(Prepare).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnHexGridUpdatedAsObservable().Subscribe(_ => UpdateProgressNextOnAllQuests()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(OnTilePlaced).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Subscribe(removed => RemoveQuestAt(removed.HexCoord)).AddTo(_toggleCompositeDisposable);
        UpdateLevelProgressListsWithDiscount();
        SetStage(isAdded: true);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _targetsUI.AddLogicComponent(_targetsUiLogic);

        if (_gameManager.GameState.Value != GameStates.Game || _gameManager.Session.Value is not { } running)
            return;

        _gameManager.CancelGameHexManipulation(); // A pending tile would count as paid.
        Prepare(running);
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        SetStage(isAdded: false);
        _quests.Clear();
        _targetsUI.RemoveLogicComponent(_targetsUiLogic);
    }

    private void FollowGameState(GameStates state)
    {
        if (state is GameStates.LevelStart or GameStates.LevelEnd or GameStates.MainMenu)
            _quests.Clear();
        if (state == GameStates.Game && IsEnabled() && _quests.Count == 0)
            FindQuests(); // The player may carry on in a level that has ended.
        if (state == GameStates.LevelStart)
            ForgetModifiers();
    }

    private void ForgetModifiers()
    {
        _extraRewards.Clear();
        _progressDiscounts.Clear();
        if (IsEnabled())
            UpdateLevelProgressListsWithDiscount();
    }

    private void Prepare(Session session)
    {
        RestoreAccumulator(session);
        UpdateLevelProgressListsWithDiscount();
        FindQuests();
    }

    private void FindQuests()
    {
        _quests.Clear();
        foreach ((_, GameHex hex) in _gridBehaviour.GameHexes)
        {
            if (hex.HexCoverData?.HexQuestData is { } saved)
                TryToCreateQuestOnGameHex(hex, saved.StartProgress, saved.GlobalProgress);
        }
    }

    private void OnTilePlaced(GameHex hex)
    {
        if (hex.HexCoverData?.HexQuestData is { } data)
        {
            data.Unplaced = false;
            int fill = GetFillCount(hex, 0);
            TryToCreateQuestOnGameHex(hex, fill, fill);
        }

        foreach (Quest quest in _quests.ToArray())
            quest.ApplyProgress();
    }

    private void RemoveQuestAt(HexCoord gridPos)
    {
        if (_quests.FirstOrDefault(quest => quest.GridPos == gridPos) is { } erased)
            _quests.Remove(erased);
    }

    private void UpdateProgressNextOnAllQuests()
    {
        foreach (Quest quest in _quests)
            quest.Measure(_gridBehaviour);
    }
}
