using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Freezes tiles that join the hand. The bonus is the chance in percent.</summary>
public sealed class RotationBlockBoosterHandler(RotationBlockBooster booster) : BaseBoosterHandler<RotationBlockBooster>(booster)
{
    public override int GetBonus() => (int)MathF.Round(Booster.Count * UsedCount * 100);

    public override string GetDescriptionText(BiomeTypes biomeType) => GetDescriptionText(biomeType, GetBonus());
}
