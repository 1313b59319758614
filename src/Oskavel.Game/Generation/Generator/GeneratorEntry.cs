/*
 * Ties a generator type to a template that adds a new T to the root it is given.
 */
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Generation.Generator;

public sealed record GeneratorEntry(GeneratorTypes Type, ITemplate<GeneratorBase> Template)
{
    public static GeneratorEntry Of<T>(GeneratorTypes type) where T : GeneratorBase, new() =>
        new(type, new Template<GeneratorBase>(typeof(T).Name, static root => root.Add(new T())));
}
