using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Board.Covers;

/// <summary>Templates for what stands between covers.</summary>
public sealed partial class CoversManager
{
    /// <summary>A border that stands on one cover and faces another, by weight.</summary>
    public ITemplate<Border>? GetBorderPrefab(BiomeTypes biome, CoverTypes fromCoverType, CoverTypes toCoverType)
    {
        IReadOnlyList<ITemplate<Border>> borders = Biomes.GetValueOrDefault(biome)?.GetBorders(fromCoverType, toCoverType) ?? [];
        return borders.Select(template => new WeightedTemplate<Border>(template)).ToList().RandomElementByWeight().Template;
    }

    /// <summary>
    /// The first template that fits the covers around a vertex, and by how many sextants it is turned for that. An internal
    /// vertex is the centre of a hex.
    /// </summary>
    public ITemplate<Intersection>? GetIntersectionPrefab(
        BiomeTypes biomeType, bool isInternal, CoverScheme gridCoverScheme, out int rotationCycles)
    {
        foreach (ITemplate<Intersection> template in Biomes.GetValueOrDefault(biomeType)?.Intersections ?? [])
        {
            if (!template.Prototype.FitsVertexLocation(isInternal))
                continue;

            for (rotationCycles = 0; rotationCycles < 6; rotationCycles++)
            {
                if (IntersectionSchemeMatch(gridCoverScheme, template.Prototype.Scheme.Rotate(rotationCycles), isInternal))
                    return template;
            }
        }

        rotationCycles = 0;
        return null;
    }

    /// <summary>
    /// Whether a template's ring fits the board's ring without turning it. Any fits every cover that the template does not
    /// name elsewhere; where there is nothing, nothing fits. Shapes count only inside a hex.
    /// </summary>
    public static bool IntersectionSchemeMatch(CoverScheme board, CoverScheme template, bool isInternal)
    {
        for (int i = 0; i < 6; i++)
        {
            CoverTypes there = board.GetCover(i), wanted = template.GetCover(i);
            if (there == CoverTypes.None || wanted == CoverTypes.None)
                return false;
            if (isInternal && board.GetShape(i) != template.GetShape(i))
                return false;
            if (wanted == CoverTypes.Any ? template.Names(there) : wanted != there)
                return false;
        }

        return true;
    }
}
