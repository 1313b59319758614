using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks;

// The pieces that the models of a town of today share.
internal abstract partial class LandmarkModel
{
    protected const float GlassStorey = 0.13f;

    protected static readonly Color Asphalt = Color.Parse("6F7689"), Coral = Color.Parse("FF6F5C"), SkyGlass = Color.Parse("4C9BDC");

    /// <summary>Storeys of glass between slabs, each <see cref="GlassStorey"/> tall, that grow lighter towards the top.</summary>
    protected void Glazed(float x, float y, float z, float wide, int storeys, float deep, Color slabs, Color? glass = null)
    {
        for (int i = 0; i < storeys; i++)
        {
            Vector3 foot = new(x, y + i * GlassStorey, z), size = new(wide, GlassStorey, deep);
            Color pane = Shade(glass ?? SkyGlass, 0.4f * i / storeys);
            Sculptor.Block(foot, size, pane, hasTop: false);
            foreach (Facade facade in Facade.Around(Sculptor, foot, size))
            {
                foreach (float bay in facade.Bays(0.16f))
                    facade.Panel(Shade(pane, Sculptor.Random.Range(0.1f, 0.45f)), bay, 0, 0.07f, GlassStorey);
            }

            Sculptor.Block(foot + Vector3.UnitY * (GlassStorey - 0.028f), new Vector3(wide + 0.03f, 0.03f, deep + 0.03f), slabs);
        }
    }

    /// <summary>A lawn with small trees on a flat roof.</summary>
    protected void RoofGarden(float x, float y, float z, float wide, float deep)
    {
        Box(x, y, z, wide, 0.012f, deep, Palette.Meadow);
        BothSides(side => Put(PropKinds.ParkTree, x + side * wide * 0.27f, y, z + side * deep * 0.2f, 0.6f));
    }

    /// <summary>A wind turbine whose rotor is one moving part.</summary>
    protected void Turbine(float x, float z, float tall, float phase)
    {
        using (At(x, 0, z, size: tall))
        {
            Lathe(8, Lawn, (0.05f, 0), (0.045f, 0.12f));
            Lathe(8, White, (0.045f, 0.12f), (0.022f, 1));
            Ball(0, 1, 0.02f, new Vector3(0.045f, 0.045f, 0.11f), White);
            Moving(0, 1, -0.1f, Motion.Spin(Vector3.UnitZ, 3 + 2 * tall, phase), () =>
            {
                Ball(0, 0, 0, 0.04f, Coral);
                Spokes(3, _ =>
                {
                    Sheet(White, Vector3.Zero, new(-0.055f, 0.12f, 0), new(-0.022f, 0.38f, 0), new(0.016f, 0.38f, 0), new(0.02f, 0.05f, 0));
                    Sheet(Coral, new(-0.022f, 0.38f, 0), new(0.004f, 0.5f, 0), new(0.016f, 0.38f, 0));
                });
            });
        }
    }

    /// <summary>One car of a tram, 0.25 long, along x.</summary>
    protected void TramCar(Color color)
    {
        Box(0, 0, 0, 0.2f, 0.02f, 0.08f, Iron);
        Box(0, 0.015f, 0, 0.25f, 0.055f, 0.1f, color);
        Box(0, 0.07f, 0, 0.24f, 0.05f, 0.092f, Window);
        for (int post = -1; post <= 1; post++)
            Box(post * 0.075f, 0.07f, 0, 0.018f, 0.05f, 0.1f, color);
        Box(0, 0.12f, 0, 0.25f, 0.018f, 0.1f, color);
        Box(0, 0.138f, 0, 0.15f, 0.012f, 0.06f, White);
        Line(0.005f, Iron, new(0, 0.15f, 0), new(0.04f, 0.18f, 0), new(0, 0.21f, 0));
    }

    /// <summary>A level ring on the y axis, such as a road.</summary>
    protected void Band(float y, float inner, float outer, Color color, int sides = 24) => Lathe(sides, color, (outer, y), (inner, y));
}
