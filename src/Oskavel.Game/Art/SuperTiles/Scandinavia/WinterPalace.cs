/*
 * Builds a snowy palace estate over seven tiles. Sculpt hands On one method per tile, and those
 * methods work in coordinates centred on their own tile with shapes inherited from SuperBuilding.
 * The two wings share a method, as do the two parks, so a change to either shows up twice.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>A yellow palace under copper spires, with a frozen pond, a sleigh drive and a park of spruces.</summary>
internal sealed class WinterPalace : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddGreatHall);
        // The sign doubles as tile coordinate and mirror: -1 builds on tile (-1, 0), +1 on tile
        // (1, 0).
        BothSides(side => On(side, 0, () => AddWing(side)));
        On(0, -1, AddFrozenPond);
        On(1, -1, AddSleighDrive);
        On(0, 1, AddPark);
        On(-1, 1, AddPark);
    }

    private void AddGreatHall()
    {
        TimberHouse(0, 0, 0.1f, 1.74f, 3, 0.66f, Ochre, size: 1.8f);
        TimberHouse(0, 0, 0, 1, 4, 0.6f, Ochre, yaw: 90, size: 1.7f);
        Steeple(0, 0.9f, 0.1f, 0.34f, 4, White, Teal);
        Arch(0, 0, -0.52f, 0.18f, 0.28f, Falu, White);
        BothSides(side => YuleTree(side * 0.52f, -0.45f, 0.5f));
    }

    private void AddWing(int side)
    {
        // Multiplying by -side pulls the house towards the great hall, while the tower below uses
        // +side to stand at the outer end.
        TimberHouse(side * -0.28f, 0, 0.1f, 1.2f, 2, 0.56f, Ochre, size: 1.8f, smokes: true);
        Tower(side * 0.42f, 0, 0.05f, 0.27f, 0.95f, Falu, Teal);
        Avenue(PropKinds.StreetLamp, 0, -0.48f, 0.8f, 1.5f);
    }

    private void AddFrozenPond()
    {
        Drum(0, 0.72f, 0.04f, Ice, 14);
        // Lifts the tree and villagers by the ice's thickness of 0.04, so they stand on its
        // surface.
        using (At(0, 0.04f, 0))
        {
            YuleTree(0, 0, 0.7f);
            Parade(0, 0, 0.48f, 7, 1.5f, _ => Put(PropKinds.Villager, 0, 0, 0));
        }
    }

    private void AddSleighDrive()
    {
        Drum(0, 0.68f, 0.004f, Palette.Paving, 16);
        Dome(0, 0.3f, 0.07f, Snow);
        Put(PropKinds.Snowman, 0, 0.04f, 0, 3, 90);
        Parade(0, 0, 0.5f, 2, 1.5f, _ => ReindeerSleigh());
    }

    private void AddPark()
    {
        Grove(PropKinds.Spruce, 8, 0.56f, 1.6f);
        Kiosk(0, 0, 0, 0.22f, Teal);
    }
}
