using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.Bonuses.Handlers;

public sealed class GiveTilesOfTypeBonusHandler(GameManager gameManager, TileGenerator tileGenerator, GiveTilesOfTypeBonus bonus)
    : SolidTilesHandler(gameManager, tileGenerator, bonus.Count)
{
    protected override CoverTypes ChooseCover(Session session) => bonus.CoverType;
}
