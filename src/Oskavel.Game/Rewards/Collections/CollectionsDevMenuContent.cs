/*
 * Adds developer menu controls that set the unlock state of a whole collection at once. They list
 * collection ids by biome, and a chosen id goes to ModifyCollectionUnlockState, which writes the
 * state to each key involved.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Rewards.Collections;

/// <summary>Locks and unlocks collections, each with its reward and its landmarks.</summary>
public sealed class CollectionsDevMenuContent : DevMenuContent
{
    public override void AddContent()
    {
        var manager = Require<CollectionsManager>();
        new GalleryUnlockControls(
            biome => manager.GetCollectionsByBiome(biome.BiomeType).Select(collection => (collection.UniqueId, (CoverTypes?)null)),
            (id, state) => ModifyCollectionUnlockState(manager, id, state))
        {
            AllIds = [.. manager.Config.GetCollections().Select(collection => collection.UniqueId)],
        }.AddTo(_devMenu, "Features/Collections", "Collection Id");
    }

    private static void ModifyCollectionUnlockState(CollectionsManager collectionsManager, string collectionId, UnlockState unlockState)
    {
        if (collectionsManager.GetCollectionById(collectionId) is not { } collection)
            return;

        // The reward comes before the landmarks on purpose of order: once the last landmark is
        // unlocked, CollectionsManager finds the reward already unlocked and opens no popup for
        // it.
        string[] keys = [collection.UniqueId, collection.Reward.RewardEntityId, .. collection.RequiredUniqueIds];
        foreach (string key in keys)
            GameModel.SetUnlock(key, unlockState, "DevMenu Collections");
    }
}
