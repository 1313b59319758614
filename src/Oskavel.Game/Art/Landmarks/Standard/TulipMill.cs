/*
 * Builds a windmill at the hub of ten flower beds. Around calls AddBed with the number of the bed,
 * which picks the colour, and Spokes calls AddSail once for each of four arms. Both helpers draw a
 * single piece in the frame they are called in, so their coordinates say nothing about where it
 * ends up.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A tall windmill with a gallery, in a wheel of tulip beds.</summary>
internal sealed class TulipMill : LandmarkModel
{
    /// <summary>
    /// Ten beds run through these five colours twice, so beds 0 and 5, which face each other, are
    /// both Red.
    /// </summary>
    private static readonly Color[] Tulips = [Red, Gold, Violet, White, Pink];

    protected override void Sculpt()
    {
        Floor(0.62f, Lawn);
        Around(10, 0, AddBed, turn: 18);
        Lathe(8, Clay, (0.22f, 0), (0.2f, 0.2f));
        Around(4, 0.22f, _ => Arch(0, 0, 0, 0.07f, 0.13f, Timber, White));
        Drum(0.2f, 0.27f, 0.02f, Plank, 8);
        Railing(0.22f, 0.26f, White, 8);
        Lathe(8, Teal, (0.19f, 0.22f), (0.15f, 0.4f), (0.125f, 0.62f));
        Around(4, 0.155f, _ => Arch(0, 0, 0, 0.04f, 0.07f, Window, White), y: 0.39f);
        Drum(0.61f, 0.145f, 0.025f, White, 8);
        Dome(0.635f, 0.15f, 0.16f, Red, 8);
        Ball(0, 0.81f, 0, 0.025f, Gold);
        using (At(0, 0.68f, -0.2f, pitch: 14))
        {
            Beam(new(0, 0, 0.1f), new(0, 0, -0.03f), 0.03f, Red, 6);
            Moving(0, 0, 0, Motion.Spin(Vector3.UnitZ, 8), () => Spokes(4, _ => AddSail()));
        }
    }

    private void AddBed(int number)
    {
        for (int row = 0; row < 4; row++)
        {
            // Integer division gives rows 0 and 1 two tulips and rows 2 and 3 three, so the bed
            // widens outward.
            for (int i = 0; i <= row / 2 + 1; i++)
            {
                // Dividing by 2f keeps the half that centres a row of two at -0.0375 and 0.0375.
                using (At((i - (row / 2 + 1) / 2f) * 0.075f, 0, -0.33f - row * 0.07f))
                    Lathe(5, Shade(Tulips[number % Tulips.Length], (row + i) % 2 * 0.15f), (0.018f, 0), (0.036f, 0.03f), (0.028f, 0.06f), (0, 0.05f));
            }
        }
    }

    private void AddSail()
    {
        Box(0, 0, 0, 0.02f, 0.46f, 0.02f, Timber);
        // The cloth spans 0.005 to 0.125 in x, on one side of the spar only.
        Box(0.065f, 0.1f, 0.004f, 0.12f, 0.35f, 0.006f, White);
        for (int i = 0; i < 5; i++)
            Box(0.065f, 0.1f + i * 0.086f, 0.002f, 0.125f, 0.007f, 0.014f, Plank);
    }
}
