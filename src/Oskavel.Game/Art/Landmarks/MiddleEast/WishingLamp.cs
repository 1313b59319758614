/*
 * Builds a lamp on a cushion, a swaying genie at its spout and four stars that circle above. The
 * lamp's parts are placed in a shifted frame, while the genie is placed from the model's origin,
 * so the two positions must be kept in step by hand. AddGenie draws upwards from its own origin,
 * the mouth of the spout.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A giant golden lamp on a cushion, from whose spout a genie rises.</summary>
internal sealed class WishingLamp : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.62f, Teal, Cream, 8);
        Lathe(8, White, (0.5f, 0), (0.5f, 0.04f), (0, 0.04f));
        Lathe(4, Red, (0.28f, 0.04f), (0.33f, 0.085f), (0.27f, 0.13f), (0, 0.14f));
        Around(4, 0.47f, _ => Ball(0, 0.08f, 0, 0.036f, Gold), turn: 45);
        using (At(0.08f, 0.13f, 0))
        {
            Lathe(12, Gold, (0.13f, 0), (0.05f, 0.05f), (0.17f, 0.1f), (0.23f, 0.18f), (0.2f, 0.25f), (0.1f, 0.29f));
            Dome(0.29f, 0.1f, 0.08f, Orange);
            Ball(0, 0.39f, 0, 0.035f, Red);
            Around(6, 0.225f, i => Ball(0, 0.19f, 0, 0.026f, i % 2 == 0 ? Red : Teal));
            Beam(new(-0.15f, 0.17f, 0), new(-0.34f, 0.21f, 0), 0.062f, Gold, 8);
            // This starts slightly inside the previous piece, so the bend in the spout shows no
            // gap.
            Beam(new(-0.32f, 0.2f, 0), new(-0.47f, 0.32f, 0), 0.042f, Gold, 8);
            using (At(0.3f, 0.23f, 0))
                Hoop(0.11f, 0.024f, Gold, 10);
        }

        // The spout ends at x 0.08 - 0.47 = -0.39 and y 0.13 + 0.32 = 0.45, so the genie starts
        // just inside it.
        using (At(-0.39f, 0.44f, 0, size: 0.88f, roll: -20))
            Moving(0, 0, 0, Motion.Swing(new(3, 18, 4), 5), AddGenie);
        // The orbit carries the stars round while each spins a quarter round ahead of the one
        // before. Odd stars float 0.16 higher.
        Moving(0, 0.5f, 0, Motion.Orbit(Vector3.UnitY, 16), () => Around(4, 0.56f, i =>
            Moving(0, i % 2 * 0.16f, 0, Motion.Spin(Vector3.UnitY, 3, i / 4f), () => Star(0.05f, Lamp)), turn: 30));
    }

    private void AddGenie()
    {
        Color skin = Color.Parse("A56BE8");
        // Radii grow from 0.028 to 0.073 while the height steps stay 0.052, so neighbouring balls
        // overlap into one tail that curls towards +x.
        for (int i = 0; i < 6; i++)
            Ball(-0.03f * MathF.Sin(i * 1.1f) + i * i * 0.006f, 0.02f + i * 0.052f, 0, 0.028f + i * 0.009f, Shade(skin, 0.5f - i * 0.09f));
        // This roll cancels the -20 of the outer frame, so the body stands upright above a leaning
        // tail.
        using (At(0.19f, 0.32f, 0, roll: 20))
        {
            Drum(0, 0.08f, 0.035f, Teal, 8);
            Ball(0, 0.12f, 0, new Vector3(0.125f, 0.115f, 0.09f), skin);
            BothSides(side =>
            {
                Line(0.032f, skin, new(side * 0.1f, 0.18f, 0), new(side * 0.2f, 0.13f, -0.02f), new(side * 0.27f, 0.23f, -0.04f));
                Ball(side * 0.255f, 0.21f, -0.036f, 0.042f, Gold);
                Ball(side * 0.28f, 0.26f, -0.04f, 0.038f, skin);
                Ball(side * 0.027f, 0.29f, -0.062f, 0.012f, Iron);
            });
            Ball(0, 0.275f, 0, 0.068f, skin);
            Ball(0, 0.225f, -0.055f, new Vector3(0.034f, 0.05f, 0.024f), White);
            Ball(0, 0.355f, 0.01f, new Vector3(0.088f, 0.055f, 0.082f), White);
            Ball(0, 0.36f, -0.07f, 0.022f, Red);
        }
    }
}
