/*
 * Sculpts a square palace from the ground up, repeating its gates on the four sides and its
 * turrets and towers on the corners. Heights are absolute, so raising one storey means moving
 * whatever rests on it. The star and the elephant are parts of their own because they move.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A white palace with golden domes and four slender towers. An elephant in state parades around it.</summary>
internal sealed class Palace : LandmarkModel
{
    public override float Clearing => 0.95f;

    protected override void Sculpt()
    {
        Floor(0.78f, Cream, Teal);
        Drum(0, 0.52f, 0.05f, Pink, 8);
        Hall(0, 0.05f, 0, 0.56f, 0.28f, 0.56f, White, Teal, 0.11f);
        Drum(0.33f, 0.295f, 0.02f, Gold, 4);
        Around(4, 0.29f, _ =>
        {
            Box(0, 0.05f, 0, 0.22f, 0.36f, 0.1f, White);
            Box(0, 0.41f, 0, 0.24f, 0.02f, 0.12f, Teal);
            Arch(0, 0.05f, -0.05f, 0.13f, 0.29f, Blue, Gold);
        });
        // The turn of 45 degrees moves the turrets from the sides to the corners, as it does for
        // the towers below.
        Around(4, 0.29f, _ =>
        {
            Drum(0.35f, 0.055f, 0.08f, White, 8);
            Onion(0.43f, 0.075f, Teal);
        }, turn: 45);
        Drum(0.35f, 0.17f, 0.2f, White);
        Around(12, 0.17f, _ => Arch(0, 0.44f, 0, 0.04f, 0.08f, Blue));
        Onion(0.55f, 0.23f, Gold, Shade(Gold, 0.25f));
        Moving(0, 1.14f, 0, Motion.Spin(Vector3.UnitY, 7), () => Star(0.085f, Gold));
        Around(4, 0.52f, _ =>
        {
            Lathe(8, White, (0.05f, 0), (0.034f, 0.72f));
            Drum(0.3f, 0.062f, 0.025f, Teal, 8);
            Drum(0.56f, 0.058f, 0.025f, Teal, 8);
            Onion(0.72f, 0.055f, Gold);
            Flag(0, 0.82f, 0, Red, 0.6f);
        }, turn: 45);
        // The outer part turns about the centre and carries the elephant at a distance of 0.67,
        // while the inner one swings it about its feet. An orbit about +y leads towards -x in
        // front, the way the elephant heads, so it needs no turn.
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 30), () => Moving(0, 0, -0.67f, Motion.Swing(new(3, 0, 2), 1.6f), AddElephant));
    }

    private void AddElephant()
    {
        Color hide = Shade(Slate, 0.2f);
        Ball(0, 0.115f, 0, new Vector3(0.1f, 0.065f, 0.062f), hide);
        Ball(-0.105f, 0.14f, 0, 0.05f, hide);
        Line(0.016f, hide, new(-0.14f, 0.13f, 0), new(-0.175f, 0.08f, 0), new(-0.21f, 0.11f, 0));
        BothSides(side =>
        {
            Ball(-0.08f, 0.14f, side * 0.055f, new Vector3(0.014f, 0.045f, 0.036f), Slate);
            BothSides(end => Box(end * 0.052f, 0, side * 0.032f, 0.038f, 0.09f, 0.036f, hide));
        });
        // The cloth is 0.13 wide and the body 0.124, so it just shows on both flanks. It ends at
        // 0.185, where the seat begins.
        Box(0.005f, 0.09f, 0, 0.09f, 0.095f, 0.13f, Red);
        Drum(0.185f, 0.03f, 0.04f, White, 6);
        Onion(0.225f, 0.04f, Gold);
    }
}
