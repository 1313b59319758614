/*
 * Builds a fenced ring with a gate, a stand on either side and a bucking horse in the middle.
 * AddStand draws one stand facing the same way each time, and Sculpt turns it a quarter left or
 * right. AddRider draws horse and cowboy together at the core of three nested moving groups.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>An arena with a sheriff's star over its gate, in which a cowboy rides a bucking horse.</summary>
internal sealed class Rodeo : LandmarkModel
{
    public override float Clearing => 0.84f;

    protected override void Sculpt()
    {
        Floor(0.6f, Sandstone, Clay);
        Around(14, 0.57f, i =>
        {
            Box(0, 0, 0, 0.25f, 0.085f, 0.02f, i % 2 == 0 ? Red : White);
            // A side of the 14-sided fence is about 0.26 long, so a post at 0.13 covers the joint
            // to the next panel.
            Box(0.13f, 0, 0, 0.028f, 0.12f, 0.028f, Timber);
        });
        BothSides(side =>
        {
            Box(side * 0.26f, 0, 0.48f, 0.05f, 0.58f, 0.05f, Timber);
            Flag(side * 0.26f, 0.6f, 0.48f, Blue, 0.8f);
        });
        Box(0, 0.38f, 0.48f, 0.52f, 0.17f, 0.03f, Red);
        // The white board is 0.006 deeper than the red one, so it shows on both faces. The blue
        // discs are deeper still.
        Box(0, 0.405f, 0.48f, 0.44f, 0.12f, 0.036f, White);
        for (int i = -1; i <= 1; i++)
        {
            using (At(i * 0.14f, 0.46f, 0.48f))
                Beam(new(0, 0, -0.021f), new(0, 0, 0.021f), 0.04f, Blue, 8);
        }

        BothSides(side =>
        {
            using (At(0, 0, 0, yaw: 90 * side))
                AddStand();
        });
        Moving(0, 0.72f, 0.48f, Motion.Spin(Vector3.UnitY, 9), () => Star(0.16f, Gold));
        // The order of nesting matters: the spin carries the horse around, the bob lifts it and
        // the swing tips it. Swapping them would tilt the path instead of the horse.
        Moving(0, 0, -0.06f, Motion.Spin(Vector3.UnitY, 14), () => Moving(0, 0.05f, -0.08f, Motion.Bob(new(0, 0.035f, 0), 0.6f), () =>
            Moving(0, 0.12f, 0, Motion.Swing(new(0, 0, 22), 1.2f), AddRider)));
    }

    private void AddStand()
    {
        for (int row = 0; row < 2; row++)
        {
            float y = 0.1f + row * 0.08f, z = -0.63f - row * 0.08f;
            // Starts at -0.03 and is that much taller, so its top is level with y, where the seats
            // begin.
            Box(0, -0.03f, z, 0.5f, y + 0.03f, 0.08f, Plank);
            for (int seat = 0; seat < 5; seat++)
            {
                // Five seats at 0.095 centre on zero from -0.19 to 0.19, and the second row starts
                // two colours further on.
                Box(seat * 0.095f - 0.19f, y, z, 0.045f, 0.055f, 0.04f, Festive(seat + 2 * row));
                Ball(seat * 0.095f - 0.19f, y + 0.075f, z, 0.024f, Cream);
            }
        }
    }

    private void AddRider()
    {
        // Drops the horse below the swing's origin, so it rocks about its body and not its hooves.
        // The sizes inside are drawn 2.5 times larger.
        using (At(0, -0.13f, 0, size: 2.5f))
        {
            Horse(Timber, Iron);
            Box(0.005f, 0.06f, 0, 0.024f, 0.045f, 0.052f, Blue);
            Box(0.005f, 0.105f, 0, 0.022f, 0.045f, 0.032f, Red);
            Beam(new(0.005f, 0.142f, 0.015f), new(0.03f, 0.185f, 0.03f), 0.006f, Red);
            Ball(0.005f, 0.162f, 0, 0.015f, Sandstone);
            using (At(0.005f, 0.17f, 0))
                Lathe(8, White, (0, 0), (0.032f, 0.005f), (0.014f, 0.004f), (0.012f, 0.024f), (0, 0.024f));
        }
    }
}
