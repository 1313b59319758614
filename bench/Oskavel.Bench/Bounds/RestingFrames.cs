using Oskavel.Desktop.Drawing;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.Creatures.Behaviours;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;

namespace Oskavel.Bench.Bounds;

/// <summary>
/// Counts the frames that allocate while the player does nothing; the bound is none. Frames in which the level is saved by its timer,
/// or in which a creature comes or goes, are not at rest and are counted apart.
/// </summary>
internal static class RestingFrames
{
    private const float Frame = 1f / 60;
    private const int FramesOfAMinute = 3600, DrawnFrames = 120;

    /// <param name="isDrawn">Also draws, into a small hidden window, and so measures fewer frames. Needs a desktop or a virtual screen.</param>
    public static int Run(bool isDrawn)
    {
        using HiddenWindow? window = isDrawn ? new HiddenWindow(320, 180) : null;
        using var game = new LateGame();
        using Renderer? renderer = window == null ? null : new Renderer(window.Gl, game.Runtime);
        if (isDrawn)
            game.Runtime.Screen.Set(320, 180);

        game.Play(LateGame.Level, turns: 25);
        Measure($"Level {LateGame.Level}", game, renderer);
        if (!isDrawn)
            Measure($"{new LargeBoard(game, 1000).Tiles} tiles", game, renderer);
        foreach (MainMenuStates state in new[] { MainMenuStates.Map, MainMenuStates.Gallery, MainMenuStates.Shop, MainMenuStates.Talents })
        {
            game.Show(state);
            Measure($"{state}", game, renderer);
        }

        return 0;
    }

    private static void Measure(string name, LateGame game, Renderer? renderer)
    {
        var saves = game.World.Require<SaveManager>();
        var creatures = game.World.Require<LifeManager>();
        var score = game.World.Require<ScoreManager>();
        RewardScoreItem? reward;
        do
        {
            // The score bar pays what it owes one reward after the other, and the timer for an idle player has to run out.
            reward = score.CurrentReward.Value;
            game.Settle(seconds: 70);
        }
        while (score.CurrentReward.Value != reward);

        for (int i = 0; i < DrawnFrames; i++)
            PlayFrame(); // The renderer merges what stands still.
        saves.FinishWriting();

        int frames = renderer == null ? FramesOfAMinute : DrawnFrames;
        Tally atRest = new(), ofCreatures = new(), ofSaves = new();
        for (int i = 0; i < frames; i++)
        {
            (int, int) census = Count(creatures.Life);
            long before = GC.GetAllocatedBytesForCurrentThread();
            PlayFrame();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            (saves.IsWriting ? ofSaves : Count(creatures.Life) != census ? ofCreatures : atRest).Add(bytes);
            if (saves.IsWriting)
            {
                saves.FinishWriting();
                game.Runtime.Step(0);
            }
        }

        Console.WriteLine($"{name,-10}: of {frames} frames allocate at rest {atRest}, for creatures {ofCreatures}, for timed saves {ofSaves}");

        void PlayFrame()
        {
            game.Runtime.Step(Frame);
            renderer?.Render();
        }
    }

    private static (int All, int Leaving) Count(IReadOnlyList<LifeBase> creatures) => (creatures.Count, creatures.Count(life => life.IsLeaving));

    private sealed class Tally
    {
        private int _frames;
        private long _bytes;

        public void Add(long bytes)
        {
            _frames += bytes > 0 ? 1 : 0;
            _bytes += bytes;
        }

        public override string ToString() => $"{_frames} ({_bytes:N0} B)";
    }
}
