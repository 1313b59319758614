using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// Makes tiles by the rule of the level. Covers that the free slots face or the hand holds are preferred, and those that the
/// board is full of come less often.
/// </summary>
public sealed class ClassicGenerator : GeneratorBase
{
    private TilesHand _tilesHand = null!;

    public ClassicGeneratorConfig Config
    {
        get => field ??= ConfigAssets.Get<ClassicGeneratorConfig>();
        set;
    }

    public override GeneratorTypes GetGeneratorType() => GeneratorTypes.Classic;

    public override bool IsCoverTypeCanSpawn(CoverTypes coverType) =>
        GenerationRule.TypesWeights.FirstOrDefault(weighted => weighted.CoverType == coverType)?.Weight > 0;

    public override HexCoverData? Generate()
    {
        SectorVariant? variant = GenerationRule.GetSectorVariantsByTurn(TileGenerator.GenerationTurn).RandomElementByWeight();
        if (variant is not { IsWhole: true })
            return null;

        HashSet<CoverTypes> usedTypes = [];
        CoverShapeTypes baseShape = CoverShapeTypes.Solid;
        List<CoverElement?> pieces = [];
        int firstSide = 0;
        foreach (int size in variant.Sectors.Where(size => size > 0))
        {
            bool isFirst = firstSide == 0;
            CoverTypes coverType = GetCoverTypeFromPool(usedTypes, allowNew: !isFirst || GridBehaviour.BoundHexes.Count < 2);
            if (isFirst)
                baseShape = CoversManager.RandomizeShapeType(Biome, coverType, size);

            byte pattern = HexExt.RotatePattern(HexExt.GetBytePattern(size), firstSide);
            pieces.Add(CreateCommonElement(Biome, pattern, coverType, baseShape, isBaseShape: isFirst));
            usedTypes.Add(coverType);
            GameDebug.Log($"Generate main: {isFirst},coverType: {coverType}, Chosen shape: {baseShape}");
            firstSide += size;
        }

        // A tile with a bare side would leave a hole in the land.
        return pieces.Contains(null) ? null : CreateTile(Biome, baseShape, pieces);
    }

    public override HexCoverData? GenerateCommonFallback()
    {
        CoverTypes coverType = GridBehaviour.GetActiveGameHexesCount() < 1
            ? GenerationRule.TypesWeights.RandomElementByWeight()?.CoverType ?? CoverTypes.Town
            : GridBehaviour.GetMostPopularBoundCoverType();
        if (coverType is CoverTypes.None or CoverTypes.Any)
            coverType = CoverTypes.Town;

        HexCoverData? tile = GenerateCommonTileOfType(coverType);
        if (tile == null)
        {
            Log.Error("Classic Generator GenerateCommonFallback workaround1 triggered!");
            tile = CreateSolidTile(
                CoversManager.GetFirstFallbackCover(Biome, CoverTypes.Town, CoverRarityTypes.Common, 6), CoverTypes.Town);
        }

        GameDebug.LogWarning($"GenerateCommonFallback: {tile}");
        return tile;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _tilesHand = Runtime.Current.World.Require<TilesHand>();
    }

    /// <param name="allowNew">Also covers that neither the board nor the hand has.</param>
    private CoverTypes GetCoverTypeFromPool(HashSet<CoverTypes> usedTypes, bool allowNew)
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

        if (pool.Count == 0)
        {
            GameDebug.LogError("GetCoverTypeFromPool error! Using default: Town");
            return CoverTypes.Town;
        }

        Dictionary<CoverTypes, float> placed =
            GridBehaviour.CoverTypesTotalStats.NormalizedWeights().MultWeights(Config.PlacedTilesInfluence);
        return pool.NormalizedWeights().SubstractWeights(placed).NormalizedWeights().RandomElementByWeight();
    }

    private bool IsKnown(CoverTypes type) =>
        GridBehaviour.GetBoundCoverTypeCount(type, includeLocked: true) > 0 || _tilesHand.GetCoverTypeCount(type) > 0;
}
