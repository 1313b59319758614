/*
 * Stacks six four-sided courses on a plinth, sets gates and obelisks around them and lets a golden
 * tip hover on top. The heights build on each other: the plinth ends at 0.02, the courses at 0.53,
 * and the tip bobs between 0.64 and 0.72.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A pyramid whose golden tip floats and shines above it, with an obelisk at each corner.</summary>
internal sealed class SunPyramid : LandmarkModel
{
    public override float Clearing => 0.95f;

    protected override void Sculpt()
    {
        const int Courses = 6;
        Lathe(4, Clay, (0.58f, -0.1f), (0.55f, 0.02f), (0, 0.02f));
        for (int i = 0; i < Courses; i++)
        {
            // A course narrows by 0.045 over its height, but the next starts 0.055 further in,
            // which leaves a ledge of 0.01.
            float half = 0.45f - i * 0.055f, y = 0.02f + i * 0.085f;
            Lathe(4, i == Courses - 2 ? Blue : Shade(Sandstone, i % 2 * 0.3f), (half, y), (half - 0.045f, y + 0.085f), (0, y + 0.085f));
        }

        Around(4, 0.43f, _ =>
        {
            Box(0, 0.02f, 0, 0.17f, 0.17f, 0.14f, White);
            Box(0, 0.19f, 0, 0.2f, 0.025f, 0.17f, Blue);
            Arch(0, 0.02f, -0.07f, 0.07f, 0.12f, Window, Gold);
        });
        // Nesting the two calls gives the four sign pairs, one for each corner.
        BothSides(x => BothSides(z =>
        {
            using (At(x * 0.5f, 0.02f, z * 0.5f))
            {
                Lathe(4, Red, (0.038f, 0), (0.024f, 0.36f));
                Lathe(4, Gold, (0.026f, 0.36f), (0, 0.43f));
            }
        }));
        // Two motions are nested because the bob takes 4 seconds and the turn 10. The rays sit
        // inside both, so they follow the tip.
        Moving(0, 0.68f, 0, Motion.Bob(new(0, 0.04f, 0), 4), () => Moving(0, 0, 0, Motion.Spin(Vector3.UnitY, 10, 0.1f), () =>
        {
            Lathe(4, Gold, (0, 0), (0.15f, 0), (0, 0.26f));
            using (At(0, 0.1f, 0))
                Around(6, 0, _ => Ray(new(0, 0.12f, -0.62f), 0.07f));
        }));
    }
}
