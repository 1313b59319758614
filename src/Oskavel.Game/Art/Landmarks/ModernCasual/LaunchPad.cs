/*
 * Builds a pad with a hovering rocket, a pulsing cloud, a lattice gantry and a dish that turns.
 * AddRocket draws upwards from the engine at its origin and hangs the flame below it, so that
 * Sculpt can bob rocket and flame together. The cloud is a separate motion on the pad and does not
 * rise with them.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>A rocket that hovers on its flame beside its gantry, watched by a turning dish.</summary>
internal sealed class LaunchPad : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.66f, Stone, White);
        Striped(24, Gold, Iron, (0.36f, 0), (0.33f, 0.04f), (0.28f, 0.04f));
        Drum(0, 0.29f, 0.04f, Asphalt, 24);
        Moving(0, 0.22f, 0, Motion.Bob(new(0, 0.045f, 0), 3), AddRocket);
        Moving(0, 0.05f, 0, Motion.Pulse(new(0.12f, 0.25f, 0.12f), 1.3f), () => Around(9, 0.2f, i => Ball(0, 0.02f, 0, 0.055f + i % 3 * 0.014f, White)));
        using (At(-0.36f, 0, 0.14f))
        {
            // Each side of the square draws just one post, at its corner, and six braces, so no
            // post is drawn twice. Six bays of 0.14 make up the post's 0.84.
            Around(4, 0.06f, _ =>
            {
                Beam(new(0.06f, 0, 0), new(0.06f, 0.84f, 0), 0.013f, Red);
                for (int bay = 0; bay < 6; bay++)
                    Beam(new(-0.06f, bay * 0.14f, 0), new(0.06f, bay * 0.14f + 0.14f, 0), 0.008f, Red);
            });
            for (int deck = 1; deck <= 3; deck++)
                Box(0.04f, deck * 0.28f, 0, 0.24f, 0.02f, 0.15f, White);
        }

        Glazed(0.42f, 0, -0.16f, 0.2f, 1, 0.22f, White);
        Moving(0.42f, 0.2f, -0.16f, Motion.Spin(Vector3.UnitY, 7), () =>
        {
            Beam(new(0, -0.08f, 0), Vector3.Zero, 0.016f, Slate);
            // The tilt is inside the turn, so the dish keeps its angle while it sweeps round.
            using (At(0, 0, 0, pitch: -45))
            {
                Lathe(10, White, (0.01f, 0), (0.12f, 0.05f), (0, 0.015f));
                Beam(Vector3.Zero, new(0, 0.11f, 0), 0.008f, Red);
            }
        });
        BothSides(side => Ball(0.3f + side * 0.09f, 0.08f, 0.36f - side * 0.07f, 0.09f, Teal));
    }

    private void AddRocket()
    {
        Lathe(12, Iron, (0.075f, 0), (0.05f, 0.05f));
        Lathe(12, White, (0.02f, 0.05f), (0.095f, 0.05f), (0.135f, 0.25f), (0.14f, 0.45f), (0.115f, 0.65f));
        Lathe(12, Red, (0.115f, 0.65f), (0.07f, 0.8f), (0, 0.93f));
        // The band is about 0.003 to 0.004 wider than the body beneath it, or the two surfaces
        // would coincide.
        Striped(12, Blue, White, (0.138f, 0.25f), (0.141f, 0.32f));
        Around(3, 0.125f, _ =>
        {
            Beam(new(0, 0.5f, 0.01f), new(0, 0.5f, -0.018f), 0.055f, Gold, 10);
            // The glass reaches 0.004 further out than the gold ring, so it shows in front.
            Beam(new(0, 0.5f, 0), new(0, 0.5f, -0.022f), 0.04f, SkyGlass, 10);
        });
        Around(3, 0, _ => Sheet(Red, new(0, 0.32f, -0.12f), new(0, 0.14f, -0.26f), new(0, -0.04f, -0.27f), new(0, 0.08f, -0.09f)), turn: 60);
        // Opposite signs make the flame thinner as it grows longer. Its top is at y 0, the centre
        // of the scaling, so it stays at the engine.
        Moving(0, 0, 0, Motion.Pulse(new(-0.1f, 0.2f, -0.1f), 0.3f), () => Striped(8, Orange, Lamp, (0.005f, -0.22f), (0.08f, -0.06f), (0.055f, 0)));
    }
}
