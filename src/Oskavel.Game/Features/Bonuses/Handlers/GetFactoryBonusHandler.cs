using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.Bonuses.Handlers;

public sealed class GetFactoryBonusHandler(GameManager gameManager, QuestManager questManager, GetFactoryBonus bonus) : BaseBonusHandler
{
    public override void Use() => gameManager.GiveTileToHead(questManager.GenerateForcedByCoverType(bonus.CoverType), Placement);
}
