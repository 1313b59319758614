namespace Oskavel.Game.Levels.LevelMap;

/// <summary>How many levels of each type a piece of the map carries.</summary>
public sealed class ChunkLevelsConfiguration
{
    public List<ChunkData> ChunkDatas { get; set; } = [];

    public int GetValidConfigurationDataCount() => ChunkDatas.Count(data => data.LevelsCount > 0);

    public ChunkData? GetChunkDataByLevelType(LevelTypes levelType) => ChunkDatas.Find(data => data.LevelType == levelType);

    public sealed record ChunkData(LevelTypes LevelType, int LevelsCount);
}
