using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;

namespace Oskavel.Game.Art.Lands;

/// <summary>Finds places on a plot that are evenly apart, but not in rows.</summary>
internal sealed class Scatter(Plot plot, RandomSource random)
{
    private const int TriesForEach = 24;

    private readonly List<(Vector2 Point, float Room)> _taken = [];

    public IReadOnlyList<Vector2> Place(PropLayer layer)
    {
        List<Vector2> places = [];
        float room = layer.Apart / 2, margin = layer.Margin ?? room * 0.9f;
        float most = layer.Most * plot.SideCount;
        int wanted = (int)most + (random.Unit() < most % 1 ? 1 : 0);
        int misses = 0;
        while (places.Count < wanted && misses < TriesForEach * (places.Count + 4))
        {
            Vector2 point = random.InsideUnitDisc();
            if (plot.Contains(point) && Plot.ToRim(point) >= margin && plot.ToBorder(point) >= margin
                && !_taken.Exists(other => Vector2.DistanceSquared(other.Point, point) < (other.Room + room) * (other.Room + room)))
            {
                _taken.Add((point, room));
                places.Add(point);
            }
            else
            {
                misses++;
            }
        }

        return places;
    }
}
