/*
 * Models a night festival: a drum tower with dancers, a street of stalls, and two existing
 * landmarks added through IncludeRaised. Sculpt spreads these over four positions. AddDrumTower
 * does most of the work, stacking the tower from the ground up and then hanging lantern strings
 * and a ring of dancers around it.
 */
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>Dancers around a drum tower under strings of lanterns, with a street of stalls and a lucky cat.</summary>
internal sealed class LanternFestival : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddDrumTower);
        On(1, 0, AddStreet);
        On(-1, 0, () => IncludeRaised(new Landmarks.Japan.LuckyCat()));
        On(1, -1, () => IncludeRaised(new Landmarks.Japan.CarpStreamers()));
    }

    protected override void AddRim(float length)
    {
        Box(0, 0, 0, length, 0.07f, 0.024f, White);
        // The red blocks are slightly taller and thicker than the white strip (0.073 against 0.07,
        // 0.03 against 0.024), so their faces stand clear of it and do not coincide.
        Along(length, 0.2f, x => Box(x, 0, 0, 0.1f, 0.073f, 0.03f, Red));
    }

    private void AddDrumTower()
    {
        Striped(20, Red, White, (0.3f, 0), (0.3f, 0.25f));
        Drum(0.25f, 0.32f, 0.02f, Plank);
        Screens(0, 0.27f, 0, 0.34f, 0.3f, 0.34f, Vermilion, Lamp);
        Drum(0.57f, 0.24f, 0.025f, Plank, 4);
        Sculptor.Rod(new(0, 0.72f, -0.11f), new(0, 0.72f, 0.11f), 0.12f, 10, Timber, Cream);
        Around(4, 0.27f, _ => Box(0, 0.59f, 0, 0.03f, 0.46f, 0.03f, Vermilion), turn: 45);
        Eaves(0, 1.04f, 0, 0.66f, 0.24f, 0.58f, DarkTiles, Gold);
        Around(6, 0, _ =>
        {
            Line(0.006f, Iron, new(0, 1, -0.25f), new(0, 0.66f, -0.52f), new(0, 0.55f, -0.82f));
            Box(0, 0, -0.82f, 0.022f, 0.57f, 0.022f, Timber);
            // The drop between lanterns shrinks outwards so that they follow the sagging cord: y
            // runs 0.82, 0.684, 0.586, 0.526 while z moves out by 0.125 each time.
            for (int i = 0; i < 4; i++)
                PaperLantern(0, 0.82f - i * (0.155f - i * 0.019f), -0.36f - i * 0.125f, i % 2 == 0 ? Red : Lamp, 1.25f);
        }, turn: 180);
        Parade(0, 0, 0.52f, 14, 1.5f, i => Person(0, 0, 0, Festive(i)));
    }

    private void AddStreet()
    {
        BothSides(side => Tiers(side * 0.36f, 0, 0.25f, 0.48f, side < 0 ? 3 : 2, 0.4f, Timber, Lamp, DarkTiles));
        BothSides(side => Stall(side * 0.4f, -0.25f, side < 0 ? Blue : Red));
        Crowd(0, -0.4f, 8);
    }
}
