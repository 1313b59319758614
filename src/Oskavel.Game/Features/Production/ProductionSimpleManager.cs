using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Production.Goal;
using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Production;

/// <summary>Production buildings: each watches the area of its cover, and rises a level and pays tiles whenever that has grown enough.</summary>
public sealed partial class ProductionSimpleManager : ToggleManagerBase<ProductionSimpleMangerConfig>, IGoalKindSource
{
    private static readonly GoalKind IncomeGoal =
        GoalKind.Of<GetProductionIncomeGoal>(GoalType.GetProductionIncome, static (item, goal) => new GetProductionIncomeGoalItemLogic(item, goal));

    private readonly ReactiveList<ProductionSimple> _productions = new();
    private readonly List<IProdProgressDiscount> _progressDiscounts = [];
    private IReadOnlyList<int> _defaultLevelProgression = [];
    private GameManager _gameManager = null!;
    private GridBehaviour _gridBehaviour = null!;
    private TilesHand _tilesHand = null!;
    private TileGenerator _tileGenerator = null!;
    private CoversManager _coversManager = null!;
    private UIManager _uiManager = null!;
    private UITextManager _uiTextManager = null!;
    private TutorialController _tutorialController = null!;
    private TargetsUI _targetsUI = null!;

    public ProductionSimpleManager() => _generationChanceAccumulator = new GenerationChanceAccumulator(GetManagerId());

    /// <summary>The buildings on the board, in the order in which they were placed.</summary>
    public IReadOnlyReactiveList<ProductionSimple> Productions => _productions;

    /// <summary>Null also while the feature is hibernated: no building would come.</summary>
    public GoalKind? GoalKind => IsEnabled() && !Config.IsFeatureHibernated ? IncomeGoal : null;

    public int GetProductionsCount(CoverTypes coverType) => _productions.Count(production => production.CoverType == coverType);

    /// <summary>The triangles of the area at a side of a tile.</summary>
    public int GetFillCount(GameHex gameHex, int sectorIndex) => _gridBehaviour.GetArea(gameHex, sectorIndex)?.Size ?? 0;

    /// <summary>Makes a building of a placed tile. Returns null for a tile without quest data.</summary>
    /// <param name="initProgress">The size of its area from which progress counts.</param>
    public ProductionSimple? TryToCreateProductionSimpleOnGameHex(GameHex? gameHex, int initProgress, int totalProgress)
    {
        if (gameHex?.HexCoverData?.HexQuestData is not { } quest)
            return null;

        (quest.StartProgress, quest.GlobalProgress) = (initProgress, totalProgress);
        var production = new ProductionSimple(gameHex, quest, GetProductionReward());
        production.Begin(_gridBehaviour, _defaultLevelProgression);
        _productions.Add(production);
        return production;
    }

    /// <summary>Registers a discount until the next level starts. Registering it again, as an interrupted load does, changes nothing.</summary>
    public void AddProgressDiscount(IProdProgressDiscount discount)
    {
        if (_progressDiscounts.Contains(discount))
            return;

        _progressDiscounts.Add(discount);
        UpdateLevelProgressListsWithDiscount();
    }

    /// <summary>Works the targets out anew, after a registered discount has changed.</summary>
    public void UpdateLevelProgressListsWithDiscount()
    {
        _defaultLevelProgression = BuildingRules.Discount(Config.GetProductionSimpleLevelProgress(), _progressDiscounts);
        foreach (ProductionSimple production in _productions)
            production.UpdateLevelProgressList(_defaultLevelProgression);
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
        _uiManager = world.Require<UIManager>();
        _uiTextManager = world.Require<UITextManager>();
        _tutorialController = world.Require<TutorialController>();
        _targetsUI = world.Require<TargetsUI>();

        // Also while the feature is off: discounts can be registered then.
        _gameManager.OnAfterGameStateChangedAsObservable().Subscribe(FollowGameState).AddTo(_compositeDisposable);
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_prod_simple_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.OnSessionPreparedAsObservable().Subscribe(Prepare).AddTo(_toggleCompositeDisposable);
        _gameManager.OnBeforeGameStateChangedAsObservable().Subscribe(_ => SettleRewards()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnHexGridUpdatedAsObservable().Subscribe(_ => UpdateProgressNext()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(OnTilePlaced).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Subscribe(OnTileRemoved).AddTo(_toggleCompositeDisposable);
        UpdateLevelProgressListsWithDiscount();
        AddStage(chargeFunc: null);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _targetsUI.AddLogicComponent(new ProductionTileTargetUiLogic(this, _gridBehaviour)).AddTo(_toggleCompositeDisposable);

        if (_gameManager is { GameState.Value: GameStates.Game, Session.Value: { } running })
        {
            _gameManager.CancelGameHexManipulation(); // A pending tile would count as applied, and never pay.
            Prepare(running);
        }
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        if (IsDestroyed)
            return;

        RemoveStage();
        _generationDisabled.Value = false;
        SettleRewards();
        _productions.Clear();
    }

    private void FollowGameState(GameStates state)
    {
        if (state is GameStates.LevelStart or GameStates.LevelEnd or GameStates.MainMenu)
            _productions.Clear();
        if (state == GameStates.Game && IsEnabled() && _productions.Count == 0)
            FindProductions(); // The player may carry on in a level that has ended.
        if (state != GameStates.LevelStart)
            return;

        _progressDiscounts.Clear();
        UpdateLevelProgressListsWithDiscount();
    }

    private void Prepare(Session session)
    {
        FindProductions();
        RestoreSpawnState(session.GetCustomData());
    }

    private void FindProductions()
    {
        foreach ((_, GameHex hex) in _gridBehaviour.GameHexes)
        {
            if (hex.HexCoverData?.HexQuestData is { } quest)
                TryToCreateProductionSimpleOnGameHex(hex, quest.StartProgress, quest.GlobalProgress);
        }
    }

    private void OnTilePlaced(GameHex hex)
    {
        if (hex.HexCoverData?.HexQuestData is { } quest)
        {
            quest.Unplaced = false;
            int start = GetFillCount(hex, 0);
            TryToCreateProductionSimpleOnGameHex(hex, start, start);
        }

        ApplyProduction();
    }

    private void OnTileRemoved(GameHexEraseData removed)
    {
        if (_productions.FirstOrDefault(production => production.GridPos == removed.HexCoord) is { } erased)
            _productions.Remove(erased);
    }

    private void UpdateProgressNext()
    {
        foreach (ProductionSimple production in _productions)
            production.Measure(_gridBehaviour);
    }
}
