using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.Bonuses.Handlers;

public sealed class GiveScoreBonusHandler(GameManager gameManager, GiveScoreBonus bonus) : BaseBonusHandler
{
    public override void Use() => gameManager.AddScoreInVpPos(ScreenCenter, bonus.Count);
}
