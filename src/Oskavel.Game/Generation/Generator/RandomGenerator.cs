using Oskavel.Game.Core;

namespace Oskavel.Game.Generation.Generator;

/// <summary>Draws the cover of each piece by the rule's weights alone, however much of it the board has.</summary>
public sealed class RandomGenerator() : GeneratorJanBase(nameof(RandomGenerator))
{
    public RandomGeneratorConfig Config { get; } = ConfigAssets.Get<RandomGeneratorConfig>();

    public override GeneratorTypes GetGeneratorType() => GeneratorTypes.Random;
}
