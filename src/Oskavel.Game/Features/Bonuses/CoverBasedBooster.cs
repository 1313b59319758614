using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>A booster for one cover, which its texts name. Those of one kind for different covers are different boosters.</summary>
public abstract class CoverBasedBooster(BonusTypes bonusType) : Booster(bonusType)
{
    /// <summary>The authored <see cref="CoverType"/>.</summary>
    public CoverTypes Cover { get; set; }

    public override CoverTypes CoverType => Cover;

    public override string GetTitleText(BiomeTypes biomeType) => Localization.Format(Title, GetCoverName(biomeType));

    public override string GetDescriptionText(BiomeTypes biomeType, int count) =>
        Localization.Format(Description, count, GetCoverName(biomeType));

    public override string ToString() => $"{base.ToString()} for [{CoverType}]";
}
