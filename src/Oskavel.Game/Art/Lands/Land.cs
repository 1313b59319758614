using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Art.Lands;

/// <summary>The ground of a cover. At the edge of the tile it has the same height and colour in every template.</summary>
internal sealed class Land(CoverTypes cover, Plot plot, Palette palette)
{
    private const float LakeDepth = 0.055f;
    private const float BogDepth = 0.03f;
    private const int Rings = 4;
    private const int RingsWhereAllIsEqual = 2;

    private readonly Color _color = ColorOf(cover, palette);

    /// <summary>Whether its surface is drawn as water.</summary>
    public static bool IsWater(CoverTypes cover) => cover is CoverTypes.Water or CoverTypes.Swamp;

    public void AddTo(MeshBuilder land, MeshBuilder water)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            bool isWater = IsWater(cover), isHilly = cover is CoverTypes.Mountain or CoverTypes.Crystal or CoverTypes.Sand;
            var net = new LandNet(first, count, count == 6 && !isHilly ? RingsWhereAllIsEqual : Rings);
            float reach = isWater ? 1 : TileEdge.LandReach;
            float strip = Strip;
            net.AddTo(isWater ? water : land, reach, strip, isSoft: cover is not (CoverTypes.Mountain or CoverTypes.Crystal), SurfaceAt);
            if (strip > 0)
                AddStrips(land, net, reach, strip);
            AddRim(land, net, reach);
        }
    }

    /// <summary>The height of the ground at a point, for what stands there.</summary>
    public float HeightAt(Vector2 point) => cover switch
    {
        CoverTypes.Water => -LakeDepth,
        CoverTypes.Swamp => -BogDepth,
        CoverTypes.Field or CoverTypes.Plantation => 0.012f,
        CoverTypes.Mountain or CoverTypes.Crystal => 0.1f * Rise(point),
        CoverTypes.Sand => 0.07f * Rise(point),
        _ => 0,
    };

    private float Strip => cover switch
    {
        CoverTypes.Water => 0.06f,
        CoverTypes.Swamp => 0.05f,
        CoverTypes.Field or CoverTypes.Plantation => 0.045f,
        _ => 0,
    };

    private static Color ColorOf(CoverTypes cover, Palette palette) => cover switch
    {
        CoverTypes.Field => palette.Soil,
        CoverTypes.Forest => palette.ForestFloor,
        CoverTypes.Town => palette.Paving,
        CoverTypes.Water => palette.Water,
        CoverTypes.Mountain => palette.Scree,
        CoverTypes.Plantation => palette.Orchard,
        CoverTypes.Sand => palette.Sand,
        CoverTypes.Swamp => palette.Bog,
        CoverTypes.Crystal => palette.CrystalGround,
        CoverTypes.Chameleon => palette.Wall,
        _ => palette.Meadow,
    };

    private LandSurface SurfaceAt(LandPoint point)
    {
        float height = HeightAt(point.Position);
        if (Strip > 0)
            return new LandSurface(height, _color, IsWater(cover) && point.IsBorder ? 1 : 0);
        return new LandSurface(height, cover == CoverTypes.Chameleon ? Dapple(point.Position) : point.IsBorder ? palette.Ground : _color);
    }

    /// <summary>A chameleon's land has something of every cover.</summary>
    private Color Dapple(Vector2 point)
    {
        Color[] covers = [palette.RipeCrop, palette.Leaf, palette.Roof, palette.Water, palette.LightCrystal, palette.Meadow];
        float turn = MathF.Atan2(point.Y, point.X) / HexCoord.Sextant + 6;
        Color mixed = Color.Lerp(covers[(int)turn % 6], covers[((int)turn + 1) % 6], turn % 1);
        return Color.Lerp(new Color(1, 0.98f, 0.94f), mixed, 0.75f * point.Length());
    }

    /// <summary>Its light passes softly into that of the land, so that like tiles grow together.</summary>
    private void AddBevel(MeshBuilder builder, Vector3 upperFrom, Vector3 upperTo, Vector3 edgeTo, Vector3 edgeFrom, Vector3 outwards)
    {
        builder.Color = _color;
        int first = builder.Vertex(upperFrom, Vector3.UnitY);
        builder.Vertex(upperTo, Vector3.UnitY);
        builder.Vertex(edgeTo, Vector3.UnitY + outwards * 0.3f);
        builder.Vertex(edgeFrom, Vector3.UnitY + outwards * 0.3f);
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }

    /// <summary>Hills: none at corners and along other covers, the same at the middle of every side.</summary>
    private float Rise(Vector2 point)
    {
        float border = Math.Clamp(plot.ToBorder(point) / 0.3f, 0, 1);
        float rim = Plot.ToRim(point);
        float along = MathF.Sqrt(Math.Max(0, point.LengthSquared() - (TileEdge.ToSide - rim) * (TileEdge.ToSide - rim)));
        float atRim = Math.Max(0, 1 - 4 * along * along);
        float inside = 0.8f + 0.4f * MathF.Sin(point.X * 9) * MathF.Cos(point.Y * 8);
        return border * float.Lerp(atRim, inside, Math.Clamp(rim / 0.4f, 0, 1));
    }

    private void AddStrips(MeshBuilder builder, LandNet net, float reach, float strip)
    {
        builder.Color = palette.Ground;
        foreach ((LandPoint from, LandPoint to, bool isFirst) in net.Borders())
        {
            Vector3 lowFrom = LandNet.Place(from, reach, strip, HeightAt(from.Position)), lowTo = LandNet.Place(to, reach, strip, HeightAt(to.Position));
            Vector3 highFrom = LandNet.Place(from, reach, 0, 0), highTo = LandNet.Place(to, reach, 0, 0);
            if (isFirst)
                builder.Face(highFrom, lowFrom, lowTo, highTo);
            else
                builder.Face(highFrom, highTo, lowTo, lowFrom);
        }
    }

    private void AddRim(MeshBuilder builder, LandNet net, float reach)
    {
        foreach ((LandPoint from, LandPoint to) in net.Rim())
        {
            float fromHeight = HeightAt(from.Position), toHeight = HeightAt(to.Position);
            Vector3 upperFrom = LandNet.Place(from, reach, 0, fromHeight), upperTo = LandNet.Place(to, reach, 0, toHeight);
            float fall = IsWater(cover) ? 0 : TileEdge.Bevel;
            Vector3 edgeFrom = LandNet.Place(from, 1, 0, fromHeight - fall), edgeTo = LandNet.Place(to, 1, 0, toHeight - fall);
            AddBevel(builder, upperFrom, upperTo, edgeTo, edgeFrom, from.Outwards.ConvertToVector3());
            builder.Color = Sculptor.Shade(_color, -0.12f);
            builder.Face(edgeFrom, edgeTo, LandNet.Place(to, 1, 0, -TileEdge.Sod), LandNet.Place(from, 1, 0, -TileEdge.Sod));
        }
    }
}
