using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Production.Goal;
using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Production;

/// <summary>Production buildings: each watches the area of its cover, and rises a level and pays tiles whenever that has grown enough.</summary>
public sealed partial class ProductionSimpleManager : BuildingManagerBase<ProductionSimpleMangerConfig, ProductionSimple>, IGoalKindSource
{
    private static readonly GoalKind IncomeGoal =
        GoalKind.Of<GetProductionIncomeGoal>(GoalType.GetProductionIncome, static (item, goal) => new GetProductionIncomeGoalItemLogic(item, goal));

    [Peer] private UIManager _uiManager = null!;
    [Peer] private UITextManager _uiTextManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private TargetsUI _targetsUI = null!;

    public ProductionSimpleManager() => _generationChanceAccumulator = new GenerationChanceAccumulator(GetManagerId());

    /// <summary>The buildings on the board, in the order in which they were placed.</summary>
    public IReadOnlyReactiveList<ProductionSimple> Productions => _buildings;

    public GoalKind GoalKind => IncomeGoal;

    /// <summary>False also while the feature is hibernated: no building would come.</summary>
    public bool IsGoalOn => IsEnabled() && !Config.IsFeatureHibernated;

    /// <summary>Whether building tiles can come into the hand, so that a booster for them is of use.</summary>
    public bool AreTilesDealt => IsEnabled() && !Config.IsFeatureHibernated && !IsGenerationDisabled;

    public int GetProductionsCount(CoverTypes coverType) => _buildings.Count(production => production.CoverType == coverType);

    protected override IReadOnlyList<int> GetLevelTargets() => Config.GetProductionSimpleLevelProgress();

    protected override ProductionSimple CreateBuilding(GameHex gameHex, HexQuestData quest) => new(gameHex, quest, GetProductionReward());

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_prod_simple_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.OnBeforeGameStateChangedAsObservable().Subscribe(_ => SettleRewards()).AddTo(_toggleCompositeDisposable);
        AddStage(chargeFunc: null);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _targetsUI.AddLogicComponent(new ProductionTileTargetUiLogic(this, _gridBehaviour)).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        if (IsDestroyed)
            return;

        RemoveStage();
        _generationDisabled.Value = false;
        SettleRewards();
    }
}
