/*
 * Checks that the heap of a whole game hardly grows between five levels and twenty levels plus a
 * walk through the menus. The test method starts the test executable again with an environment
 * variable set, and judges only the exit code and the output. The child sees the variable and runs
 * Measure instead. There one game is played on without a restart, and both readings come from
 * HeapAtRest, so that they can be compared.
 */
using System.Diagnostics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.WholeGame;

public sealed class MemoryTests
{
    /// <summary>Set in the process that measures.</summary>
    private const string AloneVariable = "OSKAVEL_TEST_IS_ALONE";

    /// <summary>The heap also holds the games of tests that run beside this one, so it runs itself again in a process of its own.</summary>
    [Fact]
    public async Task Twenty_levels_the_gallery_and_the_shop_leave_at_most_a_tenth_more_than_five_levels()
    {
        if (Environment.GetEnvironmentVariable(AloneVariable) != null)
        {
            Measure();
            return;
        }

        // The running executable is started once more, limited to this class, so that no other
        // test shares the child's heap.
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["-noColor", "-class", typeof(MemoryTests).FullName!])
        {
            RedirectStandardOutput = true,
            Environment = { [AloneVariable] = "1" },
        };
        using Process alone = Process.Start(start)!;
        using var limit = new CancellationTokenSource(TimeSpan.FromMinutes(10));
        using CancellationTokenRegistration killer = limit.Token.Register(alone.Kill);
        // The output is read to its end before the wait: a child that fills the redirected pipe
        // would block and never exit. After ten minutes the kill lets both awaits finish, and the
        // exit code then fails the check.
        string output = await alone.StandardOutput.ReadToEndAsync();
        await alone.WaitForExitAsync();

        alone.ExitCode.ShouldBe(0, output);
        // A run that found no test could also exit with 0, so the summary must count exactly one.
        // A second test in this class would break this check.
        output.ShouldContain("Total: 1,");
    }

    private static void Measure()
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions { AsShipped = true });
        var player = new CampaignPlayer(game);
        player.PlayThrough(5);
        long afterFive = HeapAtRest(game);

        player.PlayThrough(20);
        WalkThroughGallery(game);
        Visit(game, MainMenuStates.Shop);
        ScrollDown(game);
        Visit(game, MainMenuStates.Map);

        long afterTwenty = HeapAtRest(game);
        // With 50,000,000 bytes after five levels, up to 55,000,000 pass.
        afterTwenty.ShouldBeLessThanOrEqualTo(afterFive + afterFive / 10, $"After five levels it was {afterFive} bytes.");
    }

    private static void WalkThroughGallery(TestGame game)
    {
        Visit(game, MainMenuStates.Gallery);
        AdvancedGalleryManager gallery = game.Runtime.World.Require<AdvancedGalleryManager>();
        LevelsManagerConfig levels = game.Runtime.World.Require<LevelsManager>().Config;
        foreach (BiomeTypes biome in Enumerable.Range(0, 20).Select(id => levels.GetLevelBiomeType(LevelTypes.Main, id)).Distinct())
        {
            // Pages without keys for this biome are left out, because First would throw on them.
            foreach (GalleryPage page in Enum.GetValues<GalleryPage>().Where(page => gallery.GetItemKeys(page, biome).Any()))
            {
                gallery.SwitchPageAndBiomeAndScrollToId(page, gallery.GetItemKeys(page, biome).First(), biome);
                ScrollDown(game);
            }
        }
    }

    private static void Visit(TestGame game, MainMenuStates tab)
    {
        game.Step(8, CampaignPlayer.Frame);
        game.Tap($"{tab} tab");
        game.Step(4, CampaignPlayer.Frame);
        game.Runtime.World.Require<MainMenuManager>().State.Value.ShouldBe(tab);
    }

    private static void ScrollDown(TestGame game)
    {
        for (int i = 0; i < 6; i++)
        {
            game.Step(2, CampaignPlayer.Frame);
            game.Runtime.World.FindAll<ScrollView>().ForEach(list => game.Scroll((UiNode)list.Object, notches: -5));
        }
    }

    private static long HeapAtRest(TestGame game)
    {
        game.Step(40, CampaignPlayer.Frame);
        game.Lines.RemoveAll(line => line.Level < LogLevel.Error); // Only a test keeps the log.
        game.Lines.TrimExcess();
        return GC.GetTotalMemory(forceFullCollection: true);
    }
}
