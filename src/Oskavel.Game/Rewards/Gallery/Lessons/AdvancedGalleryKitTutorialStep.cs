using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Lessons;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Rewards.Collections;

namespace Oskavel.Game.Rewards.Gallery.Lessons;

/// <summary>Leads to a collection that has won the player a building.</summary>
public sealed class AdvancedGalleryKitTutorialStep : GalleryCardTutorialStep
{
    protected override string StepMessageText => "tutorial_collection_tab";

    protected override string InGalleryStepMessageText => "tutorial_collection_prize";

    /// <summary>Waits for the lesson of the level that completes the first collection. Due any earlier, it would be skipped for good.</summary>
    protected override bool IsDue => GameModel.Progress >= 5 && _tutorialController.IsStepCompleted(nameof(RewardCellsTutorialStep));

    protected override Target? FindTarget()
    {
        IEnumerable<Target> prizes =
            from key in _advancedGalleryManager.GetAllPendingRewardKeysForPage(GalleryPage.SuperTile)
            where ConfigAssets.Get<SuperTileManagerConfig>().GetUnlockConfigs().GetValueOrDefault(key)?.UnlockType == SuperTileUnlockType.Collection
            from collection in ConfigAssets.Get<CollectionsConfigs>().GetCollections()
            where collection.Reward.RewardType == CollectionRewardType.Super && collection.Reward.RewardEntityId == key
            select new Target(GalleryPage.Collections, _advancedGalleryManager.GetBiomeOf(GalleryPage.SuperTile, key)!.Value, collection.UniqueId, key);
        return prizes.FirstOrDefault();
    }
}
