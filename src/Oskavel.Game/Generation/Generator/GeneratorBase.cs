using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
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

    /// <summary>The covers that its tiles can have in a level of that rule.</summary>
    public virtual List<CoverTypes> GetCoversUnder(GenerationRule rule) => [.. Enum.GetValues<CoverTypes>().Where(IsCoverTypeCanSpawn)];

    public virtual void SetGenRule(GenerationRule rule)
    {
        if (rule.FindFault() is { } fault)
            Log.Error($"The rule of the level can't make every tile: {fault}.");
        GenerationRule = rule;
        _hexVariants = null;
    }

    public virtual void SetBiome(BiomeTypes biome) => (Biome, _hexVariants) = (biome, null);

    /// <summary>Makes a cover more likely by a share of its own weight, or with a negative one less.</summary>
    public virtual void AddChanceToCoverType(CoverTypes coverType, float chance) =>
        _coverTypeBoost[coverType] = GetCoverTypeBoost(coverType) + chance;

    public virtual void ClearChances() => _coverTypeBoost.Clear();

    public float GetCoverTypeBoost(CoverTypes coverType) => _coverTypeBoost.GetValueOrDefault(coverType);

    /// <summary>A copy of the rule for the saved level.</summary>
    public GenerationRule GetGenRuleData() => new(GenerationRule);

    /// <summary>The patterns of the pieces of a tile, in the order in which their groups first appear.</summary>
    /// <param name="sectors">The sizes of the runs, from side 0 on.</param>
    /// <param name="groups">Runs with the same number form one piece. Unless each run has a number, each is a piece of its own.</param>
    protected static List<byte> GetConnections(IReadOnlyList<int> sectors, IReadOnlyList<int> groups) =>
    [
        .. Enumerable.Range(0, sectors.Count)
            .Where(run => sectors[run] > 0)
            .GroupBy(
                run => groups.Count == sectors.Count ? groups[run] : run,
                run => (int)HexExt.RotatePattern(HexExt.GetBytePattern(sectors[run]), sectors.Take(run).Sum()))
            .Select(runs => (byte)runs.Aggregate((all, run) => all | run)),
    ];

    protected static HexCoverData? WarnOfFallback(HexCoverData? tile)
    {
        GameDebug.LogWarning($"GenerateCommonFallback: {tile}");
        return tile;
    }

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        TileGenerator = world.Require<TileGenerator>();
        GridBehaviour = world.Require<GridBehaviour>();
        CoversManager = world.Require<CoversManager>();
    }
}
