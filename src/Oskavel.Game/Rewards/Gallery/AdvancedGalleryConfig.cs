using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Gallery.Lessons;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Tutorial;
using static Oskavel.Game.Core.QuendleExt;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>The pages of the gallery and the rooms of its previews. Remote settings replace the authored values.</summary>
public sealed class AdvancedGalleryConfig : ToggleManagerConfigBase
{
    /// <summary>False where the simple gallery is shown in its place.</summary>
    public static bool IsInUse => GetQuendleGameConfig().advanced_gallery_enabled == 1;

    public IReadOnlyList<AdvancedGalleryPageConfig> PageConfigs { get; set; } = [];

    /// <summary>In gems.</summary>
    public int RollPrice { get => Remote?.gallery_roll_price ?? field; set; }

    /// <summary>The popup that offers a landmark also shows its rarity and its biome.</summary>
    public bool UniquePopupUpdated { get => Remote?.unique_popup_updated.IsOn() ?? field; set; }

    /// <summary>The side of a preview's texture, in pixels.</summary>
    public int PreviewSize { get; set; } = 512;

    /// <summary>Units of the interface for one unit of the board, in the picture of a blueprint.</summary>
    public float HexWorldToUiFactor { get; set; } = 30;

    /// <summary>The icon of one hex in the picture of a blueprint.</summary>
    public string SuperTileSchemeIcon { get; set; } = "scheme-hex";

    [JsonIgnore]
    public ITemplate<AdvancedGalleryUniqueTileRenderRoom> UniqueTileRenderRoom { get; } =
        new Template<AdvancedGalleryUniqueTileRenderRoom>("Room of a landmark", static root => root.Add(new AdvancedGalleryUniqueTileRenderRoom(root)));

    [JsonIgnore]
    public ITemplate<AdvancedGallerySupertileRenderRoom> SuperTileRenderRoomPrefab { get; } =
        new Template<AdvancedGallerySupertileRenderRoom>("Room of a building", static root => root.Add(new AdvancedGallerySupertileRenderRoom(root)));

    [JsonIgnore]
    public ITemplate<AdvancedGalleryLifeRenderRoom> LifeRenderRoom { get; } =
        new Template<AdvancedGalleryLifeRenderRoom>("Room of a creature", static root => root.Add(new AdvancedGalleryLifeRenderRoom(root)));

    [JsonIgnore]
    public IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps { get; } =
        [StepTemplate.Of<AdvancedGalleryUniqueTutorialStep>(), StepTemplate.Of<AdvancedGalleryKitTutorialStep>()];

    public AdvancedGalleryPageConfig? GetPageConfig(GalleryPage pageType) => PageConfigs.FirstOrDefault(page => page.PageType == pageType);
}
