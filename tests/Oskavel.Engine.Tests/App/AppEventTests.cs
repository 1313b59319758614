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
}
