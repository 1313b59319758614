/*
 * Checks that one failing part doesn't keep the others from their turn, neither when the runtime's
 * events are raised nor when the runtime is disposed. The failures end up in the game's log, from
 * which `TakeExceptions` fetches them.
 */
using Oskavel.Engine.App;

namespace Oskavel.Engine.Tests.App;

public sealed class AppEventTests
{
    [Fact]
    public void A_faulty_listener_keeps_nobody_from_hearing_what_happens_to_the_program()
    {
        using var game = new TestGame();
        List<string> heard = [];
        AppEvents events = game.Runtime.Events;
        // The throwing listener is added before the recording one for each event, so the second is
        // heard only if the exception of the first is caught between them.
        events.Paused += _ => throw new InvalidOperationException("pause");
        events.Paused += paused => heard.Add(paused ? "paused" : "resumed");
        events.Quitting += () => throw new InvalidOperationException("quit");
        events.Quitting += () => heard.Add("quitting");
        game.Runtime.Screen.Changed += () => throw new InvalidOperationException("resize");
        game.Runtime.Screen.Changed += () => heard.Add("resized");

        events.Pause(true);
        game.Runtime.Screen.Set(640, 480);
        events.Quit();

        heard.ShouldBe(["paused", "resized", "quitting"]);
        game.TakeExceptions().Count.ShouldBe(3);
    }

    private sealed class Leftover : IDisposable
    {
        public bool IsGone { get; private set; }

        public void Dispose() => IsGone = true;
    }

    private sealed class Stuck : IDisposable
    {
        public void Dispose() => throw new IOException("still open");
    }

    /// <summary>
    /// The runtime owns what `Static` makes and disposes it at its end. The inner game is made last
    /// and ends first, after which the outer one must be current again.
    /// </summary>
    [Fact]
    public void A_game_ends_whole_though_a_part_of_it_fails_to()
    {
        using var outer = new TestGame();
        var inner = new TestGame();
        var leftover = inner.Runtime.Static<Leftover>();
        inner.Runtime.Static<Stuck>();

        inner.Runtime.Dispose();

        leftover.IsGone.ShouldBeTrue();
        inner.TakeExceptions().ShouldHaveSingleItem().ShouldContain("still open");
        Runtime.Current.ShouldBeSameAs(outer.Runtime);
    }
}
