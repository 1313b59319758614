/*
 * Starts level 41 from the developer menu and checks that creatures, a chest and hidden tiles from
 * the skipped levels are there. It then sets the progress to the same level again, which must not
 * raise the tile count.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Menu;

public sealed class JumpAheadTests() : DevMenuFixture(new StartConditions
{
    AsShipped = true,
    Settings = """ "game_feature_tutorial_enabled": 0 """,
})
{
    private static int FoundInChests => GameModel.GetIntParam(GameKeys.Unique.UnlockedTilesCounter, 0).Value;

    [Fact]
    public void What_the_skipped_levels_and_their_chests_unlock_is_there_and_comes_only_once()
    {
        AwaitLevel(() => Enter("Game", "Start Level", "41"));

        string[] creatures =
        [
            .. ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs().Where(static rule => rule.Value.IsMetByWinning(LevelTypes.Main, 18)).Select(static rule => rule.Key),
        ];
        // An empty list would let the next check pass without testing anything; the check for a
        // count above zero below serves the same end.
        creatures.ShouldNotBeEmpty();
        creatures.ShouldAllBe(static key => GameModel.IsUnlocked(key));
        World.Require<LevelsManager>().GetChestReceived(LevelTypes.Main, 39).ShouldBeTrue();
        int found = FoundInChests;
        found.ShouldBeGreaterThan(0);

        Enter("MainMenu", "Set progress to level ", "41");
        FoundInChests.ShouldBe(found);
    }
}
