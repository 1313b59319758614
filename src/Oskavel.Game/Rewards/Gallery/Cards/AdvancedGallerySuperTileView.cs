/*
 * Fills the card of one building and routes its tap. Init stores the config, the biome and the
 * unlock state, fills the card through the base class and then passes on the render room and the
 * gift. Open enqueues the building's popup or, while the building is locked, leaves the tap to the
 * base class.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>The card of a building. An unlocked one shows what it pays, and opens its popup.</summary>
public sealed class AdvancedGallerySuperTileView : AdvancedGalleryPrizeView
{
    private SuperTileConfig _config = null!;
    private BiomeTypes _biome;
    /// <summary>
    /// A snapshot from Init: an unlock that comes later does not by itself change what a tap does.
    /// </summary>
    private bool _isUnlocked;

    protected override bool Opens => _isUnlocked || base.Opens;

    protected override bool IsStill => true;

    /// <summary>
    /// Wider than the base's answer: an offer that holds this building counts as well as the
    /// chests.
    /// </summary>
    protected override bool IsSold => GalleryFinder.CanFindSuperTile(_config.UniqId);

    public void Init(SuperTileConfig config, BiomeTypes biome, AdvancedGallerySupertileRenderRoom room)
    {
        (_config, _biome, _isUnlocked) = (config, biome, GameModel.IsUnlocked(config.UniqId));
        // The fields must be set by now, since the base class calls GetItemId and IsSold, which
        // read _config.
        ShowThing(Localization.LocalizeCode(config.GetNameKey()), Rarities.Config.GetSuperTileRarity(config.UniqId));
        if (_isUnlocked)
        {
            Details.AddCompletionRewards(config, "+", side: 28);
        }
        else
        {
            // A building without a rule gets null here, and so an empty hint, no lock icon and no
            // way to the shop.
            SuperTileUnlockConfig? rule = ConfigAssets.Get<SuperTileManagerConfig>().GetUnlockConfigs().GetValueOrDefault(config.UniqId);
            ShowLocked(
                UnlockHints.Of(rule),
                isByLevel: rule?.UnlockType == SuperTileUnlockType.Level,
                isInChests: rule?.UnlockType == SuperTileUnlockType.Chest,
                rule?.UnlockType == SuperTileUnlockType.Collection ? CollectionRewardType.Super : null);
        }

        Init(room, UnlockGift.ForSuperTile(config.UniqId));
    }

    public override string GetItemId() => _config.UniqId;

    protected override void Open()
    {
        if (_isUnlocked)
            Enqueue<AdvancedGallerySuperTilePopup, AdvancedGallerySuperTilePopupArgs>(new(_config, _biome));
        else
            base.Open();
    }

    protected override void FindInShop() => GalleryFinder.FindSuperTile(_config.UniqId);
}
