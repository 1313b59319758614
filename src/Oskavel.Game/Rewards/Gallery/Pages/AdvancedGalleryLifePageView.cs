/*
 * Tells the base page which creatures to list, how to build a card with its render room, and which
 * filters apply; the base does the making, scrolling and dealing of textures.
 */
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>The creatures of a biome.</summary>
public sealed class AdvancedGalleryLifePageView : AdvancedGalleryTypedPage<LifeConfig>
{
    protected override RenderTexturePool RenderTexturePool => Gallery.LifeTilesRenderTexturesPool;

    /// <summary>
    /// Three cards are made as soon as a biome is selected, and the rest follow one per frame.
    /// </summary>
    protected override int VisibleCount => 3;

    protected override IEnumerable<LifeConfig> GetItemsToCreate() => Gallery.GetCreatures(Biome);

    protected override AdvancedGalleryBaseItemView CreateItem(LifeConfig item)
    {
        AdvancedGalleryLifeView card = new UITemplate<AdvancedGalleryLifeView>().Create(ContentRoot);
        card.Init(item, Biome, CreateRoom(item));
        return card;
    }

    /// <summary>
    /// Unlock state, rarity and cover must all be among the chosen filters.
    /// </summary>
    protected override bool IsEnabledByFilter(LifeConfig item) => PassesFilters(item.LifeId, Rarities.GetLifeRarity(item.LifeId), item.CoverType);
}
