using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Generation.Generator;

/// <summary>The defaults of the creative generator. Values in the player's store (<see cref="CreativeKeys"/>) win over them.</summary>
public sealed class CreativeGeneratorConfig : GeneratorConfigBase
{
    /// <summary>The fewest pieces of a tile.</summary>
    public int MinTypesPerCell { get; set; } = 1;

    public int MaxTypesPerCell { get; set; } = 2;

    /// <summary>The fewest sides of a piece.</summary>
    public int MinSectorSize { get; set; } = 1;

    public int MaxSectorSize { get; set; } = 6;

    /// <summary>How many times each cover is in the bag.</summary>
    public List<CoverTypeIntWeighted> TypesWeights { get; set; } = [];

    /// <summary>0 for a cover that is not listed.</summary>
    public int GetCoverTypeWeight(CoverTypes coverType) => TypesWeights.Find(weighted => weighted.CoverType == coverType)?.Weight ?? 0;
}
