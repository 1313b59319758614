/*
 * Stacks three shrinking hexagonal terraces in a pool and sets a domed pavilion on the uppermost.
 * Each terrace is decorated side by side, with water and shrubs taking turns, and the lower two
 * also carry trees.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>Terraces of blue tiles full of palms and flowers, from which water falls on every side.</summary>
internal sealed class HangingGardens : LandmarkModel
{
    public override float Clearing => 0.95f;

    protected override void Sculpt()
    {
        const int Terraces = 3;
        const float Tall = 0.23f;
        Floor(0.76f, Pool, White, 12);
        for (int terrace = 0; terrace < Terraces; terrace++)
        {
            // The radii are 0.55, 0.39 and 0.23, measured to the middle of a side. A hexagon's
            // side is about 1.15 times that, which is also the distance to its corners.
            float radius = 0.55f - terrace * 0.16f, y = terrace * Tall, side = radius * 1.15f;
            Drum(y, radius, Tall - 0.03f, terrace % 2 == 0 ? Sandstone : Blue, 6);
            Lathe(6, White, (radius + 0.015f, y + Tall - 0.03f), (radius + 0.015f, y + Tall), (radius - 0.015f, y + Tall));
            Drum(y, radius - 0.01f, Tall - 0.004f, Lawn, 6);
            Around(6, radius, i =>
            {
                BothSides(end => Arch(end * side * 0.28f, 0.02f, 0, side * 0.15f, 0.13f, Window, Gold));
                if (i % 2 == 0)
                {
                    Box(0, Tall, 0.075f, 0.1f, 0.004f, 0.18f, Pool);
                    Cascade(new(0, Tall, -0.018f), new(0, 0, -0.05f), 0.1f);
                }
                else
                {
                    Ball(0, Tall - 0.06f, -0.01f, new Vector3(0.05f, 0.1f, 0.03f), Green);
                    Ball(0, Tall + 0.02f, 0.05f, new Vector3(0.08f, 0.05f, 0.06f), i == 3 ? Red : Pink);
                }
            }, y);
            // The turn of 30 degrees puts the trees at the corners, 0.08 inwards. Palms take the
            // even corners below and the odd ones above; the top is left to the pavilion.
            if (terrace < Terraces - 1)
                Around(6, side - 0.08f, i => Put(i % 2 == terrace ? PropKinds.Palm : PropKinds.FruitTree, 0, 0, 0, 0.9f), y + Tall, turn: 30);
        }

        using (At(0, Terraces * Tall, 0))
        {
            Around(6, 0.13f, _ => Drum(0, 0.016f, 0.2f, White, 6), turn: 30);
            Drum(0.2f, 0.15f, 0.025f, White, 6);
            Onion(0.225f, 0.14f, Gold);
        }
    }
}
