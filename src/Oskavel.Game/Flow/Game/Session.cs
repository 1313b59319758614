using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Game;

/// <summary>One play of one level.</summary>
public sealed class Session(LevelTypes levelType, int id, BiomeTypes biome)
{
    private readonly ReactiveValue<BiomeTypes> _biome = new(biome);
    private readonly Dictionary<SessionResourceTypes, ReactiveValue<int>> _resources = [];

    public LevelTypes LevelType { get; } = levelType;
    public int Id { get; } = id;
    public ReadOnlyReactiveValue<BiomeTypes> Biome => _biome;

    /// <summary>The level is won.</summary>
    public ReactiveValue<bool> IsComplete { get; } = new();

    public ReactiveValue<int> GetResourceReactiveProperty(SessionResourceTypes type)
    {
        if (!_resources.TryGetValue(type, out ReactiveValue<int>? resource))
            _resources[type] = resource = new ReactiveValue<int>();
        return resource;
    }
}
