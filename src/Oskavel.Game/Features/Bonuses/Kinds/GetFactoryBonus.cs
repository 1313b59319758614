using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.Kinds;

/// <summary>The building of a quest, as a tile that has only its cover, at the head of the hand.</summary>
public sealed class GetFactoryBonus() : Bonus(BonusTypes.GiveFactory)
{
    public override string GetDescriptionText(BiomeTypes biomeType) => Localization.Format(Description, GetCoverName(biomeType));

    public override string GetAnalyticsName() => "factory";
}

public sealed class GetFactoryBonusBalanceBalanceData() : CoverBonusBalanceBase(BonusTypes.GiveFactory);
