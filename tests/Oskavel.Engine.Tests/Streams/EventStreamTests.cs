/*
 * Tests how EventStream delivers events when subscribers raise further ones, throw or outlive the
 * stream. Subscribers write to the shared _heard list, whose order is the evidence.
 */
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Engine.Tests.Streams;

public class EventStreamTests
{
    private readonly EventStream<int> _events = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void Events_are_heard_in_order_and_nested_ones_first()
    {
        // This subscriber comes first, so raising 1 raises 2 before the others have heard 1, and
        // they get a2 and b2 ahead of a1 and b1.
        _events.Where(x => x == 1).Subscribe(_ => _events.Raise(2));
        _events.Subscribe(x => _heard.Add($"a{x}"));
        _events.Subscribe(x => _heard.Add($"b{x}"));
        _events.Raise(1);
        _events.Raise(1);
        _heard.ShouldBe(["a2", "b2", "a1", "b1", "a2", "b2", "a1", "b1"]);
    }

    [Fact]
    public void An_error_reaches_the_caller_after_everybody_has_heard_the_event()
    {
        _events.Subscribe(_ => throw new InvalidOperationException());
        _events.Subscribe(x => _heard.Add($"{x}"));
        Should.Throw<InvalidOperationException>(() => _events.Raise(1));
        // The second throw shows that a failing subscriber stays subscribed.
        Should.Throw<InvalidOperationException>(() => _events.Raise(2));
        _heard.ShouldBe(["1", "2"]);
    }

    [Fact]
    public void A_disposed_stream_completes_its_subscribers_all_of_them_and_stays_harmless()
    {
        _events.Subscribe(_ => { }, _ => throw new InvalidOperationException());
        _events.Subscribe(x => _heard.Add($"{x}"), _ => _heard.Add("end"));
        Should.Throw<InvalidOperationException>(_events.Dispose);
        _events.Dispose();
        _events.Raise(1);
        // Subscribing after disposal completes at once.
        _events.Subscribe(x => _heard.Add($"{x}"), _ => _heard.Add("late end"));
        _heard.ShouldBe(["end", "late end"]);
    }

    [Fact]
    public void Without_an_event_under_way_an_error_in_a_plain_pipeline_reaches_its_caller()
    {
        // R3 normally passes a subscriber's exception to its global handler and not to the caller.
        Should.Throw<InvalidOperationException>(() => Observable.Return(1).Subscribe(_ => throw new InvalidOperationException()));
    }
}
