/*
 * Builds one card per collection, with a render room for the reward and one for each landmark that
 * the collection requires. The base page decides when cards are made and which are in view, then
 * calls DealTextures, which draws on two pools: the buildings' pool for rewards and the landmarks'
 * pool for the entries.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>The collections of a biome. Their rewards are drawn into the textures of the buildings.</summary>
public sealed class AdvancedGalleryCollectionsPageView : AdvancedGalleryTypedPage<CollectionsConfigs.CollectionConfigItem>
{
    protected override RenderTexturePool RenderTexturePool => Gallery.SuperTilesRenderTexturesPool;

    protected override int VisibleCount => 1;

    protected override IEnumerable<CollectionsConfigs.CollectionConfigItem> GetItemsToCreate() =>
        Runtime.Current.World.Require<CollectionsManager>().GetCollectionsByBiome(Biome);

    protected override AdvancedGalleryBaseItemView CreateItem(CollectionsConfigs.CollectionConfigItem item)
    {
        // A collection is listed under a biome only if that biome has its reward.
        string rewardId = item.Reward.RewardEntityId;
        // Any reward type but Super is looked up as a creature. CreateRoom also registers the room
        // with the page, which destroys it when the content is cleared.
        AdvancedGalleryBaseRenderRoom rewardRoom = item.Reward.RewardType == CollectionRewardType.Super
            ? CreateRoom(Gallery.GetSuperTileConfig(rewardId)!)
            : CreateRoom(Gallery.GetLifeConfig(rewardId)!);
        AdvancedGalleryCollectionView card = new UITemplate<AdvancedGalleryCollectionView>().Create(ContentRoot);
        card.Init(item, Biome, rewardRoom);
        // A landmark required twice gets one entry, and OfType drops ids for which no landmark is
        // found: a, a, b gives two entries.
        foreach (UniqueTile tile in item.RequiredUniqueIds.Distinct().Select(Gallery.GetUniqueTileConfig).OfType<UniqueTile>())
        {
            AdvancedGalleryUniqueTileRenderRoom room = CreateRoom(tile);
            room.SetupCollectionsState();
            card.AddUniqueTile(tile, room);
        }

        return card;
    }

    /// <summary>
    /// Only the unlock state of the reward counts here; the filters for rarity and cover have no
    /// effect on collections.
    /// </summary>
    protected override bool IsEnabledByFilter(CollectionsConfigs.CollectionConfigItem item) => PassesUnlockFilter(item.Reward.RewardEntityId);

    protected override void DealTextures(IEnumerable<AdvancedGalleryBaseItemView> views, IReadOnlyList<AdvancedGalleryBaseItemView> visible)
    {
        base.DealTextures(views, visible);
        // The index runs on across the cards in view, so no two entries share a texture: cards
        // with 3 and 4 entries take 0 to 2 and 3 to 6. Entries of the other cards get null and use
        // up no index.
        int textureId = 0;
        foreach (AdvancedGalleryCollectionView card in views.Cast<AdvancedGalleryCollectionView>())
        {
            foreach (AdvancedGalleryCollectionUniqueTileView entry in card.Entries)
                entry.SetRenderTexture(visible.Contains(card) ? Gallery.UniqueTilesRenderTexturesPool[textureId++] : null);
        }
    }
}
