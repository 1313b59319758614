/*
 * Builds a hotel of three storeys with verandas on the lower two, turrets at the corners and a
 * tower that carries a turning horseshoe. Sculpt stacks the storeys in a loop, and the roof and
 * turret windows repeat the same 0.17 storey height as plain numbers. AddCoach is the content of
 * an orbiting group, so it draws the team and the coach away from the centre they circle.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A hotel with verandas and corner turrets under a turning golden horseshoe. A stagecoach drives around it.</summary>
internal sealed class GrandHotel : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Floor(0.76f, Clay, White);
        Drum(0, 0.53f, 0.008f, Lawn, 18);
        Box(0, 0, 0, 0.14f, 0.012f, 1.06f, Red);
        BothSides(x => BothSides(z => Put(PropKinds.Saguaro, x * 0.2f, 0, z * 0.42f, 0.6f)));
        // The storeys end at 3 * 0.17 = 0.51, where the gable roof starts. A different count or
        // height needs new values for the roof, turrets and tower.
        for (int storey = 0; storey < 3; storey++)
        {
            float y = storey * 0.17f;
            Hall(0, y, 0, 0.7f, 0.17f, 0.36f, Red, Lamp);
            Box(0, y + 0.16f, 0, 0.74f, 0.016f, storey < 2 ? 0.52f : 0.4f, White);
            // The storey test in the loop condition leaves the top floor without posts. Elsewhere
            // seven posts stand on each side.
            for (int post = -3; storey < 2 && post <= 3; post++)
                BothSides(side => Box(post * 0.1f, y, side * 0.25f, 0.014f, 0.22f, 0.014f, White));
            if (storey < 2)
                BothSides(side => Box(0, y + 0.215f, side * 0.25f, 0.62f, 0.012f, 0.012f, White));
        }

        Houses.Gable(Sculptor, new Vector3(0, 0.51f, 0), new Vector3(0.66f, 0, 0.34f), 0.12f, Red, Teal);
        BothSides(x => BothSides(z =>
        {
            using (At(x * 0.37f, 0, z * 0.2f))
            {
                Drum(0, 0.075f, 0.56f, White, 8);
                for (int storey = 0; storey < 3; storey++)
                    Around(4, 0.075f, _ => Arch(0, 0, 0, 0.04f, 0.09f, Window), y: 0.06f + storey * 0.17f);
                Lathe(8, Teal, (0.095f, 0.56f), (0, 0.74f));
                Flag(0, 0.73f, 0, Gold, 0.6f);
            }
        }));
        Hall(0, 0.52f, 0, 0.2f, 0.2f, 0.2f, White, Window);
        Drum(0.72f, 0.12f, 0.02f, Red, 4);
        Dome(0.74f, 0.1f, 0.11f, Gold);
        // The lowest points of the horseshoe are at 1.06 - 0.17 = 0.89, clear of the dome that
        // ends at 0.85.
        Moving(0, 1.06f, 0, Motion.Spin(Vector3.UnitY, 8), () =>
        {
            // The points run from one tip down around the bend to the other, and the gap at the
            // top stays open.
            Line(
                0.034f, Gold, new(-0.13f, 0.15f, 0), new(-0.11f, 0.11f, 0), new(-0.16f, 0, 0), new(-0.14f, -0.1f, 0), new(-0.06f, -0.17f, 0),
                new(0.06f, -0.17f, 0), new(0.14f, -0.1f, 0), new(0.16f, 0, 0), new(0.11f, 0.11f, 0), new(0.13f, 0.15f, 0));
            Star(0.085f, White);
        });
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 18), AddCoach);
    }

    private void AddCoach()
    {
        // A ring of one with a turn puts the horses on the coach's circle, 17 degrees from it, and
        // lines them up with the curve. At alone would only shift them.
        Around(1, 0.64f, _ => BothSides(side =>
        {
            using (At(0, 0, side * 0.032f, size: 1.15f))
                Horse(side < 0 ? Timber : Iron, Cream);
        }), turn: 17);
        using (At(0, 0, -0.64f))
        {
            Hall(0, 0.05f, 0, 0.16f, 0.11f, 0.1f, Blue, Lamp, 0.08f);
            Box(0.01f, 0.16f, 0, 0.1f, 0.03f, 0.07f, Plank);
            BothSides(end => Beam(new(end * 0.06f, 0.04f, -0.06f), new(end * 0.06f, 0.04f, 0.06f), 0.04f, Gold, 8));
        }
    }
}
