/*
 * Chooses points on a plot for one layer of props after another. Place picks a way of searching by
 * the layer's Places, and what it chooses, headlands aside, joins _taken, which lasts as long as
 * the object. Only the random search reads _taken, so Keep and the layers in rows or in the middle
 * must come before the layers that have to avoid them.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Art.Lands;

/// <summary>Finds places for what stands on a plot.</summary>
internal sealed class Scatter(Plot plot, RandomSource random)
{
    private const int TriesForEach = 60;

    private readonly List<(Vector2 Point, float Room)> _taken = [];

    /// <summary>
    /// Must be set before a layer that uses them. Most is then the chance of each headland, not a
    /// number per side.
    /// </summary>
    public IReadOnlyList<Vector2> Headlands { get; set; } = [];

    /// <summary>Nothing comes closer to the point than that.</summary>
    public void Keep(Vector2 point, float room) => _taken.Add((point, room));

    public IReadOnlyList<Vector2> Place(PropLayer layer)
    {
        // Half of Apart is the radius of one prop: 0.2 gives a room of 0.1, which keeps two of the
        // layer 0.2 apart, and a margin of 0.09 unless the layer sets its own.
        float room = layer.Apart / 2, margin = layer.Margin ?? room * 0.9f;
        return layer.Places switch
        {
            PropPlaces.Rows => PlaceInRows(margin),
            PropPlaces.Middle => PlaceInMiddle(room),
            PropPlaces.Headlands => [.. Headlands.Where(_ => random.Unit() < layer.Most)],
            _ => PlaceAnywhere(layer, room, margin),
        };
    }

    private List<Vector2> PlaceAnywhere(PropLayer layer, float room, float margin)
    {
        List<Vector2> places = [];
        float most = layer.Most * plot.SideCount;
        // The fraction becomes a chance: 0.75 on three sides is 2.25, so two places, and a third
        // one time in four.
        int wanted = (int)most + (random.Unit() < most % 1 ? 1 : 0);
        int misses = 0;
        // Gives up after 240 misses, plus 60 for each place found, so a crowded plot returns fewer
        // than wanted. Points off the plot don't count as misses.
        while (places.Count < wanted && misses < TriesForEach * (places.Count + 4))
        {
            Vector2 point = random.InsideUnitDisc();
            if (!plot.Contains(point))
                continue;
            if (Plot.ToRim(point) >= margin && plot.ToBorder(point) >= margin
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

    private List<Vector2> PlaceInMiddle(float room)
    {
        // A single side gives a point 0.58 from the centre, all six give the centre itself.
        List<Vector2> places = [.. plot.Runs.Select(run => Plot.MiddleOf(run.First, run.Count))];
        _taken.AddRange(places.Select(place => (place, room)));
        return places;
    }

    /// <summary>Rows that go on over every neighbour, however the tiles are turned: 19 places to a tile, and none on its edge.</summary>
    private List<Vector2> PlaceInRows(float margin)
    {
        const int Reach = 3;
        List<Vector2> places = [];
        // A step is √(3/19), about 0.4, and the next row is the same step turned by 60°. The 19
        // points lie within 0.8 of the centre and the next ones beyond 1, outside the corners, so
        // Reach misses none.
        Vector2 alongRow = new Vector2(4 * HexCoord.Sqrt3, -3) / 19;
        Vector2 toNextRow = new(
            alongRow.X / 2 - alongRow.Y * HexCoord.Sqrt3 / 2, alongRow.X * HexCoord.Sqrt3 / 2 + alongRow.Y / 2);
        for (int row = -Reach; row <= Reach; row++)
        {
            for (int i = -Reach; i <= Reach; i++)
            {
                Vector2 point = alongRow * i + toNextRow * row;
                if (!plot.Contains(point) || plot.ToBorder(point) < margin)
                    continue;
                _taken.Add((point, 0.1f));
                places.Add(point);
            }
        }

        return places;
    }
}
