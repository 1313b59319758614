using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Features.Production;

/// <summary>
/// Paying levels. All that a save keeps changes inside the placement: the building's level, its progress and the booked tiles. Only the
/// showing waits: for the blockers, then for the text over the building, after which the tiles fly.
/// </summary>
public sealed partial class ProductionSimpleManager : IMayBringTiles
{
    private const string Placement = "production_simple";

    private readonly ReactiveValue<ProductionSimple?> _rewardedProductionSimple = new();
    private readonly ReactiveValue<bool> _rewardInProgress = new();
    private readonly HashSet<Component> _rewardBlockers = [];
    private readonly List<Payout> _payouts = [];

    /// <summary>
    /// Publishes a building once for each level that it pays, and then null. While a blocker holds the rewards, it keeps the last building.
    /// </summary>
    public ReadOnlyReactiveValue<ProductionSimple?> RewardedProductionSimple => _rewardedProductionSimple;

    /// <summary>Some booked tiles have not begun to fly.</summary>
    public ReadOnlyReactiveValue<bool> RewardInProgress => _rewardInProgress;

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => RewardInProgress;

    /// <summary>The tiles that each level pays.</summary>
    public int GetProductionReward() => Config.GetRewards()[^1];

    /// <summary>Holds rewards back until the blocker is removed or the level is left.</summary>
    public void AddBlocker(Component blocker) => _rewardBlockers.Add(blocker);

    public void RemoveBlocker(Component blocker)
    {
        if (_rewardBlockers.Remove(blocker))
            ShowRewards();
    }

    /// <summary>Pays the levels that the board has reached. A feature that changes placed tiles calls it afterwards.</summary>
    public override void ApplyProduction()
    {
        foreach (ProductionSimple production in _buildings.ToArray())
        {
            if (production.LevelsDue > 0)
                BookReward(production);
            production.ApplyMeasured();
        }

        ShowRewards();
    }

    private void BookReward(ProductionSimple production)
    {
        if (_gridBehaviour.GetGameHex(production.GridPos) is not { HexCoverData: { } tile } hex)
            return;

        var payout = new Payout(production, production.LevelsDue, GetProductionReward());
        _payouts.Add(payout);
        _rewardInProgress.Value = true;
        _gameManager.Session.Value?.ChangeMovingResource(SessionResourceTypes.Tiles, payout.Tiles);
        for (int level = 0; level < payout.Levels; level++)
        {
            _rewardedProductionSimple.Value = null;
            _rewardedProductionSimple.Value = production;
        }

        foreach (CoverElement element in tile.Elements)
            hex.ChangeSectorLevel(element, payout.Levels);
    }

    private void ShowRewards()
    {
        if (_rewardBlockers.Count > 0)
            return;

        _rewardedProductionSimple.Value = null;
        foreach (Payout payout in _payouts.FindAll(static payout => !payout.IsShown))
        {
            payout.IsShown = true;
            if (Config.UITextItem is { } text)
                _uiTextManager.Show(text, payout.Production.WorldPos, item => item.SetData(payout.Tiles), () => Pay(payout, isFlying: true));
            else
                Pay(payout, isFlying: true);
        }
    }

    /// <summary>Lands all booked tiles at once.</summary>
    private void SettleRewards()
    {
        _rewardBlockers.Clear();
        _rewardedProductionSimple.Value = null;
        foreach (Payout payout in _payouts.ToArray())
            Pay(payout, isFlying: false);
    }

    /// <summary>Does nothing for a payout that was settled while its text was shown.</summary>
    private void Pay(Payout payout, bool isFlying)
    {
        if (!_payouts.Remove(payout))
            return;

        ProductionSimple production = payout.Production;
        for (int level = 0; level < payout.Levels; level++)
        {
            AnalyticsManager.Instance.TrackProductionComplete(
                production.ProductionUniqueId, payout.TilesPerLevel, production.CurRewardNum.Value, production.CoverType.ToString());
        }

        if (isFlying)
            _gameManager.LetTilesFly(_uiManager.UiWorldPosToViewPortPos(production.RewardPos), payout.Tiles, Placement);
        else
            _gameManager.AddTiles(payout.Tiles, Placement, withAnalytics: true);
        _rewardInProgress.Value = _payouts.Count > 0;
    }

    /// <summary>The tiles that one placement has earned from one building.</summary>
    private sealed class Payout(ProductionSimple production, int levels, int tilesPerLevel)
    {
        public ProductionSimple Production => production;
        public int Levels => levels;
        public int TilesPerLevel => tilesPerLevel;
        public int Tiles => levels * tilesPerLevel;
        public bool IsShown { get; set; }
    }
}
