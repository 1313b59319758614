/*
 * Sets a tower with a slide, a swing and a turning roundabout on one floor. Sculpt gives each its
 * own frame, so AddTower and AddSwing work from a ground point at their own origin and can be
 * moved by changing one position. Figures on moving parts are placed inside the motion, so they
 * ride along.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>A climbing tower with a slide, a swing and a roundabout.</summary>
internal sealed class Playground : LandmarkModel
{
    public override float Clearing => 0.76f;

    protected override void Sculpt()
    {
        Floor(0.7f, Shade(Orange, 0.5f), White);
        using (At(-0.24f, 0, 0.2f))
            AddTower();
        using (At(0.3f, 0, 0.2f))
            AddSwing();
        Moving(0.26f, 0, -0.34f, Motion.Spin(Vector3.UnitY, 4), () =>
        {
            Striped(8, Teal, White, (0.19f, 0), (0.19f, 0.035f), (0, 0.035f));
            Around(4, 0, _ => Line(0.01f, Red, new(0, 0.16f, 0), new(0, 0.16f, -0.15f), new(0, 0.03f, -0.17f)));
            Around(3, 0.12f, _ => Put(PropKinds.Passerby, 0, 0.035f, 0, 1.4f), turn: 40);
        });
        Put(PropKinds.Passerby, -0.05f, 0, -0.45f, 1.4f);
    }

    private void AddTower()
    {
        // The turn of 45 degrees puts the posts on the corners of a square, about 0.134 from the
        // middle along x and z, under the platform's half width of 0.155.
        Around(4, 0.19f, _ => Beam(Vector3.Zero, new(0, 0.62f, 0), 0.02f, White, 6), turn: 45);
        Box(0, 0.3f, 0, 0.31f, 0.03f, 0.31f, Plank);
        Around(3, 0.14f, i => Box(0, 0.34f, 0, 0.26f, 0.1f, 0.014f, Festive(i + 2)), turn: 90);
        Striped(4, Red, Coral, (0.2f, 0.6f), (0, 0.82f));
        Flag(0, 0.81f, 0, Gold);
        Put(PropKinds.Passerby, 0, 0.33f, -0.06f, 1.4f);
        // The slide begins at the platform's top, 0.33, and close to its edge, so change these
        // together.
        Vector3[] slide = [new(0, 0.33f, -0.15f), new(0, 0.26f, -0.26f), new(0, 0.07f, -0.46f), new(0, 0.03f, -0.64f)];
        var half = new Vector3(0.065f, 0, 0);
        // Zipping the points with the same list less its first gives neighbours, and stops at the
        // shorter list: four points make three pieces.
        foreach ((Vector3 from, Vector3 to) in slide.Zip(slide[1..]))
        {
            Sheet(Gold, from - half, from + half, to + half, to - half);
            BothSides(side => Beam(from + half * side, to + half * side, 0.016f, Blue));
        }
    }

    private void AddSwing()
    {
        BothSides(end => BothSides(side => Beam(new(end * 0.25f, 0, side * 0.14f), new(end * 0.22f, 0.48f, 0), 0.018f, Blue, 6)));
        Beam(new(-0.25f, 0.48f, 0), new(0.25f, 0.48f, 0), 0.02f, Gold, 6);
        // The pivot is on the crossbar at 0.48 and the ropes hang below it, so the seats swing
        // about the bar. Phases 0.1 and 0.5 keep them out of step.
        BothSides(seat => Moving(seat * 0.1f, 0.48f, 0, Motion.Swing(new(34, 0, 0), 2.2f, 0.3f + seat * 0.2f), () =>
        {
            BothSides(side => Beam(new(side * 0.045f, 0, 0), new(side * 0.045f, -0.36f, 0), 0.005f, Iron));
            Box(0, -0.37f, 0, 0.11f, 0.016f, 0.06f, Red);
            Put(PropKinds.Passerby, 0, -0.37f, 0, 1.4f);
        }));
    }
}
