/*
 * Models an astronomers' tower with a sextant, a sundial and a pool around it. Sculpt places the
 * four through On. The tower and the sextant each combine fixed masonry with a group passed to
 * Moving, whose parts are given relative to the pivot and so keep their arrangement as it turns or
 * swings.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A star tower under a turning armillary sphere, among its giant instruments.</summary>
internal sealed class Observatory : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddStarTower);
        On(1, 0, AddGreatSextant);
        On(-1, 1, AddSundial);
        On(0, -1, AddMirrorPool);
    }

    protected override void AddRim(float length) => Rampart(length, 0.06f, Cream);

    private void AddStarTower()
    {
        for (int tier = 0; tier < 3; tier++)
        {
            // Radii run 0.62, 0.48, 0.34 and floors 0, 0.34, 0.68. The step of 0.34 is a 0.3 drum
            // plus its 0.04 cornice, so the third tier ends at 1.02, where the dome begins.
            float radius = 0.62f - tier * 0.14f, y = tier * 0.34f;
            Drum(y, radius, 0.3f, tier == 1 ? Blue : Cream);
            Drum(y + 0.3f, radius + 0.04f, 0.04f, White);
            Around(12, radius, _ => Arch(0, 0.05f, 0, 0.08f, 0.18f, Window, Gold), y);
        }

        Dome(1.02f, 0.32f, 0.22f, Blue);
        Ball(0, 1.6f, 0, 0.12f, Orange);
        Moving(0, 1.6f, 0, Motion.Spin(Vector3.UnitY, 14), () =>
        {
            for (int ring = 0; ring < 3; ring++)
            {
                // Each ring is tilted differently and is 0.05 smaller than the last, so they nest.
                // The ball uses the same radius and scope, which keeps it on its hoop.
                using (At(0, 0, 0, yaw: ring * 60, pitch: ring * 35))
                {
                    Hoop(0.38f - ring * 0.05f, 0.018f, Gold);
                    Ball(0.38f - ring * 0.05f, 0, 0, 0.06f, Festive(ring + 2));
                }
            }
        });
    }

    private void AddGreatSextant()
    {
        Battlements(-0.85f, 0, 0, 0.7f, 1, 0.3f, Cream);
        Battlements(0.55f, 0, 0, 0.25f, 5, 0.35f, Cream);
        Along(1, 0.08f, x =>
        {
            // Cuts a circular arc into the wall: the height is 0.1 at x -0.5, about 0.21 at 0 and
            // 0.95 at 0.5. The square root is real only up to x 0.5, so a longer run would give
            // NaN heights.
            float tall = 0.95f - MathF.Sqrt(1 - (x + 0.5f) * (x + 0.5f)) * 0.85f;
            Box(x - 0.05f, 0, 0, 0.085f, tall, 0.4f, Clay);
            Box(x - 0.05f, tall, 0, 0.085f, 0.02f, 0.16f, White);
        });
        Moving(0.55f, 1.12f, 0, Motion.Swing(new(0, 35, 8), 10), () =>
        {
            Beam(new(0.2f, -0.08f, 0), new(-0.4f, 0.25f, 0), 0.06f, Gold, 8);
            Beam(new(-0.3f, 0.195f, 0), new(-0.45f, 0.278f, 0), 0.08f, Blue, 8);
        });
        Crowd(0, -0.45f, 5);
    }

    private void AddSundial()
    {
        Drum(0, 0.66f, 0.04f, Blue, 24);
        Drum(0, 0.54f, 0.05f, White, 24);
        Around(12, 0.6f, _ => Ball(0, 0.06f, 0, 0.04f, Gold));
        Sheet(Gold, new(-0.45f, 0.05f, 0), new(0.35f, 0.05f, 0), new(0.35f, 0.75f, 0));
        // Follows the sloping edge of the gold sheet, using the same two end points.
        Beam(new(-0.45f, 0.05f, 0), new(0.35f, 0.75f, 0), 0.03f, Red);
    }

    private void AddMirrorPool()
    {
        Kiosk(0, 0, 0, 0.24f, Blue);
        Parade(0, 0, 0.55f, 7, 1, _ =>
        {
            // Tips the stars flat, just above the water.
            using (At(0, 0.02f, 0, pitch: 90))
            {
                Star(0.12f, Gold);
            }
        });
    }
}
