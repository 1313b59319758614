/*
 * Builds four walls of stakes with a tower at each corner, a larger tower in the middle and a
 * house around its foot. AddBlockhouse draws both kinds of tower from a height and a half width.
 * The rider is drawn in two nested moving groups, so he rocks in place while the outer group
 * carries him around the fort.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A fort of palisades with four blockhouses and a great flag. A rider patrols around it.</summary>
internal sealed class Fort : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Floor(0.62f, Sandstone);
        Around(4, 0.38f, side =>
        {
            for (int i = -5; i <= 5; i++)
            {
                // The bit test gives 1 for negative odd numbers too, where % would give -1 and
                // shade those stakes the other way.
                using (At(i * 0.055f, 0, 0))
                    Lathe(5, Shade(Timber, (i & 1) * 0.12f), (0.026f, 0), (0.026f, 0.2f), (0, 0.26f));
            }

            // Sides 0 and 2 face each other, so the fort has two opposite gates.
            if (side % 2 == 0)
                Arch(0, 0, -0.032f, 0.15f, 0.18f, Red, Cream);
        });
        BothSides(x => BothSides(z => AddBlockhouse(x * 0.37f, z * 0.37f, 0.22f, 0.085f)));
        AddBlockhouse(0, 0.06f, 0.5f, 0.13f);
        House(0, 0, 0.06f, 0.46f, 0.16f, 0.22f, White, Blue);
        // The middle tower's roof ends at 0.5 + 0.14 + 0.13 * 1.35, about 0.816, so the pole at
        // 0.8 starts inside its tip.
        Flag(0, 0.8f, 0.06f, Red, 2.2f);
        Beam(new(-0.14f, 0.05f, -0.14f), new(-0.14f, 0.1f, -0.28f), 0.024f, Iron, 8);
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 24), () => Moving(0, -0.01f, -0.76f, Motion.Swing(new(0, 0, 6), 0.7f), () =>
        {
            using (At(0, 0, 0, size: 1.3f))
            {
                Horse(White, Iron);
                Box(0.005f, 0.07f, 0, 0.026f, 0.075f, 0.046f, Blue);
                Ball(0.005f, 0.16f, 0, 0.017f, Sandstone);
                Drum(0.17f, 0.026f, 0.008f, Iron, 6);
            }
        }));
    }

    private void AddBlockhouse(float x, float z, float tall, float half)
    {
        using (At(x, 0, z))
        {
            Drum(0, half * 0.8f, tall, Timber, 4);
            Hall(0, tall, 0, 2 * half, 0.14f, 2 * half, Plank, Window, 0.085f);
            Lathe(4, Blue, (half * 1.3f, tall + 0.135f), (0, tall + 0.14f + half * 1.35f));
        }
    }
}
