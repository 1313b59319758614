/*
 * Builds a tethered balloon over a round lawn, with a small tent and animals around it. Two moving
 * parts are nested: the outer one sways rope and balloon about the foot of the rope, and the inner
 * one lifts and lowers all but the rope.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A hot-air balloon that sways on its rope above a mown circle.</summary>
internal sealed class Balloon : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.52f, Lawn);
        // A flat ring, held 0.003 above the lawn so that the two surfaces don't coincide.
        Lathe(16, White, (0.3f, 0.003f), (0.26f, 0.003f));
        using (At(0.36f, 0, -0.2f))
        {
            Striped(8, Blue, White, (0.1f, 0), (0.1f, 0.08f), (0.115f, 0.08f), (0, 0.19f));
            Flag(0, 0.18f, 0, Gold, 0.7f);
        }

        Put(PropKinds.HayBale, -0.38f, 0, -0.18f);
        Put(PropKinds.Sheep, -0.22f, 0, -0.36f, 1.4f, 30);
        Moving(0, 0, 0, Motion.Swing(new(2, 14, 5), 6), () =>
        {
            Beam(Vector3.Zero, new(0, 0.2f, 0), 0.006f, Timber);
            // The rope ends at 0.2 and the bottom of the basket rises to 0.18 at most, so the rope
            // still reaches into the basket at the highest point.
            Moving(0, 0.14f, 0, Motion.Bob(new(0, 0.04f, 0), 4), () =>
            {
                Lathe(4, Plank, (0, 0), (0.06f, 0), (0.075f, 0.08f), (0.06f, 0.08f), (0, 0.04f));
                Around(4, 0.09f, _ =>
                {
                    Beam(new(0, 0.08f, 0), new(0, 0.25f, 0.01f), 0.005f, Timber);
                    Ball(0, 0.03f, -0.01f, 0.022f, Cream);
                }, turn: 45);
                Fire(0, 0.13f, 0, 0.8f);
                // The envelope is made of three striped pieces. Each starts with the radius and
                // height at which the last one ended, (0.27, 0.5) and then (0.31, 0.6), so change
                // such a pair in both.
                Striped(16, Red, Gold, (0.07f, 0.24f), (0.16f, 0.35f), (0.27f, 0.5f));
                Striped(16, Blue, White, (0.27f, 0.5f), (0.31f, 0.6f));
                Striped(16, Red, Gold, (0.31f, 0.6f), (0.31f, 0.7f), (0.26f, 0.81f), (0.16f, 0.89f), (0, 0.93f));
            });
        });
    }
}
