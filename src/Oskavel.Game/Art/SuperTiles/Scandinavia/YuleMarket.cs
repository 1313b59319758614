/*
 * Builds a Christmas market over four tiles, with Sculpt giving On one method for each. The tiles
 * don't depend on one another, so their order is free. The goat is an existing landmark included
 * whole, so changes to that landmark appear here too.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>A town hall and a ring of stalls around a tall tree, with a straw goat and sleigh rides.</summary>
internal sealed class YuleMarket : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddTownHall);
        On(1, 0, AddStalls);
        On(-1, 0, AddSleighRides);
        On(1, -1, AddGoat);
    }

    private void AddTownHall()
    {
        TimberHouse(0, 0, 0.15f, 1.35f, 2, 0.55f, Falu, size: 1.8f, smokes: true);
        BothSides(side => TimberHouse(side * 0.48f, 0, 0, 0.66f, 2, 0.36f, Falu, yaw: 90, size: 1.7f));
        Steeple(0, 0, -0.15f, 0.32f, 5, Ochre, Teal);
        Crowd(0, -0.55f, 6);
    }

    private void AddStalls()
    {
        YuleTree(0, 0, 1.2f);
        Around(7, 0.6f, i => Stall(0, 0, Painted(i)));
        // Seven stalls stand 360 / 7 = 51.4 degrees apart, so a turn of 26 puts the villagers
        // about halfway between them, on a smaller circle.
        Around(7, 0.48f, _ => Put(PropKinds.Villager, 0, 0, 0, 1.2f), turn: 26);
    }

    private void AddSleighRides()
    {
        Drum(0, 0.68f, 0.004f, Ice, 16);
        Marquee(0, 0, 0.26f, Red);
        Parade(0, 0, 0.52f, 3, 1.3f, _ => ReindeerSleigh());
    }

    private void AddGoat()
    {
        // The frame must stay open while the landmark is included, since it supplies the 0.9
        // scale.
        using (At(0, 0.01f, 0, size: 0.9f))
            Include(new Landmarks.Scandinavia.YuleGoat());
    }
}
