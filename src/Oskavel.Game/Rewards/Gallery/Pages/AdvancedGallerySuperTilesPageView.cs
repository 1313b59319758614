/*
 * Tells the base page which buildings to list and how to make and filter their cards. The base
 * queues the items, creates the cards over several frames and lends the textures to those in view.
 */
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>The buildings of a biome.</summary>
public sealed class AdvancedGallerySuperTilesPageView : AdvancedGalleryTypedPage<SuperTileConfig>
{
    protected override RenderTexturePool RenderTexturePool => Gallery.SuperTilesRenderTexturesPool;

    protected override int VisibleCount => 2;

    protected override IEnumerable<SuperTileConfig> GetItemsToCreate() => Gallery.GetSuperTiles(Biome);

    protected override AdvancedGalleryBaseItemView CreateItem(SuperTileConfig item)
    {
        AdvancedGallerySuperTileView card = new UITemplate<AdvancedGallerySuperTileView>().Create(ContentRoot);
        card.Init(item, Biome, CreateRoom(item));
        return card;
    }

    /// <summary>
    /// A building has the covers of all its hexes, and one match is enough: with Town and Forest
    /// hexes it passes when only Forest is chosen. A blueprint without hexes never passes.
    /// </summary>
    protected override bool IsEnabledByFilter(SuperTileConfig item) =>
        PassesFilters(item.UniqId, Rarities.GetSuperTileRarity(item.UniqId), item.HexScheme.Select(hex => hex.CoverType));
}
