/*
 * Builds a river boat whose bow points to negative x. Sculpt only sets the heading and scale and
 * makes the ship rock, while AddShip draws it from the hull up. AddDeck makes the slabs, and each
 * starts where the part below it ends. The stern wheel spins in a group inside the rocking one, so
 * it moves with the ship as well.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A river steamer with three decks, two funnels and a turning stern wheel.</summary>
internal sealed class PaddleSteamer : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        using (At(0, 0, 0, yaw: 28, size: 0.92f))
            Moving(0, 0, 0, Motion.Swing(new(2, 0, 0.8f), 4.5f), AddShip);
    }

    private void AddShip()
    {
        AddDeck(-0.02f, 0.08f, 0.25f, -0.44f, 0.42f, Red);
        AddDeck(0.06f, 0.015f, 0.26f, -0.44f, 0.42f, Plank);
        for (int deck = 0; deck < 2; deck++)
        {
            // A storey is 0.15 high, 0.13 of cabin and 0.02 of deck, and starts on the planks at
            // 0.075. Two of them end at 0.375, where the wheelhouse begins.
            float y = 0.075f + deck * 0.15f, half = 0.23f - deck * 0.035f, bow = -0.3f + deck * 0.1f;
            Hall(0.03f + deck * 0.03f, y, 0, 0.68f - deck * 0.14f, 0.13f, 2 * half - 0.07f, White, Window, 0.085f);
            AddDeck(y + 0.13f, 0.02f, half, bow, 0.4f - deck * 0.04f, deck == 0 ? Cream : Teal);
            // The lower deck gets columns from -0.3 to 0.36. The limit of 0.37 leaves room for
            // rounding in the sum, so the last one is not lost.
            for (float x = bow; x < 0.37f; x += 0.11f)
                BothSides(side => Box(x, y, side * (half - 0.01f), 0.012f, 0.13f, 0.012f, Gold));
        }

        Hall(0.08f, 0.375f, 0, 0.17f, 0.12f, 0.17f, White, Window, 0.085f);
        using (At(0.08f, 0.495f, 0))
            Lathe(4, Red, (0.11f, 0), (0.05f, 0.05f), (0, 0.07f));
        BothSides(side =>
        {
            using (At(-0.18f, 0.37f, side * 0.11f))
            {
                Drum(0, 0.036f, 0.42f, Iron, 8);
                Drum(0.26f, 0.04f, 0.04f, Red, 8);
                Lathe(8, Gold, (0.038f, 0.41f), (0.062f, 0.48f), (0, 0.44f));
                Sculptor.Smoke(new(0, 0.49f, 0), 0.085f);
            }
        });
        Flag(0.3f, 0.39f, 0, Red, 1.2f);
        Flag(-0.62f, 0.09f, 0, Gold);
        Moving(0.57f, 0.13f, 0, Motion.Spin(Vector3.UnitZ, 4), () =>
        {
            // Ten paddles match the arms below, where five full diameters give ten directions.
            Spokes(10, _ => Box(0, 0.08f, 0, 0.014f, 0.085f, 0.36f, Red));
            BothSides(side =>
            {
                using (At(0, 0, side * 0.18f))
                {
                    Hoop(0.14f, 0.012f, White, 10);
                    Spokes(5, _ => Beam(new(0, -0.14f, 0), new(0, 0.14f, 0), 0.009f, Red));
                }
            });
        });
        // The spray stays outside the wheel's group, or it would spin with the paddles.
        Moving(0.66f, 0, 0, Motion.Pulse(new(0.25f, 0.4f, 0.05f), 0.8f), () => Ball(0, 0, 0, new Vector3(0.07f, 0.035f, 0.19f), Spray));
    }

    /// <summary>A slab with a round bow, whose middle is at <paramref name="bow"/>.</summary>
    private void AddDeck(float y, float tall, float half, float bow, float stern, Color color)
    {
        // The box ends at the bow value and the drum, of the same half width, rounds it off. The
        // tip is thus at bow - half: -0.44 - 0.25 = -0.69 for the hull. The stern must be greater
        // than the bow.
        Box((bow + stern) / 2, y, 0, stern - bow, tall, 2 * half, color);
        using (At(bow, y, 0))
            Drum(0, half, tall, color);
    }
}
