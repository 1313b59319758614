using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.Generation.Generator;

/// <summary>A generator that follows the rule of the level. Covers that the free slots face or the hand holds are preferred.</summary>
/// <param name="logName">What the log calls it.</param>
public abstract class RuleGeneratorBase(string logName) : GeneratorBase
{
    [Peer] private TilesHand _tilesHand = null!;

    /// <summary>Whether a cover that only locked slots face counts as being on the board.</summary>
    protected virtual bool CountsLockedSlots => true;

    /// <summary>Whether the first piece of a tile may have a cover that neither the board nor the hand has.</summary>
    protected bool MayStartWithNewCover => GridBehaviour.BoundHexes.Count < 2;

    public override bool IsCoverTypeCanSpawn(CoverTypes coverType) =>
        GenerationRule.TypesWeights.FirstOrDefault(weighted => weighted.CoverType == coverType)?.Weight > 0;

    public override List<CoverTypes> GetCoversUnder(GenerationRule rule) =>
        [.. rule.TypesWeights.Where(weighted => weighted.Weight > 0).Select(weighted => weighted.CoverType)];

    public override HexCoverData? GenerateCommonFallback()
    {
        CoverTypes coverType = GridBehaviour.GetActiveGameHexesCount() < 1
            ? GenerationRule.TypesWeights.RandomElementByWeight()?.CoverType ?? CoverTypes.Town
            : GridBehaviour.GetMostPopularBoundCoverType();
        if (coverType is CoverTypes.None or CoverTypes.Any)
            coverType = CoverTypes.Town;

        if (GenerateCommonTileOfType(coverType) is { } tile)
            return tile;

        Log.Error($"{logName} GenerateCommonFallback workaround1 triggered!");
        return CreateSolidTile(CoversManager.GetFirstFallbackCover(Biome, CoverTypes.Town, CoverRarityTypes.Common, 6), CoverTypes.Town);
    }

    /// <summary>One of the rule's ways to split the next tile; null when the one that was drawn makes no whole tile.</summary>
    protected SectorVariant? DrawVariant() =>
        GenerationRule.GetSectorVariantsByTurn(TileGenerator.GenerationTurn).RandomElementByWeight() is { IsWhole: true } variant
            ? variant
            : null;

    /// <param name="usedTypes">The covers that the tile has already.</param>
    /// <param name="allowNew">Also covers that neither the board nor the hand has.</param>
    protected CoverTypes GetCoverTypeFromPool(IReadOnlyCollection<CoverTypes> usedTypes, bool allowNew)
    {
        Dictionary<CoverTypes, float> pool = [];
        foreach (CoverTypeWeighted weighted in GenerationRule.TypesWeights)
        {
            CoverTypes type = weighted.CoverType;
            if (weighted.Weight <= 0 || usedTypes.Contains(type) || !(allowNew || IsKnown(type)))
                continue;
            if (!pool.TryAdd(type, weighted.Weight * (1 + GetCoverTypeBoost(type))))
                GameDebug.LogError("CoverType already added!!!");
        }

        if (pool.Count > 0)
            return AdjustWeights(pool.NormalizedWeights()).RandomElementByWeight();

        GameDebug.LogError("GetCoverTypeFromPool error! Using default: Town");
        return CoverTypes.Town;
    }

    /// <summary>Turns the normalized weights of the possible covers into those of the draw.</summary>
    protected virtual Dictionary<CoverTypes, float> AdjustWeights(Dictionary<CoverTypes, float> weights) => weights;

    /// <summary>Lowers the weights of the covers that the board is full of.</summary>
    protected Dictionary<CoverTypes, float> DampByPlacedTiles(Dictionary<CoverTypes, float> weights, float influence) =>
        weights.SubstractWeights(GridBehaviour.CoverTypesTotalStats.NormalizedWeights().MultWeights(influence)).NormalizedWeights();

    private bool IsKnown(CoverTypes type) =>
        GridBehaviour.GetBoundCoverTypeCount(type, CountsLockedSlots) > 0 || _tilesHand.GetCoverTypeCount(type) > 0;
}
