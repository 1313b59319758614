/*
 * Checks the bookkeeping behind the gallery window: the stored list of unclaimed rewards, the
 * counts per page and biome, and the bounce of the map tab. The tests change unlocks through
 * GameModel and read back both the manager and the stored text, so they cover memory and storage
 * together.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Rewards.Gallery;

namespace Oskavel.Game.Tests.Rewards.Gallery;

public sealed class GalleryManagerTests : GalleryFixture
{
    private static string Stored => GameModel.GetStringParam(GameKeys.PendingUnlockRewards, "").Value;

    [Fact]
    public void An_unlock_leaves_one_stored_reward_also_after_switching_off_and_on()
    {
        // The stored list holds a duplicate and an empty entry on purpose; both must survive
        // loading and later additions.
        Start(progress: 3, stored: static store => store.SetText(GameKeys.PendingUnlockRewards, $"{Mill},,{Mill}"));
        int covers = Gallery.Model.CoverTypeFilters.Count;
        // Enabling again must neither add the cover filters twice nor listen to unlocks twice. The
        // second would show below as Castle and Fort stored two times.
        Gallery.SetEnable(false, devLockState: false);
        Gallery.SetEnable(true, devLockState: false);
        Gallery.Model.CoverTypeFilters.Count.ShouldBe(covers);

        // A landmark that is only offered for an ad isn't owned, so it earns no reward.
        GameModel.SetUnlock(Castle, UnlockState.AvailableForAds, "Test");
        Gallery.HasPendingUnlockReward(Castle).ShouldBeFalse();
        Unlock(Castle, Fort);
        Stored.ShouldBe($"{Mill},,{Mill},{Castle},{Fort}");

        Gallery.RemovePendingUnlockReward(Mill);
        Gallery.RemovePendingUnlockReward(Castle);
        // Removing Mill takes out both of its entries and removing Castle its one. The empty entry
        // stays, which leaves the comma in front of Fort.
        Stored.ShouldBe($",{Fort}");
        Gallery.HasAnyPendingRewards().ShouldBeFalse("The fort's biome has not been reached.");
        // The list for a page still includes rewards of biomes not reached yet, unlike the check
        // for any pending reward above.
        Gallery.GetAllPendingRewardKeysForPage(GalleryPage.UniqueTiles).ShouldBe([Fort]);
    }

    [Fact]
    public void What_was_owned_at_the_start_is_counted_but_rewarded_only_by_the_migration()
    {
        // Written before the start, so no unlock happens during play and nothing becomes pending.
        Start(progress: 3, stored: static store => store.SetInt(Castle, (int)UnlockState.Unlocked));
        Gallery.PendingUnlockRewards.ShouldBeEmpty();
        Gallery.GetUnlockedItemsCount(GalleryPage.UniqueTiles).ShouldBe(1);
        Gallery.GetTotalItemsCount(GalleryPage.Life, BiomeTypes.Standard).ShouldBe(6, "Birds and smoke are not collected.");
        Gallery.GetTotalItemsCount(GalleryPage.Collections, BiomeTypes.Standard).ShouldBe(2);
        int owned = AdvancedGalleryManager.Pages.Sum(page => Gallery.GetUnlockedItemsCount(page, BiomeTypes.Standard));
        AnalyticsManager.Instance.GetContextJson().ShouldContain($$"""{"Biome":"Standard","Count":{{owned}}}""");

        // Migration gives the reward for what was already owned, here the castle.
        Gallery.GiveUnlockRewardsOnMigration();
        Gallery.GetFirstPendingRewardKeyForPage(GalleryPage.UniqueTiles).ShouldBe(Castle);
    }

    /// <summary>
    /// Progress 4 is the last that still gets the bounce.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void The_map_tab_bounces_for_a_new_player_who_idles_in_the_gallery(int progress, bool bounces)
    {
        Start(progress);
        Tap("Gallery tab");
        Play(4);
        Menu.MapButtonBounceEnabled.Value.ShouldBeFalse();
        // Together with the 0.3 s of the tap this makes about 5.8 s of idling, against 4.3 s at
        // the check before.
        Play(1.5f);
        Menu.MapButtonBounceEnabled.Value.ShouldBe(bounces);

        // Choosing a page stops the bounce, and waiting on the map must not start it again.
        Tap("Life page");
        Menu.MapButtonBounceEnabled.Value.ShouldBeFalse();
        Tap("Map tab");
        Play(6);
        Menu.MapButtonBounceEnabled.Value.ShouldBeFalse();
    }
}
