using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Bonuses.Balance;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>Throws effects onto the board when a tile that has only its cover is placed.</summary>
public sealed class SolidTilePlaceModificatorBooster() : CountedBooster(BonusTypes.SolidTilePlaceModificatorBooster)
{
    /// <summary>One record for each pick.</summary>
    public List<SolidTilePlacedBoosterSettings> ThrowingSettings { get; set; } = [];

    public override int GetMaxCount() => ThrowingSettings.Count;

    public override string GetDescriptionText(BiomeTypes biomeType, int count) => Localization.Format(Description, GetCoverName(biomeType));

    public override string GetAnalyticsName() => $"solid_tile_{CoverType}_placed_modificator_{Count}";

    public override void ApplyBalance(BonusBalanceBase balance)
    {
        base.ApplyBalance(balance);
        if (balance is SolidTilePlaceModificatorBoosterBalanceData own)
            ThrowingSettings = own.Effects;
    }
}

public sealed class SolidTilePlaceModificatorBoosterBalanceData()
    : CoverBonusBalanceBase(BonusTypes.SolidTilePlaceModificatorBooster)
{
    public List<SolidTilePlacedBoosterSettings> Effects { get; set; } = [];
}
