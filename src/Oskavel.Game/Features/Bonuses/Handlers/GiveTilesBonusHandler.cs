using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.Bonuses.Handlers;

public sealed class GiveTilesBonusHandler(GameManager gameManager, GiveTilesBonus bonus) : BaseBonusHandler
{
    public override void Use() => gameManager.GiveTiles(bonus.Count, Placement);
}
