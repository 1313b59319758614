using Oskavel.Game.Features.Boosters;

namespace Oskavel.Game.Features.Bonuses.Handlers;

/// <summary>Activates a booster, or lets the active one read its record anew.</summary>
public sealed class BoosterBonusHandler(BoosterManager boosterManager, BonusInfo info, Booster booster) : BaseBonusHandler
{
    public override void Use() => boosterManager.AddBooster(booster, info);
}
