/*
 * Checks single tweens: start values, delays, loops, control calls, waiting, lifetime, failures,
 * the ready-made effects and tweens authored in templates. Many tests move _thing along X with
 * Slide, step the game by quarters of a second and compare the places. A quarter is exact in
 * binary and the easing is linear, so results can be compared without tolerance. Callbacks and
 * resumed waits log to _heard, and exceptions from tweens must be claimed from the game.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Engine.Tests.Tweens;

public sealed class TweenTests : IDisposable
{
    private const float Quarter = 0.25f;

    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];
    private readonly SceneObject _thing;

    /// <summary>
    /// Field initialisers run before the constructor, so the game already exists here.
    /// </summary>
    public TweenTests() => _thing = _game.Runtime.World.Scene.Add("thing");

    public void Dispose() => _game.Dispose();

    private float X => _thing.LocalPosition.X;

    /// <summary>
    /// Linear from wherever the thing is when the tween begins, and logs once it completes.
    /// </summary>
    private Tween Slide(float to, float duration) =>
        _thing.LocalMoveTo(new Vector3(to, 0, 0), duration).Ease(Ease.Linear).OnComplete(() => _heard.Add($"at {to}"));

    /// <summary>Where the thing is after each quarter of a second.</summary>
    private float[] Places(int quarters)
    {
        var places = new float[quarters];
        for (int i = 0; i < quarters; i++)
        {
            _game.Step(1, Quarter);
            places[i] = X;
        }

        return places;
    }

    /// <summary>
    /// The first two quarters are delay, and the thing is moved to 4 in between. The way from 4 to
    /// 8 then takes one second, one unit a quarter; a start read at creation would have given 0.
    /// </summary>
    [Fact]
    public void A_tween_reads_its_start_after_its_delay_and_ends_exactly()
    {
        Tween tween = Slide(8, 1).Delay(0.5f);
        _game.Step(1, Quarter);
        _thing.LocalPosition = new Vector3(4, 0, 0);
        Places(6).ShouldBe([4, 5, 6, 7, 8, 8]);
        _heard.ShouldBe(["at 8"]);
        tween.IsOver.ShouldBeTrue();

        // The tween was not kept, so once it is over a restart does nothing.
        tween.Restart();
        Places(2).ShouldBe([8, 8]);
    }

    /// <summary>
    /// A round lasts two quarters and covers 2 units. On the border between rounds the new round
    /// counts, so Restart shows 0 there and not 2. Continue starts a round where the last one ended
    /// and reaches 6. The completion call comes once, after the third round.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart, new[] { 1f, 0, 1, 0, 1, 2, 2 })]
    [InlineData(LoopKind.BackAndForth, new[] { 1f, 2, 1, 0, 1, 2, 2 })]
    [InlineData(LoopKind.Continue, new[] { 1f, 2, 3, 4, 5, 6, 6 })]
    public void Loops_restart_go_back_or_continue(LoopKind kind, float[] places)
    {
        Slide(2, 0.5f).Loop(3, kind);
        Places(7).ShouldBe(places);
        _heard.ShouldBe(["at 2"]);
    }

    [Fact]
    public void A_kept_tween_does_everything_that_it_is_told()
    {
        Tween tween = Slide(4, 1).Delay(0.25f).Keep();
        Places(3).ShouldBe([0, 1, 2]);
        // Going back stops at the start without the completion call.
        tween.PlayBackwards();
        Places(3).ShouldBe([1, 0, 0]);
        tween.IsPlaying.ShouldBeFalse();
        _heard.ShouldBeEmpty();

        // After playing backwards to the start, Play moves at once; the delay is not repeated.
        tween.Play();
        Places(2).ShouldBe([1, 2]);
        tween.Pause();
        Places(1).ShouldBe([2]);
        // Rewind also brings the delay back, so the first quarter after Play stays at 0.
        tween.Rewind();
        X.ShouldBe(0);
        tween.Play();
        Places(2).ShouldBe([0, 1]);
        tween.Complete();
        X.ShouldBe(4);
        // Completing or playing a tween that has already reached its end must not log a second
        // time.
        tween.Complete();
        tween.Play();
        Places(1).ShouldBe([4]);
        _heard.ShouldBe(["at 4"]);

        tween.Restart(withDelay: false);
        X.ShouldBe(0);
        Places(1).ShouldBe([1]);
        tween.Kill(complete: true);
        _heard.ShouldBe(["at 4", "at 4"]);
        // Keep protects a tween from ending at completion, not from Kill: the restart leaves it at
        // 4.
        tween.Restart();
        Places(1).ShouldBe([4]);
    }

    [Fact]
    public void Waiting_for_a_tween_ends_when_it_ends_in_whatever_way()
    {
        Tween played = Slide(1, 0.25f), killed = Slide(1, 9), orphan = _game.Runtime.World.Scene.Add("other").ScaleTo(2, 9).Keep();
        orphan.Pause();
        using var stop = new CancellationTokenSource();
        Tween cancelled = Slide(1, 9);
        _ = Wait(played, "played");
        _ = Wait(killed, "killed");
        _ = Wait(orphan, "orphan");
        Task wait = cancelled.Ended(stop.Token);

        // Kill resumes the waiter inside the call and skips the completion call, so "at 1" is
        // missing.
        killed.Kill();
        _heard.ShouldBe(["killed"]);
        _game.Step(1, Quarter);
        // The completion call runs before those who wait for the end.
        _heard.ShouldBe(["killed", "at 1", "played"]);
        _game.Runtime.World.Find<Component>();
        // The last root is "other", the object of the orphan. Its tween is paused, yet the wait
        // for it must still end.
        _game.Runtime.World.Scene.Roots[^1].Destroy();
        _game.Step();
        _heard[^1].ShouldBe("orphan");
        // Cancelling the wait also ends the tween itself.
        stop.Cancel();
        wait.IsCanceled.ShouldBeTrue();
        cancelled.IsOver.ShouldBeTrue();

        async Task Wait(Tween tween, string name)
        {
            await tween;
            _heard.Add(name);
        }
    }

    /// <summary>
    /// All three tweens change by 1 a quarter. In the second step game time stands still, so only
    /// the scale, on real time, goes from 2 to 3. After its owner is destroyed the tied value stays
    /// at 1 while X goes on to 2.
    /// </summary>
    [Fact]
    public void A_tween_dies_with_its_object_and_stops_with_its_time()
    {
        SceneObject owner = _game.Runtime.World.Scene.Add("owner");
        float value = 0;
        Tween tied = Tween.Between(0, 8, 2, v => value = v).Ease(Ease.Linear).TiedTo(owner);
        Slide(8, 2);
        _thing.ScaleTo(9, 2).Ease(Ease.Linear).OnRealTime();
        _game.Step(1, Quarter);
        _game.Runtime.Clock.Scale = 0;
        _game.Step(1, Quarter);
        (value, X, _thing.LocalScale.Y).ShouldBe((1, 1, 3));
        _game.Runtime.Clock.Scale = 1;

        owner.Destroy();
        tied.IsPlaying.ShouldBeFalse();
        _game.Step(1, Quarter);
        (value, X).ShouldBe((1, 2));
    }

    /// <summary>
    /// Three frames are played but only two exceptions logged: the broken tween is reported once
    /// and not tried again, and the late one comes from the completion call.
    /// </summary>
    [Fact]
    public void A_failing_tween_is_reported_and_harms_no_other()
    {
        Tween.Between(0, 1, 1, _ => throw new InvalidOperationException("broken"));
        Tween moving = Slide(1, 0.5f).OnComplete(() => throw new InvalidOperationException("late"));
        Places(3).ShouldBe([0.5f, 1, 1]);
        moving.IsOver.ShouldBeTrue();
        _game.TakeExceptions().Count.ShouldBe(2);
    }

    [Fact]
    public void Turns_jumps_shakes_and_materials_end_where_they_should()
    {
        _thing.TurnBy(new Vector3(0, 720, 0), 1).Ease(Ease.Linear);
        _thing.JumpTo(new Vector3(4, 0, 0), height: 2, jumps: 2, 1).Ease(Ease.Linear);
        _thing.ShakeScale(1, 0.5f);
        var material = new Material("Cloud");
        material.NumberTo("_Dissolve", 35, 1).Ease(Ease.Linear);
        material.FadeTo(0, 1).Ease(Ease.Linear);

        _game.Step(1, 0.125f);
        _thing.Euler.Y.ShouldBe(90, 0.01f);
        // A quarter of the way: X is 1 of 4, and the first of two jumps, each half a second long,
        // is at its peak of 2.
        _game.Step(1, 0.125f);
        _thing.Position.ShouldBe(new Vector3(1, 2, 0));
        _thing.LocalScale.ShouldNotBe(Vector3.One);
        Vector3.Abs(_thing.LocalScale - Vector3.One).ShouldSatisfyAllConditions(
            off => off.X.ShouldBeLessThan(0.5f), off => off.Y.ShouldBeLessThan(0.5f));
        _game.Step(3, Quarter);
        // 720 degrees are two whole turns, so the angle reads 0 again.
        _thing.Euler.Y.ShouldBe(0, 0.01f);
        _thing.Position.ShouldBe(new Vector3(4, 0, 0));
        _thing.LocalScale.ShouldBe(Vector3.One);
        material.GetFloat("_Dissolve").ShouldBe(35);
        material.Color.ShouldBe(Color.White.WithAlpha(0));
    }

    [Fact]
    public void A_punch_springs_to_both_sides_and_back()
    {
        _thing.PunchScale(new Vector3(0, 1, 0), 1, vibrato: 4, elasticity: 0.5f);
        var heights = new List<float>();
        for (int i = 0; i < 4; i++)
        {
            _game.Step(1, Quarter);
            heights.Add(_thing.LocalScale.Y);
        }

        // The swings are 1, 0.75 and 0.5 of the punch and then nothing. Those to the other side
        // are multiplied by the elasticity, so the second is 1 - 0.75 * 0.5 = 0.625.
        heights.ShouldBe([2, 0.625f, 1.5f, 1]);
    }

    [Fact]
    public void Authored_tweens_are_found_by_name_and_play_again_even_after_they_were_killed()
    {
        var template = new Template<AuthoredTween>("Panel", root =>
        {
            root.Add(new AuthoredTween("Pulse", o => o.ScaleTo(3, 0.5f).Ease(Ease.Linear).LoopForever(LoopKind.BackAndForth))
            {
                PlaysAtStart = true,
            });
            return root.Add(new AuthoredTween("Show", o => o.LocalMoveTo(Vector3.UnitX, 0.5f).Ease(Ease.Linear)));
        });
        SceneObject panel = template.Create().Object;
        AuthoredTween show = panel.Tween("Show")!;
        panel.Tween("Hide").ShouldBeNull();

        _game.Step(1, Quarter);
        // The scale is at 2 after two steps, not at 3, so Pulse has moved for only one of them.
        // Show waits until it is told to play.
        _game.Step(1, Quarter);
        (panel.LocalPosition.X, panel.LocalScale.X).ShouldBe((0, 2));
        show.Play();
        _game.Step(2, Quarter);
        panel.LocalPosition.X.ShouldBe(1);
        show.PlayBackwards();
        _game.Step(1, Quarter);
        panel.LocalPosition.X.ShouldBe(0.5f);
        show.Kill();
        // After Kill the tween is made anew and reads its start at 0.5. Half of its time covers
        // half of the remaining way, which gives 0.75.
        show.Play();
        _game.Step(1, Quarter);
        panel.LocalPosition.X.ShouldBe(0.75f);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (int i = 0; i < 50; i++)
        {
            _thing.LocalMoveTo(Vector3.One, 100).LoopForever();
            new Sequence().Append(_thing.ScaleTo(2, 0.1f)).Join(_thing.TurnBy(Vector3.UnitY, 0.2f)).LoopForever(LoopKind.BackAndForth);
        }

        // Half a second takes the sequences of 0.2 s through a round in both directions before
        // memory is measured.
        _game.Step(30);
        _game.MemoryTaken(frames: 100).ShouldBe(0);
    }
}
