/*
 * Times how long the main menu takes to show the map and the shop, and how much memory a later
 * frame then allocates. Run first brings a started game into the wanted state, with kits unlocked
 * and chest rewards claimed, then leaves the level for the menu. Its local Show then handles one
 * menu state per call, map before shop, so that each round prints two lines to compare. The
 * figures are only printed: the exit code is 0 whatever they are.
 */
using System.Diagnostics;
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Bench;

/// <summary>
/// Opens the shop's tab with every kit unlocked and a chest's timer running, without the drawing. It must open within 250 ms, and
/// an ordinary frame must allocate no more than one of the map, which is the lower bound.
/// </summary>
internal static class ShopOpening
{
    private const float Frame = 1f / 60;
    private const int Rounds = 3, Frames = 300;

    public static int Run()
    {
        using var runtime = new Runtime();
        GameManager manager = OpenLevel.Start(runtime);
        var menu = runtime.World.Require<MainMenuManager>();
        var shop = runtime.World.Require<ShopManager>();
        runtime.StepUntil(() => shop.IsInitialized.Value);
        foreach (string key in shop.Config.GetShopKits().Select(kit => kit.Id).Where(key => key.Length > 0))
            GameModel.SetUnlock(key, UnlockState.Unlocked, nameof(ShopOpening));
        foreach (ChestShopProduct chest in shop.Config.GetShopProducts().OfType<ChestShopProduct>())
        {
            GameModel.SetIntParam(ChestManager.SaveKey(chest.GetPlacement()), 1);
            chest.MarkRewardClaimed();
        }

        // The shop goes off and on after the unlocks and claims, so that whatever enabling it
        // reads finds them in place.
        shop.SetEnable(false, devLockState: false);
        shop.SetEnable(true, devLockState: false);
        manager.ExitToMainMenu("");
        runtime.StepUntil(() => manager.GameState.Value == GameStates.MainMenu);
        for (int round = 1; round <= Rounds; round++)
        {
            Show(MainMenuStates.Map);
            Show(MainMenuStates.Shop);
        }

        return 0;

        void Show(MainMenuStates state)
        {
            long start = Stopwatch.GetTimestamp();
            menu.SetState(state);
            // These two frames count as part of the opening, so work that SetState leaves to the
            // next frames is timed too.
            runtime.Step(Frame);
            runtime.Step(Frame);
            double opening = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            long[] bytes = new long[Frames];
            for (int i = 0; i < Frames; i++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                runtime.Step(Frame);
                bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }

            // After sorting, index 150 of 300 holds the median, which a few frames with rare large
            // allocations do not shift.
            Array.Sort(bytes);
            Console.WriteLine($"{state}: shown after {opening:F0} ms; the median frame allocates {bytes[Frames / 2]} bytes");
        }
    }
}
