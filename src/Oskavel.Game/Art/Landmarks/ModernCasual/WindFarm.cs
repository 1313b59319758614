/*
 * Sets ready-made pieces on a lawn, with the tallest turbine between two smaller ones and the low
 * pieces around them.
 */
using Oskavel.Game.Art.Props;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>Three turbines over a lawn with solar panels.</summary>
internal sealed class WindFarm : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.64f, Palette.Meadow);
        Turbine(0, 0.12f, 0.8f, 0);
        Turbine(-0.42f, -0.1f, 0.52f, 0.1f);
        Turbine(0.42f, -0.06f, 0.58f, 0.23f);
        // Counting from -1 to 1 centres the row, at x -0.24, 0 and 0.24.
        for (int i = -1; i <= 1; i++)
            Put(PropKinds.SolarArray, i * 0.24f, 0, -0.36f, 1.1f);
        Glazed(0.2f, 0, 0.36f, 0.26f, 1, 0.16f, Coral);
        Put(PropKinds.ParkTree, -0.28f, 0, 0.38f);
        Put(PropKinds.Car, -0.14f, 0, -0.1f, 1.4f, 20);
    }
}
