/*
 * Builds a great wheel on four legs over a ring of fair tents. Sculpt makes what stands still and
 * hands AddWheel to a spinning part at the hub, so that all the coordinates of the wheel are
 * measured from its axle. The constants link the two methods: legs and wheel share Hub, spokes and
 * gondolas share Radius, and both spins share Seconds.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A great wheel with hanging gondolas above the tents of a fair.</summary>
internal sealed class FerrisWheel : LandmarkModel
{
    private const float Radius = 0.48f;
    /// <summary>
    /// The lowest gondola comes down to 0.7 - 0.48 - 0.15 = 0.07, just above the platform at 0.04.
    /// Check this sum when changing Hub or Radius.
    /// </summary>
    private const float Hub = 0.7f;
    /// <summary>
    /// Used for the wheel and for the counterturn of the gondolas. Different periods would let the
    /// gondolas tip over.
    /// </summary>
    private const float Seconds = 22;

    public override float Clearing => 0.76f;

    protected override void Sculpt()
    {
        Floor(0.68f, Shade(Teal, 0.15f), Gold);
        Drum(0, 0.42f, 0.004f, Blue, 18);
        Box(0, 0, 0, 0.64f, 0.04f, 0.36f, Cream);
        BothSides(side =>
        {
            // The nested calls give four legs, two on either side of the wheel, which lean
            // together at the hub.
            BothSides(leg => Beam(new(leg * 0.28f, 0.03f, side * 0.16f), new(0, Hub, side * 0.1f), 0.026f, Violet, 6));
            Beam(new(-0.17f, 0.3f, side * 0.135f), new(0.17f, 0.3f, side * 0.135f), 0.014f, Violet);
        });
        Around(4, 0.52f, i =>
        {
            Striped(12, Festive(i), White, (0.1f, 0), (0.1f, 0.09f), (0.12f, 0.085f), (0.04f, 0.16f), (0, 0.22f));
            Arch(0, 0, -0.1f, 0.05f, 0.08f, Window);
            // The shift by 2 gives each flag another colour than its tent: tent 0 is red with a
            // teal flag.
            Flag(0, 0.21f, 0, Festive(i + 2), 0.55f);
        }, turn: 45);
        Moving(0, Hub, 0, Motion.Spin(Vector3.UnitZ, Seconds), AddWheel);
    }

    private void AddWheel()
    {
        const int Gondolas = 10;
        Beam(new(0, 0, -0.13f), new(0, 0, 0.13f), 0.04f, Gold, 8);
        BothSides(side =>
        {
            using (At(0, 0, side * 0.135f))
                Spokes(8, _ => Sheet(Gold, new(-0.035f, 0, 0), new(0, 0.12f, 0), new(0.035f, 0, 0)));
            // The rims stand at 0.07 from the middle, and the gondolas, with a radius of 0.068 at
            // most, hang between them.
            using (At(0, 0, side * 0.07f))
            {
                Hoop(Radius, 0.018f, Red, 20);
                // There are as many spokes as gondolas, so each gondola hangs at the end of a
                // spoke.
                Spokes(Gondolas, _ =>
                {
                    Beam(Vector3.Zero, new(0, Radius, 0), 0.009f, White);
                    Ball(0, Radius, 0, 0.024f, Gold);
                });
            }
        });
        for (int i = 0; i < Gondolas; i++)
        {
            // The colours repeat after five, so of ten gondolas those opposite each other match.
            Color color = Festive(i);
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Gondolas);
            // A gondola turns against the wheel, and so stays upright.
            Moving(sin * Radius, cos * Radius, 0, Motion.Spin(-Vector3.UnitZ, Seconds), () =>
            {
                // The pivot is the tip of the roof, and all parts lie below it, so the gondola
                // hangs from the rim.
                Lathe(6, color, (0, -0.15f), (0.048f, -0.15f), (0.062f, -0.1f), (0, -0.1f));
                Drum(-0.1f, 0.042f, 0.05f, White, 6);
                Lathe(6, color, (0.068f, -0.055f), (0, 0));
            });
        }
    }
}
