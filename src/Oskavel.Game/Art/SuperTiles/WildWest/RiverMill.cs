/*
 * Builds a model of a mill from simple shapes spread over four cells. Sculpt pairs each builder
 * method with a cell through On, and the builders write their positions relative to that cell.
 * They share no fields, so one can change without the others, but numbers inside a builder depend
 * on each other.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A tall mill whose wheel turns under a flume, with silos and a wagon yard.</summary>
internal sealed class RiverMill : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddMillHouse);
        On(1, 0, AddWheelAndFlume);
        On(-1, 1, AddSilos);
        On(-1, 0, AddWagonYard);
    }

    protected override void AddRim(float length) => Fence(length, Timber);

    private void AddMillHouse()
    {
        Storeys(0.05f, 0, 0, 1.25f, 1, 0.8f, Stone);
        // The upper floors start at 0.2, on top of the single stone storey, so a second stone
        // storey would need a higher start here.
        Wing(0.05f, 0.2f, 0, 1.2f, 3, 0.75f, Red, Slate);
        Steeple(0.05f, 1, 0, 0.24f, 2, White, Teal);
        Barn(0, -0.38f, 0.4f, 0.3f, Cream, Teal);
        Line(0.08f, Plank, new(-0.3f, 0.8f, 0.3f), new(-0.75f, 0.95f, 1.3f));
    }

    private void AddWheelAndFlume()
    {
        Beam(new(-0.3f, 0.5f, -0.3f), new(-0.3f, 0.5f, 0.35f), 0.05f, Iron, 8);
        Box(-0.3f, 0, 0.3f, 0.2f, 0.55f, 0.14f, Stone);
        Box(-0.6f, 1.12f, 0, 1.3f, 0.08f, 0.26f, Timber);
        Box(-0.6f, 1.2f, 0, 1.3f, 0.004f, 0.19f, Pool);
        Box(-1.05f, 0, 0, 0.1f, 1.12f, 0.22f, Timber);
        Cascade(new(0.1f, 1.2f, 0), new(0.36f, 0, -0.2f), 0.22f);
        // The pivot repeats the x and height of the iron axle above, and the spin axis runs along
        // it; move both together. Paddles reach 0.4 + 0.15 = 0.55 from the pivot, so they peak at
        // 1.05, just below the trough at 1.12.
        Moving(-0.3f, 0.5f, 0, Motion.Spin(-Vector3.UnitZ, 9), () =>
        {
            Spokes(16, _ => Box(0, 0.4f, 0, 0.025f, 0.15f, 0.3f, Plank));
            BothSides(side =>
            {
                using (At(0, 0, side * 0.16f))
                {
                    SpokedWheel(0.5f, Timber);
                }
            });
        });
    }

    private void AddSilos()
    {
        Around(3, 0.32f, i => Tank(0, 0, 0, 0.26f, 0.75f + i * 0.17f, Cream, Teal));
        Grove(PropKinds.HayBale, 6, 0.66f);
    }

    private void AddWagonYard()
    {
        Parade(0, 0, 0.45f, 3, 1.1f, CoveredWagon);
        Cargo(-0.05f, 0, 0, Cream);
    }
}
