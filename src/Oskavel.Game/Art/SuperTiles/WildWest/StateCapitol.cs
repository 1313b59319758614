/*
 * Builds a model of a capitol and its park over a centre cell and the six around it. Sculpt
 * assigns one builder to each cell, and AddRim supplies a hedge for the edge. Builders hold no
 * state and place shapes relative to their own cell, using BothSides for mirrored pairs.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A white capitol under a golden dome, in a park of monuments.</summary>
internal sealed class StateCapitol : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddCapitol);
        On(1, 0, AddCarriageDrive);
        On(0, 1, AddCourthouse);
        On(-1, 1, AddObelisk);
        On(-1, 0, AddBandstand);
        On(0, -1, AddAvenueOfFlags);
        On(1, -1, AddRiderStatue);
    }

    protected override void AddRim(float length) => Hedge(length);

    private void AddCapitol()
    {
        Storeys(0, 0, 0.1f, 1.1f, 4, 0.95f, White);
        // The dome's height follows from the storeys below: four at 0.2 make 0.8, and the three of
        // the side pavilions make 0.6. Change a storey count and its cupola must move too.
        Cupola(0, 0.8f, 0.1f, 0.47f, Gold);
        Portico(0, -0.38f, 0.85f, 0.6f, Teal);
        Banner(0, 2.1f, 0.1f, Red, 0.3f);
        BothSides(side =>
        {
            Wing(side * 0.8f, 0, 0.2f, 0.6f, 3, 0.5f, Cream, Teal);
            Storeys(side * 1.25f, 0, 0.15f, 0.5f, 3, 0.68f, White);
            Cupola(side * 1.25f, 0.6f, 0.15f, 0.2f, Teal);
        });
    }

    private void AddCarriageDrive()
    {
        Road(0, -0.2f, -0.866f, -1.5f, 0.22f, Cream);
        Basin(0.25f, 0, -0.1f, 0.2f);
        Parade(0.25f, -0.1f, 0.36f, 2, 0.7f, CoveredWagon);
    }

    private void AddCourthouse()
    {
        Wing(0, 0, 0.2f, 1.1f, 3, 0.5f, RedRock, Slate);
        Steeple(0, 0.4f, 0.2f, 0.3f, 4, White, Slate);
        Portico(0, -0.05f, 0.6f, 0.4f, Slate);
    }

    private void AddObelisk()
    {
        Canal(0, 0, 0.9f, 0.9f);
        Drum(0, 0.25f, 0.12f, Stone, 4);
        Lathe(4, White, (0.14f, 0.12f), (0.085f, 1.45f));
        // The gold tip starts at the very radius and height where the white shaft ends, 0.085 at
        // 1.45, so the two meet without a step, and closes to a point at radius 0.
        Lathe(4, Gold, (0.085f, 1.45f), (0, 1.65f));
        Grove(PropKinds.Cypress, 4, 0.68f);
    }

    private void AddBandstand()
    {
        Kiosk(-0.3f, 0, -0.05f, 0.26f, Red);
        Crowd(0.15f, -0.45f, 9);
    }

    private void AddAvenueOfFlags()
    {
        Road(-0.3f, -0.55f, 0.866f, 0.9f, 0.34f, Cream);
        // The rows slant, moving 0.8 in x for each unit of z. At z = 0.5 the middle lies at 0.5,
        // with the red flag at 0.2 and the blue one at 0.8.
        Along(1.1f, 0.25f, z => BothSides(side => Banner(z * 0.8f + 0.1f + side * 0.3f, 0, z, side < 0 ? Red : Blue, 0.55f)));
        Crowd(0.1f, 0, 6);
        Bed(0.866f, 0, 0.3f, 0.6f, Red);
    }

    private void AddRiderStatue()
    {
        Drum(0, 0.5f, 0.02f, White);
        Around(6, 0.4f, _ => Bed(0, 0, 0.28f, 0.13f, Blue));
        Box(0, 0, 0, 0.42f, 0.28f, 0.24f, Stone);
        // The height of 0.28 is that of the stone block, so the group stands on it. Horse and
        // rider share this scope and so are enlarged and tilted as one.
        using (At(0, 0.28f, 0, size: 3.6f, roll: -14))
        {
            Horse(Gold, Gold);
            Person(0, 0.08f, 0, Gold);
        }
    }
}
