/*
 * Tests what ReactiveList and ReactiveMap tell their subscribers about each change, and in which
 * order. Every stream writes to the shared _heard list with a mark of its own, so one comparison
 * checks contents and order together: first the change, then CountChanged, then ObservedCount.
 */
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Engine.Tests.Streams;

public class ReactiveCollectionTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void A_list_tells_every_change_and_then_its_new_count()
    {
        var list = new ReactiveList<string> { "a" };
        list.Added.Subscribe(item => _heard.Add($"+{item.Value}@{item.Index}"));
        list.Removed.Subscribe(item => _heard.Add($"-{item.Value}@{item.Index}"));
        list.Replaced.Subscribe(item => _heard.Add($"{item.OldValue}>{item.NewValue}@{item.Index}"));
        list.Cleared.Subscribe(_ => _heard.Add("clear"));
        list.CountChanged.Subscribe(count => _heard.Add($"#{count}"));
        // ObservedCount tells the present count on subscribing, hence "count 1" at the start,
        // while CountChanged waits for a change.
        list.ObservedCount.Subscribe(count => _heard.Add($"count {count}"));

        list.Insert(0, "b");
        // Putting in an equal value is still told as a replacement, but the count stays silent.
        list[1] = "a";
        list.Remove("b");
        list.Remove("b").ShouldBeFalse();
        list.Clear();
        // Clearing an empty list tells "clear" again, without a count, since that stays 0.
        list.Clear();
        _heard.ShouldBe([
            "count 1", "+b@0", "#2", "count 2", "a>a@1", "-b@0", "#1", "count 1", "clear", "#0", "count 0", "clear"]);
    }

    [Fact]
    public void A_map_tells_every_change_and_then_its_new_count()
    {
        var map = new ReactiveMap<string, int> { ["a"] = 1 };
        map.Added.Subscribe(pair => _heard.Add($"+{pair.Key}{pair.Value}"));
        map.Removed.Subscribe(pair => _heard.Add($"-{pair.Key}{pair.Value}"));
        map.Replaced.Subscribe(pair => _heard.Add($"{pair.Key}{pair.OldValue}>{pair.NewValue}"));
        map.Cleared.Subscribe(_ => _heard.Add("clear"));
        map.CountChanged.Subscribe(count => _heard.Add($"#{count}"));
        map.ObservedCount.Subscribe(count => _heard.Add($"count {count}"));

        map.Add("b", 2);
        // The refused key leaves no trace in _heard.
        Should.Throw<ArgumentException>(() => map.Add("b", 3));
        map["b"] = 2;
        map.Remove("a");
        map.Remove("a").ShouldBeFalse();
        map.Clear();
        _heard.ShouldBe(["count 1", "+b2", "#2", "count 2", "b2>2", "-a1", "#1", "count 1", "clear", "#0", "count 0"]);
    }

    [Fact]
    public void A_subscriber_may_change_the_collection_again_and_the_count_stays_right()
    {
        var list = new ReactiveList<int>();
        list.ObservedCount.Subscribe(count => _heard.Add($"{count}"));
        // Adding 1 adds 2, which adds 3, all before the first Add has told its count. The count is
        // then 3 and is told once, without an outdated 1 or 2.
        list.Added.Where(item => item.Value < 3).Subscribe(item => list.Add(item.Value + 1));
        list.Add(1);
        list.ShouldBe([1, 2, 3]);
        _heard.ShouldBe(["0", "3"]);
    }

    [Fact]
    public void An_error_in_one_stream_does_not_silence_the_count()
    {
        var map = new ReactiveMap<int, int>();
        map.Added.Subscribe(_ => throw new InvalidOperationException());
        map.ObservedCount.Subscribe(count => _heard.Add($"{count}"));
        // The exception reaches the caller only after the count was told.
        Should.Throw<InvalidOperationException>(() => map.Add(1, 1));
        _heard.ShouldBe(["0", "1"]);
    }

    [Fact]
    public void Disposal_completes_every_stream_and_leaves_a_plain_collection()
    {
        var map = new ReactiveMap<int, int>();
        var ended = 0;
        map.Added.Subscribe(_ => _heard.Add("told"), _ => ended++);
        map.Removed.Subscribe(_ => { }, _ => ended++);
        map.Replaced.Subscribe(_ => { }, _ => ended++);
        map.Cleared.Subscribe(_ => { }, _ => ended++);
        map.CountChanged.Subscribe(_ => { }, _ => ended++);
        map.Dispose();
        // The map still takes the entry after disposal, but "told" is never heard.
        map.Add(1, 1);
        map.Count.ShouldBe(1);
        ended.ShouldBe(5);
        _heard.ShouldBeEmpty();
    }
}
