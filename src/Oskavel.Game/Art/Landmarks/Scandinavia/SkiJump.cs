/*
 * Builds a ski jump whose ramp and jumpers follow one curve. Course turns a part from 0 to 1 into
 * a point; Sculpt samples it up to TakeOff to lay the ramp, and Jump samples all of it to move the
 * jumpers. So a change to Course moves the track and the jumpers together.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A ramp on red trestles, down which one jumper after the other flies.</summary>
internal sealed class SkiJump : LandmarkModel
{
    private const int Steps = 8;
    /// <summary>
    /// The share of the course spent on the ramp. Course divides by it and by 1 - TakeOff, so it
    /// must stay strictly between 0 and 1.
    /// </summary>
    private const float TakeOff = 0.55f;

    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.66f, Snow, Slate);
        TimberHouse(0.46f, 0, 0, 0.18f, 5, 0.2f, Falu);
        Flag(0.46f, 0.74f, 0, Blue, 0.8f);
        for (int i = 0; i < Steps; i++)
        {
            // The last step ends exactly at TakeOff, which Course still counts as ramp. The half
            // width of 0.08 gives a track 0.16 wide.
            Vector3 one = Course(TakeOff * i / Steps), next = Course(TakeOff * (i + 1) / Steps), half = new(0, 0, 0.08f);
            Sheet(Ice, one - half, one + half, next + half, next - half);
            BothSides(side =>
            {
                Beam(one + half * side, next + half * side, 0.018f, Red);
                // Each post drops from the track to height 0, so the trestles fit any curve.
                Beam(next + half * side, next with { Y = 0 } + half * side, 0.011f, Tar);
            });
        }

        using (At(-0.46f, 0.004f, 0))
            Band(0, 0.11f, 0.14f, Red, 12);
        for (int i = 0; i < 6; i++)
            Put(PropKinds.Villager, -0.36f + i * 0.12f, 0, -0.32f - i % 2 * 0.1f, 1.15f);
        for (int i = 0; i < 3; i++)
            Put(PropKinds.Spruce, -0.3f + i * 0.24f, 0, 0.42f, 1 + i * 0.15f);
        BothSides(side => Flag(-0.5f, 0.03f, side * 0.22f, Gold, 1.1f));
        // The offsets are 0.5 for side 1 and 0 for side -1, so the two jumpers don't fly together.
        BothSides(side => Moving(0, 0, 0, new Motion(4, Jump, 0.25f + side * 0.25f) { Travels = true }, () =>
        {
            BothSides(ski => Box(0, 0.01f, ski * 0.025f, 0.2f, 0.008f, 0.02f, Gold));
            // The roll tips only the villager; the skis are outside this frame and stay flat.
            using (At(0.02f, 0.015f, 0, roll: 35))
                Put(PropKinds.Villager, 0, 0, 0, 1.3f);
        }));
    }

    /// <summary>
    /// The scale grows over the first twelfth of the course and shrinks over the last, at 0.05 for
    /// instance it is 0.6. This hides the leap from the landing back to the top. The lower bound
    /// keeps the scale above zero.
    /// </summary>
    private static (Vector3 Offset, Vector3 Euler, Vector3 Scale) Jump(float part) =>
        (Course(part), default, new Vector3(Math.Clamp(12 * MathF.Min(part, 1 - part), 0.01f, 1)));

    /// <summary>The way of a jumper: down the ramp, and from <see cref="TakeOff"/> on through the air.</summary>
    private static Vector3 Course(float part)
    {
        // Here run falls from 1 to 0 on the ramp and flight rises from 0 to 1 in the air. Both
        // formulas give height 0.2 at TakeOff, so the way has no break. It starts at 0.58, peaks
        // in the air near 0.267 at a flight of a third, and ends at 0.
        float run = 1 - part / TakeOff, flight = (part - TakeOff) / (1 - TakeOff);
        return new Vector3(0.37f - part * 0.92f, part <= TakeOff ? 0.2f + 0.38f * run * run : 0.2f + 0.4f * flight - 0.6f * flight * flight, 0);
    }
}
