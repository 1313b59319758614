/*
 * Builds a symmetrical palace with gardens over seven tiles, and a hedge for its rim. Sculpt
 * assigns the tiles through On. East and west wings are one method called with a sign, so they
 * stay mirror images. Domes are placed by fixed heights that must follow the storeys beneath them.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>A pink palace with a golden dome, between its water gardens and its parterres.</summary>
internal sealed class SummerPalace : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddDomedHall);
        On(1, 0, AddEastWing);
        On(-1, 0, AddWestWing);
        On(0, -1, AddMirrorPond);
        On(1, -1, AddFountainBasin);
        On(0, 1, AddOrangery);
        On(-1, 1, AddRoseGarden);
    }

    protected override void AddRim(float length) => Hedge(length);

    private void AddDomedHall()
    {
        Storeys(0, 0, 0.1f, 1.1f, 4, 0.9f, Cream);
        // Four storeys carry the dome at 0.8 and the wings' three carry theirs at 0.6, so a storey
        // counts 0.2.
        Cupola(0, 0.8f, 0.1f, 0.4f, Gold);
        Portico(0, -0.35f, 0.75f, 0.55f, Blue);
        BothSides(side => Wing(side * 0.8f, 0, 0.15f, 0.6f, 2, 0.5f, Pink, Blue));
        BothSides(side => Tower(side * 0.55f, 0, -0.3f, 0.09f, 0.95f, White, Blue));
    }

    private void AddEastWing() => AddWing(1);

    private void AddWestWing() => AddWing(-1);

    private void AddWing(int side)
    {
        // With side 1 this link lies at x -0.3 and the pavilion at 0.28; -1 swaps them, so the
        // link points to the domed hall on both tiles.
        Wing(-side * 0.3f, 0, 0.15f, 0.7f, 2, 0.5f, Pink, Blue);
        Storeys(side * 0.28f, 0, 0.05f, 0.55f, 3, 0.75f, Cream);
        Cupola(side * 0.28f, 0.6f, 0.05f, 0.23f, Blue);
        Bed(-side * 0.35f, -0.32f, 0.55f, 0.2f, Red);
        Crowd(0, -0.52f, 4);
    }

    private void AddMirrorPond()
    {
        Rock(0, 0, 0, 0.3f, 0.1f, Stone, Lawn);
        Kiosk(0, 0.1f, 0, 0.2f, Pink);
        Parade(0, 0, 0.52f, 5, 1.4f, Swan);
        for (int step = 0; step < 5; step++)
        {
            // Steps lead down to the water at z 0.5, 0.4, 0.3, 0.2 and 0.1, with heights from
            // 0.165 to 0.045. A depth of 0.12 overlaps the next step by 0.02.
            Box(0.866f, 0, 0.5f - step * 0.1f, 0.55f, 0.165f - step * 0.03f, 0.12f, White);
        }
    }

    private void AddFountainBasin()
    {
        Basin(0, 0, 0, 0.5f);
        Around(6, 0.66f, _ => Put(PropKinds.LilyPads, 0, 0, 0, 1.3f));
    }

    private void AddOrangery()
    {
        Wing(0, 0, 0.2f, 1.1f, 1, 0.4f, White, Teal);
        Cupola(0, 0.25f, 0.2f, 0.2f, Pool);
        Avenue(PropKinds.FruitTree, 0, -0.25f, 1.2f);
        Road(-1.7f, -0.5f, 0.4f, -0.5f, 0.16f, Cream);
    }

    private void AddRoseGarden()
    {
        Kiosk(0, 0, 0, 0.17f, Gold);
        // Six is even, so red and pink alternate right round the ring.
        Around(6, 0.47f, i => Bed(0, 0, 0.36f, 0.22f, i % 2 == 0 ? Red : Pink));
    }
}
