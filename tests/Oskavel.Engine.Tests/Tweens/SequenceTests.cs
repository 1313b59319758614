/*
 * Checks how a Sequence lays tweens, pauses and calls on one time line and plays them forwards,
 * backwards, in loops and inside one another. Sequences start by themselves and move when the game
 * is stepped. Play steps half seconds and returns the values of both boxes after each, while calls
 * log to _heard. Easing is linear, so expected values can be worked out by hand.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;

namespace Oskavel.Engine.Tests.Tweens;

public sealed class SequenceTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];
    private readonly Box _a = new(), _b = new();

    public void Dispose() => _game.Dispose();

    private sealed class Box
    {
        public float Value;
    }

    private static Tween Set(Box box, float to, float duration) =>
        Tween.Of(box, b => b.Value, (b, value) => b.Value = value, to, duration).Ease(Ease.Linear);

    /// <summary>
    /// Returns the action instead of logging, so the text appears when the sequence reaches the
    /// call.
    /// </summary>
    private Action Say(string text) => () => _heard.Add(text);

    /// <summary>0: a to 4; 1: pause; 1.5: a back to 0, with b to 1; 2.5: end.</summary>
    private Sequence Story() => new Sequence()
        .Append(Say("begin"))
        .Append(Set(_a, 4, 1).OnComplete(Say("there")))
        .AppendPause(0.5f)
        .Append(Say("turn"))
        .Append(Set(_a, 0, 1))
        .Join(Set(_b, 1, 0.5f).Delay(0.5f))
        .Insert(0.25f, Say("early"))
        .Append(Say("end"));

    private (float A, float B)[] Play(int halves)
    {
        var places = new (float, float)[halves];
        for (int i = 0; i < halves; i++)
        {
            _game.Step(1, 0.5f);
            places[i] = (_a.Value, _b.Value);
        }

        return places;
    }

    /// <summary>
    /// At 2 s, a is halfway from 4 to 0, and b, delayed by 0.5 s, is just starting. Had the second
    /// tween of a read its start when it was built, it would run from 0 to 0.
    /// </summary>
    [Fact]
    public void Steps_follow_one_another_and_read_their_start_when_their_turn_comes()
    {
        Sequence story = Story();
        story.Duration.ShouldBe(2.5f);
        Play(6).ShouldBe([(2, 0), (4, 0), (4, 0), (2, 0), (0, 1), (0, 1)]);
        _heard.ShouldBe(["begin", "early", "there", "turn", "end"]);
        story.IsOver.ShouldBeTrue();
    }

    [Fact]
    public void One_long_frame_plays_all_in_order()
    {
        // Two rounds of 2.5 s fit into the one frame of 60 s, and no call may be skipped or
        // swapped.
        Story().Loop(2);
        _game.Step(1, 60);
        (_a.Value, _b.Value).ShouldBe((0, 1));
        _heard.ShouldBe(["begin", "early", "there", "turn", "end", "begin", "early", "there", "turn", "end"]);
    }

    [Fact]
    public void It_goes_back_the_way_it_came_without_calls()
    {
        Sequence story = Story();
        story.Loop(3, LoopKind.BackAndForth).Keep();
        Play(5);
        _heard.Clear();
        // Backwards the places are mirrored and the calls stay silent. "begin" is heard because
        // the third round, forwards again, starts at the moment the second reaches 0.
        Play(5).ShouldBe([(2, 0), (4, 0), (4, 0), (2, 0), (0, 0)]);
        _heard.ShouldBe(["begin"]);
        Play(2).ShouldBe([(2, 0), (4, 0)]);
        _heard.ShouldBe(["begin", "early", "there"]);

        story.Rewind();
        (_a.Value, _b.Value).ShouldBe((0, 0));
        story.Complete();
        (_a.Value, _b.Value).ShouldBe((0, 1));
    }

    [Fact]
    public void A_call_may_stop_or_restart_its_sequence()
    {
        Sequence sequence = null!;
        sequence = new Sequence().Append(Set(_a, 4, 0.5f)).Append(() => sequence.Kill()).Append(Say("never"));
        Play(2);
        _heard.ShouldBeEmpty();
        sequence.IsOver.ShouldBeTrue();

        int rounds = 0;
        Sequence again = null!;
        again = new Sequence().Append(Set(_b, 4, 0.5f)).Append(() =>
        {
            if (++rounds < 3)
                again.Restart();
        });
        // Restart puts b back to 0 within the same step, so its 4 does not show after the first
        // two rounds.
        Play(2).ShouldBe([(4, 0), (4, 0)]);
        Play(1);
        (rounds, again.IsOver).ShouldBe((3, true));
    }

    [Fact]
    public void A_sequence_may_be_a_step_of_another_but_an_endless_tween_may_not()
    {
        new Sequence().AppendPause(0.5f).Append(Story()).Append(Say("after"));
        // The fourth half second is 2 s, which is 1.5 s into the story after the pause: a is at 4,
        // about to turn.
        Play(7)[3].ShouldBe((4, 0));
        _heard[^2..].ShouldBe(["end", "after"]);
        // An endless tween has no end after which a next step could follow.
        Should.Throw<ArgumentException>(() => new Sequence().Append(Set(_a, 1, 1).LoopForever()));
    }
}
