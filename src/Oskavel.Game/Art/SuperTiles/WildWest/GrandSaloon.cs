/*
 * Lines up a street over three hexes in a row. AddSaloon draws more than its own hex: its road
 * runs 2.2 to either side and its small shops stand past the hex's borders, so the neighbours'
 * methods must leave that space free.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A main street around a saloon with three balconies and a turning star.</summary>
internal sealed class GrandSaloon : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddSaloon);
        On(1, 0, AddStagecoachStop);
        On(-1, 0, AddPumpAndTank);
    }

    protected override void AddRim(float length) => Fence(length, Timber);

    private void AddSaloon()
    {
        Storefront(0, 0.2f, 1.15f, 4, Red);
        BothSides(side => Tower(side * 0.62f, 0, 0, 0.14f, 1, Cream, Teal));
        BothSides(side => Storefront(side * 1.05f, 0.15f, 0.55f, 2, side < 0 ? Gold : Blue));
        Road(-2.2f, -0.36f, 2.2f, -0.36f, 0.2f, Sandstone);
        Crowd(0, -0.52f, 9);
        // The pole ends at 1.25, inside the star's lower reach of 1.42 - 0.26 = 1.16, so the star
        // looks mounted although only it spins.
        Box(0, 0.9f, 0.15f, 0.03f, 0.35f, 0.03f, Iron);
        Moving(0, 1.42f, 0.15f, Motion.Spin(Vector3.UnitY, 7), () => Star(0.26f, Gold));
    }

    private void AddStagecoachStop()
    {
        Storefront(0.1f, 0.25f, 0.75f, 3, Teal);
        using (At(0.2f, 0, -0.42f))
        {
            CoveredWagon(1);
            // This inner frame enlarges the horse alone; its offset of -0.4 still counts in the
            // wagon's unscaled frame.
            using (At(-0.4f, 0, 0, size: 1.7f))
            {
                Horse(White, Timber);
            }
        }
    }

    private void AddPumpAndTank()
    {
        WindPump(-0.1f, 0.25f, 1.15f);
        Tank(-0.45f, 0, -0.1f, 0.18f, 0.28f, Plank, Red);
        Canal(0.05f, -0.15f, 0.35f, 0.1f);
        Avenue(PropKinds.Saguaro, 0, -0.6f, 0.55f);
    }
}
