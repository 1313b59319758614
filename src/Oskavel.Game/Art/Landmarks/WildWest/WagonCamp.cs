using System.Numerics;
using Oskavel.Game.Art.Productions;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>Covered wagons in a ring around a bonfire.</summary>
internal sealed class WagonCamp : LandmarkModel
{
    public override float Clearing => 0.74f;

    protected override void Sculpt()
    {
        Floor(0.66f, Clay);
        Around(4, 0.45f, AddWagon, turn: 45);
        Around(9, 0.16f, _ => Ball(0, 0.01f, 0, 0.035f, Slate));
        Around(5, 0.11f, _ => Beam(Vector3.Zero, new(0, 0.1f, 0.09f), 0.018f, Timber, 5));
        Fire(0, 0.03f, 0, 2.8f);
        Sculptor.Smoke(new(0, 0.42f, 0), 0.1f);
        using (At(0, 0, 0.56f, yaw: 20, size: 1.5f))
            Horse(White, Timber);
        using (At(0, 0, -0.54f))
            Goods.Barrels(Sculptor);
    }

    private void AddWagon(int number)
    {
        Box(0, 0.08f, 0, 0.36f, 0.09f, 0.19f, number % 2 == 0 ? Teal : Red);
        using (At(0, 0.24f, 0, roll: 90))
        {
            for (int i = 0; i < 4; i++)
            {
                float from = i * 0.09f - 0.18f;
                Lathe(10, White, (0.125f, from), (0.11f, from + 0.045f), (0.125f, from + 0.09f));
            }

            Lathe(10, Cream, (0.06f, -0.19f), (0.125f, -0.18f));
            Lathe(10, Cream, (0.125f, 0.18f), (0.06f, 0.19f));
            Lathe(10, Timber, (0, -0.19f), (0.06f, -0.19f), (0.06f, 0.19f), (0, 0.19f));
        }

        BothSides(end => BothSides(side =>
        {
            using (At(end * 0.115f, 0.07f, side * 0.11f))
            {
                Hoop(0.062f, 0.011f, Timber, 8);
                Spokes(3, _ => Beam(new(0, -0.06f, 0), new(0, 0.06f, 0), 0.007f, Gold));
            }
        }));
    }
}
