/*
 * Completes the Standard biome's collections one after another while the gallery is open, and
 * checks that each brings up a popup with its name and prize and marks the collections page. Each
 * pass has to clean up after itself, because the next one begins by expecting no mark.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.Rewards.Gallery;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Rewards.Collections;

public sealed class CollectionPopupTests : GalleryFixture
{
    [Fact]
    public void Each_complete_collection_shows_its_prize_and_marks_its_page()
    {
        Start(progress: 9);
        Menu.SetState(MainMenuStates.Gallery);
        Play(1);
        Gallery.Model.SelectedBiome.Value = BiomeTypes.Standard;
        foreach (CollectionsConfigs.CollectionConfigItem collection in World.Require<CollectionsManager>().GetCollectionsByBiome(BiomeTypes.Standard))
        {
            HasNews("Collections page").ShouldBeFalse();
            Unlock(collection.RequiredUniqueIds);
            Play(1);
            TextsOn(nameof(CollectionPopup)).ShouldContain(Localization.LocalizeCode(collection.LocalisationKey));
            Game.Find(collection.Reward.RewardEntityId).ActiveSelf.ShouldBeTrue();
            HasNews("Collections page").ShouldBeTrue();
            Tap("Continue");
            Play(1);
            World.Require<PopupManager>().IsBusy.ShouldBeFalse();
            // Closing the popup does not count as seeing the prize, so the pending reward is
            // removed by hand to clear the mark.
            Gallery.RemovePendingUnlockReward(collection.Reward.RewardEntityId);
        }
    }
}
