/*
 * Drives the collections page of the developer menu and checks that its buttons change a
 * collection together with its reward and its landmarks, first for all collections at once and
 * then for a single chosen one.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.DevTools.Menu;

namespace Oskavel.Game.Tests.Rewards.Collections;

public sealed class CollectionsPageTests : DevMenuFixture
{
    private const string Page = "Features/Collections";

    [Fact]
    public void A_collection_is_unlocked_and_locked_with_its_reward_and_its_landmarks()
    {
        string[] keys =
        [
            .. World.Require<CollectionsManager>().Config.GetCollections()
                .SelectMany(collection => collection.RequiredUniqueIds.Append(collection.Reward.RewardEntityId).Append(collection.UniqueId)),
        ];
        // The query is lazy and reads the unlock states anew at each check, so it must not be
        // turned into a list here.
        IEnumerable<string> unlocked = keys.Where(key => GameModel.GetUnlock(key).Value == UnlockState.Unlocked);

        Click(Page, "Unlock all");
        unlocked.ShouldBe(keys);
        Click(Page, "Lock all");
        unlocked.ShouldBeEmpty();

        // Everything is locked at this point, so the five keys expected below can only come from
        // Standard_1.
        Choose(Page, "UnlockState", "Unlocked");
        Choose(Page, "Collection Id", "Standard_1");
        Click(Page, "Modify unlock state");
        unlocked.ShouldBe(["landmark_lighthouse", "landmark_observatory", "landmark_castle", "summer_palace", "Standard_1"]);
    }
}
