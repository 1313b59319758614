using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Geometry;

/// <summary>
/// Where hexes lie. They stand on a corner and measure 1 from the centre to a corner. The plane's x points east and its
/// y north; on the ground of the world, y becomes z.
/// </summary>
public readonly partial record struct HexCoord
{
    /// <summary>60 degrees in radians.</summary>
    public const float Sextant = 1.0471976f;

    public const float Sqrt3 = 1.7320508f;

    private const float HalfSqrt3 = 0.8660254f;

    private static readonly Vector2[] SectorDirections =
    [
        new(1, 0), new(0.5f, HalfSqrt3), new(-0.5f, HalfSqrt3),
        new(-1, 0), new(-0.5f, -HalfSqrt3), new(0.5f, -HalfSqrt3),
    ];

    private static readonly Vector2[] CornerDirections =
    [
        new(HalfSqrt3, 0.5f), new(0, 1), new(-HalfSqrt3, 0.5f),
        new(-HalfSqrt3, -0.5f), new(0, -1), new(HalfSqrt3, -0.5f),
    ];

    /// <summary>The coordinates as they are. For its place see <see cref="Position"/>.</summary>
    public static explicit operator Vector2(HexCoord hex) => new(hex.Q, hex.R);

    /// <summary>The centre in the plane.</summary>
    public Vector2 Position() => VectorQRtoXY((Vector2)this);

    /// <summary>The centre on the ground of the world.</summary>
    public Vector3 WorldPosition() => Position().ConvertToVector3();

    public static Vector2 VectorQRtoXY(Vector2 qr) => new(Sqrt3 * qr.X + Sqrt3 * 0.5f * qr.Y, 1.5f * qr.Y);

    public static Vector2 VectorXYtoQR(Vector2 xy) => new(Sqrt3 / 3f * xy.X - xy.Y / 3f, 2f / 3f * xy.Y);

    /// <summary>The hex that contains a point of the plane.</summary>
    public static HexCoord AtPosition(Vector2 point) => FromQRVector(VectorXYtoQR(point));

    /// <summary>The hex that contains a point given in fractions of axial coordinates.</summary>
    public static HexCoord FromQRVector(Vector2 qr)
    {
        float fractionalS = -qr.X - qr.Y;
        int q = (int)MathF.Round(qr.X);
        int r = (int)MathF.Round(qr.Y);
        int s = (int)MathF.Round(fractionalS);
        if (q + r + s == 0)
            return new HexCoord(q, r);

        // The coordinate that was rounded the furthest follows from the other two.
        float deltaQ = MathF.Abs(q - qr.X), deltaR = MathF.Abs(r - qr.Y), deltaS = MathF.Abs(s - fractionalS);
        if (deltaQ >= deltaR && deltaQ >= deltaS)
            return new HexCoord(-r - s, r);
        return deltaR >= deltaS ? new HexCoord(q, -q - s) : new HexCoord(q, r);
    }

    /// <summary>From the centre to corner i, which lies between side i and side i + 1.</summary>
    public static Vector2 CornerVector(int corner) => CornerDirections[MathExt.NormalizeCycledIndex(corner, 6)];

    public static InlineArray6<Vector2> CornerVectors(int first = 0) => Zero.Corners(first);

    public Vector2 Corner(int corner) => Position() + CornerVector(corner);

    public InlineArray6<Vector2> Corners(int first = 0)
    {
        InlineArray6<Vector2> corners = default;
        for (int i = 0; i < 6; i++)
            corners[i] = Corner(first + i);
        return corners;
    }

    /// <summary>The unit vector towards the middle of a side.</summary>
    public static Vector2 GetSectorDirection(int side) => SectorDirections[MathExt.NormalizeCycledIndex(side, 6)];

    /// <summary>From the centre to the middle of the triangle between the centre and a side.</summary>
    public static Vector2 GetSectorCenter(int side) => GetSectorDirection(side) * (1f / Sqrt3);

    /// <summary>The side that a vector points at best; 0 for one without length.</summary>
    public static int GetClosestSectorIndex(Vector2 direction)
    {
        int closest = 0;
        for (int i = 1; i < 6; i++)
        {
            if (Vector2.Dot(SectorDirections[i], direction) > Vector2.Dot(SectorDirections[closest], direction))
                closest = i;
        }

        return closest;
    }

    public static Vector2 GetClosestSectorDirection(Vector2 direction) => SectorDirections[GetClosestSectorIndex(direction)];

    /// <summary>The direction nearest to an angle in radians, not brought into 0 to 5.</summary>
    public static int AngleToNeighborIndex(float radians) => (int)MathF.Round(radians / Sextant);

    public static float NeighborIndexToAngle(int direction) => Sextant * direction;

    /// <summary>The 60-degree step that an angle in radians lies in, not brought into 0 to 5.</summary>
    public static int AngleToCornerIndex(float radians) => (int)MathF.Floor(radians / Sextant);

    /// <summary>The middle of a 60-degree step, where that corner lies.</summary>
    public static float CornerIndexToAngle(int corner) => (corner + 0.5f) * Sextant;
}
