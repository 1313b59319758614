/*
 * Supplies the inherited influence by which Jan2024Generator lowers weights of placed covers.
 */
namespace Oskavel.Game.Generation.Generator;

public sealed class Jan2024GeneratorConfig : GeneratorConfigBase;
