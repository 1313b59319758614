/*
 * Tests that OrderedMap and OrderedSet keep the order of insertion, can be changed during a walk
 * and are walked without allocating.
 */
using Oskavel.Engine.Streams;

namespace Oskavel.Engine.Tests.Streams;

public class OrderedMapTests
{
    private readonly OrderedMap<string, int> _map = new() { ["a"] = 1, ["b"] = 2, ["c"] = 3, ["d"] = 4 };

    [Fact]
    public void Order_survives_removals_and_replaced_values()
    {
        _map.Remove("b");
        _map.Remove("d");
        _map["a"] = 9;
        // A replaced value keeps its place, but a key removed and added again goes to the end.
        _map["b"] = 8;
        _map.Select(pair => $"{pair.Key}{pair.Value}").ShouldBe(["a9", "c3", "b8"]);
        _map.Count.ShouldBe(3);
        _map.TryGetValue("d", out _).ShouldBeFalse();
    }

    [Theory]
    [InlineData('b', "bac", "abde")]
    [InlineData('b', "cd", "abe")]
    [InlineData('d', "d", "abcde")]
    [InlineData('a', "all", "ae")]
    public void A_walk_goes_on_when_the_map_is_changed_under_it(char at, string removed, string expected)
    {
        // The walk skips what was removed ahead of it and still meets what was added. With 'b' and
        // "cd" it meets a and b, loses c and d, then finds e.
        var met = "";
        foreach (var (key, _) in _map)
        {
            met += key;
            if (key != $"{at}")
                continue;
            if (removed == "all")
                _map.Clear();
            else
                removed.ShouldAllBe(letter => _map.Remove($"{letter}"));
            _map["e"] = 5;
        }
        met.ShouldBe(expected);
    }

    [Fact]
    public void A_set_keeps_the_order_of_its_members()
    {
        var set = new OrderedSet<int> { 3, 1, 2 };
        set.Add(3).ShouldBeFalse();
        set.Remove(1);
        set.Add(1).ShouldBeTrue();
        set.ShouldBe([3, 2, 1]);
        set.Contains(2).ShouldBeTrue();
    }

    [Fact]
    public void Walking_allocates_nothing()
    {
        var set = new OrderedSet<int> { 1, 2, 3 };
        var sum = 0;
        TestGame.MemoryTaken(() =>
        {
            // Resetting here keeps the sum at 10 + 6 = 16 even if the action runs more than once.
            sum = 0;
            foreach (var (_, value) in _map)
                sum += value;
            foreach (var member in set)
                sum += member;
        }).ShouldBe(0);
        sum.ShouldBe(16);
    }
}
