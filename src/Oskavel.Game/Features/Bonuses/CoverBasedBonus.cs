using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>A gift of one cover, which its texts name.</summary>
public abstract class CoverBasedBonus(BonusTypes bonusType) : Bonus(bonusType)
{
    /// <summary>The authored <see cref="CoverType"/>.</summary>
    public CoverTypes Cover { get; set; }

    public override CoverTypes CoverType => Cover;

    public override string GetTitleText(BiomeTypes biomeType) => Localization.Format(Title, GetCoverName(biomeType));

    public override string GetDescriptionText(BiomeTypes biomeType, int count) =>
        Localization.Format(Description, count, GetCoverName(biomeType));
}
