using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Generation.Generator;

public sealed record GeneratorEntry(GeneratorTypes Type, ITemplate<GeneratorBase> Template);
