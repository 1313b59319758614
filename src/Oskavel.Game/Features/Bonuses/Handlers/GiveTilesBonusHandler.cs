using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.Bonuses.Handlers;

public sealed class GiveTilesBonusHandler(GameManager gameManager, GiveTilesBonus bonus) : BaseBonusHandler
{
    public override void Use()
    {
        // AddTiles takes them out of the flying ones, where they must not replace those of another reward.
        gameManager.Session.Value?.ChangeMovingResource(SessionResourceTypes.Tiles, bonus.Count);
        gameManager.AddTiles(bonus.Count, Placement, withAnalytics: true);
    }
}
