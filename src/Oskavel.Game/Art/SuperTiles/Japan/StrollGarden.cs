/*
 * Models a garden estate around a villa, with a gravel court, a bamboo walk, islets, a pagoda
 * grove and the existing golden pavilion landmark. Sculpt binds each builder to a position through
 * On, and AddRim closes the edge with a hedge. The builders are independent, so one can be changed
 * without touching the others.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>A villa above a lake with a golden pavilion, a bridge, raked gravel and bamboo.</summary>
internal sealed class StrollGarden : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddVilla);
        On(1, 0, AddGravelCourt);
        On(-1, 0, AddBambooWalk);
        On(0, -1, () => Include(new Landmarks.Japan.GoldenPavilion()));
        On(1, -1, AddIslets);
        On(0, 1, AddPagodaGrove);
    }

    protected override void AddRim(float length) => Hedge(length);

    private void AddVilla()
    {
        Box(0, 0, 0, 1.4f, 0.07f, 0.9f, Plank);
        Tiers(0, 0.07f, 0.08f, 1.15f, 2, 0.6f, Timber, White, DarkTiles);
        Along(1.2f, 0.3f, x => PaperLantern(x, 0.22f, -0.37f, Red, 1.3f));
        Crowd(0, -0.62f, 4);
    }

    private void AddGravelCourt()
    {
        Box(0, 0, 0, 1.2f, 0.012f, 0.95f, White);
        // Here the run goes along z, not x. The raked lines start at 0.012, the top of the white
        // slab, so they rise from it instead of being buried.
        Along(0.9f, 0.075f, z => Box(0, 0.012f, z, 1.15f, 0.008f, 0.025f, Stone));
        Put(PropKinds.RakedStone, -0.25f, 0.02f, 0.1f, 1.3f);
        Put(PropKinds.RakedStone, 0.3f, 0.02f, -0.17f);
        Put(PropKinds.CloudPine, 0.25f, 0, 0.5f, 2.4f);
    }

    private void AddBambooWalk()
    {
        Avenue(PropKinds.Bamboo, 0, 0.4f, 1.1f, 2);
        Avenue(PropKinds.Bamboo, 0, 0.15f, 1.3f, 1.6f);
        // The path at z -0.15 runs between the bamboo rows at 0.15 and 0.4 and the lanterns at
        // -0.36.
        Road(-0.7f, -0.15f, 1, -0.15f, 0.2f, Stone);
        Avenue(PropKinds.StoneLantern, 0, -0.36f, 1.1f, 1.5f);
    }

    private void AddIslets()
    {
        BothSides(side => Rock(side * 0.52f, -0.02f, 0, 0.26f, 0.13f, Slate, Lawn, 0.9f));
        // Raises the bridge by 0.1 so that it springs from the two islets centred at x -0.52 and
        // 0.52.
        using (At(0, 0.1f, 0))
            ArchedBridge(0.85f, 0.24f, 0.2f);
        Put(PropKinds.Maple, 0.58f, 0.1f, 0.14f, 1.6f);
        Put(PropKinds.Crane, -0.1f, 0, -0.5f, 2);
        Put(PropKinds.LilyPads, 0.25f, 0, -0.45f, 2);
    }

    private void AddPagodaGrove()
    {
        Pagoda(0, 0, 0, 3, 1.3f);
        Grove(PropKinds.CherryTree, 6, 0.58f, 1.5f);
    }
}
