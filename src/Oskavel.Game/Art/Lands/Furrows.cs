using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>
/// Rows of crops. They cross every side of the tile upright and at the same places, so that they go on over the next tile
/// however that is turned. Within it they run straight, or bend from one side to the next around their common corner.
/// </summary>
internal sealed class Furrows(Plot plot, Palette palette, RandomSource random)
{
    private const int RowsPerSide = 7;
    private const int StepsPerBow = 6;
    private const float HalfWidth = 0.46f / RowsPerSide;
    private const float Ground = 0.012f;
    private const float ShareOfBows = 0.5f;

    /// <summary>How far rows stay away from other covers, and from the middle of a way between two fields.</summary>
    private const float ToNextCover = 0.05f, ToLane = 0.012f;

    /// <summary>At the corners that rows bend around, grass is left.</summary>
    private const float Headland = 0.27f;

    /// <summary>Where something may stand without harm to the crops.</summary>
    public List<Vector2> Headlands { get; } = [];

    /// <summary>The rows are taller, and have the colours of the orchard.</summary>
    public bool AreHedges { get; init; }

    public void AddTo(MeshBuilder builder)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            if (count == 6)
            {
                AddAcross(builder, random.Range(0, 3));
                continue;
            }

            for (int i = 0; i < count; i++)
            {
                if (i + 1 < count && random.Unit() < ShareOfBows)
                    AddBows(builder, first + i++, 1);
                else
                    AddStraight(builder, first + i, i == 0 ? ToNextCover : ToLane, i == count - 1 ? ToNextCover : ToLane);
            }
        }
    }

    /// <summary>From one side of the tile to the opposite one, with bows in the two corners that are left.</summary>
    private void AddAcross(MeshBuilder builder, int side)
    {
        Vector2 outwards = HexCoord.GetSectorDirection(side) * TileEdge.ToSide;
        Vector2 left = -Along(side);
        for (int row = 0; row < RowsPerSide; row++)
        {
            Vector2 place = left * PlaceOf(row);
            AddRow(builder, [Across(place + outwards, left), Across(place - outwards, left)], row);
        }

        AddBows(builder, side + 1, 0.5f);
        AddBows(builder, side + 4, 0.5f);
    }

    /// <param name="reach">From the corner to the last row.</param>
    private void AddBows(MeshBuilder builder, int side, float reach)
    {
        Vector2 corner = HexCoord.CornerVector(side);
        Vector2 toFirst = HexCoord.CornerVector(side - 1) - corner;
        AddHeadland(builder, corner, toFirst);
        Span<RowPoint> way = stackalloc RowPoint[StepsPerBow + 1];
        for (int row = 0; row < RowsPerSide; row++)
        {
            float radius = (row + 0.5f) / RowsPerSide;
            if (radius < Headland || radius > reach)
                continue;

            for (int i = 0; i < way.Length; i++)
            {
                float angle = 2 * HexCoord.Sextant * i / StepsPerBow;
                // The widest bows follow the edge of the field.
                float widest = (TileEdge.ToSide - ToNextCover - HalfWidth) / MathF.Sin(MathF.Max(angle, 2 * HexCoord.Sextant - angle));
                Vector2 away = Turn(toFirst, -angle);
                way[i] = Across(corner + away * MathF.Min(radius, widest), away);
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

    /// <summary>From a side of the tile to where the next sides begin.</summary>
    /// <param name="toPrevious">How far the rows stay away from the side before.</param>
    /// <param name="toNext">How far they stay away from the side after.</param>
    private void AddStraight(MeshBuilder builder, int side, float toPrevious, float toNext)
    {
        Vector2 outwards = HexCoord.GetSectorDirection(side), along = Along(side);
        for (int row = 0; row < RowsPerSide; row++)
        {
            float place = PlaceOf(row);
            if (Inner(place + HalfWidth) < TileEdge.ToSide && Inner(place - HalfWidth) < TileEdge.ToSide)
            {
                AddRow(
                    builder,
                    [Across(along * place + outwards * TileEdge.ToSide, -along), new RowPoint(End(place), End(place - HalfWidth), End(place + HalfWidth))],
                    row);
            }
        }

        Vector2 End(float place) => along * place + outwards * Inner(place);

        float Inner(float place) => MathF.Abs(place) * HexCoord.Sqrt3 + 2 * (place > 0 ? toNext : toPrevious);
    }

    private void AddRow(MeshBuilder builder, ReadOnlySpan<RowPoint> way, int row)
    {
        (Color foot, Color crest, float height) = AreHedges
            ? (Sculptor.Shade(palette.OrchardLeaf, -0.45f), Sculptor.Shade(palette.OrchardLeaf, 0.05f + (row & 1) * 0.1f), 0.075f)
            : (palette.Crop, Color.Lerp(palette.RipeCrop, palette.Crop, (row & 1) * 0.5f), 0.04f);
        int first = builder.VertexCount;
        foreach (RowPoint point in way)
        {
            Vector3 aside = Vector3.Normalize((point.Left - point.Right).ConvertToVector3()) * 0.8f;
            AddCorner(point.Left, Ground, foot, Vector3.UnitY + aside, 0);
            AddCorner(point.Crest, Ground + height, crest, Vector3.UnitY, 0.012f);
            AddCorner(point.Right, Ground, foot, Vector3.UnitY - aside, 0);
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

        // Where the field ends with the tile, the end of the row is visible.
        int last = builder.VertexCount - 1;
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(last, last - 1, last - 2);
        builder.Uv2 = default;

        void AddCorner(Vector2 point, float y, Color color, Vector3 normal, float sway)
        {
            builder.Color = color;
            builder.Uv2 = new Vector2(sway, 0);
            builder.Vertex(point.ConvertToVector3() + new Vector3(0, y, 0), normal);
        }
    }

    private static RowPoint Across(Vector2 crest, Vector2 left) => new(crest, crest + left * HalfWidth, crest - left * HalfWidth);

    /// <summary>Where a row crosses a side, from its middle.</summary>
    private static float PlaceOf(int row) => (row + 0.5f) / RowsPerSide - 0.5f;

    /// <summary>Along a side, anticlockwise.</summary>
    private static Vector2 Along(int side)
    {
        Vector2 outwards = HexCoord.GetSectorDirection(side);
        return new Vector2(-outwards.Y, outwards.X);
    }

    private static Vector2 Turn(Vector2 vector, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector2(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }

    private readonly record struct RowPoint(Vector2 Crest, Vector2 Left, Vector2 Right);
}
