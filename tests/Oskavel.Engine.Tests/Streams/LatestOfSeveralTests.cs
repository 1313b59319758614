/*
 * Tests CombineLatest over reactive values and event streams, above all when a subscriber changes
 * a source while its last change is still being delivered. Results gather in _heard, so a stale or
 * repeated combination would show up there.
 */
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Engine.Tests.Streams;

public class LatestOfSeveralTests
{
    private readonly ReactiveValue<int> _number = new(1);
    private readonly ReactiveValue<string> _letter = new("a");
    private readonly List<string> _heard = [];

    [Fact]
    public void Values_are_combined_as_they_are_now_also_after_a_nested_change()
    {
        // Subscribed first, this runs before the combination hears of 2. The letter's change gives
        // "2b" and the nested 3 gives "3b". The delayed 2 then adds nothing.
        _number.Where(x => x == 2).Subscribe(_ =>
        {
            _letter.Value = "b";
            _number.Value = 3;
        });
        _number.CombineLatest(_letter, (number, letter) => $"{number}{letter}").Subscribe(_heard.Add);
        _heard.ShouldBe(["1a"]);
        _number.Value = 2;
        _heard.ShouldBe(["1a", "2b", "3b"]);
    }

    [Fact]
    public void Behind_other_operators_the_newest_value_counts_and_not_the_one_heard_last()
    {
        // The nested 0 is heard before the 2 that caused it. Going by the last one heard would end
        // with a wrong "Truea".
        _number.Where(x => x == 2).Subscribe(_ => _number.Value = 0);
        _number.Select(x => x > 0).CombineLatest(_letter, (any, letter) => $"{any}{letter}").Subscribe(_heard.Add);
        _number.Value = 2;
        _letter.Value = "b";
        _heard.ShouldBe(["Truea", "Falsea", "Falseb"]);
    }

    [Fact]
    public void Nothing_is_told_until_every_stream_has_told_something()
    {
        var third = new EventStream<int>();
        var fourth = new EventStream<int>();
        _number.CombineLatest(_letter, third, (a, b, c) => $"{a}{b}{c}").Subscribe(_heard.Add, _ => _heard.Add("end"));
        _number.CombineLatest(_letter, third, fourth, (a, b, c, d) => $"{a}{b}{c}{d}").Subscribe(_heard.Add, _ => _heard.Add("end"));
        _letter.Value = "b";
        _heard.ShouldBeEmpty();
        third.Raise(7);
        fourth.Raise(8);
        _heard.ShouldBe(["1b7", "1b78"]);

        // A combination ends only with its last source, so the one with fourth goes on and tells
        // "1b79".
        _number.Dispose();
        _letter.Dispose();
        third.Dispose();
        _heard.ShouldBe(["1b7", "1b78", "end"]);
        fourth.Raise(9);
        _heard[^1].ShouldBe("1b79");
    }

    [Fact]
    public void An_error_at_the_first_combination_leaves_no_subscription()
    {
        Should.Throw<InvalidOperationException>(() => _number.CombineLatest(_letter, (_, _) => 0).Subscribe(_ =>
        {
            _heard.Add("told");
            throw new InvalidOperationException();
        }));
        _number.Value = 5;
        _heard.ShouldBe(["told"]);
    }
}
