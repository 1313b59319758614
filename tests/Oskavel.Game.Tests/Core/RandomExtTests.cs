using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Tests.Core;

public sealed class RandomExtTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(-77)]
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void The_seeded_stream_is_the_platforms_own(int seed)
    {
        // The platform promises this very stream for its seeded generator.
        var expected = new Random(seed);
        var random = new SeededRandom(seed);
        for (int i = 0; i < 200; i++)
        {
            random.Next().ShouldBe(expected.Next());
            random.NextDouble().ShouldBe(expected.NextDouble());
            random.Next(-5, 12).ShouldBe(expected.Next(-5, 12));
        }
    }

    [Fact]
    public void A_saved_generator_goes_on_where_it_stopped()
    {
        var random = new SeededRandom(1);
        for (int i = 0; i < 10; i++)
            random.Next();

        string saved = RandomExt.Save(random);
        saved.ShouldStartWith("""{"_inext":10,"_inextp":31,"_seedArray":[0,""");
        SeededRandom restored = RandomExt.LoadRandom(saved)!;
        for (int i = 0; i < 100; i++)
            restored.Next().ShouldBe(random.Next());
    }

    [Fact]
    public void A_state_that_can_not_be_drawn_from_is_refused()
    {
        string saved = RandomExt.Save(new SeededRandom(1));
        string[] damaged =
        [
            """{"_inext":0,"_inextp":21,"_seedArray":[1,2]}""",
            """{"_inext":0,"_inextp":21}""",
            saved.Replace("\"_inext\":0", "\"_inext\":56"),
            saved.Replace("\"_inextp\":21", "\"_inextp\":-1"),
            "{",
        ];
        foreach (string text in damaged)
            RandomExt.LoadRandom(text).ShouldBeNull();
        _game.TakeErrors().Count(error => error.StartsWith("Can't deserialize Rand Json: ")).ShouldBe(damaged.Length);

        RandomExt.LoadRandom("").ShouldBeNull();
        _game.Lines.ShouldBeEmpty();
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 1, false)]
    [InlineData(0.25, 0.25, true)]
    [InlineData(0.26, 0.25, false)]
    [InlineData(1, 1, true)]
    public void A_roll_succeeds_up_to_its_chance_but_never_at_zero(double drawn, float chance, bool succeeds)
    {
        _game.Runtime.Random.Script(drawn);
        RandomExt.RandRoll(chance).ShouldBe(succeeds);
    }
}
