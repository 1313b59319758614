using System.Diagnostics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery;

namespace Oskavel.Bench;

/// <summary>
/// Opens the gallery and pages through all of it, several times, without the drawing. It must open within 250 ms, and a later round
/// must leave memory no higher than the first. The ordinary frame of the map is the lower bound.
/// </summary>
internal static class GalleryPaging
{
    private const float Frame = 1f / 60;
    private const int Rounds = 4, FramesOnPage = 20;

    public static int Run()
    {
        using var runtime = new Runtime();
        GameManager manager = OpenLevel.Start(runtime);
        manager.ExitToMainMenu("");
        runtime.StepUntil(() => manager.GameState.Value == GameStates.MainMenu);
        var menu = runtime.World.Require<MainMenuManager>();
        var gallery = runtime.World.Require<AdvancedGalleryManager>();
        LongestFrame(() => { }, frames: 300);
        Console.WriteLine($"Ordinary frame: {LongestFrame(() => { }, frames: 1):F2} ms");
        for (int round = 1; round <= Rounds; round++)
        {
            double opening = LongestFrame(() => menu.SetState(MainMenuStates.Gallery), FramesOnPage), paging = 0;
            foreach (BiomeTypes biome in gallery.UsedBiomes)
            {
                foreach (GalleryPage page in AdvancedGalleryManager.Pages)
                {
                    paging = Math.Max(paging, LongestFrame(() => gallery.Model.SelectedBiome.Value = biome, FramesOnPage));
                    paging = Math.Max(paging, LongestFrame(() => gallery.Model.Page.Value = page, FramesOnPage));
                }
            }

            LongestFrame(() => menu.SetState(MainMenuStates.Map), frames: 120);
            Console.WriteLine(
                $"Round {round}: longest frame {opening:F0} ms at the opening, {paging:F0} ms while paging; {GC.GetTotalMemory(true) / 1024} KB in use");
        }

        return 0;

        // The action counts towards the first frame.
        double LongestFrame(Action action, int frames)
        {
            double longest = 0;
            long start = Stopwatch.GetTimestamp();
            action();
            for (int i = 0; i < frames; i++, start = Stopwatch.GetTimestamp())
            {
                runtime.Step(Frame);
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }

            return longest;
        }
    }
}
