using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Tests.Core;

public sealed class RandomPickTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private sealed record Item(string Name, float Weight) : IWeighedElement, IWeighedIntElement
    {
        float IWeighedElement.GetWeight() => Weight;
        int IWeighedIntElement.GetWeight() => (int)Weight;
    }

    [Theory]
    [InlineData(new float[] { 1, 1 }, 0.99, "0")]
    [InlineData(new float[] { 1, 1 }, 1, "1")]
    [InlineData(new float[] { 1, 1 }, 2, "1")]
    [InlineData(new float[] { 0, 5 }, 0, "1")]
    [InlineData(new float[] { 5, 0 }, 5, "0")]
    [InlineData(new float[] { 0, 0, 0 }, 0, null)]
    public void A_float_weight_is_a_stretch_that_begins_at_the_weights_before_it(float[] weights, double drawn, string? expected)
    {
        _game.Runtime.Random.Script(drawn, drawn);
        Item[] items = [.. weights.Select((weight, i) => new Item($"{i}", weight))];
        items.RandomElementByWeight()!.Name.ShouldBe(expected ?? "0");
        items.ToDictionary(item => item.Name, item => item.Weight).RandomElementByWeight().ShouldBe(expected);
    }

    [Theory]
    [InlineData(new[] { 2, 0, 3 }, 1, "0")]
    [InlineData(new[] { 2, 0, 3 }, 2, "2")]
    [InlineData(new[] { 2, 0, 3 }, 4, "2")]
    [InlineData(new[] { 0, 0 }, 0, null)]
    public void A_whole_weight_counts_as_many_draws(int[] weights, int drawn, string? expected)
    {
        _game.Runtime.Random.Script(drawn, drawn, drawn);
        Item[] items = [.. weights.Select((weight, i) => new Item($"{i}", weight))];
        items.RandomElementByIntWeight()!.Name.ShouldBe(expected ?? "0");
        items.ToDictionary(item => item.Name, item => (int)item.Weight).RandomElementByWeight().ShouldBe(expected);
        MathExt.GetRandomWeightedItemIndex(weights).ShouldBe(int.Parse(expected ?? "0"));
    }

    [Fact]
    public void Nothing_is_picked_from_nothing()
    {
        Array.Empty<int>().RandomElement().ShouldBe(0);
        ((List<string>?)null).RandomElement().ShouldBeNull();
        ((HashSet<string>?)null).RandomElement().ShouldBeNull();
        Array.Empty<Item>().RandomElementByWeight().ShouldBeNull();
        ((Item[]?)null).RandomElementByIntWeight().ShouldBeNull();
        new Dictionary<string, float>().RandomElementByWeight().ShouldBeNull();
    }

    [Fact]
    public void A_seeded_pick_is_the_same_each_time_and_so_are_the_draws_after_it()
    {
        int[] numbers = [.. Enumerable.Range(0, 1000)];
        (int, int) first = (numbers.RandomElement(-7), numbers.RandomElement());
        (int, int) second = (numbers.RandomElement(-7), numbers.RandomElement());
        second.ShouldBe(first);

        _game.Runtime.Random.Script(2);
        new HashSet<int> { 5, 6, 7 }.RandomElement().ShouldBe(7);
    }
}
