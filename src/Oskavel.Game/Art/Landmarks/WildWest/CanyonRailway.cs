/*
 * Stacks three tapering rocks into a butte with a hotel on top, then lays a round trestle and runs
 * a train over it. The trestle is one short straight section repeated 18 times. Engine and cars
 * are placed on the same circle inside one orbiting group, so they keep their distances.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A steam train that runs on a trestle around a butte with a vein of gold.</summary>
internal sealed class CanyonRailway : LandmarkModel
{
    /// <summary>
    /// Trestle and train share this radius, which keeps the wheels on the rails.
    /// </summary>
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
                // A straight section must be longer on the outer rail: 0.229 at side -1 against
                // 0.201 at side 1. Both slightly exceed the 20 degrees they cover, which closes
                // the joints.
                Box(0, Height + 0.012f, side * 0.04f, 0.215f - side * 0.014f, 0.012f, 0.012f, Iron);
                Beam(new(0, 0, -0.075f), new(side * 0.22f, Height, -0.02f), 0.008f, Plank);
            });
            for (int tie = -1; tie <= 1; tie++)
                Box(tie * 0.07f, Height, 0, 0.045f, 0.014f, 0.16f, Cream);
        });
        // 0.024 lifts the train to the top of the rails, 0.012 above Height and 0.012 thick.
        Moving(0, Height + 0.024f, 0, Motion.Orbit(Vector3.UnitY, 13, 0.05f), () =>
        {
            Around(1, Track, _ => SteamEngine());
            for (int car = 1; car <= 4; car++)
            {
                Color color = Festive(car);
                // A ring of one places a single car: car 1 at -29 degrees, car 4 at -104.
                Around(1, Track, _ => RailCar(color), turn: -4 - 25 * car);
            }
        });
    }
}
