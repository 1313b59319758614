using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels.Rules;

namespace Oskavel.Game.Levels;

/// <summary>What a level is made from.</summary>
public sealed class LevelData
{
    public required BiomeTypes Biome { get; init; }

    /// <summary>Counts from 0 within its type; players see one more.</summary>
    public required int LevelId { get; init; }

    /// <summary>The stars that win it.</summary>
    public required int ScoreToWin { get; init; }

    public required int SoftReward { get; init; }
    public required int HardReward { get; init; }

    /// <summary>The layout that it begins with, or blank.</summary>
    public required string PredefineId { get; init; }

    /// <summary>The layout of its regions, or blank.</summary>
    public required string RegionsId { get; init; }

    public required GenerationRule GenRule { get; init; }
    public required IReadOnlyList<LevelRulesData> LevelRulesData { get; init; }
}
