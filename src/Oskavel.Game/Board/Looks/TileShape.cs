using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Looks;

/// <summary>What is built around the shape that all tiles share. Their land lies at height 0; below it is the body.</summary>
public static class TileShape
{
    private const int PointsOnCorner = 5;
    private const int RoundPoints = 6 * PointsOnCorner;

    /// <summary>From the land to the foot of the body.</summary>
    public const float Depth = 0.32f;

    /// <summary>A corner of the hex at a distance and height. Side i lies between the corners i - 1 and i.</summary>
    public static Vector3 Corner(int corner, float radius, float height) =>
        HexCoord.CornerVector(corner).ConvertToVector3() * radius + new Vector3(0, height, 0);

    /// <summary>One face of a ring around the tile, at a side.</summary>
    public static void AddBand(MeshBuilder builder, int side, (float Radius, float Height) upper, (float Radius, float Height) lower) =>
        builder.Face(
            Corner(side - 1, upper.Radius, upper.Height), Corner(side, upper.Radius, upper.Height),
            Corner(side, lower.Radius, lower.Height), Corner(side - 1, lower.Radius, lower.Height));

    /// <summary>A flat patch in the shape of a tile with round corners: rings of different light, from the inside outwards.</summary>
    public static void AddRings(MeshBuilder builder, float height, params ReadOnlySpan<(float Radius, float Light)> rings)
    {
        int first = builder.VertexCount;
        foreach ((float radius, float light) in rings)
        {
            builder.Color = new Color(light, light, light);
            for (int point = 0; point < RoundPoints; point++)
                builder.Vertex(RoundCorner(point, radius, height), Vector3.UnitY);
        }

        for (int ring = 0; ring < rings.Length - 1; ring++)
        {
            for (int point = 0; point < RoundPoints; point++)
            {
                int inner = first + ring * RoundPoints + point, next = first + ring * RoundPoints + (point + 1) % RoundPoints;
                builder.Triangle(inner, inner + RoundPoints, next);
                builder.Triangle(next, inner + RoundPoints, next + RoundPoints);
            }
        }
    }

    private static Vector3 RoundCorner(int point, float radius, float height)
    {
        float rounding = MathF.Min(0.16f, radius * HexCoord.Sqrt3 / 2);
        int corner = point / PointsOnCorner;
        float turn = (30 + 60 * corner + 60 * (point % PointsOnCorner / (PointsOnCorner - 1f) - 0.5f)) * Rotations.DegreesToRadians;
        (float sin, float cos) = MathF.SinCos(turn);
        // The arc touches both sides of the corner.
        return Corner(corner, radius - rounding * 2 / HexCoord.Sqrt3, height) + new Vector3(cos, 0, sin) * rounding;
    }
}
