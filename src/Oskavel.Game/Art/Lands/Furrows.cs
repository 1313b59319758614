using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Art.Lands;

/// <summary>
/// Rows of crops. They cross every side of the tile upright and at the same places, so that they go on over the next tile
/// however that is turned: two neighbouring sides are joined by bows around their common corner.
/// </summary>
internal sealed class Furrows(Plot plot, Palette palette)
{
    private const int RowsPerSide = 7;
    private const int StepsPerBow = 6;
    private const float HalfWidth = 0.46f / RowsPerSide;
    private const float Height = 0.04f;
    private const float ToNext = 0.045f;
    private const float Ground = 0.012f;

    /// <summary>At the corners that rows bend around, grass is left.</summary>
    private const float Headland = 0.27f;

    /// <summary>Where something may stand without harm to the crops.</summary>
    public List<Vector2> Headlands { get; } = [];

    /// <param name="start">By how many sides the joined pairs begin later, where the field goes all around.</param>
    public void AddTo(MeshBuilder builder, int start)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            if (count == 6)
            {
                AddAcross(builder, start);
                continue;
            }

            for (int i = 0; i < count; i += 2)
            {
                if (i + 1 < count)
                    AddBows(builder, first + i, 1);
                else
                    AddStraight(builder, first + i);
            }
        }
    }

    /// <summary>From one side of the tile to the opposite one, with bows in the two corners that are left.</summary>
    private void AddAcross(MeshBuilder builder, int side)
    {
        Vector2 outwards = HexCoord.GetSectorDirection(side);
        var along = new Vector2(-outwards.Y, outwards.X);
        for (int row = 0; row < RowsPerSide; row++)
        {
            Vector2 place = along * ((row + 0.5f) / RowsPerSide - 0.5f);
            AddRow(builder, [(place + outwards * TileEdge.ToSide, -along), (place - outwards * TileEdge.ToSide, -along)], row);
        }

        AddBows(builder, side + 1, 0.5f);
        AddBows(builder, side + 4, 0.5f);
    }

    private void AddBows(MeshBuilder builder, int side, float reach)
    {
        Vector2 corner = HexCoord.CornerVector(side);
        Vector2 toFirst = HexCoord.CornerVector(side - 1) - corner;
        AddHeadland(builder, corner, toFirst);
        Span<(Vector2, Vector2)> way = stackalloc (Vector2, Vector2)[StepsPerBow + 1];
        for (int row = 0; row < RowsPerSide; row++)
        {
            float radius = (row + 0.5f) / RowsPerSide;
            if (radius < Headland)
                continue;
            if (radius > reach)
                break;
            for (int i = 0; i < way.Length; i++)
            {
                float angle = 2 * HexCoord.Sextant * i / StepsPerBow;
                // The widest bows follow the edge of the field.
                float widest = (TileEdge.ToSide - ToNext - HalfWidth) / MathF.Sin(MathF.Max(angle, 2 * HexCoord.Sextant - angle));
                Vector2 away = Turn(toFirst, -angle);
                way[i] = (corner + away * MathF.Min(radius, widest), away);
            }

            AddRow(builder, way, row);
        }
    }

    private void AddHeadland(MeshBuilder builder, Vector2 corner, Vector2 toFirst)
    {
        const int Steps = 4;
        Headlands.Add(corner * (1 - Headland * 0.55f));
        Span<Vector3> outline = stackalloc Vector3[Steps + 2];
        outline[0] = Up(corner);
        for (int i = 0; i <= Steps; i++)
            outline[i + 1] = Up(corner + Turn(toFirst, -2 * HexCoord.Sextant * i / Steps) * Headland);
        builder.Color = palette.Ground;
        builder.Face(outline);

        static Vector3 Up(Vector2 point) => point.ConvertToVector3() + new Vector3(0, Ground + 0.008f, 0);
    }

    private void AddStraight(MeshBuilder builder, int side)
    {
        Vector2 outwards = HexCoord.GetSectorDirection(side);
        var along = new Vector2(-outwards.Y, outwards.X);
        for (int row = 0; row < RowsPerSide; row++)
        {
            float place = (row + 0.5f) / RowsPerSide - 0.5f;
            float nearest = (MathF.Abs(place) + HalfWidth) * HexCoord.Sqrt3 + 2 * ToNext;
            if (nearest < 0.8f)
                AddRow(builder, [(along * place + outwards * TileEdge.ToSide, -along), (along * place + outwards * nearest, -along)], row);
        }
    }

    /// <param name="way">The points of the crest, each with the direction to the row's left side.</param>
    private void AddRow(MeshBuilder builder, ReadOnlySpan<(Vector2 Point, Vector2 Left)> way, int row)
    {
        Color crest = Color.Lerp(palette.RipeCrop, palette.Crop, (row & 1) * 0.5f);
        int first = builder.VertexCount;
        foreach ((Vector2 point, Vector2 left) in way)
        {
            Vector2 aside = left * HalfWidth;
            AddPoint(point + aside, Ground, aside, palette.Crop, 0);
            AddPoint(point, Ground + Height, Vector2.Zero, crest, 0.012f);
            AddPoint(point - aside, Ground, -aside, palette.Crop, 0);
        }

        for (int i = 0; i + 1 < way.Length; i++)
        {
            for (int half = 0; half < 2; half++)
            {
                int a = first + i * 3 + half, b = a + 1, c = a + 3, d = a + 4;
                builder.Triangle(a, c, d);
                builder.Triangle(a, d, b);
            }
        }

        // Where the field ends with the tile, one looks at the end of the row.
        int last = builder.VertexCount - 1;
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(last, last - 1, last - 2);
        builder.Uv2 = default;

        void AddPoint(Vector2 point, float height, Vector2 outwards, Color color, float sway)
        {
            builder.Color = color;
            builder.Uv2 = new Vector2(sway, 0);
            builder.Vertex(
                point.ConvertToVector3() + new Vector3(0, height, 0),
                Vector3.UnitY + outwards.ConvertToVector3() * (0.8f / HalfWidth));
        }
    }

    private static Vector2 Turn(Vector2 vector, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector2(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }
}
