/*
 * Lays region middles over the country in the constructor, each with a cover drawn by the plan's
 * shares, and lets CoverAt answer with the nearest one. CoverAt tries the rivers first, then open
 * land, then the regions, so the earlier rule wins where two overlap. Nothing changes after
 * construction, so a point keeps its cover.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Art.Countries;

/// <summary>Says which cover lies at a point of a country: woods, lakes and villages of a few tiles each.</summary>
internal sealed class RegionMap
{
    private const float RegionSize = 6.5f;
    private const float HalfWidth = 26;

    /// <summary>How far from each open land reaches.</summary>
    private const float AroundPlaces = 2.7f, AlongWays = 1.5f;

    private readonly CountryPlan _plan;
    private readonly List<(Vector2 Middle, CoverTypes Cover)> _regions = [];

    public RegionMap(CountryPlan plan)
    {
        _plan = plan;
        RandomSource random = NamedRandom.Of(plan.Name);
        int row = 0;
        for (float y = 0; y < plan.Depth; y += RegionSize, row++)
        {
            // Odd rows start 3.25 further right, and each middle then strays up to 2.6 from its
            // grid point, which breaks up the grid.
            for (float x = -HalfWidth + (row & 1) * RegionSize / 2; x < HalfWidth; x += RegionSize)
                _regions.Add((new Vector2(x, y) + random.InsideUnitDisc() * (RegionSize * 0.4f), random.Draw(plan.Covers)));
        }
    }

    public CoverTypes CoverAt(Vector2 point)
    {
        const float River = 0.5f;
        // With a depth below 1 this takes in the whole country, so the search below never meets an
        // empty list.
        if (point.Y < River || point.Y > _plan.Depth - River)
            return CoverTypes.Water;
        if (_plan.Places.Any(place => Vector2.Distance(place, point) < AroundPlaces)
            || _plan.Ways.Any(way => Vector2.Distance(Streets.Nearest(way, point), point) < AlongWays))
            return CoverTypes.Plain;
        return _regions.MinBy(region => Vector2.DistanceSquared(region.Middle, point)).Cover;
    }
}
