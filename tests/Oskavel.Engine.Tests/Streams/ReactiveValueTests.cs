/*
 * Pins down what subscribers of a ReactiveValue hear, in which order, and where their errors go.
 * xUnit builds a new instance for each test, so _value starts at 1 and _heard starts empty. A test
 * subscribes, often through Listen, which logs its name with the value, then sets the value and
 * compares the log. No frames are stepped, because values arrive inside the Subscribe call or the
 * setter.
 */
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Engine.Tests.Streams;

public class ReactiveValueTests
{
    private readonly ReactiveValue<int> _value = new(1);
    private readonly List<string> _heard = [];

    [Fact]
    public void Subscribers_hear_the_current_value_and_then_only_different_ones_in_the_order_they_came()
    {
        Listen("a");
        Listen("b");
        _value.Value = 2;
        _value.Value = 2;
        _heard.ShouldBe(["a1", "b1", "a2", "b2"]);
    }

    [Fact]
    public void What_counts_as_different_can_be_given()
    {
        var name = new ReactiveValue<string>("Oak", StringComparer.OrdinalIgnoreCase);
        name.Subscribe(_heard.Add);
        name.Value = "OAK";
        name.Value = "elm";
        _heard.ShouldBe(["Oak", "elm"]);
    }

    /// <summary>
    /// Setting 2 tells "a" first, then the second subscriber sets 3 before "b" and the later ones
    /// had their turn. They hear 3 only, whether they subscribed directly, through Observable or
    /// through an operator.
    /// </summary>
    [Fact]
    public void After_a_change_made_by_a_subscriber_nobody_hears_the_replaced_value()
    {
        Listen("a");
        _value.Where(x => x == 2).Subscribe(_ => _value.Value = 3);
        Listen("b");
        ((Observable<int>)_value).Subscribe(x => _heard.Add($"stream {x}"));
        _value.Where(static _ => true).Subscribe(x => _heard.Add($"operator {x}"));
        _heard.Clear();
        _value.Value = 2;
        _heard.ShouldBe(["a2", "a3", "b3", "stream 3", "operator 3"]);
        _value.Value.ShouldBe(3);
    }

    [Fact]
    public void A_subscriber_that_changes_the_value_when_it_first_hears_it_hears_the_change()
    {
        // The callback sets 5 again when it hears 5; that equals the current value, which ends the
        // recursion.
        _value.Subscribe(x =>
        {
            _heard.Add($"{x}");
            _value.Value = 5;
        });
        _heard.ShouldBe(["1", "5"]);
    }

    [Fact]
    public void Errors_of_subscribers_reach_the_setter_after_everybody_has_heard()
    {
        // Skip(1) drops the value heard on subscribing, so the throw happens in the setter and not
        // here.
        _value.Skip(1).Subscribe(_ => throw new InvalidOperationException("direct"));
        Listen("a");
        // A single error comes out as itself, with the stack trace of the place that threw it.
        Should.Throw<InvalidOperationException>(() => _value.Value = 2).StackTrace!.ShouldContain(nameof(ReactiveValueTests));

        // Dividing by a decimal zero throws, so the next change meets two failing subscribers and
        // the setter throws both together, in order of subscription.
        _value.Skip(1).Where(x => x < 10).Select(x => x / 0m).Subscribe(_ => { });
        Listen("b");
        var errors = Should.Throw<AggregateException>(() => _value.Value = 3).InnerExceptions;
        errors.Select(error => error.GetType()).ShouldBe([typeof(InvalidOperationException), typeof(DivideByZeroException)]);
        _heard.ShouldBe(["a1", "a2", "b2", "a3", "b3"]);
    }

    [Fact]
    public void An_error_from_a_nested_change_reaches_the_subscriber_that_made_it()
    {
        // The nested setter throws here, inside the callback, which catches it; the outer setter
        // below therefore returns normally.
        _value.Where(x => x == 2).Subscribe(_ => Should.Throw<InvalidOperationException>(() => _value.Value = 3));
        _value.Where(x => x == 3).Subscribe(_ => throw new InvalidOperationException());
        _value.Value = 2;
        _value.Value.ShouldBe(3);
    }

    [Fact]
    public void An_error_at_the_first_value_reaches_the_one_who_subscribes_and_leaves_no_subscription()
    {
        Should.Throw<InvalidOperationException>(() => _value.Subscribe(x =>
        {
            _heard.Add($"{x}");
            throw new InvalidOperationException();
        }));
        _value.Value = 2;
        _heard.ShouldBe(["1"]);
    }

    [Fact]
    public void Subscribing_and_unsubscribing_are_safe_while_subscribers_are_told()
    {
        IDisposable? leaving = null;
        IDisposable? left = null;
        leaving = _value.Where(x => x == 2).Subscribe(_ =>
        {
            leaving!.Dispose();
            left!.Dispose();
            // "new" hears 2 at once on subscribing and is not told again in this round. It stands
            // behind "stays" from then on, hence "stays3" before "new3".
            Listen("new");
        });
        left = Listen("left");
        Listen("stays");
        _heard.Clear();
        _value.Value = 2;
        _value.Value = 3;
        _heard.ShouldBe(["new2", "stays2", "stays3", "new3"]);
    }

    [Fact]
    public void A_disposed_value_completes_its_subscribers_and_stays_harmless()
    {
        _value.Subscribe(x => _heard.Add($"{x}"), _ => _heard.Add("end"));
        _value.Dispose();
        _value.Dispose();
        _value.Value = 2;
        _value.Value.ShouldBe(2);
        _value.Subscribe(x => _heard.Add($"late {x}"), _ => _heard.Add("late end"));
        _heard.ShouldBe(["1", "end", "late 2", "late end"]);
    }

    /// <summary>
    /// The nested change from 2 to 3 is reported while the one from 1 to 2 is still under way, so
    /// (2, 3) comes before (1, 2). Unlike plain subscribers, Pairwise does report the replaced
    /// value.
    /// </summary>
    [Fact]
    public void Pairs_are_the_values_before_and_after_each_change_also_of_nested_ones()
    {
        var pairs = new List<(int, int)>();
        _value.Where(x => x == 2).Subscribe(_ => _value.Value = 3);
        _value.Pairwise().Subscribe(pairs.Add);
        pairs.ShouldBeEmpty();
        _value.Value = 2;
        _value.Value = 4;
        pairs.ShouldBe([(2, 3), (1, 2), (3, 4)]);
    }

    [Fact]
    public void Setting_a_value_allocates_nothing()
    {
        var sum = 0;
        for (var i = 0; i < 10; i++)
            _value.Subscribe(x => sum += x);
        // One change before measuring keeps first-time costs out of the count.
        _value.Value = 2;
        TestGame.MemoryTaken(() => _value.Value++).ShouldBe(0);
    }

    private IDisposable Listen(string name) => _value.Subscribe(x => _heard.Add($"{name}{x}"));
}
