/*
 * Picks a cover's template by counting the covers of the same type and level on the neighbouring
 * tiles and keeping the templates with the lowest count. GetCoverPrefab runs these steps and falls
 * back on GetCoverByPattern when they yield null.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Model;

/// <summary>Where a thing has several variants, a tile uses one that its neighbours use the least.</summary>
public sealed partial class GameHexVisual
{
    protected override ITemplate<Cover>? GetCoverPrefab(CoverElement element, CoverRarityTypes rarity, int minLevel)
    {
        if (CoversManager == null)
            return null;

        // Templates and neighbours' covers are both looked up by this level, which can differ from
        // the element's own.
        int level = CoversManager.GetClosestCoverLevel(element.BiomeType, element.CoverName, element.Level);
        return GetLeastUsedPrefab(
                   CoversManager.GetCoverPrefabs(element.BiomeType, element.CoverName, level),
                   GetNeighborCoversCount(element.CoverType, level))
               ?? GetCoverByPattern(element, rarity, minLevel);
    }

    private ITemplate<Cover>? GetLeastUsedPrefab(
        IReadOnlyCollection<ITemplate<Cover>> templates, IReadOnlyDictionary<string, int> uses)
    {
        // Counts of 2, 0 and 0 give 0, so the last two templates stay in the choice. Without
        // DefaultIfEmpty, Min would throw when there are no templates.
        int least = templates.Select(Uses).DefaultIfEmpty().Min();
        return ChooseVariant([.. templates.Where(template => Uses(template) == least)]);

        int Uses(ITemplate<Cover> template) => uses.GetValueOrDefault(template.Name);
    }

    /// <summary>How often neighbours use each template of a cover and level.</summary>
    private Dictionary<string, int> GetNeighborCoversCount(CoverTypes coverType, int level)
    {
        Dictionary<string, int> uses = [];
        foreach (HexCoord place in GameHex.GridPos.Neighbors())
        {
            // Passes over places without a tile and tiles whose visual isn't a HexVisual.
            if (GameHex.Board.GetGameHex(place)?.HexVisual is not HexVisual neighbour)
                continue;

            foreach (Cover cover in neighbour.Covers)
            {
                if (cover.Level == level && cover.CoverType == coverType)
                    uses[cover.CoverName] = uses.GetValueOrDefault(cover.CoverName) + 1;
            }
        }

        return uses;
    }
}
