using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Generation.Generator;

/// <summary>Tiles that fit the board as badly as can be: mostly of land that the level doesn't have otherwise.</summary>
public abstract partial class GeneratorBase
{
    private const int FewestPicks = 3;

    /// <summary>Made when the first such tile is wanted: most levels never have one.</summary>
    private ByteRing[]? _hexVariants;

    /// <summary>
    /// One of the tiles that match least, in any rotation and on any slot; null when the rule leaves no choice.
    /// </summary>
    /// <param name="bounds">The covers that the free slots face, 0 for a side without a neighbour.</param>
    /// <param name="ignoreSchemes">Tiles that must not come again.</param>
    public HexCoverData? GenerateUselessTile(IEnumerable<ByteRing> bounds, IReadOnlyCollection<TileCoverScheme> ignoreSchemes)
    {
        _hexVariants ??= GenerateVariants(GenerationRule, Biome);
        HexVariantWithScore[] scored = HexScoringJob.RunScoring(_hexVariants, [.. bounds]);
        if (GameDebug.LogsEnabled)
            GameDebug.Log($"Scoring sorted {scored.Length} variants\n{string.Join('\n', scored)}");

        List<HexVariantWithScore> candidates =
            [.. scored.Where(variant => ignoreSchemes.All(scheme => scheme.Covers != variant.Variant))];
        if (candidates.Count == 0)
            return null;

        // All of the lowest score, and a few better ones where these are hardly a choice.
        int lowest = candidates.Count(variant => variant.Score == candidates[^1].Score);
        List<HexVariantWithScore> picks = [.. candidates.OrderBy(variant => variant.Score).Take(Math.Max(lowest, FewestPicks))];
        HexVariantWithScore pick = picks.RandomElement();
        Log.Info($"Generated useless tile {pick}");

        var central = (CoverTypes)pick.Variant[0];
        return GenerateFromTileCoverScheme(Biome, new TileCoverScheme(pick.Variant, central), central);
    }

    /// <summary>The covers of all tiles of several covers that a rule's patterns allow, whatever their weights and turns.</summary>
    private static ByteRing[] GenerateVariants(GenerationRule rule, BiomeTypes biome)
    {
        // Of a few covers alone, every tile would fit somewhere.
        IEnumerable<CoverTypes> others = ConfigAssets.Get<LevelsManagerConfig>().GetCoversOfBiome(biome);
        List<int> covers = [.. rule.TypesWeights.Select(weighted => weighted.CoverType).Union(others).Select(static cover => (int)cover)];
        return
        [
            .. rule.SectorVariants
                .SelectMany(settings => settings.SectorVariants)
                .Where(variant => variant is { IsWhole: true, HasFittingGroups: true })
                .SelectMany(variant => CoverConverter.GenerateSurfaceCodes(
                    variant.Sectors, variant.Groups, covers, variant.CoversMaxCount < 2 ? covers.Count : variant.CoversMaxCount))
                .Select(ToRing)
                .Where(ring => ring.Rotate(1) != ring)
                .Distinct(),
        ];

        static ByteRing ToRing(int[] code)
        {
            var ring = new ByteRing();
            for (int i = 0; i < code.Length; i++)
                ring = ring.With(i, (byte)code[i]);
            return ring;
        }
    }
}
