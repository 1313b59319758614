/*
 * Builds a harbour on five tiles: two of buildings, and three of water works and vessels. Sculpt
 * assigns the tiles through On. Three kinds of movement are used: the trawler follows a route
 * through Living, the tall ship swings in place through Moving, and the sailboats circle in a
 * Parade. What must move together is sculpted inside the same callback.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>A quay of bright warehouses, with a tall ship, a jetty and a lighthouse.</summary>
internal sealed class Harbour : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddCustomsHouse);
        On(1, 0, AddWarehouses);
        On(0, -1, AddMole);
        On(1, -1, AddTallShip);
        On(2, -1, AddJetty);
    }

    private void AddCustomsHouse()
    {
        Wing(0, 0, 0.2f, 1.3f, 3, 0.55f, Cream, Teal);
        Steeple(0, 0, 0, 0.36f, 6, Red, Teal);
        BothSides(side => Stall(side * 0.45f, -0.3f, Blue));
        Crowd(0, -0.5f, 7);
    }

    private void AddWarehouses()
    {
        for (int i = 0; i < 4; i++)
        {
            // The four houses stand at x -0.7, -0.32, 0.06 and 0.44, turned a quarter so that
            // their 0.6 length runs back from the quay. The height count goes 3, 4, 3, 4.
            using (At(i * 0.38f - 0.7f, 0, 0.15f, yaw: 90))
            {
                Wing(0, 0, 0, 0.6f, 3 + i % 2, 0.35f, Festive(i), Slate);
            }
        }

        Crane(0, -0.52f);
        Cargo(-0.5f, 0, -0.35f, Plank);
    }

    private void AddMole()
    {
        Beacon(-0.15f, -0.2f, Red);
        Line(0.13f, Stone, new(-0.1f, 0.04f, 0), new(0.1f, 0.04f, 0.45f), new(0.5f, 0.04f, 0.85f));
        Birds(1.2f);

        // The points are offsets from the place given to Living, with lee at zero. Listing roads
        // and head again after quay takes the boat home round the same corners instead of straight
        // across.
        Vector3 lee = default, head = new(0.48f, 0, -0.36f), roads = new(1.13f, 0, -0.08f), quay = new(1.28f, 0, 0.5f);
        Living(-0.68f, 0, -0.42f, Lives.GoRound(0.1f, lee, head, roads, quay, roads, head), AddTrawler);
    }

    private void AddTrawler()
    {
        Ball(0, 0.015f, 0, new Vector3(0.055f, 0.045f, 0.15f), Teal);
        Box(0, 0.035f, 0, 0.08f, 0.012f, 0.22f, White);
        // The cabin starts 0.002 below the deck's top at 0.047, which leaves no gap, and its roof
        // rests at 0.045 + 0.07 = 0.115.
        Box(0, 0.045f, -0.03f, 0.055f, 0.07f, 0.07f, White);
        Box(0, 0.115f, -0.03f, 0.065f, 0.012f, 0.08f, Red);
        Beam(new(0, 0.045f, 0.06f), new(0, 0.2f, 0.05f), 0.006f, Timber);
        Beam(new(0, 0.18f, 0.05f), new(0, 0.1f, -0.12f), 0.004f, Timber);
    }

    private void AddTallShip()
    {
        Moving(-0.1f, 0, -0.05f, Motion.Swing(new(3, 0, 1.5f), 5), () =>
        {
            Ball(0, 0.06f, 0, new Vector3(0.75f, 0.17f, 0.24f), Timber);
            Box(0, 0.17f, 0, 1.05f, 0.05f, 0.34f, Gold);
            Box(0, 0.22f, 0, 1, 0.01f, 0.3f, Plank);
            Hall(0.48f, 0.2f, 0, 0.3f, 0.17f, 0.32f, Red, Lamp);
            Beam(new(-0.6f, 0.18f, 0), new(-1, 0.38f, 0), 0.015f, Timber);
            Sheet(White, new(-0.97f, 0.38f, 0), new(-0.4f, 1, 0), new(-0.48f, 0.35f, 0.05f));
            // Gives three masts at x -0.367, 0 and 0.367, with sizes 0.88, 1.1 and 0.88, so the
            // middle one is tallest.
            Along(1.1f, 0.37f, x => AddMast(x, 1.1f - MathF.Abs(x) * 0.6f));
        });
    }

    private void AddMast(float x, float size)
    {
        using (At(x, 0.2f, 0, yaw: -55, size: size))
        {
            Box(0, 0, 0, 0.025f, 1, 0.025f, Timber);
            Banner(0, 0.95f, 0, Red);
            for (int i = 0; i < 3; i++)
            {
                // Three sails start at 0.16, 0.43 and 0.7, with half widths 0.27, 0.21 and 0.15.
                // Each is two sheets that share an edge at y + 0.1, the upper leaning back to y +
                // 0.24 and the lower to y, which makes it look filled with wind.
                float y = 0.16f + i * 0.27f, half = 0.27f - i * 0.06f;
                Sheet(White, new(-0.08f, y + 0.1f, -half), new(-0.08f, y + 0.1f, half), new(-0.02f, y + 0.24f, half * 0.9f),
                    new(-0.02f, y + 0.24f, -half * 0.9f));
                Sheet(Cream, new(-0.08f, y + 0.1f, -half), new(-0.08f, y + 0.1f, half), new(-0.02f, y, half), new(-0.02f, y, -half));
            }
        }
    }

    private void AddJetty()
    {
        Pier(-0.5f, 0.3f, 0.24f, 1.1f);
        // 0.165 is the top of the pier's deck.
        Cargo(-0.55f, 0.165f, 0.3f, Plank);
        Parade(0.2f, -0.05f, 0.36f, 3, 1.3f, Sailboat);
    }
}
