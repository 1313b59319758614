/*
 * Makes a tile from a drawn variant: its sectors become side patterns, each pattern gets a cover,
 * and the pieces are joined into one tile. The covers already used are handed to each further
 * draw, and the weights are damped by the placed tiles as strongly as the config says.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Generation.Generator;

/// <summary>Gives each run of a tile a cover of its own. Covers that the board is full of come less often.</summary>
public sealed class ClassicGenerator() : RuleGeneratorBase("Classic Generator")
{
    /// <summary>
    /// Loaded on the first read, unless a config was set before.
    /// </summary>
    public ClassicGeneratorConfig Config
    {
        get => field ??= ConfigAssets.Get<ClassicGeneratorConfig>();
        set;
    }

    public override GeneratorTypes GetGeneratorType() => GeneratorTypes.Classic;

    public override HexCoverData? Generate()
    {
        // Without a variant there is nothing to split, so the caller gets null and no tile.
        if (DrawVariant() is not { } variant)
            return null;

        HashSet<CoverTypes> usedTypes = [];
        CoverShapeTypes baseShape = CoverShapeTypes.Solid;
        List<CoverElement?> pieces = [];
        foreach (byte pattern in GetConnections(variant.Sectors, groups: []))
        {
            bool isFirst = pieces.Count == 0;
            // Only the first piece can be refused a new cover; the later ones may always bring
            // one.
            CoverTypes coverType = GetCoverTypeFromPool(usedTypes, allowNew: !isFirst || MayStartWithNewCover);
            // Drawn once, from the first piece's cover and its number of sides (pattern 0b000111
            // has 3); the later pieces are created with the same shape.
            if (isFirst)
                baseShape = CoversManager.RandomizeShapeType(Biome, coverType, byte.PopCount(pattern));

            pieces.Add(CreateCommonElement(Biome, pattern, coverType, baseShape, isBaseShape: isFirst));
            usedTypes.Add(coverType);
            GameDebug.Log($"Generate main: {isFirst},coverType: {coverType}, Chosen shape: {baseShape}");
        }

        return CreateWholeTile(baseShape, pieces);
    }

    public override HexCoverData? GenerateCommonFallback() => WarnOfFallback(base.GenerateCommonFallback());

    protected override Dictionary<CoverTypes, float> AdjustWeights(Dictionary<CoverTypes, float> weights) =>
        DampByPlacedTiles(weights, Config.PlacedTilesInfluence);
}
