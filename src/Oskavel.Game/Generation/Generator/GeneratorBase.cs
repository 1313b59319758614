using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// Makes the common tiles of a level. One kind is active at a time (<see cref="TileGenerator.Generator"/>); this class holds
/// what all kinds share.
/// </summary>
public abstract partial class GeneratorBase : Component
{
    private readonly Dictionary<CoverTypes, float> _coverTypeBoost = [];

    protected TileGenerator TileGenerator { get; private set; } = null!;
    protected GridBehaviour GridBehaviour { get; private set; } = null!;
    protected CoversManager CoversManager { get; private set; } = null!;

    /// <summary>The biome of every tile that is made.</summary>
    protected BiomeTypes Biome { get; private set; }

    /// <summary>How the level wants its tiles; empty before the first level.</summary>
    protected GenerationRule GenerationRule { get; private set; } = new();

    /// <summary>A new tile; null when this attempt failed.</summary>
    public abstract HexCoverData? Generate();

    public abstract GeneratorTypes GetGeneratorType();

    /// <summary>A simple tile that can always be made, for when all attempts have failed.</summary>
    public abstract HexCoverData? GenerateCommonFallback();

    public abstract bool IsCoverTypeCanSpawn(CoverTypes coverType);

    public virtual void SetGenRule(GenerationRule rule)
    {
        if (rule.FindFault() is { } fault)
            Log.Error($"The rule of the level can't make every tile: {fault}.");
        GenerationRule = rule;
        _hexVariants = null;
    }

    public virtual void SetBiome(BiomeTypes biome) => Biome = biome;

    /// <summary>Makes a cover more likely by a share of its own weight, or with a negative one less.</summary>
    public virtual void AddChanceToCoverType(CoverTypes coverType, float chance) =>
        _coverTypeBoost[coverType] = GetCoverTypeBoost(coverType) + chance;

    public virtual void ClearChances() => _coverTypeBoost.Clear();

    public float GetCoverTypeBoost(CoverTypes coverType) => _coverTypeBoost.GetValueOrDefault(coverType);

    /// <summary>A copy of the rule for the saved level.</summary>
    public GenerationRule GetGenRuleData() => new(GenerationRule);

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        TileGenerator = world.Require<TileGenerator>();
        GridBehaviour = world.Require<GridBehaviour>();
        CoversManager = world.Require<CoversManager>();
    }
}
