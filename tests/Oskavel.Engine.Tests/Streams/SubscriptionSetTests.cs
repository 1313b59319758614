using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Engine.Tests.Streams;

/// <summary>R3's <see cref="CompositeDisposable"/> is the set in which an owner keeps its subscriptions; this is what owners rely on.</summary>
public class SubscriptionSetTests
{
    [Fact]
    public void A_cleared_set_stays_usable_and_a_disposed_one_ends_whatever_is_added_later()
    {
        var events = new EventStream<int>();
        var heard = new List<string>();
        var subscriptions = new CompositeDisposable();

        events.Subscribe(x => heard.Add($"a{x}")).AddTo(subscriptions);
        events.Raise(1);
        subscriptions.Clear();
        events.Subscribe(x => heard.Add($"b{x}")).AddTo(subscriptions);
        events.Raise(2);
        subscriptions.Dispose();
        events.Subscribe(x => heard.Add($"c{x}")).AddTo(subscriptions);
        events.Raise(3);
        subscriptions.Clear();

        heard.ShouldBe(["a1", "b2"]);
    }
}
