using System.Runtime.Serialization;
using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels.Rules;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>One level as authors set it.</summary>
public sealed class LevelConfiguration
{
    public int LevelId { get; set; }
    public int ScoreToWin { get; set; }
    public int SoftReward { get; set; }
    public int HardReward { get; set; }

    /// <summary>The tiles at the start; 0 takes the number that holds for all levels.</summary>
    public int BaseStartTilesCount { get; set; }

    /// <summary>The layout that the level begins with, or blank.</summary>
    public string PredefineId { get; set; } = "";

    /// <summary>The layout of its regions, or blank.</summary>
    public string RegionsId { get; set; } = "";

    public List<LevelRulesData> LevelRulesData { get; set; } = [];

    /// <summary>Covers in place of those that the biome has for this level.</summary>
    [JsonProperty("coverTypesOverride")]
    public List<CoverTypeWeighted> CoverTypesOverride { get; set; } = [];

    public List<SectorVariantSettings> SectorVariantsInRange { get; set; } = [];

    /// <summary>Removes the nulls left by rules that couldn't be read.</summary>
    [OnDeserialized]
    private void DropEmptyRules(StreamingContext context) => LevelRulesData.RemoveAll(static rule => rule == null);
}
