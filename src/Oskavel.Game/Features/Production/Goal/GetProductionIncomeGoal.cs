/*
 * Counts the tiles that production buildings pay towards a goal. Once activated, it adds a
 * building's income whenever the manager publishes that building as rewarded. The forecast for the
 * pending tile uses the same income per level, so preview and progress agree.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Goals;
using R3;

namespace Oskavel.Game.Features.Production.Goal;

/// <summary>Earn so many tiles from production buildings.</summary>
public sealed class GetProductionIncomeGoal : BaseGoal
{
    private readonly ProductionSimpleManager _productionSimpleManager = Runtime.Current.World.Require<ProductionSimpleManager>();
    private readonly BoosterManager _boosterManager = Runtime.Current.World.Require<BoosterManager>();
    private readonly GridBehaviour _gridBehaviour = Runtime.Current.World.Require<GridBehaviour>();

    public override void Activate(Session session)
    {
        // Null means that no building is being rewarded, and adds nothing.
        _productionSimpleManager.RewardedProductionSimple.WhereNotNull()
            .Subscribe(production => SetProgress(CurrentProgress.Value + GetIncome(production)))
            .AddTo(_compositeDisposable);
        UpdateCompletion();
    }

    /// <summary>The tiles that the pending tile would make the buildings pay.</summary>
    public int GetPendingIncome() => _productionSimpleManager.Productions.Sum(production => production.LevelsDue * GetIncome(production));

    /// <summary>
    /// The neighbour must reach the area of a building with the same cover; a finished goal accepts
    /// nothing.
    /// </summary>
    public override bool CanContributeIn(CoverTypes coverType, HexCoord gridPos, GameHex neighborHex, bool matched) =>
        !IsComplete.Value
        && _productionSimpleManager.Productions.Any(production => production.CoverType == coverType && Reaches(production, neighborHex));

    /// <summary>
    /// The income of one level. With a reward of 3, a bonus of 1 and two levels due, the forecast
    /// is 8.
    /// </summary>
    private int GetIncome(ProductionSimple production) =>
        _productionSimpleManager.GetProductionReward() + _boosterManager.GetBonusValue<ProductionSimpleRewardBoosterHandler>(production.CoverType);

    /// <summary>
    /// Triangle 0 of the building's tile leads to its area. One shared triangle is enough; without
    /// a cell or an area there is no reach.
    /// </summary>
    private bool Reaches(ProductionSimple production, GameHex hex)
    {
        if (!_gridBehaviour.TryGetTriCell(production.GridPos.GetTriGridPos(0), out TriCell cell) || cell.Area is not { } area)
            return false;

        foreach (TriTile triangle in hex.GridPos.GetTriangles())
        {
            if (area.TriTiles.Contains(triangle))
                return true;
        }

        return false;
    }
}
