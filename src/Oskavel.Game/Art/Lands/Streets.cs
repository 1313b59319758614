using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>
/// The streets of a town. One crosses the middle of every side, so that it goes on in the next tile, and a round one joins
/// them.
/// </summary>
internal sealed class Streets
{
    private const float HalfWidth = 0.034f;
    private const float Round = 0.47f;
    private const float Height = 0.006f;

    private readonly List<(Vector2 From, Vector2 To)> _ways = [];

    public Streets(Plot plot)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            for (int side = first; side < first + count; side++)
            {
                Vector2 crossing = HexCoord.GetSectorDirection(side) * Round;
                _ways.Add((HexCoord.GetSectorDirection(side) * TileEdge.ToSide * TileEdge.LandReach, crossing));
                if (side + 1 == first + count && count < 6)
                    continue;
                Vector2 bend = HexCoord.CornerVector(side) * Round;
                _ways.Add((crossing, bend));
                _ways.Add((bend, HexCoord.GetSectorDirection(side + 1) * Round));
            }
        }
    }

    /// <summary>Places on the streets, close enough to keep houses off them.</summary>
    public IEnumerable<Vector2> Places =>
        _ways.SelectMany(way => Enumerable.Range(0, 4).Select(step => Vector2.Lerp(way.From, way.To, step / 3f)));

    public void AddTo(MeshBuilder builder, Color color)
    {
        builder.Color = color;
        foreach ((Vector2 from, Vector2 to) in _ways)
        {
            Vector2 along = Vector2.Normalize(to - from);
            Vector2 left = new Vector2(-along.Y, along.X) * HalfWidth, end = to + along * HalfWidth * 0.6f;
            builder.Face(Up(from + left), Up(end + left), Up(end - left), Up(from - left));
        }

        static Vector3 Up(Vector2 point) => point.ConvertToVector3() + new Vector3(0, Height, 0);
    }

    /// <summary>The turn of a house at a place, whose front looks at the nearest street.</summary>
    public float YawAt(Vector2 place)
    {
        Vector2 toStreet = _ways.Select(way => Nearest(way, place) - place).MinBy(way => way.LengthSquared());
        // The front of a house looks towards -z.
        return MathF.Atan2(-toStreet.X, -toStreet.Y) * Rotations.RadiansToDegrees;
    }

    /// <summary>The point of a way that is nearest to a place.</summary>
    public static Vector2 Nearest((Vector2 From, Vector2 To) way, Vector2 place)
    {
        Vector2 along = way.To - way.From;
        return way.From + along * Math.Clamp(Vector2.Dot(place - way.From, along) / along.LengthSquared(), 0, 1);
    }
}
