/*
 * Builds a waterfront from two cells of gabled houses, a pier with huts, a ring of sailboats and a
 * beacon among ice floes. AddGables serves both house cells, and its argument shifts the heights
 * and paints so that the two rows differ. The remaining parts are placed once each.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>A row of painted gables on a quay, with fishers' huts on stilts and a beacon.</summary>
internal sealed class OldWharf : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, () => AddGables(first: 0));
        On(-1, 0, () => AddGables(first: 1));
        On(0, -1, AddHuts);
        On(1, -1, () => Parade(0, 0, 0.42f, 3, 1.4f, Sailboat));
        On(1, 0, AddBeacon);
    }

    private void AddGables(int first)
    {
        // The houses are centred on the cell at x = ±0.185 and ±0.555. Storeys run 2, 3, 2, 3 when
        // first is 0 and 3, 2, 3, 2 when it is 1; the second house alone smokes.
        for (int i = 0; i < 4; i++)
            TimberHouse((i - 1.5f) * 0.37f, 0, 0.08f, 0.66f, 2 + (i + first) % 2, 0.33f, Painted(first + i), yaw: 90, size: 1.6f, smokes: i == 1);
        Cargo(-0.3f, 0, -0.45f, Plank);
        Put(PropKinds.StreetLamp, 0.05f, 0, -0.6f, 1.6f);
        Crowd(0.3f, -0.45f, 4);
    }

    private void AddHuts()
    {
        Pier(0, 0.2f, 1.1f, 0.75f);
        // The huts start at 0.165 to stand on the pier, while the boat and floes beside it stay at
        // 0.
        BothSides(side => TimberHouse(side * 0.3f, 0.165f, 0.25f, 0.42f, 1, 0.36f, Falu, yaw: 90, size: 1.6f));
        Put(PropKinds.Longboat, 0.1f, 0, -0.45f, 2);
        Put(PropKinds.Floes, -0.45f, 0, -0.38f, 1.4f, 60);
    }

    private void AddBeacon()
    {
        Beacon(0, 0, Red);
        Around(4, 0.6f, _ => Put(PropKinds.Floes, 0, 0, 0, 1.2f), turn: 20);
        Birds(1.3f);
    }
}
