/*
 * Lays a mine over four hexes, with parts that cross their borders: the plank line runs from the
 * headframe into the stamp mill's hex, and the ore track reaches into the tunnel's. Such parts are
 * still measured from the hex of the method that adds them, and light up with it, so moving either
 * end means checking both methods.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A headframe on a rock full of gold, with an ore railway and a stamp mill.</summary>
internal sealed class GoldMine : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddHeadframe);
        On(1, 0, AddTunnel);
        On(0, -1, AddStampMill);
        On(-1, 0, AddMinersCamp);
    }

    protected override void AddRim(float length) => Fence(length, Timber);

    private void AddHeadframe()
    {
        Rock(0, 0, 0, 0.72f, 0.4f, RedRock, Sandstone);
        // The remainder cycles the nuggets through the heights 0.1, 0.17 and 0.24.
        Around(9, 0.62f, i => Ball(0, 0.1f + i % 3 * 0.07f, 0, 0.07f, Gold));
        Line(0.06f, Plank, new(-0.2f, 0.45f, -0.35f), new(-0.75f, 0.55f, -1.25f));
        using (At(0, 0.39f, 0))
        {
            Trestle(0, 0.05f, 0.6f, 0.9f, Red);
            Wing(-0.3f, 0, 0.1f, 0.35f, 1, 0.35f, Plank, Teal);
            Moving(0, 1.15f, 0.05f, Motion.Spin(Vector3.UnitZ, 5), () => SpokedWheel(0.26f, Gold));
            // The cables start at 0.26 to either side, the wheel's radius, so they seem to run off
            // its rim. They stay outside the moving part and do not spin.
            BothSides(side => Beam(new(side * 0.26f, 1.15f, 0.05f), new(side * 0.3f, 0, 0.05f), 0.007f, Iron));
        }

        using (At(0.85f, 0.4f, -0.15f))
        {
            Track(1.1f);
            Along(0.6f, 0.2f, x => Box(x, -0.4f, 0, 0.04f, 0.4f, 0.26f, Timber));
            // Shifted by 0.32, the cart's end is at 0.32 + 0.13 = 0.45, still on a track that
            // reaches 0.55.
            Moving(0, 0.03f, 0, Motion.Shuttle(new(0.32f, 0, 0), 6), () =>
            {
                Box(0, 0.02f, 0, 0.26f, 0.13f, 0.2f, Iron);
                Along(0.22f, 0.07f, x => Ball(x, 0.17f, 0, 0.07f, Gold));
            });
        }
    }

    private void AddTunnel()
    {
        Rock(0.1f, 0, 0.1f, 0.66f, 0.85f, RedRock, Sandstone);
        Rock(0.15f, 0.8f, 0.15f, 0.36f, 0.4f, Clay, Cream);
        Around(7, 0.5f, i => Ball(0.1f, 0.4f + i % 3 * 0.14f, 0, 0.075f, Gold));
        Box(0, 0, -0.45f, 0.42f, 0.42f, 0.3f, Timber);
        Arch(0, 0, -0.6f, 0.24f, 0.34f, Iron, Plank);
        Ball(0, 0.46f, -0.58f, 0.045f, Lamp);
        Banner(0.15f, 1.2f, 0.15f, Red, 0.35f);
    }

    private void AddStampMill()
    {
        for (int step = 0; step < 3; step++)
        {
            // Three houses, each 0.3 deep, touch from front to back, with walls of 0.18, 0.4 and
            // 0.62.
            House(0, 0, step * 0.3f - 0.3f, 0.7f, 0.18f + step * 0.22f, 0.3f, Plank, step == 1 ? Red : Slate);
        }

        Tank(-0.52f, 0, 0.15f, 0.07f, 1.05f, Iron, Red);
        Sculptor.Smoke(new(-0.52f, 1.1f, 0.15f), 0.13f);
        Cargo(0.45f, 0, -0.3f, Gold);
    }

    private void AddMinersCamp()
    {
        Around(3, 0.45f, i => Marquee(0, 0, 0.19f, Festive(i)), turn: 60);
        Fire(0, 0, 0, 1.8f);
        Crowd(0, -0.4f, 6);
    }
}
