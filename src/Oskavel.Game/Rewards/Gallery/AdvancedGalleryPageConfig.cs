using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Rewards.Gallery.Pages;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>The texts of one page of the gallery, as text codes, and which controls it has.</summary>
public sealed record AdvancedGalleryPageConfig
{
    public GalleryPage PageType { get; init; }

    public string TabButtonLocalisationKey { get; init; } = "";
    public string TabHeaderLocalisationKey { get; init; } = "";

    /// <summary>Shown when the filters let no item through.</summary>
    public string TextNoFiltersLocalisationKey { get; init; } = "";

    /// <summary>The tooltip of the header.</summary>
    public string TextInfoButton { get; init; } = "";

    public bool HasUnlockFilter { get; init; }
    public bool HasRollButton { get; init; }
    public bool HasCoverTypeFilter { get; init; }
    public bool HasRarityFilter { get; init; }

    [JsonIgnore]
    public ITemplate<AdvancedGalleryPageView>? PageViewPrefab => PageType switch
    {
        GalleryPage.UniqueTiles => new UITemplate<AdvancedGalleryUniqueTilesPageView>(),
        GalleryPage.SuperTile => new UITemplate<AdvancedGallerySuperTilesPageView>(),
        GalleryPage.Life => new UITemplate<AdvancedGalleryLifePageView>(),
        GalleryPage.Collections => new UITemplate<AdvancedGalleryCollectionsPageView>(),
        _ => null,
    };
}
