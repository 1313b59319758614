using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.Bonuses.Views;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>What a view needs to show a bonus on offer or a running booster. <see cref="BonusLooks.ShowBonus"/> draws its picture.</summary>
public interface IBonusInfo
{
    ITemplate<BonusImage>? BonusImageTemplate { get; }

    ITemplate<BonusImage>? BonusImageTemplateContemporary { get; }

    /// <summary>CoverTypes.None when it is not bound to a cover.</summary>
    CoverTypes CoverType { get; }

    /// <summary>Whether it counts against the limit of advertisement bonuses in an offer.</summary>
    bool IsAds { get; }

    /// <summary>Whether the views of boosters and level rules show it.</summary>
    bool HasUi { get; }

    string GetTitleText(BiomeTypes biomeType);

    string GetDescriptionText(BiomeTypes biomeType);
}
