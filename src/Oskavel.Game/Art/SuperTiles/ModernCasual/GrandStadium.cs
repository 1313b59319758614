/*
 * Builds a stadium whose bowl fills the central cell, with a car park, training ground, stalls,
 * tram stop and trees around it. AddBowl works from the outer wall and canopy inwards, through the
 * stands to the field, and finishes with the floodlights. AddPitch is shared by the match field
 * and the training ground, and takes its height and size from the caller.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>A round stadium with a full house, between floodlights, a car park and a tram stop.</summary>
internal sealed class GrandStadium : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddBowl);
        On(1, 0, AddCarPark);
        On(-1, 0, AddTrainingGround);
        On(0, -1, AddFanStalls);
        On(1, -1, AddTramStop);
        On(0, 1, AddGrove);
        On(-1, 1, AddGrove);
    }

    private void AddBowl()
    {
        const int Sides = 28, Tiers = 4;
        Striped(Sides, SkyGlass, Shade(SkyGlass, 0.3f), (1.36f, 0), (1.5f, 0.42f));
        Lathe(Sides, Coral, (1.52f, 0.42f), (1.54f, 0.5f), (1.42f, 0.5f));
        // The radius is zero, so Around merely turns each rib, whose own points hold the distance
        // from the centre. The extra turn is half of one side's angle, about 6.4 degrees.
        Around(Sides, 0, _ => Line(0.022f, White, new(0, 0, -1.38f), new(0, 0.5f, -1.57f), new(0, 0.64f, -1.5f)), turn: 180f / Sides);
        Striped(Sides, White, Spray, (1.56f, 0.6f), (1.3f, 0.68f));
        for (int tier = Tiers; tier > 0; tier--)
        {
            // From the outside in, the radii are 1.42, 1.28, 1.14 and 1, and the heights 0.4, 0.3,
            // 0.2 and 0.1.
            float radius = 0.86f + tier * 0.14f, y = tier * 0.1f;
            // The profile is a tread followed by a riser down to the next tier's height. A lower
            // tread reaches 0.03 under the riser above it, so no slit shows between them.
            Striped(Sides, Blue, Shade(Blue, 0.2f), (radius + 0.03f, y), (radius - 0.14f, y), (radius - 0.14f, y - 0.1f));
            // Three degrees more per tier keeps the spectators from lining up in straight spokes.
            Around(44, radius - 0.08f, _ => Put(PropKinds.Passerby, 0, 0, 0, 1.1f), y, tier * 3);
        }

        Drum(0, 0.9f, 0.006f, Coral, Sides);
        // With its border the pitch reaches 0.85 from the centre at its corners, just inside the
        // lowest stand at 0.86. A larger pitch would cut into the seats.
        AddPitch(0.008f, 1.36f, 0.92f);
        // The feet are at 0.015, the top of the turf: 0.008 for the pitch's base plus 0.007 for a
        // stripe.
        Parade(0, 0, 0.3f, 5, 1.3f, i => Person(0, 0.015f, i % 2 * 0.14f, i % 2 == 0 ? Red : White));
        Around(4, 1.72f, _ =>
        {
            Beam(Vector3.Zero, new(0, 1.15f, 0.08f), 0.028f, White, 6);
            Box(0, 1.1f, 0.1f, 0.34f, 0.2f, 0.04f, White);
            Along(0.3f, 0.1f, x => BothSides(row => Ball(x, 1.2f + row * 0.05f, 0.1f, 0.042f, Lamp)));
        }, turn: 45);
    }

    private void AddPitch(float y, float wide, float deep)
    {
        const int Stripes = 8;
        Box(0, y, 0, wide + 0.04f, 0.004f, deep + 0.04f, White);
        // The half offset centres each stripe in its share of the width: at 1.36 wide, stripes are
        // 0.17 and the first is centred at -0.595.
        for (int i = 0; i < Stripes; i++)
            Box((i + 0.5f) * wide / Stripes - wide / 2, y, 0, wide / Stripes, 0.007f, deep, i % 2 == 0 ? Lawn : Green);
        Box(0, y, 0, 0.02f, 0.01f, deep, White);
        Band(y + 0.01f, deep * 0.15f, deep * 0.15f + 0.02f, White);
        // The goal posts start at y but end at a fixed 0.14, so raising the pitch shortens them.
        BothSides(end => Line(
            0.012f, White, new(end * wide / 2, y, -0.12f), new(end * wide / 2, 0.14f, -0.12f), new(end * wide / 2, 0.14f, 0.12f), new(end * wide / 2, y, 0.12f)));
    }

    private void AddCarPark()
    {
        Box(0.3f, 0, 0, 0.7f, 0.006f, 0.9f, Asphalt);
        BothSides(row => Along(0.84f, 0.17f, z => Put(PropKinds.Car, 0.3f + row * 0.19f, 0.006f, z, 1.9f)));
    }

    private void AddTrainingGround()
    {
        using (At(-0.3f, 0, 0, yaw: 90))
            AddPitch(0, 0.85f, 0.6f);
        Crowd(-0.3f, 0.1f, 4);
    }

    private void AddFanStalls()
    {
        Stall(-0.4f, -0.25f, Blue);
        Stall(-0.05f, -0.45f, Coral);
        Crowd(0.4f, -0.25f, 12);
    }

    private void AddTramStop()
    {
        using (At(0.15f, 0, -0.36f, yaw: -30, size: 1.5f))
            BothSides(end =>
            {
                // The offset is inside the 1.5 scale, so the two cars stand 0.195 either side of
                // the stop's centre.
                using (At(end * 0.13f, 0, 0))
                    TramCar(Gold);
            });
        Crowd(-0.45f, -0.2f, 6);
    }

    private void AddGrove() => Avenue(PropKinds.ParkTree, 0, 0.35f, 1.1f, 1.5f);
}
