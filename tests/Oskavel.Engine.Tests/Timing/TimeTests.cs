/*
 * Checks what the engine does over time: timers, waits in async flows, routines, and frames in
 * which one system fails. The tests step a TestGame by hand and compare _heard with the frames in
 * which callbacks should have run. Steps of 0.125 s are exact in binary, so due times fall on
 * known frames. TestGame.Dispose fails a test that leaves logged exceptions unclaimed.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;

namespace Oskavel.Engine.Tests.Timing;

public sealed class TimeTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Has no behaviour; the routine test needs a component to start routines on.
    /// </summary>
    private sealed class Plain : Component;

    /// <summary>
    /// A delay of zero still waits for frame 1 and does not run inside After. The period of 0.5 s
    /// takes four steps of 0.125 s before its first call.
    /// </summary>
    [Fact]
    public void A_delay_of_nothing_ends_on_a_later_frame_and_a_period_comes_first()
    {
        Timers timers = _game.Runtime.Timers;
        timers.After(0, () => _heard.Add($"once {_game.Runtime.Clock.Frame}"));
        IDisposable each = timers.Every(0.5f, () => _heard.Add($"each {_game.Runtime.Clock.Frame}"));
        _heard.ShouldBeEmpty();
        _game.Step(12, 0.125f);
        _heard.ShouldBe(["once 1", "each 4", "each 8", "each 12"]);
        each.Dispose();
        _game.Step(8, 0.125f);
        _heard.Count.ShouldBe(4);
    }

    /// <summary>
    /// Comparisons with NaN are false, which could block a queue ordered by due time. The odd timer
    /// must fire, and the one behind it too.
    /// </summary>
    [Fact]
    public void A_delay_that_is_no_number_holds_up_no_other()
    {
        _game.Runtime.Timers.After(float.NaN, () => _heard.Add("odd"));
        _game.Runtime.Timers.After(0.1f, () => _heard.Add("next"));
        _game.Step(2, 0.125f);
        _heard.ShouldBe(["odd", "next"]);
    }

    private sealed class Faulty : IFrameSystem
    {
        public void Step() => throw new InvalidOperationException("stuck");
    }

    [Fact]
    public void A_fault_in_one_part_of_the_frame_leaves_the_others_alone()
    {
        // Placed first, so that the timers come after the failing system in the frame.
        _game.Runtime.Systems.Insert(0, new Faulty());
        _game.Runtime.Timers.After(0, () => _heard.Add("on time"));
        _game.Step();
        _heard.ShouldBe(["on time"]);
        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("stuck");
    }

    [Fact]
    public void With_game_time_stopped_only_real_time_and_frames_go_on()
    {
        _game.Runtime.Clock.Scale = 0;
        _game.Runtime.Timers.After(0.1f, () => _heard.Add("game"));
        _game.Runtime.Timers.After(0.1f, () => _heard.Add("real"), realTime: true);
        Wait.Frames(2).GetAwaiter().OnCompleted(() => _heard.Add("frames"));
        _game.Play(1);
        _heard.ShouldBe(["frames", "real"]);
        _game.Runtime.Clock.Scale = 2;
        // Three frames at double speed make the 0.1 s of game time that the timer still lacks.
        _game.Play(0.05f);
        _heard[^1].ShouldBe("game");
    }

    [Fact]
    public void A_flow_goes_on_in_the_frame_and_ends_with_its_token()
    {
        using var stop = new CancellationTokenSource();
        Task flow = Flow(stop.Token);
        _heard.ShouldBe(["begins"]);
        _game.Step();
        _heard.ShouldBe(["begins", "a frame later"]);
        // The flow ends inside Cancel; no further frame is needed.
        stop.Cancel();
        flow.IsCanceled.ShouldBeTrue();

        async Task Flow(CancellationToken token)
        {
            _heard.Add("begins");
            await Wait.NextFrame(token);
            _heard.Add("a frame later");
            await Wait.Seconds(1, token);
            _heard.Add("never");
        }
    }

    [Fact]
    public void What_a_worker_completes_goes_on_in_the_next_frame_on_the_main_thread()
    {
        int main = Environment.CurrentManagedThreadId;
        int? resumed = null;
        var worker = new TaskCompletionSource();
        _ = Flow();
        Thread thread = new(() => worker.SetResult());
        thread.Start();
        // After Join the result is surely set, so a null in resumed shows that the flow waits for
        // the next frame instead of going on in the worker thread.
        thread.Join();
        resumed.ShouldBeNull();
        _game.Step();
        resumed.ShouldBe(main);

        async Task Flow()
        {
            await worker.Task;
            resumed = Environment.CurrentManagedThreadId;
        }
    }

    /// <summary>
    /// Starting runs the routine up to its first pause. One step then logs "1", enters Inner and
    /// also finishes it, because EndOfFrame falls in the same frame. Until holds the routine for as
    /// long as open is false.
    /// </summary>
    [Fact]
    public void A_routine_waits_in_all_ways_and_ends_with_its_object()
    {
        SceneObject thing = _game.Runtime.World.Scene.Add("thing");
        Plain plain = thing.Add<Plain>();
        bool open = false;
        Routine routine = plain.StartRoutine(Steps());
        _heard.ShouldBe(["0"]);
        _game.Step();
        _heard.ShouldBe(["0", "1", "inner", "inner end"]);
        _game.Step(2);
        _heard.Count.ShouldBe(4);
        open = true;
        _game.Step();
        _heard[^1].ShouldBe("open");

        // Deactivating ends the routine for good: two seconds after reactivation the pause of one
        // second has not led to "late".
        thing.SetActive(false);
        thing.SetActive(true);
        _game.Play(2);
        routine.IsDone.ShouldBeTrue();
        _heard[^1].ShouldBe("open");

        thing.SetActive(false);
        // On an inactive object not even the first piece runs, or the last entry would be "0".
        plain.StartRoutine(Steps()).IsDone.ShouldBeTrue();
        _heard[^1].ShouldBe("open");

        IEnumerator<Pause> Steps()
        {
            _heard.Add("0");
            yield return Pause.Frame;
            _heard.Add("1");
            yield return Pause.For(Inner());
            yield return Pause.Until(() => open);
            _heard.Add("open");
            yield return Pause.Seconds(1);
            _heard.Add("late");
        }

        IEnumerator<Pause> Inner()
        {
            _heard.Add("inner");
            yield return Pause.EndOfFrame;
            _heard.Add("inner end");
        }
    }
}
