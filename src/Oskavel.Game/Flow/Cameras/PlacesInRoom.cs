using System.Numerics;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Places on the ground, and the room in which they are to be seen. The room is a convex shape around the focus that grows with the
/// height of the camera. All points are x and z.
/// </summary>
internal sealed class PlacesInRoom
{
    /// <summary>How much of a tile must be seen around its middle, a little less than to its corners.</summary>
    public const float TileRadius = 0.7f;

    private const float Tolerance = 0.02f;
    private const int MostRounds = 60;

    private readonly (Vector2 Outwards, float Distance, float Reach)[] _sides;

    /// <param name="sides">The nearest point of each side of the room, from the focus, for a camera at height 1.</param>
    /// <param name="others">What else is to be seen there.</param>
    public PlacesInRoom(IEnumerable<HexCoord> places, IEnumerable<Vector2> sides, IEnumerable<Vector3>? others = null)
    {
        Vector3[] middles = [.. places.Select(static place => place.WorldPosition()), .. others ?? []];
        _sides =
        [
            .. from side in sides
               let outwards = Vector2.Normalize(side)
               select (outwards, side.Length(), middles.Max(place => place.X * outwards.X + place.Z * outwards.Y) + TileRadius),
        ];
    }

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
