/*
 * Builds a harbour scene with a club house in the middle and a lido, berths, a regatta and a
 * cruise ship in the cells around it. Sculpt places the parts; the regatta is a ring of sailboats
 * parading round a buoy. The ship is modelled along x with its bow towards -x and turned as a
 * whole, so its parts need only agree with each other.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>A yacht club under a roof of sails, with berths, a regatta and a cruise ship.</summary>
internal sealed class Marina : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddClubHouse);
        On(-1, 0, AddLido);
        On(0, -1, AddBerths);
        On(1, -1, () =>
        {
            Put(PropKinds.Buoy, 0.05f, 0, -0.05f, 3);
            Parade(0.05f, -0.05f, 0.45f, 4, 1.4f, Sailboat);
        });
        On(1, 0, AddCruiseShip);
    }

    private void AddClubHouse()
    {
        Glazed(0, 0, 0.1f, 1.2f, 2, 0.65f, White);
        Glazed(0, 2 * GlassStorey, 0.15f, 0.85f, 1, 0.45f, Blue);
        for (int i = -1; i <= 1; i++)
        {
            // The foot is copied from the top with another height, which keeps each mast upright.
            // The middle sail rises to 1.35 and the outer two to 1.05.
            Vector3 top = new(i * 0.38f, i == 0 ? 1.35f : 1.05f, 0.15f), foot = top with { Y = 0.42f };
            Beam(foot with { Y = 0.26f }, top, 0.016f, White);
            // The two halves of a sail share the edge from the top to the front point, then spread
            // back to either side, so they meet in a ridge.
            BothSides(side => Sheet(i == 0 ? Coral : White, top, foot + new Vector3(0, 0, -0.28f), foot + new Vector3(side * 0.28f, 0, 0.15f)));
            // The loop starts at -1, so adding 2 gives the colour indices 1, 2 and 3.
            Banner(top.X, top.Y, top.Z, Festive(i + 2), 0.13f);
        }

        Along(0.9f, 0.3f, x => Put(PropKinds.Parasol, x, 0, -0.42f, 1.3f));
    }

    private void AddLido()
    {
        Canal(0, -0.05f, 0.85f, 0.5f);
        // The lane lines subtract 0.05 to stay centred on the pool, which lies at z = -0.05.
        Along(0.5f, 0.125f, z => Box(0, 0.03f, z - 0.05f, 0.8f, 0.003f, 0.012f, White));
        Avenue(PropKinds.Palm, 0, 0.42f, 0.9f, 1.6f);
        Along(0.6f, 0.3f, x => Put(PropKinds.Parasol, x, 0, -0.5f, 1.3f));
    }

    private void AddBerths()
    {
        Pier(0.1f, 0.1f, 0.18f, 1.3f);
        // The yaw is 180 for side -1 and 0 for side 1, so yachts on opposite sides of the pier
        // point opposite ways.
        BothSides(side => Along(1, 0.33f, z => Put(PropKinds.Yacht, 0.1f + side * 0.38f, 0, z, 2.4f, 90 - side * 90)));
    }

    private void AddCruiseShip()
    {
        using (At(0, 0, 0.05f, yaw: 25))
        {
            // The hull box spans x from -0.4 to 0.6 and starts a little below y = 0, so no gap
            // shows at the waterline.
            Box(0.1f, -0.02f, 0, 1, 0.18f, 0.42f, Blue);
            // The bow plates start from the box's front corners at x = -0.4, z = ±0.21, and meet
            // at z = 0. If the box changes, these points and the plank deck below must change with
            // it.
            BothSides(side => Sheet(Blue, new(-0.4f, -0.02f, side * 0.21f), new(-0.4f, 0.16f, side * 0.21f), new(-0.8f, 0.2f, 0), new(-0.68f, -0.02f, 0)));
            Sheet(Plank, new(-0.4f, 0.16f, -0.21f), new(-0.4f, 0.16f, 0.21f), new(-0.8f, 0.2f, 0));
            Glazed(0.1f, 0.16f, 0, 0.92f, 2, 0.36f, White);
            Glazed(-0.1f, 0.42f, 0, 0.36f, 1, 0.28f, White);
            // The pool lies at 0.42, level with the base of the upper cabin, and behind the
            // funnel.
            Box(0.44f, 0.42f, 0, 0.18f, 0.01f, 0.22f, Pool);
            Beam(new(0.2f, 0.42f, 0), new(0.24f, 0.7f, 0), 0.08f, Coral, 10);
            Sculptor.Smoke(new(0.24f, 0.72f, 0), 0.08f);
        }

        // The birds are added after the ship's At has ended, so its turn does not apply to them.
        Birds(1.1f);
    }
}
