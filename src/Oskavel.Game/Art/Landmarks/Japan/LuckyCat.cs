/*
 * Sculpts a seated cat that faces -z, built from overlapping balls on a cushion. Shapes are sunk
 * into one another so that just the wanted part shows. The head is drawn around its own centre and
 * tilted whole, and the beckoning arm is a separate moving group.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A huge white cat on a cushion that holds a gold coin and beckons.</summary>
internal sealed class LuckyCat : LandmarkModel
{
    public override float Clearing => 0.75f;

    protected override void Sculpt()
    {
        Floor(0.62f, Cream, Vermilion);
        Drum(0, 0.42f, 0.07f, Iron, 8);
        Ball(0, 0.11f, 0, new Vector3(0.4f, 0.07f, 0.38f), Red);
        Around(6, 0.54f, i =>
        {
            Box(0, 0, 0, 0.016f, 0.2f, 0.016f, Timber);
            PaperLantern(0, 0.23f, 0, i % 2 == 0 ? Red : Lamp, 1.4f);
        }, turn: 30);
        Ball(0, 0.38f, 0, new Vector3(0.26f, 0.29f, 0.23f), White);
        // A patch of fur: the ball lies mostly inside the body and shows where it breaks the
        // surface.
        Ball(0.1f, 0.42f, 0.12f, 0.14f, Orange);
        Line(0.04f, Orange, new(0, 0.2f, 0.2f), new(0.08f, 0.26f, 0.33f), new(0.1f, 0.44f, 0.34f));
        // At this height the body is about 0.196 wide, so a radius of 0.2 just clears it.
        Drum(0.57f, 0.2f, 0.045f, Red);
        Ball(0, 0.55f, -0.22f, 0.045f, Gold);
        Ball(-0.06f, 0.32f, -0.23f, new Vector3(0.105f, 0.16f, 0.035f), Gold);
        Line(0.055f, White, new(-0.22f, 0.52f, -0.05f), new(-0.2f, 0.44f, -0.2f), new(-0.11f, 0.44f, -0.25f));
        BothSides(side => Ball(side * 0.17f, 0.19f, -0.18f, 0.08f, White));
        using (At(0, 0.78f, -0.02f, pitch: 14))
            AddHead();
        // The pivot is the shoulder. Paw and pad are in the group too, so they stay on the arm as
        // it swings.
        Moving(0.25f, 0.52f, -0.04f, Motion.Swing(new(24, 0, 0), 1.6f), () =>
        {
            Beam(Vector3.Zero, new(0.09f, 0.28f, -0.06f), 0.065f, White, 8);
            Ball(0.09f, 0.3f, -0.08f, 0.08f, White);
            Ball(0.09f, 0.3f, -0.145f, 0.035f, Pink);
        });
    }

    /// <summary>
    /// Coordinates count from the middle of the head, with the face at negative z. The caller's At
    /// places and tilts it.
    /// </summary>
    private void AddHead()
    {
        Ball(0, 0, 0, new Vector3(0.26f, 0.21f, 0.22f), White);
        Ball(0, -0.015f, -0.215f, 0.024f, Pink);
        BothSides(side =>
        {
            using (At(side * 0.15f, 0.13f, 0, roll: side * -18))
            {
                Lathe(4, side < 0 ? Orange : Iron, (0.07f, 0), (0, 0.17f));
                Sheet(Pink, new(-0.04f, 0.03f, -0.062f), new(0, 0.13f, -0.02f), new(0.04f, 0.03f, -0.062f));
            }

            // The middle point is higher than the ends, which draws a closed, smiling eye. The
            // mouth's two halves share their first point and dip, so they join under the nose.
            Line(0.011f, Iron, new(side * 0.055f, 0.04f, -0.21f), new(side * 0.1f, 0.07f, -0.195f), new(side * 0.145f, 0.04f, -0.18f));
            Line(0.007f, Red, new(0, -0.04f, -0.218f), new(side * 0.03f, -0.07f, -0.208f), new(side * 0.06f, -0.05f, -0.208f));
            // Two whiskers a side that fan out: 0.024 apart at the cheek and 0.06 at the tips.
            BothSides(row => Beam(new(side * 0.12f, -0.03f + row * 0.012f, -0.195f), new(side * 0.25f, -0.03f + row * 0.03f, -0.16f), 0.005f, Iron));
        });
    }
}
