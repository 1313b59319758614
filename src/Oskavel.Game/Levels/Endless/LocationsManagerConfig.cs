using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Levels.Endless;

/// <summary>How the tiles of endless lands can be made.</summary>
public sealed class LocationsManagerConfig : ToggleManagerConfigBase
{
    public List<DifficultyConfig> DifficultyConfigs { get; set; } = [];

    /// <summary>The covers that countries deal in place of those of the rules. Of several entries for a country and a difficulty, a land takes one.</summary>
    public List<CountryCovers> Countries { get; set; } = [];

    public DifficultyConfig? GetDifficultyConfig(DifficultyTypes difficulty) =>
        DifficultyConfigs.Find(config => config.Difficulty == difficulty);

    /// <summary>Any rule of a difficulty; null when it has no rules.</summary>
    public GenerationRule? GetRandomGenRule(DifficultyTypes difficulty) => GetDifficultyConfig(difficulty)?.GenRules.RandomElement();

    /// <summary>Any rule of a difficulty that brings all these covers, and maybe others.</summary>
    public GenerationRule? GetRandomGenRule(DifficultyTypes difficulty, IReadOnlyCollection<CoverTypes> coverTypes) =>
        GetDifficultyConfig(difficulty)?.GenRules
            .FindAll(rule => !coverTypes.Except(rule.GetCoversList()).Any())
            .RandomElement();

    /// <summary>
    /// The rules among which a land of a country is drawn: its own covers, split like the first rule of the difficulty. A country
    /// without any has all rules of the difficulty.
    /// </summary>
    public IReadOnlyList<GenerationRule> GetGenRules(DifficultyTypes difficulty, BiomeTypes country)
    {
        List<GenerationRule> rules = GetDifficultyConfig(difficulty)?.GenRules ?? [];
        List<CountryCovers> own = Countries.FindAll(covers => covers.Country == country && covers.Difficulty == difficulty);
        return rules.Count == 0 || own.Count == 0 ? rules : own.ConvertAll(covers => new GenerationRule([.. rules[0].SectorVariants], covers.Covers));
    }

    public sealed class DifficultyConfig
    {
        public DifficultyTypes Difficulty { get; set; }
        public List<GenerationRule> GenRules { get; set; } = [];
    }

    public sealed record CountryCovers(BiomeTypes Country, DifficultyTypes Difficulty, List<CoverTypeWeighted> Covers);
}
