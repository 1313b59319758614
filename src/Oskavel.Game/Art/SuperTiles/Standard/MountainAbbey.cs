/*
 * Builds an abbey on five tiles that rise from stair and cloister to two crags. Sculpt assigns the
 * tiles through On, but some parts reach beyond their own tile to join a neighbour: the church's
 * stair, the cloister's wing and the crag's bridge. Their heights must agree with the neighbour's,
 * so a crag can't be raised alone.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>An abbey that climbs from its cloister to a bell tower on a crag.</summary>
internal sealed class MountainAbbey : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddChurch);
        On(0, 1, AddBellTower);
        On(-1, 1, AddHermitage);
        On(1, 0, AddCloister);
        On(0, -1, AddPilgrimsStair);
    }

    private void AddChurch()
    {
        Box(0, 0, 0.1f, 1.3f, 0.2f, 0.85f, Stone);
        Nave(0, 1.2f, 0.55f, White, Red);
        House(0, 0.2f, -0.3f, 1, 0.14f, 0.2f, White, Red);
        Cupola(0, 1, 0, 0.24f, Teal);
        BothSides(side => Tower(side * 0.6f, 0.1f, -0.2f, 0.12f, 0.85f, White, Red));
        // The stair ends at height 0.7, the height given to the bell tower's crag.
        Line(0.09f, Stone, new(0.3f, 0.3f, 0.5f), new(0.75f, 0.7f, 1.3f));
    }

    private void AddBellTower()
    {
        Rock(0, 0, 0, 0.75f, 0.7f, Slate, Lawn);
        Steeple(0, 0.68f, 0, 0.38f, 4, White, Red);
        Put(PropKinds.Pine, 0.35f, 0.68f, -0.15f, 1.2f);
        Birds(2);
        Cascade(new(0.3f, 0.66f, -0.46f), new(0.42f, 0, -0.68f), 0.16f);
        // The bridge leads off towards the hermitage, whose crag is 0.62 tall. Its legs start at
        // -0.62 in this frame, which is ground level.
        using (At(-0.9f, 0.62f, 0))
        {
            Box(0, 0, 0, 1, 0.06f, 0.18f, Stone);
            Rampart(1, 0.1f, Cream);
            BothSides(side => Box(side * 0.15f, -0.62f, 0, 0.09f, 0.62f, 0.14f, Stone));
        }
    }

    private void AddHermitage()
    {
        Rock(0, 0, 0, 0.7f, 0.62f, Slate, Lawn);
        Wing(0, 0.6f, 0, 0.5f, 1, 0.35f, Cream, Red);
        Tower(-0.3f, 0.58f, 0, 0.1f, 0.5f, White, Teal);
        Grove(PropKinds.Pine, 5, 0.66f);
    }

    private void AddCloister()
    {
        Box(0, 0, 0, 0.8f, 0.01f, 0.8f, Lawn);
        // Ranges 0.2 deep at radius 0.42 have an outer side of 2 * (0.42 + 0.1) = 1.04, so this
        // length makes the four meet at the corners.
        Around(4, 0.42f, _ => House(0, 0, 0, 1.04f, 0.2f, 0.2f, Cream, Red));
        Basin(0, 0, 0, 0.2f);
        Wing(-0.8f, 0, 0.1f, 0.6f, 2, 0.3f, White, Red);
    }

    private void AddPilgrimsStair()
    {
        Grove(PropKinds.Pine, 6, 0.6f, 1.5f);
        using (At(0, 0, 0, yaw: 30))
        {
            // Makes 15 steps, with z from -0.7 to 0.7 and tops from 0.019 to 0.201. The pilgrims
            // below use the same slope plus 0.01, so they climb with the steps.
            Along(1.5f, 0.1f, z => Box(0, 0, z + 0.45f, 0.3f, 0.11f + z * 0.13f, 0.1f, Shade(Cream, z * 0.1f)));
            Along(1.2f, 0.25f, z => Person(z * 0.08f, 0.12f + z * 0.13f, z + 0.45f, Timber));
            Kiosk(0, 0, -0.42f, 0.15f, Red);
        }
    }
}
