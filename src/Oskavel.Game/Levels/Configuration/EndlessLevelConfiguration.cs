using Oskavel.Game.Board.Covers;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>How the tiles of endless lands of one difficulty are made.</summary>
public sealed class EndlessLevelConfiguration
{
    public DifficultyTypes Difficulty { get; set; }
    public List<CoverTypeWeighted> CoverTypesList { get; set; } = [];
    public List<SectorVariantSettings> SectorVariants { get; set; } = [];

    public GenerationRule CreateRule() => new(SectorVariants, CoverTypesList);
}
