/*
 * Models a trading harbour: a merchants' hall with a shipyard, a quay, an anchorage and a beacon
 * around it. Sculpt places the five parts through On. The quay reuses the existing dhow landmark,
 * while the shipyard draws its own unfinished hull from a keel, a solid core and ribs.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A merchants' hall between a shipyard and a beacon, with dhows at anchor.</summary>
internal sealed class DhowHarbour : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddMerchantsHall);
        On(-1, 0, AddShipyard);
        On(0, -1, AddQuay);
        On(1, -1, AddAnchorage);
        On(1, 0, AddBeaconTower);
    }

    private void AddMerchantsHall()
    {
        Battlements(0, 0, 0.15f, 1.25f, 3, 0.7f, White);
        OnionDome(0, 0.6f, 0.15f, 0.34f, Teal);
        Portal(0, 0, -0.25f, 0.5f, 0.7f, Blue);
        BothSides(side => Minaret(side * 0.6f, 0, 0.42f, 1.15f, Gold));
        BothSides(side => Stall(side * 0.48f, -0.36f, Red));
        Crowd(0, -0.58f, 6);
    }

    private void AddShipyard()
    {
        Beam(new(-0.6f, 0.08f, 0), new(0.6f, 0.08f, 0), 0.03f, Timber);
        Crane(0.1f, 0.5f);
        Cargo(-0.1f, 0, -0.5f, Plank);
        Put(PropKinds.Palm, -0.45f, 0, 0.35f, 1.8f);
        Marquee(0.5f, -0.35f, 0.15f, Orange);
        Ball(0, 0.14f, 0, new Vector3(0.6f, 0.12f, 0.2f), Timber);
        Along(1.1f, 0.12f, x => BothSides(side =>
        {
            // Narrows the hull towards both ends by the square of x: the half width is 0.28
            // amidships and 0.13 at x ±0.5. The rib then rises from the keel through 0.8 of that
            // width to the full width at y 0.42.
            float half = 0.28f - x * x * 0.6f;
            Line(0.018f, Plank, new(x, 0.08f, 0), new(x, 0.16f, side * half * 0.8f), new(x, 0.42f, side * half));
        }));
    }

    private void AddQuay()
    {
        Pier(0.866f, 0.1f, 0.24f, 1.3f);
        // Only the dhow is enlarged; the pier above keeps its own size.
        using (At(0, 0, 0, size: 1.15f))
        {
            Include(new Landmarks.MiddleEast.SpiceDhow());
        }
    }

    private void AddAnchorage() => Parade(0.1f, 0, 0.42f, 3, 1.5f, Sailboat);

    private void AddBeaconTower()
    {
        Beacon(0.1f, 0, Teal);
        Hall(-0.6f, 0, 0, 0.8f, 0.17f, 0.25f, Cream, Window, 0.2f);
        Birds(1.3f);
    }
}
