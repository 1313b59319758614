/*
 * Checks when R3 streams fire in a game that is stepped by hand: by game time or real time, over
 * repeated periods, and around the component hooks of a frame. Callbacks log to _heard while
 * TestGame.Step runs. Exceptions thrown in them end up in the game's log, and a test has to claim
 * them, or Dispose fails it.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Engine.Tests.Streams;

public sealed class StreamTimeTests : IDisposable
{
    private static readonly TimeSpan Quarter = TimeSpan.FromSeconds(0.25);

    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_value_is_delayed_by_game_time_or_by_real_time_where_asked()
    {
        var value = new ReactiveValue<int>(1);
        value.Delay(Quarter).Subscribe(x => _heard.Add($"game {x}"));
        value.Delay(Quarter, StreamTime.Real).Subscribe(x => _heard.Add($"real {x}"));
        _game.Runtime.Clock.Scale = 0;
        // At 1/60 s a frame, 14 frames make 0.233 s and the 15th reaches 0.25 s. With Scale at 0
        // only real time gets there.
        _game.Step(14);
        _heard.ShouldBeEmpty();
        _game.Step();
        _heard.ShouldBe(["real 1"]);
        _game.Runtime.Clock.Scale = 1;
        _game.Step(15);
        _heard.ShouldBe(["real 1", "game 1"]);
    }

    /// <summary>
    /// With frames of 0.1 s the interval is due at 0.25, 0.5, 0.75 and 1 s, thus in frames 3, 5, 8
    /// and 10. Counting anew from each late frame would give 3, 6 and 9.
    /// </summary>
    [Fact]
    public void Periods_are_counted_without_drift_until_the_subscription_ends_also_past_errors()
    {
        IDisposable subscription = Observable.Interval(Quarter).Index().Subscribe(i =>
        {
            _heard.Add($"{i}@{_game.Runtime.Clock.Frame}");
            if (i == 1)
                throw new InvalidOperationException();
        });
        Observable.Timer(TimeSpan.Zero, Quarter).Take(2).Subscribe(_ => _heard.Add($"timer@{_game.Runtime.Clock.Frame}"));
        _game.Step(10, 0.1f);
        subscription.Dispose();
        _game.Step(10, 0.1f);
        _heard.ShouldBe(["timer@1", "0@3", "timer@4", "1@5", "2@8", "3@10"]);
        _game.TakeExceptions().ShouldHaveSingleItem();
    }

    [Fact]
    public void Streams_tick_before_and_after_the_hooks_of_a_frame()
    {
        _game.Runtime.World.Scene.Add("thing").Add<Ticking>().Heard = _heard;
        // Plays a frame before anything subscribes; its log is cleared below.
        _game.Step();
        Observable.EveryUpdate(StreamTime.AfterHooks).Take(1).Subscribe(_ => _heard.Add("after"));
        IDisposable before = Observable.EveryUpdate().Subscribe(_ =>
        {
            _heard.Add("before");
            throw new InvalidOperationException();
        });
        _heard.Clear();
        _game.Step(2);
        before.Dispose();
        _game.Step();
        _heard.ShouldBe(["before", "hook", "after", "before", "hook", "hook"]);
        _game.TakeExceptions().Count.ShouldBe(2);
    }

    private sealed class Ticking : Component
    {
        public List<string> Heard { get; set; } = [];

        protected override void OnFrame() => Heard.Add("hook");
    }
}
