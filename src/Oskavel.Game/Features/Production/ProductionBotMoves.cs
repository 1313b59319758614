/*
 * Writes the levels of the production buildings into the report after each placed tile, until the
 * given subscriptions are disposed.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.DevTools.Tools.Autoplay;
using R3;

namespace Oskavel.Game.Features.Production;

/// <summary>Reports the level of each building. The bot places production tiles like any other.</summary>
public sealed class ProductionBotMoves : BotMoves
{
    public override void Record(LevelReport report, CompositeDisposable subscriptions)
    {
        var manager = Runtime.Current.World.Require<ProductionSimpleManager>();
        Runtime.Current.World.Require<GridBehaviour>().OnAfterGameHexPlaced.Subscribe(_ =>
        {
            // Cleared first, so that the list holds one level per building as of the latest
            // placement and no history.
            report.ProductionLevels.Clear();
            report.ProductionLevels.AddRange(manager.Productions.Select(static production => production.CurRewardNum.Value));
        }).AddTo(subscriptions);
    }
}
