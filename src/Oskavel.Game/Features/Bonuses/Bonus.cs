using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Bonuses.Balance;
using Oskavel.Game.Features.Bonuses.Views;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>A gift that the player can pick. It is authored in <see cref="BonusManagerConfig"/> and shared by all levels.</summary>
[JsonConverter(typeof(BonusConverter))]
public abstract class Bonus(BonusTypes bonusType) : IWeighedElement, IBonusInfo
{
    [JsonProperty]
    public BonusTypes BonusType { get; } = bonusType;

    public BonusImageRecipe? Image { get; set; }

    /// <summary>Null where the Contemporary skin shows <see cref="Image"/> too.</summary>
    public BonusImageRecipe? ImageContemporary { get; set; }

    /// <summary>The code of a text.</summary>
    public string Title { get; set; } = $"bonus_{bonusType}_title";

    /// <summary>The code of a text, whose placeholders differ by kind.</summary>
    public string Description { get; set; } = $"bonus_{bonusType}_description";

    public bool IsAdsBonus { get; set; }

    /// <summary>The advertisement place that is reported when an advertisement bonus is offered.</summary>
    public string AdPlace { get; set; } = "";

    public bool HasUi { get; set; } = true;

    public float Weight { get; set; }

    /// <summary>How often it can be taken in one level; negative for no limit.</summary>
    public int MaxCount { get; set; } = -1;

    /// <summary>The cover that it is for, if its kind has one. Those of one kind for different covers are different bonuses.</summary>
    [JsonProperty("Cover")]
    public CoverTypes CoverType { get; set; }

    /// <summary>The number of its kind plus that of its cover. Saved levels hold it.</summary>
    public int Id => (int)BonusType + (int)CoverType;

    public ITemplate<BonusImage>? BonusImageTemplate => Image?.Template;

    public ITemplate<BonusImage>? BonusImageTemplateContemporary => (ImageContemporary ?? Image)?.Template;

    public bool IsAds => IsAdsBonus;

    /// <summary>What one pick gives, as its description names it.</summary>
    public virtual int AmountPerUse => 0;

    public float GetWeight() => Weight;

    public virtual int GetMaxCount() => MaxCount;

    public string GetTitleText(BiomeTypes biomeType) =>
        CoverType == CoverTypes.None ? Localization.LocalizeCode(Title) : Localization.Format(Title, GetCoverName(biomeType));

    public virtual string GetDescriptionText(BiomeTypes biomeType) => GetDescriptionText(biomeType, AmountPerUse);

    public virtual string GetDescriptionText(BiomeTypes biomeType, int count) =>
        CoverType == CoverTypes.None ? Localization.Format(Description, count) : Localization.Format(Description, count, GetCoverName(biomeType));

    public abstract string GetAnalyticsName();

    /// <summary>Takes the weight and the limit from any record, and the parameters of its kind only from a record of that kind.</summary>
    public virtual void ApplyBalance(BonusBalanceBase balance) => (MaxCount, Weight) = (balance.MaxCount, balance.Weight);

    public override string ToString() => $"{BonusType} (id: {Id})" + (CoverType == CoverTypes.None ? "" : $" for [{CoverType}]");

    protected string GetCoverName(BiomeTypes biomeType) =>
        Localization.LocalizeCode(ConfigAssets.Get<CoverTypesConfig>().GetNameKey(biomeType, CoverType));
}
