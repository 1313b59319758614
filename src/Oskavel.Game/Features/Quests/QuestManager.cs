using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests.Views;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Quests;

/// <summary>
/// Quests are the other kind of production building: without a limit on their number, they pay more with each level, and throw their
/// tiles onto the board as pickups. Every tile with quest data counts, so with productions on as well each building pays twice.
/// </summary>
public sealed partial class QuestManager : BuildingManagerBase<QuestManagerConfig, Quest>
{
    private readonly ReactiveValue<QuestModes> _questMode = new();
    private readonly ReactiveValue<int> _linearLevel = new();
    private readonly List<IExtraReward> _extraRewards = [];
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private TargetsUI _targetsUI = null!;

    public QuestManager() => _accumulator = new GenerationChanceAccumulator(GetManagerId());

    /// <summary>The quests on the board, in the order in which they were placed.</summary>
    public IReadOnlyReactiveList<Quest> Quests => _buildings;

    public int ActiveQuestCount => _buildings.Count;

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

    /// <summary>The tiles for completing a level, without the extra rewards.</summary>
    public int GetQuestReward(int level) => Config.GetRewards()[Math.Clamp(level, 0, Config.GetRewards().Count - 1)];

    public int GetQuestRewardWithExtras(int level) => GetQuestReward(level) + _extraRewards.Sum(static source => source.GetBonus());

    public override void ApplyProduction()
    {
        foreach (Quest quest in _buildings.ToArray())
            quest.ApplyProgress();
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

    protected override IReadOnlyList<int> GetLevelTargets() => Config.GetQuestLevelProgress();

    protected override Quest CreateBuilding(GameHex gameHex, HexQuestData quest) => new(this, gameHex, quest);

    protected override void ForgetModifiers()
    {
        _extraRewards.Clear();
        base.ForgetModifiers();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _gameManager.Session.Where(static session => session == null).Subscribe(_ => ForgetModifiers()).AddTo(_compositeDisposable);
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
        SetStage(isAdded: true);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
        _targetsUI.AddLogicComponent(new QuestsTargetsUiLogic(this)).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        SetStage(isAdded: false);
    }
}
