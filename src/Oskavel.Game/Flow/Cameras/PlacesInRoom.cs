using System.Numerics;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Places on the ground, and the room in which they are to be seen. The room is a convex shape around the focus that grows with the
/// height of the camera. All points on the ground are x and z.
/// </summary>
internal sealed class PlacesInRoom
{
    /// <summary>How much of a tile must be seen around its middle: as far as its sides are.</summary>
    public const float TileRadius = 0.87f;

    private const float Tolerance = 0.02f;
    private const int MostRounds = 60;

    /// <summary>From how many points between the focus and the middle of the places a way is looked for.</summary>
    private const int Starts = 5;

    /// <summary>Between two heights of which the places fit only from the higher one.</summary>
    private const float Precision = 1.01f;

    private const float MostHeight = 1000;

    private readonly Vector2[] _places;
    private readonly Vector2 _middle;
    private readonly (Vector2 Outwards, float Distance, float Reach, Vector2 Way)[] _sides;

    /// <param name="sides">As <see cref="BoardRoom.FindSides"/> returns them.</param>
    public PlacesInRoom(IEnumerable<Vector3> places, IEnumerable<(Vector2 Nearest, Vector2 Way)> sides)
    {
        _places = [.. places.Select(static place => new Vector2(place.X, place.Z))];
        _middle = _places.Aggregate(Vector2.Zero, static (sum, place) => sum + place) / Math.Max(1, _places.Length);
        _sides =
        [
            .. from side in sides
               let outwards = Vector2.Normalize(side.Nearest)
               select (outwards, side.Nearest.Length(), FindReach(outwards) + TileRadius, side.Way / Vector2.Dot(side.Way, outwards)),
        ];
    }

    /// <summary>Whether a single place is seen as far as its tile reaches.</summary>
    /// <param name="sides">As <see cref="BoardRoom.FindSides"/> returns them.</param>
    public static bool IsSeen(Vector2 place, (Vector2 Nearest, Vector2 Way)[] sides, Vector2 focus, float height) => Array.TrueForAll(
        sides, side => Vector2.Dot(place - focus, Vector2.Normalize(side.Nearest)) + TileRadius - side.Nearest.Length() * height <= Tolerance);

    /// <summary>Returns the least height from which all places fit, but none below another one.</summary>
    public float FindHeight(float least)
    {
        if (FindFocus(_middle, least) != null)
            return least;

        float height = MostHeight;
        while (height > least * Precision)
        {
            float middle = MathF.Sqrt(least * height);
            if (FindFocus(_middle, middle) != null)
                height = middle;
            else
                least = middle;
        }

        return height;
    }

    public int CountSeen(Vector2 focus, float height)
    {
        (Vector2 Outwards, float Limit)[] edges = [.. _sides.Select(side => (side.Outwards, Vector2.Dot(focus, side.Outwards) + side.Distance * height))];
        int count = 0;
        foreach (Vector2 place in _places)
        {
            if (IsWithin(edges, place))
                count++;
        }

        return count;
    }

    /// <summary>Moves the focus about as far as it takes to see all places.</summary>
    /// <returns>False if there is no room for all of them at this height. The focus is then left where it was.</returns>
    public bool TryBringIn(ref Vector2 focus, float height)
    {
        for (int i = 0; i < Starts; i++)
        {
            if (FindFocus(Vector2.Lerp(focus, _middle, i / (Starts - 1f)), height) is not { } found)
                continue;

            focus = found;
            return true;
        }

        return false;
    }

    private float FindReach(Vector2 outwards)
    {
        float reach = float.MinValue;
        foreach (Vector2 place in _places)
            reach = MathF.Max(reach, Vector2.Dot(place, outwards));
        return reach;
    }

    private static bool IsWithin((Vector2 Outwards, float Limit)[] edges, Vector2 place)
    {
        foreach ((Vector2 outwards, float limit) in edges)
        {
            if (Vector2.Dot(place, outwards) >= limit)
                return false;
        }

        return true;
    }

    private Vector2? FindFocus(Vector2 start, float height)
    {
        Vector2 focus = start;
        for (int round = 0; round < MostRounds; round++)
        {
            bool areSeen = true;
            foreach ((Vector2 outwards, float distance, float reach, Vector2 way) in _sides)
            {
                float hidden = reach - Vector2.Dot(focus, outwards) - distance * height;
                if (hidden <= Tolerance)
                    continue;

                focus += way * hidden;
                areSeen = false;
            }

            if (areSeen)
                return focus;
        }

        return null;
    }
}
