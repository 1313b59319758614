/*
 * Sorts the landmarks by cover and rarity and places their cards in one tray per cover, made when
 * its first card is. The base page creates, filters and clears the cards, while the overrides here
 * keep the trays in step with them.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Gallery.Cards;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>The landmarks of a biome, grouped by cover, the more common ones first.</summary>
public sealed class AdvancedGalleryUniqueTilesPageView : AdvancedGalleryTypedPage<UniqueTile>
{
    /// <summary>Other covers follow in the order of their numbers.</summary>
    private static readonly CoverTypes[] CoverSorting =
        [CoverTypes.Town, CoverTypes.Plain, CoverTypes.Water, CoverTypes.Forest, CoverTypes.Field, CoverTypes.Mountain];

    private readonly Dictionary<CoverTypes, AdvancedGalleryCoverTypeSeparator> _coverTypeGroups = [];

    protected override RenderTexturePool RenderTexturePool => Gallery.UniqueTilesRenderTexturesPool;

    protected override int VisibleCount => 4;

    /// <summary>
    /// An unlock therefore causes no rebuild, which would also scroll the list back to its top. The
    /// trays update their counters themselves.
    /// </summary>
    protected override bool CardsFollowUnlocks => true;

    /// <summary>
    /// The trays appear in the order in which their first tiles come up, so this sorting also
    /// orders the trays.
    /// </summary>
    protected override IEnumerable<UniqueTile> GetItemsToCreate() => Gallery.GetUniqueTiles(Biome)
        .OrderBy(tile => RankOf(tile.CoverType))
        .ThenBy(tile => Rarities.GetUniqueTileRarity(tile.UnlockKey));

    protected override AdvancedGalleryBaseItemView CreateItem(UniqueTile item)
    {
        if (!_coverTypeGroups.TryGetValue(item.CoverType, out AdvancedGalleryCoverTypeSeparator? group))
        {
            group = _coverTypeGroups[item.CoverType] = new UITemplate<AdvancedGalleryCoverTypeSeparator>().Create(ContentRoot);
            group.Init(Gallery, item.CoverType, Biome);
        }

        // The tile must be listed before the base filters again after this batch, or its tray
        // would be judged without it.
        group.ChildUniqueTiles.Add(item);
        AdvancedGalleryUniqueTileView card = new UITemplate<AdvancedGalleryUniqueTileView>().Create(group.Cards);
        card.Init(item, CreateRoom(item));
        return card;
    }

    protected override bool IsEnabledByFilter(UniqueTile item) =>
        PassesFilters(item.UnlockKey, Rarities.GetUniqueTileRarity(item.UnlockKey), item.CoverType);

    protected override void Filter()
    {
        base.Filter();
        // The base has switched the single cards; this hides trays that would be left with a
        // heading and no cards.
        foreach (AdvancedGalleryCoverTypeSeparator group in _coverTypeGroups.Values)
            group.Object.SetActive(group.ChildUniqueTiles.Exists(IsEnabledByFilter));
    }

    protected override void Clear()
    {
        base.Clear();
        // The base destroys the trays along with the content. If they stayed in the map, the next
        // biome's cards would be put into destroyed ones.
        _coverTypeGroups.Clear();
    }

    /// <summary>
    /// Listed covers rank 0 to 5. Any other comes after them: number 9 gives 6 + 9 = 15.
    /// </summary>
    private static int RankOf(CoverTypes cover) => Array.IndexOf(CoverSorting, cover) is >= 0 and int rank ? rank : CoverSorting.Length + (int)cover;
}
