/*
 * Draws one duck shape at two sizes: a large one that rocks in place and five small ones that
 * circle it. AddDuck holds just what they share, so a change there shows in both, while the hat is
 * added in Sculpt for the large duck alone.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>A giant rubber duck that rocks on the water while its ducklings swim around it.</summary>
internal sealed class RubberDuck : LandmarkModel
{
    private static readonly Color Yellow = Color.Parse("FFD92E");

    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        using (At(0, 0, 0, yaw: -35))
        {
            Moving(0, 0, 0, Motion.Swing(new(4, 6, 3), 4), () =>
            {
                AddDuck();
                // The head's top is at 0.74, so the hat starts a little inside it and leaves no
                // gap when tilted.
                using (At(-0.16f, 0.7f, 0, roll: -12))
                {
                    Lathe(10, Blue, (0.1f, 0), (0.1f, 0.05f));
                    Lathe(10, White, (0.1f, 0.05f), (0.135f, 0.08f), (0, 0.1f));
                    Ball(0, 0.115f, 0, 0.03f, Red);
                }
            });
        }

        // The beak points to -x, the way an orbit carries what stands in front, so the ducklings
        // swim forwards.
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 20), () => Around(5, 0.66f, _ =>
        {
            using (At(0, 0, 0, size: 0.24f))
                AddDuck();
        }));
    }

    private void AddDuck()
    {
        // The body reaches down to 0.15 - 0.26 = -0.11, so it sits in the water and not on it.
        Ball(0.03f, 0.15f, 0, new Vector3(0.41f, 0.26f, 0.31f), Yellow);
        using (At(0.37f, 0.3f, 0, roll: 50))
            Ball(0, 0, 0, new Vector3(0.16f, 0.08f, 0.12f), Yellow);
        Ball(-0.18f, 0.53f, 0, 0.21f, Yellow);
        Ball(-0.39f, 0.49f, 0, new Vector3(0.12f, 0.04f, 0.11f), Flame);
        BothSides(side =>
        {
            Ball(0.06f, 0.22f, side * 0.26f, new Vector3(0.22f, 0.12f, 0.07f), Gold);
            Ball(-0.31f, 0.6f, side * 0.13f, 0.036f, Iron);
        });
    }
}
