/*
 * Builds a seaside scene: a turning wheel on a pier, with a beach, a hotel and the pier's head in
 * neighbouring cells. AddBigWheel holds the moving part, where coordinates are taken from the hub,
 * while the legs and visitors are placed from the ground. Things on the piers stand at y = 0.165,
 * and those afloat or on the beach at 0.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>A big wheel on a pier, before a promenade and a bathing beach.</summary>
internal sealed class PleasurePier : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddBigWheel);
        On(-1, 0, AddBeach);
        On(-1, 1, AddHotel);
        On(1, 0, AddPierHead);
    }

    private void AddBigWheel()
    {
        const float Radius = 0.78f, Hub = 1.08f;
        const int Capsules = 14;
        Pier(0, 0, 1.7f, 0.72f);
        // The nested pair gives four legs, splayed at the deck and drawn together at the hub, 0.1
        // either side of the wheel.
        BothSides(side => BothSides(leg => Beam(new(leg * 0.45f, 0.15f, side * 0.28f), new(0, Hub, side * 0.1f), 0.032f, White, 6)));
        // Adding 5 keeps the colour index positive: x = -0.75 gives 2 and x = 0.75 gives 8.
        Along(1.5f, 0.25f, x => Person(x, 0.165f, -0.3f, Festive((int)(x * 4 + 5))));
        Moving(0, Hub, 0, Motion.Spin(Vector3.UnitZ, 40), () =>
        {
            Beam(new(0, 0, -0.13f), new(0, 0, 0.13f), 0.09f, Coral, 10);
            // Both hoops have two segments per capsule, so each spoke meets them at the same point
            // of a segment.
            Hoop(Radius, 0.024f, White, 2 * Capsules);
            Hoop(Radius * 0.8f, 0.016f, Coral, 2 * Capsules);
            Spokes(Capsules, i =>
            {
                BothSides(side => Beam(new(0, 0, side * 0.09f), new(0, Radius, 0), 0.008f, White));
                // Capsules turn with the wheel instead of hanging. Their bodies run along z, the
                // axis of the spin, so the turning hardly shows. At the bottom their centres pass
                // at 1.08 - 0.81 = 0.27, clear of the deck.
                Beam(new(0, Radius + 0.03f, -0.07f), new(0, Radius + 0.03f, 0.07f), 0.08f, Festive(i), 10);
                Ball(0, Radius + 0.03f, 0, new Vector3(0.062f, 0.062f, 0.13f), Spray);
            });
        });
    }

    private void AddBeach()
    {
        Road(0.85f, 0, 0.3f, 0, 0.5f, Plank);
        Along(1, 0.25f, x => Put(PropKinds.BeachHut, x, 0, 0.4f, 1.6f, 90));
        // The square bends the row into a curve: x = 0 lies at z = -0.32 and x = 0.5 at -0.07. The
        // yaw also follows x, so the parasols do not look alike.
        Along(1.1f, 0.36f, x => Put(PropKinds.Parasol, x - 0.05f, 0, -0.32f + x * x, 1.7f, x * 200));
        Crowd(0.1f, 0.05f, 5);
    }

    private void AddHotel()
    {
        Glazed(0, 0, 0.15f, 1.1f, 3, 0.5f, Pink);
        Glazed(-0.2f, 3 * GlassStorey, 0.15f, 0.66f, 3, 0.46f, White);
        RoofGarden(-0.2f, 6 * GlassStorey, 0.15f, 0.62f, 0.42f);
        // The upper block ends at x = 0.13, which leaves the lower roof free for a pool from 0.2
        // to 0.5.
        Box(0.35f, 3 * GlassStorey, 0.15f, 0.3f, 0.012f, 0.38f, Pool);
        Avenue(PropKinds.Palm, 0, -0.35f, 1.1f, 1.3f);
    }

    private void AddPierHead()
    {
        Pier(-0.3f, 0, 1.2f, 0.6f);
        using (At(0, 0.165f, 0))
        {
            Marquee(0, 0, 0.26f, Coral);
            Stall(-0.55f, 0.12f, Teal);
        }

        Put(PropKinds.Yacht, 0.1f, 0, -0.52f, 2.4f, 10);
        Birds(1);
    }
}
