using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>What lies on a lake along a <see cref="Shoreline"/>: shallows, a beach, and ground up to the other cover.</summary>
internal sealed class Bank(Shoreline line, Palette palette)
{
    /// <summary>Just below the lowest land, which therefore hides a bank that reaches under it.</summary>
    public const float Top = -TileEdge.Bevel - 0.002f;

    private const float ShallowsWidth = 0.2f;

    // The shallows rise towards the shore: where two overlap, the nearer shore shows.
    private const float Waterline = GroundStyle.LakeLevel + 0.01f;

    /// <param name="landHeight">The height at which it meets the other cover.</param>
    public void AddTo(MeshBuilder land, MeshBuilder water, float landHeight = Top)
    {
        int shallows = AddRow(water, Offset(ShallowsWidth), GroundStyle.LakeLevel, palette.Water);
        Join(water, AddRow(water, Offset(0), Waterline, palette.Water, shore: 1), shallows);

        int wet = AddRow(land, Offset(0), Waterline, Sculptor.Shade(palette.Sand, -0.1f), slope: 0.3f);
        int dry = AddRow(land, Offset(-0.032f), Waterline + 0.014f, palette.Sand, slope: 0.3f);
        int lip = AddRow(land, Offset(-0.055f), Top, palette.Ground, slope: 0.15f);
        int behind = AddRow(land, i => line.Land[i], landHeight, palette.Ground);
        Join(land, dry, wet);
        Join(land, lip, dry);
        Join(land, behind, lip);
        AddEnds(land, wet, lip, behind);
    }

    private Func<int, Vector2> Offset(float toWater) => i => line.Points[i] + line.ToWater[i] * toWater;

    /// <summary>Adds a vertex for each point of the line and returns the index of the first.</summary>
    private int AddRow(MeshBuilder builder, Func<int, Vector2> placeOf, float height, Color color, float slope = 0, float shore = 0)
    {
        int first = builder.VertexCount;
        (builder.Color, builder.Uv2) = (color, new Vector2(shore, 0));
        for (int i = 0; i < line.Points.Length; i++)
            builder.Vertex(placeOf(i).ConvertToVector3() with { Y = height }, (line.ToWater[i] * slope).ConvertToVector3() with { Y = 1 });
        builder.Uv2 = default;
        return first;
    }

    private void Join(MeshBuilder builder, int landRow, int waterRow)
    {
        for (int i = 0; i + 1 < line.Points.Length; i++)
        {
            builder.Triangle(landRow + i, waterRow + i, waterRow + i + 1);
            builder.Triangle(landRow + i, waterRow + i + 1, landRow + i + 1);
        }
    }

    /// <summary>Closes both cross-sections, which show at the edge of the board.</summary>
    private void AddEnds(MeshBuilder builder, int wetRow, int lipRow, int landRow)
    {
        Vector3[] start = Section(0), end = Section(line.Points.Length - 1);
        Array.Reverse(end);
        builder.Color = Sculptor.Shade(palette.Ground, -0.12f);
        builder.Face(start);
        builder.Face(end);

        Vector3[] Section(int point)
        {
            Vector3 wet = builder.Positions[wetRow + point], behind = builder.Positions[landRow + point];
            return [wet with { Y = GroundStyle.LakeLevel }, wet, builder.Positions[lipRow + point], behind, behind with { Y = GroundStyle.LakeLevel }];
        }
    }
}
