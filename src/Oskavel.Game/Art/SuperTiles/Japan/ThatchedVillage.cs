/*
 * Models a farming village with a large farm, a water mill and a rice yard. Sculpt gives each a
 * position through On. All three builders begin with AddFarmhouse, which draws the same house at a
 * chosen place and size, and then add their own surroundings in unscaled coordinates.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>Farmhouses under steep thatch, with a water wheel and racks of rice.</summary>
internal sealed class ThatchedVillage : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddGreatFarm);
        On(1, 0, AddMill);
        On(0, 1, AddRiceYard);
    }

    protected override void AddRim(float length) => Fence(length, Timber);

    private void AddGreatFarm()
    {
        AddFarmhouse(-0.1f, 0.05f, 1.35f);
        Put(PropKinds.Maple, 0.58f, 0, 0.3f, 1.7f);
        Crowd(0.3f, -0.55f, 4);
    }

    private void AddMill()
    {
        AddFarmhouse(0, 0.15f, 0.95f);
        Canal(0, -0.36f, 1.2f, 0.2f);
        // The parts inside are placed relative to the hub at y 0.27 and turn with it about the z
        // axis, across the canal. The paddles reach from 0.2 to 0.28, on either side of the 0.24
        // rim.
        Moving(0.2f, 0.27f, -0.34f, Motion.Spin(Vector3.UnitZ, 9), () =>
        {
            SpokedWheel(0.24f, Timber);
            Spokes(12, _ => Box(0, 0.2f, 0, 0.014f, 0.08f, 0.12f, Plank));
        });
        Put(PropKinds.Crane, -0.4f, 0.02f, -0.36f, 1.8f);
    }

    private void AddRiceYard()
    {
        AddFarmhouse(-0.28f, 0.15f, 0.8f);
        Put(PropKinds.CherryTree, 0.25f, 0, 0.48f, 1.9f);
        // Gives two racks at z -0.26 and 0.06; the sheaves repeat the same z expression, so change
        // both together.
        BothSides(row =>
        {
            Box(0.38f, 0.2f, row * 0.16f - 0.1f, 0.62f, 0.018f, 0.018f, Timber);
            Along(0.56f, 0.08f, x => Ball(0.38f + x, 0.11f, row * 0.16f - 0.1f, new Vector3(0.042f, 0.11f, 0.04f), Sculptor.Vary(Gold, 0.15f)));
        });
    }

    /// <summary>Its gable faces the front.</summary>
    private void AddFarmhouse(float x, float z, float size)
    {
        // Scales and moves the whole house, so the sizes below are for a house of size 1.
        using (At(x, 0, z, size: size))
        {
            Screens(0, 0, 0, 0.56f, 0.2f, 0.66f, Timber, White);
            using (At(0, 0, 0, yaw: 90))
                Houses.Gable(Sculptor, Vector3.Zero, new(0.66f, 0.2f, 0.62f), 0.52f, Timber, Thatch);
            BothSides(end =>
            {
                // The nested calls give a crossed pair of beams at each gable end, rising from x
                // ±0.34 to meet at y 0.71, just under the ridge at 0.2 + 0.52 = 0.72.
                BothSides(side => Beam(new(side * 0.34f, 0.15f, end * 0.34f), new(0, 0.71f, end * 0.34f), 0.04f, Shade(Thatch, -0.15f)));
                Screens(0, 0.24f, end * 0.33f, 0.33f, 0.12f, 0.02f, Timber, Lamp);
                Screens(0, 0.39f, end * 0.33f, 0.14f, 0.12f, 0.02f, Timber, White);
            });
            Along(0.7f, 0.14f, along => Box(0, 0.69f, along, 0.13f, 0.05f, 0.05f, Timber));
            Sculptor.Smoke(new(0, 0.76f, 0.1f), 0.06f);
        }
    }
}
