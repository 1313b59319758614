using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Game;

/// <summary>One play of one level.</summary>
public sealed class Session(LevelTypes levelType, int id, BiomeTypes biome)
{
    private readonly ReactiveValue<BiomeTypes> _biome = new(biome);
    private readonly ReactiveValue<int> _turn = new();
    private readonly Dictionary<SessionResourceTypes, ReactiveValue<int>> _resources = [];
    private readonly Dictionary<string, string> _customData = [];

    public LevelTypes LevelType { get; } = levelType;
    public int Id { get; } = id;
    public ReadOnlyReactiveValue<BiomeTypes> Biome => _biome;

    /// <summary>How the common tiles of the level are made.</summary>
    public GenerationRule? GenerationRule { get; init; }

    /// <summary>The hand of a level that is played on.</summary>
    public IReadOnlyList<CoverData> InitialCovers { get; init; } = [];

    /// <summary>The tiles that were placed.</summary>
    public ReadOnlyReactiveValue<int> Turn => _turn;

    /// <summary>The level is won.</summary>
    public ReactiveValue<bool> IsComplete { get; } = new();

    public void TurnInc() => _turn.Value++;

    public ReactiveValue<int> GetResourceReactiveProperty(SessionResourceTypes type)
    {
        if (!_resources.TryGetValue(type, out ReactiveValue<int>? resource))
            _resources[type] = resource = new ReactiveValue<int>();
        return resource;
    }

    public int GetResourceCount(SessionResourceTypes type) => GetResourceReactiveProperty(type).Value;

    /// <summary>What features keep in the saved level.</summary>
    public IReadOnlyDictionary<string, string> GetCustomData() => _customData;

    public void SetCustomData(string key, string value) => _customData[key] = value;
}
