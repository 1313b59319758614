/*
 * Gives the base lesson its texts, its threshold of progress and its target, the first pending
 * reward on the landmarks' page.
 */
using Oskavel.Game.Core;

namespace Oskavel.Game.Rewards.Gallery.Lessons;

/// <summary>Leads to the reward of the player's first landmark.</summary>
public sealed class AdvancedGalleryUniqueTutorialStep : GalleryCardTutorialStep
{
    protected override string StepMessageText => "tutorial_gallery_tab";

    protected override string InGalleryStepMessageText => "tutorial_gallery_reward";

    protected override bool IsDue => GameModel.Progress >= 3;

    /// <summary>
    /// Both lookups must succeed; null makes the base step complete itself unseen. One key names
    /// both card and reward.
    /// </summary>
    protected override Target? FindTarget() =>
        _advancedGalleryManager.GetFirstPendingRewardKeyForPage(GalleryPage.UniqueTiles) is { } key
        && _advancedGalleryManager.GetBiomeOf(GalleryPage.UniqueTiles, key) is { } biome
            ? new Target(GalleryPage.UniqueTiles, biome, key, key)
            : null;
}
