using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Levels.Configuration;

/// <summary>The covers of one level, and how often each comes.</summary>
public sealed class BiomeTypesWeights
{
    public List<CoverTypeWeighted> TypesWeights { get; set; } = [];
}
