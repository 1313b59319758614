/*
 * Adds nothing to the inherited influence; RandomGenerator draws with undamped weights.
 */
namespace Oskavel.Game.Generation.Generator;

public sealed class RandomGeneratorConfig : GeneratorConfigBase;
