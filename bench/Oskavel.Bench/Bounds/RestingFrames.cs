using Oskavel.Desktop.Drawing;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Bench.Bounds;

/// <summary>
/// Counts the frames that allocate while the player does nothing; the bound is none, but for what happens only once. Frames in which
/// the level is saved by its timer, or in which a creature, a bird or a balloon comes or goes, are not at rest and are counted apart.
/// </summary>
internal static class RestingFrames
{
    private const float Frame = 1f / 60;
    private const int FramesOfAMinute = 3600, DrawnFrames = 120;

    /// <summary>How many frames may allocate: the first use of something, such as a delegate that is then kept, is no habit.</summary>
    private const int OnceOnly = 2;

    /// <param name="isDrawn">Also draws, into a small hidden window, and so measures fewer frames. Needs a desktop or a virtual screen.</param>
    public static int Run(bool isDrawn)
    {
        using HiddenWindow? window = isDrawn ? new HiddenWindow(320, 180) : null;
        using var game = new LateGame();
        using Renderer? renderer = window == null ? null : new Renderer(window.Gl, game.Runtime);
        if (isDrawn)
            game.Runtime.Screen.Set(320, 180);

        var verdict = new Verdict();
        game.Play(LateGame.Level, turns: 25);
        Measure($"Level {LateGame.Level}", game, renderer, verdict);
        if (!isDrawn)
            Measure($"{new LargeBoard(game, 1000).Tiles} tiles", game, renderer, verdict);
        foreach (MainMenuStates state in new[] { MainMenuStates.Map, MainMenuStates.Gallery, MainMenuStates.Shop, MainMenuStates.Talents })
        {
            game.Show(state);
            Measure($"{state}", game, renderer, verdict);
        }

        return verdict.ExitCode;
    }

    private static void Measure(string name, LateGame game, Renderer? renderer, Verdict verdict)
    {
        var saves = game.World.Require<SaveManager>();
        var creatures = game.World.Require<LifeManager>();
        var flyers = game.World.Require<FlyingDecorManager>();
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
        SoundManager.Instance.PlayBackgroundMusic(SoundPlacements.NONE); // The next piece of music would allocate.
        GameModel.SetBoolParam(GameKeys.SoundDisabledKey, true); // So would what is heard now and then on the land.
        PlayFrame(); // The sounds that are on end.

        int frames = renderer == null ? FramesOfAMinute : DrawnFrames;
        Tally atRest = new(), ofCreatures = new(), ofSaves = new();
        bool isStored = false;
        using IDisposable following = saves.SaveCallAsObservable().Subscribe(_ => isStored = true);
        for (int i = 0; i < frames; i++)
        {
            (int, int, int) census = Count();
            isStored = false;
            TimeSpan paused = GC.GetTotalPauseDuration();
            long before = GC.GetAllocatedBytesForCurrentThread();
            PlayFrame();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            // A collection takes what is left of the thread's buffer, which then counts as allocated.
            if (GC.GetTotalPauseDuration() == paused)
                (saves.IsWriting || isStored ? ofSaves : Count() != census ? ofCreatures : atRest).Add(bytes);
            if (saves.IsWriting)
            {
                saves.FinishWriting();
                game.Runtime.Step(0);
            }
        }

        Console.WriteLine($"{name,-10}: of {frames} frames allocate at rest {atRest}, for creatures {ofCreatures}, for timed saves {ofSaves}");
        verdict.Expect(atRest.Frames <= OnceOnly, $"{name}: {atRest.Frames} frames at rest allocate");

        void PlayFrame()
        {
            game.Runtime.Step(Frame);
            renderer?.Render();
        }

        (int All, int Leaving, int Flying) Count() =>
            (creatures.Life.Count, creatures.Life.Count(static life => life.IsLeaving), flyers.Decors.Count);
    }

    private sealed class Tally
    {
        private long _bytes;

        public int Frames { get; private set; }

        public void Add(long bytes)
        {
            Frames += bytes > 0 ? 1 : 0;
            _bytes += bytes;
        }

        public override string ToString() => $"{Frames} ({_bytes:N0} B)";
    }
}
