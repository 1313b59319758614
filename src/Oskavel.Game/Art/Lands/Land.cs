using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>The ground of a cover. At the edge of the tile it has the same height and colour in every template.</summary>
/// <param name="common">The ground that shows between covers.</param>
internal sealed class Land(GroundStyle style, Plot plot, Color common)
{
    private const int Rings = 4;
    private const int RingsWhereAllIsEqual = 2;

    // Lakes reach the edge, and only land falls towards it.
    private readonly float _reach = style.IsWater ? 1 : TileEdge.LandReach;
    private readonly float _fall = style.IsWater ? 0 : TileEdge.Bevel;

    public void AddTo(MeshBuilder land, MeshBuilder water)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            var net = new LandNet(first, count, IsEven(count) ? RingsWhereAllIsEqual : Rings);
            net.AddTo(style.IsWater ? water : land, _reach, style.Strip, isSoft: !style.IsAngular, SurfaceAt);
            if (style.Strip > 0)
                AddStrips(land, net);
            AddRim(land, net);
        }
    }

    /// <summary>The height of the ground at a point, for what stands there.</summary>
    public float HeightAt(Vector2 point) => style.Level + (style.Hills > 0 ? style.Hills * Rise(point) : 0);

    /// <summary>A lake is even up to the next cover, because its <see cref="Bank"/> lies on top of it.</summary>
    private bool IsEven(int sideCount) => sideCount == 6 ? style.Hills == 0 : style is { IsWater: true, Strip: 0 };

    private LandSurface SurfaceAt(LandPoint point) => style.Strip > 0 || style.IsWater
        ? new LandSurface(HeightAt(point.Position), style.Color, Shore: style.IsWater && style.Strip > 0 && point.IsBorder ? 1 : 0)
        : new LandSurface(HeightAt(point.Position), point.IsBorder ? common : style.Color);

    /// <summary>Hills: 0 at corners and along other covers, the same at the middle of every side.</summary>
    private float Rise(Vector2 point)
    {
        float border = Math.Clamp(plot.ToBorder(point) / 0.3f, 0, 1);
        float rim = Plot.ToRim(point), toRim = TileEdge.ToSide - rim;
        float along = MathF.Sqrt(Math.Max(0, point.LengthSquared() - toRim * toRim));
        float atRim = Math.Max(0, 1 - 4 * along * along);
        float inside = 0.8f + 0.4f * MathF.Sin(point.X * 9) * MathF.Cos(point.Y * 8);
        return border * float.Lerp(atRim, inside, Math.Clamp(rim / 0.4f, 0, 1));
    }

    private void AddStrips(MeshBuilder builder, LandNet net)
    {
        builder.Color = common;
        foreach ((LandPoint from, LandPoint to, bool isFirst) in net.Borders())
        {
            Vector3 lowFrom = LandNet.Place(from, _reach, style.Strip, HeightAt(from.Position));
            Vector3 lowTo = LandNet.Place(to, _reach, style.Strip, HeightAt(to.Position));
            Vector3 highFrom = LandNet.Place(from, _reach, 0, 0), highTo = LandNet.Place(to, _reach, 0, 0);
            if (isFirst)
                builder.Face(highFrom, lowFrom, lowTo, highTo);
            else
                builder.Face(highFrom, highTo, lowTo, lowFrom);
        }
    }

    /// <summary>The fall to the edge of the tile, and the sod that hangs down from there.</summary>
    private void AddRim(MeshBuilder builder, LandNet net)
    {
        foreach ((LandPoint from, LandPoint to) in net.Rim())
        {
            float fromHeight = HeightAt(from.Position), toHeight = HeightAt(to.Position);
            Vector3 edgeFrom = LandNet.Place(from, 1, 0, fromHeight - _fall), edgeTo = LandNet.Place(to, 1, 0, toHeight - _fall);
            builder.Color = style.Color;
            if (_fall > 0)
                AddBevel(builder, LandNet.Place(from, _reach, 0, fromHeight), LandNet.Place(to, _reach, 0, toHeight), edgeTo, edgeFrom, from);

            builder.Color = Sculptor.Shade(style.Color, -0.12f);
            builder.Face(edgeFrom, edgeTo, LandNet.Place(to, 1, 0, -TileEdge.Sod), LandNet.Place(from, 1, 0, -TileEdge.Sod));
        }
    }

    /// <summary>Its light passes softly into that of the land, so that like tiles grow together.</summary>
    private static void AddBevel(MeshBuilder builder, Vector3 upperFrom, Vector3 upperTo, Vector3 edgeTo, Vector3 edgeFrom, LandPoint at)
    {
        Vector3 slope = Vector3.UnitY + at.Outwards.ConvertToVector3() * 0.3f;
        int first = builder.Vertex(upperFrom, Vector3.UnitY);
        builder.Vertex(upperTo, Vector3.UnitY);
        builder.Vertex(edgeTo, slope);
        builder.Vertex(edgeFrom, slope);
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }
}
