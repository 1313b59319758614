using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Levels.Endless;

/// <summary>How the tiles of endless lands can be made.</summary>
public sealed class LocationsManagerConfig : ToggleManagerConfigBase
{
    public List<DifficultyConfig> DifficultyConfigs { get; set; } = [];

    public DifficultyConfig? GetDifficultyConfig(DifficultyTypes difficulty) =>
        DifficultyConfigs.Find(config => config.Difficulty == difficulty);

    /// <summary>Any rule of a difficulty; null when it has no rules.</summary>
    public GenerationRule? GetRandomGenRule(DifficultyTypes difficulty) => GetDifficultyConfig(difficulty)?.GenRules.RandomElement();

    /// <summary>Any rule of a difficulty that brings all these covers, and maybe others.</summary>
    public GenerationRule? GetRandomGenRule(DifficultyTypes difficulty, IReadOnlyCollection<CoverTypes> coverTypes) =>
        GetDifficultyConfig(difficulty)?.GenRules
            .FindAll(rule => !coverTypes.Except(rule.GetCoversList()).Any())
            .RandomElement();

    public sealed class DifficultyConfig
    {
        public DifficultyTypes Difficulty { get; set; }
        public List<GenerationRule> GenRules { get; set; } = [];
    }
}
