/*
 * Builds an airport scene by placing parts on a grid of cells, each addressed by column and row
 * and sculpted in its own local coordinates. Sculpt lays the runway in three strips across row 0,
 * then hands the terminal, control tower and hangar to their own methods. AddAeroplane is the
 * shared model: callers set its place, heading and scale with At and choose only the livery. The
 * model therefore has to keep its wheels at y = 0 and its nose towards -x, or the parked and
 * flying aeroplanes would all shift together.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>A runway before a glass terminal, a control tower and a hangar. One aeroplane circles above.</summary>
internal sealed class Airport : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, () => AddRunway(0, 1.74f));
        // The outer strips are shorter and shifted inwards: 0.08 + 1.58 / 2 = 0.87, which equals
        // the centre strip's half length of 1.74 / 2. Change one length and its offset must
        // follow, or the seam opens.
        On(-1, 0, () => AddRunway(0.08f, 1.58f));
        On(1, 0, () =>
        {
            AddRunway(-0.08f, 1.58f);
            Banner(0.3f, 0, -0.5f, Orange, 0.35f);
            using (At(-0.1f, 0, -0.05f, size: 1.25f))
                AddAeroplane(Coral);
        });
        On(0, 1, AddTerminal);
        On(-1, 1, AddControlTower);
        On(0, -1, AddHangar);
    }

    private void AddRunway(float x, float length)
    {
        Box(x, 0, -0.05f, length, 0.006f, 0.66f, Asphalt);
        Along(length, 0.34f, along =>
        {
            // The dashes are 0.009 high against 0.006 for the asphalt, so they show above it.
            Box(x + along, 0, -0.05f, 0.18f, 0.009f, 0.04f, White);
            // The lamps stand at z 0.31 and -0.41, which is 0.03 outside the strip's edges at 0.28
            // and -0.38.
            BothSides(side => Ball(x + along, 0.015f, side * 0.36f - 0.05f, 0.025f, Lamp));
        });
    }

    private void AddTerminal()
    {
        Glazed(-0.2f, 0, 0.1f, 1.6f, 3, 0.55f, White);
        // One sine drives both height and shade, so the roof's wave and its colour rise together:
        // heights run from 0.03 to 0.17 and shades from 0.1 to 0.4. The slats are as wide as their
        // spacing, 0.1, so they join up.
        Along(1.7f, 0.1f, x => Box(x - 0.2f, 0.39f, 0.1f, 0.1f, 0.1f + 0.07f * MathF.Sin(x * 7), 0.68f, Shade(Teal, 0.25f + 0.15f * MathF.Sin(x * 7))));
        Box(0.1f, 0.1f, -0.35f, 0.1f, 0.09f, 0.4f, Gold);
        using (At(-0.25f, 0, -0.8f, yaw: 70, size: 0.95f))
            AddAeroplane(Blue);
    }

    private void AddControlTower()
    {
        Glazed(0, 0, 0, 0.7f, 1, 0.55f, Coral);
        Lathe(10, White, (0.17f, 0), (0.1f, 0.85f), (0.22f, 0.98f));
        Striped(10, SkyGlass, Pool, (0.21f, 0.98f), (0.26f, 1.15f));
        Lathe(10, Coral, (0.29f, 1.15f), (0.27f, 1.19f), (0, 1.24f));
        Moving(0, 1.24f, 0, Motion.Spin(Vector3.UnitY, 4), () => Box(0, 0.02f, 0, 0.26f, 0.07f, 0.02f, White));
        // Around with a count of one only carries the aeroplane 1.1 out from the pivot; the orbit
        // then sweeps it round.
        Moving(0.9f, 1.6f, -0.8f, Motion.Orbit(Vector3.UnitY, 16), () => Around(1, 1.1f, _ =>
        {
            // The aeroplane lies along x, so pitch tips it sideways into a bank rather than
            // raising its nose.
            using (At(0, 0, 0, pitch: 18, size: 0.7f))
                AddAeroplane(Gold);
        }));
    }

    private void AddHangar()
    {
        // The profile is a closed drum of radius 0.38, laid along z with its axis at ground level,
        // so just the upper half shows as a barrel roof. Its front end falls at z = 0.2 - 0.3 =
        // -0.1, where the door stands.
        using (At(-0.15f, 0, 0.2f, pitch: 90))
            Striped(14, White, Teal, (0, -0.3f), (0.38f, -0.3f), (0.38f, 0.3f), (0, 0.3f));
        Box(-0.15f, 0, -0.1f, 0.48f, 0.24f, 0.02f, Window);
        Put(PropKinds.Car, 0.45f, 0, 0.1f, 1.9f, 60);
        using (At(0.05f, 0, -0.4f, yaw: -20, size: 0.55f))
            AddAeroplane(Violet);
    }

    /// <summary>It heads towards -x.</summary>
    private void AddAeroplane(Color livery)
    {
        // The profile is drawn upright from tail to nose; the roll lays it down so that the nose
        // lands at x = -0.48 and the tail at 0.5.
        using (At(0, 0.13f, 0, roll: 90))
            Lathe(10, White, (0.015f, -0.5f), (0.075f, -0.25f), (0.075f, 0.32f), (0.05f, 0.43f), (0, 0.48f));
        Ball(-0.39f, 0.165f, 0, new Vector3(0.045f, 0.028f, 0.05f), Window);
        Sheet(livery, new(0.28f, 0.18f, 0), new(0.45f, 0.4f, 0), new(0.53f, 0.4f, 0), new(0.48f, 0.14f, 0));
        // The window band is 0.156 deep and the fuselage 0.15 across, so it stands out by 0.003 on
        // either side.
        Box(-0.02f, 0.135f, 0, 0.56f, 0.025f, 0.156f, SkyGlass);
        BothSides(side =>
        {
            Sheet(livery, new(-0.14f, 0.1f, 0), new(0.14f, 0.14f, side * 0.48f), new(0.22f, 0.14f, side * 0.48f), new(0.1f, 0.1f, 0));
            Sheet(livery, new(0.34f, 0.15f, 0), new(0.48f, 0.16f, side * 0.19f), new(0.53f, 0.16f, side * 0.19f), new(0.48f, 0.15f, 0));
            Beam(new(-0.12f, 0.07f, side * 0.2f), new(0.02f, 0.07f, side * 0.2f), 0.038f, White, 8);
            Box(0, 0, side * 0.06f, 0.04f, 0.07f, 0.025f, Iron);
        });
    }
}
