using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Countries;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A piece of the level map. It begins at its object and reaches into the depth from there.</summary>
public sealed class Chunk : Component
{
    public const float DefaultLength = 50;

    public float Length { get; set; } = DefaultLength;

    /// <summary>Its number on the map.</summary>
    public int Index { get; set; }

    /// <summary>The level from which the road leads on to the next piece.</summary>
    public LevelItemBase? LastLevelItem { get; set; }

    /// <summary>In the order in which their levels are numbered.</summary>
    public IReadOnlyList<LevelPlace> LevelPlaces { get; init; } = [];

    /// <summary>The place from which the road leads on to the next piece.</summary>
    public LevelPlace? LastLevelPlace { get; init; }

    /// <summary>The land that it shows, where that is made by code.</summary>
    internal Country? Country { get; set; }

    public ChunkLevelsConfiguration GetChunkLevelConfiguration() => new()
    {
        ChunkDatas = [.. LevelPlaces.CountBy(place => place.LevelType).Select(count => new ChunkLevelsConfiguration.ChunkData(count.Key, count.Value))],
    };

    public Vector3 GetEndPoint() => Object.Position + Vector3.UnitZ * Length;
}
