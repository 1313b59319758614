/*
 * Builds a glass palace from a long hall, a large rotunda at its middle, a smaller one at each end
 * and a tiny one as a lantern on top. AddRotunda draws them at three sizes, so a change there
 * shows in each. Sculpt opens a local frame with At, and what is drawn before that using ends is
 * measured from the frame.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A palace of glass with four wings and two fountains. Butterflies circle its dome.</summary>
internal sealed class Glasshouse : LandmarkModel
{
    private static readonly Color Pane = Color.Parse("8FDCE0");

    public override float Clearing => 0.75f;

    protected override void Sculpt()
    {
        Floor(0.66f, Cream);
        BothSides(side =>
        {
            using (At(side * 0.44f, 0, 0))
                AddRotunda(0.14f, 0.17f, 8);
            using (At(0, 0, side * 0.45f))
            {
                Lathe(12, White, (0.16f, 0), (0.16f, 0.04f), (0.135f, 0.04f));
                Drum(0, 0.14f, 0.03f, Pool);
                Drum(0, 0.015f, 0.12f, White, 6);
                Fountain(0, 0.12f, 0, 0.1f, 0.1f, 0.09f);
            }

            BothSides(end => Put(PropKinds.FruitTree, side * 0.33f, 0, end * 0.38f, 1.1f));
        });
        Hall(0, 0, 0, 0.8f, 0.16f, 0.22f, White, Teal, 0.07f);
        Beam(new(-0.4f, 0.15f, 0), new(0.4f, 0.15f, 0), 0.105f, Pane, 10);
        AddRotunda(0.24f, 0.36f, 12);
        // The main dome tops out at 0.36 + 0.24 * 1.15 = 0.636, so a base at 0.62 sinks the
        // lantern slightly into the glass.
        using (At(0, 0.62f, 0))
            AddRotunda(0.075f, 0.13f, 6);
        Moving(0, 0.62f, 0, Motion.Orbit(Vector3.UnitY, 13), () => Around(3, 0.46f, i => BothSides(side =>
            Moving(0, i * 0.07f, 0, Motion.Swing(new(side * 40, 0, 0), 0.6f, i * 0.3f), () => Sheet(
                i == 1 ? Pink : Orange, new(0.02f, 0, 0), new(-0.02f, 0, 0), new(-0.06f, 0.03f, side * 0.09f), new(0.045f, 0.02f, side * 0.065f))))));
    }

    private void AddRotunda(float radius, float tall, int sides)
    {
        Drum(0, radius + 0.012f, 0.035f, White, sides);
        Striped(sides, Teal, Shade(Teal, 0.25f), (radius, 0), (radius, tall));
        Drum(tall / 2, radius + 0.006f, 0.012f, White, sides);
        Drum(tall, radius + 0.015f, 0.02f, White, sides);
        Dome(tall, radius, radius * 1.15f, Pane, sides);
        // Turns the distance to a flat side into the distance to a corner: 0.14 with 8 sides gives
        // about 0.152. The half-step turn below then puts the ribs on the corners.
        float corner = radius / MathF.Cos(MathF.PI / sides);
        Around(sides, 0, _ => Line(
            0.009f, White, Rib(1, -tall), Rib(1, 0), Rib(0.93f, radius * 0.41f), Rib(0.72f, radius * 0.79f), Rib(0.38f, radius * 1.06f)), turn: 180f / sides);
        Ball(0, tall + radius * 1.15f + 0.015f, 0, 0.026f, Gold);

        // Height counts from the wall top, so -tall is the ground. The shares and heights used
        // above follow an ellipse 1.15 radii high, and must change with the dome.
        Vector3 Rib(float share, float y) => new(0, tall + y, -corner * share);
    }
}
