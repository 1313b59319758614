using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A steam train that runs on a trestle around a butte with a vein of gold.</summary>
internal sealed class CanyonRailway : LandmarkModel
{
    private const float Track = 0.6f;
    private const float Height = 0.24f;

    public override float Clearing => 0.95f;

    protected override void Sculpt()
    {
        Rock(0, -0.12f, 0, 0.52f, 0.38f, RedRock, Sandstone, taper: 0.78f);
        Rock(0, 0.22f, 0.02f, 0.34f, 0.26f, Shade(RedRock, 0.18f), Cream, taper: 0.85f);
        Rock(0, 0.46f, 0.02f, 0.27f, 0.24f, RedRock, Sandstone, taper: 0.95f);
        Around(7, 0.3f, i => Ball(0, 0.33f + i % 3 * 0.1f, 0.015f * (i % 3), 0.042f, Gold));
        using (At(0, 0.69f, 0.02f))
        {
            House(0, 0, 0, 0.3f, 0.13f, 0.19f, White, Teal);
            Hall(0, 0.13f, 0, 0.1f, 0.22f, 0.1f, White, Window);
            Lathe(4, Teal, (0.075f, 0.35f), (0, 0.45f));
            Ball(0, 0.45f, 0, 0.022f, Gold);
        }

        Around(18, Track, _ =>
        {
            BothSides(side =>
            {
                Beam(new(0, -0.13f, side * 0.09f), new(0, Height, side * 0.05f), 0.015f, Timber);
                Box(0, Height + 0.012f, side * 0.04f, 0.215f - side * 0.014f, 0.012f, 0.012f, Iron);
                Beam(new(0, 0, -0.075f), new(side * 0.22f, Height, -0.02f), 0.008f, Plank);
            });
            for (int tie = -1; tie <= 1; tie++)
                Box(tie * 0.07f, Height, 0, 0.045f, 0.014f, 0.16f, Cream);
        });
        Moving(0, Height + 0.024f, 0, Motion.Orbit(Vector3.UnitY, 13, 0.05f), () =>
        {
            Around(1, Track, _ => AddEngine());
            for (int car = 1; car <= 4; car++)
            {
                Color color = Festive(car);
                Around(1, Track, _ => AddCar(color), turn: -4 - 25 * car);
            }
        });
    }

    private void AddEngine()
    {
        AddWheels(0.036f);
        Beam(new(-0.13f, 0.1f, 0), new(0.04f, 0.1f, 0), 0.05f, Iron, 8);
        Beam(new(-0.04f, 0.1f, 0), new(-0.02f, 0.1f, 0), 0.054f, Gold, 8);
        Hall(0.08f, 0.05f, 0, 0.1f, 0.14f, 0.11f, Red, Lamp);
        Box(0.08f, 0.19f, 0, 0.13f, 0.015f, 0.13f, Iron);
        Ball(-0.14f, 0.12f, 0, 0.024f, Lamp);
        Ball(-0.14f, 0.03f, 0, new Vector3(0.05f, 0.025f, 0.05f), Red);
        using (At(-0.09f, 0.14f, 0))
            Lathe(8, Iron, (0.018f, 0), (0.02f, 0.04f), (0.045f, 0.09f), (0, 0.1f));
        Sculptor.Smoke(new(-0.09f, 0.25f, 0), 0.075f);
    }

    private void AddCar(Color color)
    {
        AddWheels(0.026f);
        Hall(0, 0.04f, 0, 0.21f, 0.1f, 0.11f, color, Window, 0.07f);
        Box(0, 0.14f, 0, 0.23f, 0.016f, 0.125f, White);
    }

    private void AddWheels(float radius) =>
        BothSides(end => Beam(new(end * 0.065f, radius, -0.06f), new(end * 0.065f, radius, 0.06f), radius, Red, 8));
}
