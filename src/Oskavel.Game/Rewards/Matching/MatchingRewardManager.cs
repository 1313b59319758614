using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>
/// Pays tiles for a placement by the number of its matching sides, and says beforehand what the pending tile would pay. Normally
/// every tile can earn them. In matching-tile mode only the special tiles do that this manager deals.
/// </summary>
public sealed partial class MatchingRewardManager : ToggleManagerBase<MatchingRewardManagerConfig>
{
    private readonly ReactiveValue<MatchingRewardResult?> _rewardResult = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private BoosterManager _boosterManager = null!;
    [Peer] private TileGenerator _tileGenerator = null!;

    /// <summary>What the pending tile would pay. Null without one, and for a tile that can't earn the reward.</summary>
    public ReadOnlyReactiveValue<MatchingRewardResult?> RewardResult => _rewardResult;

    /// <summary>The part of every reward that doesn't depend on the matching sides.</summary>
    public int GuaranteedReward => Config.IsMatchingTileModeEnabled ? Config.BaseMatchingReward : 0;

    /// <summary>The places of the neighbours whose covers match, in the order of the connections.</summary>
    public static List<HexCoord> GetMatchingPositions(IEnumerable<HexConnection> connections) =>
        [.. connections.Where(static connection => connection.IsNeighbourHasSameCover).Select(static connection => connection.NeighborGameHex.GridPos)];

    /// <summary>Whether the tile at a place is of a type that can earn the reward.</summary>
    public bool IsRewardAvailable(HexCoord coord)
    {
        CoverRarityTypes? tileType = _gridBehaviour.GetGameHex(coord)?.HexCoverData?.TileType;
        return Config.IsMatchingTileModeEnabled ? tileType == CoverRarityTypes.MatchingReward : tileType != CoverRarityTypes.SuperPart;
    }

    /// <summary>The tiles that so many matching sides pay.</summary>
    public int CalculateRewardAmount(int connectionsCount) =>
        GuaranteedReward + (Config.GetRewards().FirstOrDefault(row => row.Connections == connectionsCount)?.Reward ?? 0);

    /// <summary>What a booster adds when all sides match. The booster pays it; here it is only shown.</summary>
    public int GetBonusReward(int connectionsCount) =>
        connectionsCount > 5 ? _boosterManager.GetBonusHandler<MatchingRewardBoosterHandler>()?.GetBonus() ?? 0 : 0;

    protected override void OnWake()
    {
        base.OnWake();
        MatchingRewardLooks.View.Create(Object).Init(this);

        // Also while the feature is off: the count is saved with every level.
        _gameManager.Session.Subscribe(FollowSession).AddTo(_compositeDisposable);
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_matching_reward_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _tileGenerator.AddStage(Generate, chargeFunc: null, TileGeneratorStageTypes.Features, FeatureTypes.MatchingReward);

        // The board publishes a new result after each turn of the pending tile too.
        _gridBehaviour.ConnectionResult.Subscribe(ProcessConnectionResult).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnConnectionResultsAsObservable().Subscribe(Pay).AddTo(_toggleCompositeDisposable);
        _tutorialController.AddSteps(Config.TutorialSteps).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        _tileGenerator.RemoveStage(Generate, FeatureTypes.MatchingReward);
        base.OnManagerDisabled();
        _rewardResult.Value = null;
    }

    private void ProcessConnectionResult(ConnectionResult? result) =>
        _rewardResult.Value = result == null || !IsRewardAvailable(result.OriginHexCoord)
            ? null
            : new MatchingRewardResult(
                result.OriginHexCoord,
                CalculateRewardAmount(result.MatchingCount),
                Config.BaseMatchingReward,
                GetBonusReward(result.MatchingCount),
                GetMatchingPositions(result.HexConnections));

    private void Pay(ConnectionResult result)
    {
        if (IsRewardAvailable(result.OriginHexCoord) && CalculateRewardAmount(result.MatchingCount) is > 0 and int tiles)
            _gameManager.AddTilesInWorldPos(result.OriginHexCoord.WorldPosition(), tiles, GetManagerId(), result.MatchingCount);
    }

    /// <summary>What a pending tile would pay, in tiles.</summary>
    /// <param name="BaseReward">The configured base reward. It is a part of the amount only in matching-tile mode.</param>
    /// <param name="BonusReward">What a booster pays on top of the amount.</param>
    /// <param name="MatchedPositions">The neighbours across the matching sides.</param>
    public sealed record MatchingRewardResult(
        HexCoord HexCoord, int RewardAmount, int BaseReward, int BonusReward, IReadOnlyList<HexCoord> MatchedPositions);
}
