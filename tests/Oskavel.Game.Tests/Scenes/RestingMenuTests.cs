/*
 * Checks that the main menu allocates no memory while nothing happens in it. The game starts as
 * shipped, with much progress and its chests counting down, so that the windows have plenty to
 * draw. Each window is then opened, left to settle, and measured.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Tests.Scenes;

public sealed class RestingMenuTests
{
    [Fact]
    public void No_window_of_the_menu_allocates_at_rest()
    {
        using var game = new TestGame();
        World world = game.StartFirstLevel(new StartConditions
        {
            AsShipped = true,
            Settings = """ "game_feature_tutorial_enabled": 0 """,
            Stored = store => store.SetInt(GameKeys.Progress, 49),
        });
        foreach (ChestShopProduct chest in world.Require<ShopManager>().Config.GetShopProducts().OfType<ChestShopProduct>())
        {
            // Stored before the claim, under the key that belongs to this chest's placement.
            GameModel.SetIntParam(ChestManager.SaveKey(chest.GetPlacement()), 1);
            chest.MarkRewardClaimed(); // Its card now shows a running time.
        }

        foreach (MainMenuStates window in new[] { MainMenuStates.Map, MainMenuStates.Gallery, MainMenuStates.Shop, MainMenuStates.Talents })
        {
            world.Require<MainMenuManager>().SetState(window);
            // Twenty steps of 0.25 make five seconds, in which the window may allocate for its
            // opening without being counted.
            game.Step(20, seconds: 0.25f);

            // Long enough for the animations that repeat after a pause.
            TestGame.MemoryTaken(() => game.Step(20, seconds: 0.25f)).ShouldBe(0, $"{window}");
        }
    }
}
