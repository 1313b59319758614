using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.Kinds;

/// <summary>A factory of a cover. Balance records may name it, but it is never offered.</summary>
public sealed class GetFactoryBonus() : Bonus(BonusTypes.GiveFactory)
{
    public override string GetDescriptionText(BiomeTypes biomeType) => Localization.Format(Description, GetCoverName(biomeType));

    public override string GetAnalyticsName() => "factory";
}

public sealed class GetFactoryBonusBalanceBalanceData() : CoverBonusBalanceBase(BonusTypes.GiveFactory);
