using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.Boosters;

/// <summary>The boosters of the running level. Features ask it how much a reward is boosted; asking allocates nothing.</summary>
public sealed partial class BoosterManager : Component
{
    private readonly ReactiveMap<int, BaseBoosterHandler> _activeBoosters = new();
    private readonly ReactiveValue<float> _uselessTileBoost = new();
    private readonly EventStream<BaseBoosterHandler> _onBoosterAdded = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private Session? _session;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private QuestManager _questManager = null!;
    [Peer] private ProductionSimpleManager _productionSimpleManager = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private UIManager _uiManager = null!;

    /// <summary>By their ids, in the order in which they came. A booster that has lost all its uses stays, and adds nothing.</summary>
    public IReadOnlyReactiveMap<int, BaseBoosterHandler> ActiveBoosters => _activeBoosters;

    /// <summary>How likely a tile that fits nowhere is, from 0 to 1.</summary>
    public ReadOnlyReactiveValue<float> UselessTileBoost => _uselessTileBoost;

    /// <summary>A booster that is new, or has another value than before.</summary>
    public Observable<BaseBoosterHandler> OnBoosterAdded() => _onBoosterAdded;

    /// <summary>Activates a booster, or publishes that its uses have changed. A record without uses activates nothing.</summary>
    /// <param name="info">The caller's own record, the same object at every call.</param>
    public void AddBooster(Booster booster, BonusInfo info)
    {
        if (_activeBoosters.TryGetValue(booster.Id, out BaseBoosterHandler? handler))
        {
            handler.Share(info);
        }
        else if (info.UsedCount > 0)
        {
            handler = CreateHandler(booster);
            handler.Share(info);
            handler.Activate();
            _activeBoosters.Add(booster.Id, handler);
        }
        else
        {
            return;
        }

        handler.Update();
        UpdateUselessTileBoost();
        _onBoosterAdded.Raise(handler);
    }

    /// <summary>The booster of a kind that came first; null when there is no such booster.</summary>
    /// <param name="coverType">Null for any cover.</param>
    public T? GetBonusHandler<T>(CoverTypes? coverType = null)
        where T : BaseBoosterHandler
    {
        foreach ((_, BaseBoosterHandler handler) in _activeBoosters)
        {
            if (handler is T found && (coverType == null || handler.CoverType == coverType))
                return found;
        }

        return null;
    }

    /// <summary>What a kind of booster adds; 0 without one.</summary>
    /// <param name="coverType">Null for any cover.</param>
    public int GetBonusValue<T>(CoverTypes? coverType = null)
        where T : BaseBoosterHandler =>
        GetBonusHandler<T>(coverType)?.GetBonus() ?? 0;

    /// <summary>The stars that a matching edge earns for each of its two tiles that belongs to a completed super tile.</summary>
    public int CheckForSuperTileRewardBonus(HexConnection connection)
    {
        int bonus = GetBonusValue<SuperTileRewardBoosterHandler>();
        return bonus < 1 || !connection.IsNeighbourHasSameCover ? 0 : BonusOf(connection.MyGameHex) + BonusOf(connection.NeighborGameHex);

        int BonusOf(GameHex hex) => _superTilesManager.GetSuperTileInWorldCoord(hex.GridPos)?.Model.IsCompleted.Value == true ? bonus : 0;
    }

    protected override void OnWake()
    {
        // Subscribed before any manager starts, so that the last level's boosters are gone before the other subscribers get the new session.
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
        _tilesHand.OnBeforeTileAddedToTailAsObservable().Subscribe(CheckForRotationDisableBooster).AddTo(_compositeDisposable);
        var coverWaveManager = Runtime.Current.World.Require<CoverWaveManager>();
        coverWaveManager.Waves.Added.Subscribe(added => BookCoverWaveBonus(added.Value)).AddTo(_compositeDisposable);
        coverWaveManager.OnWaveCollected.Subscribe(CheckCoverWaveBonus).AddTo(_compositeDisposable);
        _superTilesManager.OnSuperTileCompletionAsObservable()
            .Subscribe(_ => CheckForSuperTilesCompleteTilesRewardBonus())
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _compositeDisposable.Dispose();
        _sessionCompositeDisposable.Dispose();
        _activeBoosters.Dispose();
    }

    private void FollowSession(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        _activeBoosters.Clear();
        _session = session;
        _uselessTileBoost.Value = 0;
        RestoreFreeze(session?.GetCustomData());
        if (session == null)
            return;

        session.Turn.Subscribe(_ => UpdateUselessTileBoost()).AddTo(_sessionCompositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(CheckTilePlaceBonus).AddTo(_sessionCompositeDisposable);
        _gridBehaviour.ConnectionResult.Subscribe(PreviewMatchingRewardBonus).AddTo(_sessionCompositeDisposable);
        _gridBehaviour.OnConnectionResultsAsObservable()
            .Subscribe(result => CheckTileConnectionBonuses(session, result))
            .AddTo(_sessionCompositeDisposable);
        _productionSimpleManager.RewardedProductionSimple.Subscribe(CheckProductionSimpleBonus).AddTo(_sessionCompositeDisposable);
    }

    private void UpdateUselessTileBoost()
    {
        if (_session != null && GetBonusHandler<UselessTileBoosterHandler>() is { } handler)
            _uselessTileBoost.Value = handler.GetValueByTurn(_session.Turn.Value) / 100;
    }

    private BaseBoosterHandler CreateHandler(Booster booster) => booster switch
    {
        TileCountBooster kind => new TileCountBoosterHandler(kind),
        KeyDiscountBooster kind => new KeyDiscountBoosterHandler(kind),
        FactoryRewardBooster kind => new FactoryRewardBoosterHandler(kind),
        FeaturedRewardBooster kind => new FeaturedRewardBoosterHandler(kind),
        ProductionBuildingRewardBooster kind => new ProductionBuildingRewardBoosterHandler(kind, _questManager),
        ProductionSimpleRewardBooster kind => new ProductionSimpleRewardBoosterHandler(kind),
        ProductionBuildingProgressBooster kind => new ProductionBuildingProdProgressBoosterHandler(kind, _questManager),
        ProductionSimpleProgressBooster kind => new ProductionSimpleProdProgressBoosterHandler(kind, _productionSimpleManager),
        SuperTileCompleteTilesRewardBooster kind => new SuperTileCompleteTilesRewardBoosterHandler(kind),
        MatchingRewardBooster kind => new MatchingRewardBoosterHandler(kind),
        BonusIndicatorDiscountBooster kind => new BonusIndicatorDiscountBoosterHandler(kind),
        CoverWaveRewardBooster kind => new CoverWaveRewardBoosterHandler(kind),
        RollChanceBooster kind => new RollChanceBoosterHandler(kind),
        StarRewardBooster kind => new StarRewardBoosterHandler(kind),
        SuperTileRewardBooster kind => new SuperTileRewardBoosterHandler(kind),
        SolidTilePlaceModificatorBooster kind => new SolidTilePlaceModificatorBoosterHandler(kind),
        RotationBlockBooster kind => new RotationBlockBoosterHandler(kind),
        UselessTileBooster kind => new UselessTileBoosterHandler(kind),
        _ => throw new ArgumentOutOfRangeException(nameof(booster), booster, "This kind of booster has no handler."),
    };
}
