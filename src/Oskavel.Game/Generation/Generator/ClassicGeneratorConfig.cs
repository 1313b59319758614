/*
 * Adds no settings to the base; ClassicGenerator reads PlacedTilesInfluence through it.
 */
namespace Oskavel.Game.Generation.Generator;

public sealed class ClassicGeneratorConfig : GeneratorConfigBase;
