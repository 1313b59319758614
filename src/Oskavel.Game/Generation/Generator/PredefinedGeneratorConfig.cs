namespace Oskavel.Game.Generation.Generator;

public sealed class PredefinedGeneratorConfig : GeneratorConfigBase
{
    /// <summary>All tiles that can come.</summary>
    public List<TileWeightedScheme> Schemes { get; set; } = [];
}
