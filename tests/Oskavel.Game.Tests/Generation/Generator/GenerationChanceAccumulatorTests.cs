/*
 * Checks a chance that grows with each failed try and starts over after a success. The tests set
 * the charge and spawn range, script the roll where it counts, and call Check. The later ones save
 * and restore the charge together with the random generator, including from text that can't be
 * read.
 */
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Tests.Generation.Generator;

public sealed class GenerationChanceAccumulatorTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly GenerationChanceAccumulator _chance = new("Unique");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// With 0.1 per charge, charge 3 gives 0.3: a roll of 0.25 is under it, a roll of 0.3 is not.
    /// Below the least charge even a roll of 0 fails, and at the greatest even a roll of 1
    /// succeeds.
    /// </summary>
    [Theory]
    [InlineData(3, 0.25, 0, 100, true)]
    [InlineData(3, 0.3, 0, 100, false)]
    [InlineData(7, 0, 8, 20, false)]
    [InlineData(8, 0, 8, 20, true)]
    [InlineData(20, 1, 8, 20, true)]
    public void The_chance_grows_with_the_wait(int charge, double roll, int least, int greatest, bool succeeds)
    {
        _chance.Init(0.1f, 0, charge);
        _chance.SetSpawnRange(new Vec2Int(least, greatest));
        _game.Runtime.Random.Script(roll);

        _chance.Check().ShouldBe(succeeds);
        _chance.Charge.ShouldBe(succeeds ? 0 : charge + 1);
    }

    [Fact]
    public void A_forced_tile_comes_however_long_it_is_held_back()
    {
        _chance.MaximizeChance();
        _chance.IncreaseCharges();

        _chance.Check().ShouldBeTrue();
        _chance.Charge.ShouldBe(0);
    }

    [Fact]
    public void A_saved_level_goes_on_with_its_charges_and_its_generator()
    {
        _chance.InitState(saved: null, initSeed: 7, baseChance: 0.2f, baseCharge: 1);
        // One number is drawn before saving, so the restored generator matches only if its
        // position was saved and seed 8 is ignored.
        _chance.Random.Next();
        _chance.IncreaseCharges();
        GenerationChanceAccumulatorSerializedData saved = _chance.ToSerializable();

        var restored = new GenerationChanceAccumulator("Unique");
        restored.InitState(saved, initSeed: 8, baseChance: 0.2f, baseCharge: 1);

        restored.Charge.ShouldBe(1);
        restored.Random.Next().ShouldBe(_chance.Random.Next());
    }

    [Theory]
    [InlineData("", 5)]
    [InlineData("{", 9)]
    [InlineData("{}", 9)]
    public void What_can_not_be_read_leaves_a_generator_that_works(string random, int seed)
    {
        // A generator with seed 5 is in place first, so the row that expects 5 shows it being
        // kept, while the rows that expect 9 show the fallback seed taking over.
        _chance.InitState(5, 0.1f, 0, 0);

        _chance.InitState(random, fallbackSeed: 9, baseChance: 0.1f, baseCharge: 0, charge: 4);

        _chance.Charge.ShouldBe(4);
        _chance.Random.Next().ShouldBe(new SeededRandom(seed).Next());
        if (random.StartsWith('{'))
            _game.ExpectErrors("Can't deserialize Rand Json");
    }
}
