using System.Numerics;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Places on the ground, and the room in which they are to be seen. The room is a convex shape around the focus that grows with the
/// height of the camera. All points on the ground are x and z.
/// </summary>
internal sealed class PlacesInRoom
{
    /// <summary>How much of a tile must be seen around its middle, a little less than to its corners.</summary>
    public const float TileRadius = 0.7f;

    private const float Tolerance = 0.02f;

    /// <summary>So many are needed only where the places barely fit and the focus is far away.</summary>
    private const int MostRounds = 500;

    /// <summary>Between two heights of which the places fit only from the higher one.</summary>
    private const float Precision = 1.01f;

    private const float MostHeight = 1000;

    private readonly Vector2[] _places;
    private readonly (Vector2 Outwards, float Distance, float Reach)[] _sides;

    /// <param name="sides">The nearest point of each side of the room, from the focus, for a camera at height 1.</param>
    public PlacesInRoom(IEnumerable<Vector3> places, IEnumerable<Vector2> sides)
    {
        _places = [.. places.Select(static place => new Vector2(place.X, place.Z))];
        _sides =
        [
            .. from side in sides
               let outwards = Vector2.Normalize(side)
               select (outwards, side.Length(), _places.Select(place => Vector2.Dot(place, outwards)).DefaultIfEmpty(float.MinValue).Max() + TileRadius),
        ];
    }

    /// <summary>Returns the least height from which all places fit, but none below another one.</summary>
    public float FindHeight(float least)
    {
        Vector2 focus = _places.Aggregate(Vector2.Zero, static (sum, place) => sum + place) / Math.Max(1, _places.Length);
        if (TryBringIn(ref focus, least))
            return least;

        float height = MostHeight;
        while (height > least * Precision)
        {
            float middle = MathF.Sqrt(least * height);
            if (TryBringIn(ref focus, middle))
                height = middle;
            else
                least = middle;
        }

        return height;
    }

    public int CountSeen(Vector2 focus, float height) =>
        _places.Count(place => Array.TrueForAll(_sides, side => Vector2.Dot(place - focus, side.Outwards) < side.Distance * height));

    /// <summary>Moves the focus no farther than it takes to see all places.</summary>
    /// <returns>False if there is no room for all of them at this height. The focus is then left where it was.</returns>
    public bool TryBringIn(ref Vector2 focus, float height)
    {
        Vector2 moved = focus;
        for (int round = 0; round < MostRounds; round++)
        {
            bool areSeen = true;
            foreach ((Vector2 outwards, float distance, float reach) in _sides)
            {
                float hidden = reach - Vector2.Dot(moved, outwards) - distance * height;
                if (hidden <= Tolerance)
                    continue;

                moved += outwards * hidden;
                areSeen = false;
            }

            if (areSeen)
            {
                focus = moved;
                return true;
            }
        }

        return false;
    }
}
