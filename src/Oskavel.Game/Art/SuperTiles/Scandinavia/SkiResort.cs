/*
 * Builds a mountain resort in five cells: the summit with its cable car, a ski jump, cabins, a
 * hotel and a practice slope. The jump is an existing landmark included whole, while the others
 * are made here from houses, rocks and props. The cable leaves the summit's cell towards the
 * slope, so its lower end must be checked against the slope's trestle when either moves.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>A red hotel below two summits, with a cable car and a slope for beginners.</summary>
internal sealed class SkiResort : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddSummit);
        On(1, 0, AddJump);
        On(-1, 0, AddCabins);
        On(0, -1, AddHotel);
        On(1, -1, AddSlope);
    }

    private void AddSummit()
    {
        Put(PropKinds.Fell, -0.15f, 0, 0.2f, 2);
        Rock(0.2f, 0, -0.1f, 0.48f, 0.8f, Slate, Snow, taper: 0.62f);
        // The house starts at 0.79, just under the rock's height of 0.8, so it is bedded in the
        // summit.
        TimberHouse(0.2f, 0.79f, -0.1f, 0.4f, 1, 0.3f, Ochre, size: 1.6f, smokes: true);
        // Both ends are in the summit cell's coordinates, though the foot lies well outside it.
        // The middle works out at (0.725, 0.74, -0.85).
        Vector3 top = new(0.3f, 0.98f, -0.25f), foot = new(1.15f, 0.5f, -1.45f), middle = (top + foot) / 2;
        Beam(top, foot, 0.01f, Iron);
        // The car is built around the cable's middle. The shuttle's reach is 0.38 of the cable,
        // less than the half that leads to either end, so the car stops short of both.
        Moving(middle.X, middle.Y, middle.Z, Motion.Shuttle((top - foot) * 0.38f, 12), () =>
        {
            Beam(Vector3.Zero, new(0, -0.1f, 0), 0.01f, Iron);
            // The cabin hangs under its rod: it rises from -0.25 by 0.15 to -0.1, where the rod
            // ends and the snow on the roof begins.
            Hall(0, -0.25f, 0, 0.18f, 0.15f, 0.18f, Red, Candle);
            Box(0, -0.1f, 0, 0.2f, 0.02f, 0.2f, Snow);
        });
    }

    private void AddJump()
    {
        using (At(0, 0.01f, 0, size: 1.1f))
            Include(new Landmarks.Scandinavia.SkiJump());
    }

    private void AddCabins()
    {
        Grove(PropKinds.Spruce, 7, 0.6f, 1.5f);
        BothSides(side => TimberHouse(side * 0.2f, 0, side * 0.14f, 0.4f, 1, 0.3f, Falu, yaw: 90, size: 1.7f, smokes: true));
    }

    private void AddHotel()
    {
        TimberHouse(0, 0, 0.15f, 1.3f, 2, 0.5f, Falu, size: 1.7f, smokes: true);
        TimberHouse(0, 0, 0.05f, 0.8f, 3, 0.44f, Falu, yaw: 90, size: 1.6f);
        Banner(0, 0.88f, -0.3f, Blue);
        HotTub(0.42f, 0, -0.34f, 0.14f);
        Crowd(-0.35f, -0.4f, 5);
    }

    private void AddSlope()
    {
        Trestle(0.28f, 0.05f, 0.3f, 0.5f, Falu);
        for (int i = 0; i < 4; i++)
        {
            // The flags alternate between x = -0.5 and -0.25 as z falls by 0.24 each time, which
            // marks a zigzag run with red on one side and blue on the other.
            Banner(-0.5f + i % 2 * 0.25f, 0, 0.35f - i * 0.24f, i % 2 == 0 ? Red : Blue, 0.24f);
            Put(PropKinds.Villager, -0.1f + i * 0.15f, 0, -0.3f - i % 2 * 0.15f, 1.3f);
        }

        Put(PropKinds.Snowman, 0.55f, 0, -0.2f, 2, 90);
    }
}
