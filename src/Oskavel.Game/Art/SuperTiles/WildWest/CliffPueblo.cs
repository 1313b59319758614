/*
 * Builds a stepped village over five hexes, with one method for each. Most of them place
 * AddDwelling, whose height of 0.24 is also the rise between the tiers of AddTerracedHouses.
 * Houses on rocks start about 0.02 below the rock's top so that no gap shows, so a change to a
 * rock's height must be carried over to them.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>Adobe houses that climb a red mesa, with ladders from roof to roof.</summary>
internal sealed class CliffPueblo : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddTerracedHouses);
        On(1, 0, AddRoundTower);
        On(-1, 1, AddGranaries);
        On(0, -1, AddPlaza);
        On(1, -1, AddCorral);
    }

    protected override void AddRim(float length) => Box(0, 0, 0, length, 0.08f, 0.07f, Clay);

    private void AddTerracedHouses()
    {
        Rock(0, 0, 0.4f, 0.62f, 1.35f, RedRock, Sandstone, 0.85f);
        Rock(0.85f, 0, 0.2f, 0.4f, 0.95f, RedRock, Sandstone);
        Birds(1.7f);
        AddDwelling(0, 1.33f, 0.35f, Cream);
        // Each tier stands at roof level of the one below and 0.15 further back, at y = 0, 0.24,
        // 0.48 and 0.72. The clay box fills the space from the ground up to the tier's floor, and
        // the shrinking length leaves room for fewer houses.
        for (int tier = 0; tier < 4; tier++)
        {
            float y = tier * 0.24f, z = tier * 0.15f - 0.55f;
            Box(0, 0, z + 0.1f, 1.3f - tier * 0.2f, y + 0.01f, 0.4f, Clay);
            // Adding a fifth of the distance from the middle bends the row backward at its ends.
            Along(1.4f - tier * 0.3f, 0.36f, x => AddDwelling(x, y, z + MathF.Abs(x) * 0.2f, Sculptor.Vary(Sandstone, 0.25f)));
        }
    }

    private void AddDwelling(float x, float y, float z, Color wall)
    {
        using (At(x, y, z))
        {
            Box(0, 0, 0, 0.33f, 0.24f, 0.3f, wall);
            Box(0, 0.24f, 0, 0.27f, 0.004f, 0.24f, Clay);
            Arch(-0.06f, 0, -0.15f, 0.07f, 0.14f, Teal, White);
            Along(0.3f, 0.075f, along => Beam(new(along, 0.2f, -0.19f), new(along, 0.2f, 0.19f), 0.011f, Timber));
            BothSides(side => Beam(new(0.09f + side * 0.03f, 0, -0.23f), new(0.09f + side * 0.03f, 0.31f, -0.15f), 0.007f, Timber));
            // The rungs move back by 0.26 per unit of height, the slope of the rails: 0.08 / 0.31.
            Along(0.24f, 0.06f, up => Box(0.09f, 0.15f + up, -0.19f + up * 0.26f, 0.06f, 0.01f, 0.01f, Timber));
        }
    }

    private void AddRoundTower()
    {
        Rock(0, 0, 0.1f, 0.65f, 0.45f, RedRock, Sandstone);
        AddDwelling(-0.3f, 0.43f, 0, Cream);
        AddDwelling(0, 0, -0.55f, Sandstone);
        using (At(0.15f, 0.43f, 0.15f))
        {
            Lathe(12, Sandstone, (0.27f, 0), (0.21f, 0.85f), (0, 0.85f));
            Drum(0.6f, 0.24f, 0.07f, Teal);
            Around(8, 0.2f, _ => Box(0, 0.85f, 0, 0.08f, 0.06f, 0.04f, Cream));
            Around(4, 0.25f, _ => Arch(0, 0, 0, 0.06f, 0.12f, Window), 0.3f);
            Sculptor.Smoke(new(0, 0.9f, 0), 0.12f);
        }
    }

    private void AddGranaries()
    {
        Rock(0.1f, 0, 0.1f, 0.68f, 1, RedRock, Sandstone);
        Around(5, 0.55f, _ => Tank(0, 0, 0, 0.14f, 0.35f, Cream, Clay));
        AddDwelling(0.1f, 0.98f, 0.1f, Sandstone);
    }

    private void AddPlaza()
    {
        Drum(0, 0.55f, 0.003f, Teal, 8);
        // The inner disc is 0.002 thicker, so it shows above the teal one.
        Drum(0, 0.46f, 0.005f, Cream, 8);
        Fire(0, 0, 0, 2.5f);
        Parade(0, 0, 0.33f, 9, 1.4f, i => Person(0, 0, 0, Festive(i)));
        Grove(PropKinds.Saguaro, 4, 0.66f);
    }

    private void AddCorral()
    {
        Railing(0.04f, 0.56f, Timber, 18);
        Parade(0, 0, 0.36f, 4, 1.7f, i => Horse(i % 2 == 0 ? White : Timber, Iron));
        Put(PropKinds.HayBale, 0, 0, 0, 1.4f);
    }
}
