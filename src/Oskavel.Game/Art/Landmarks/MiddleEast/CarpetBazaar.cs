/*
 * Sculpts a six-sided hall with a stall on each side and a dome on top, then two carpets that
 * circle it. The carpets are parts within an orbiting part, so each can bob while both go round.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Productions;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A domed market hall with awnings, around which carpets fly.</summary>
internal sealed class CarpetBazaar : LandmarkModel
{
    public override float Clearing => 0.76f;

    protected override void Sculpt()
    {
        Floor(0.6f, Blue, Gold);
        Drum(0, 0.26f, 0.28f, Clay, 6);
        Around(6, 0.26f, i =>
        {
            Arch(0, 0, 0, 0.12f, 0.17f, Window, White);
            using (At(0, 0, -0.11f))
            {
                Fittings.Posts(Sculptor, 0.2f, 0.16f, 0.14f);
                Fittings.Awning(Sculptor, 0.2f, 0.16f, 0.14f, Festive(i));
            }

            using (At(0, 0, -0.25f))
                Lathe(6, Festive(i + 1), (0.05f, 0), (0, 0.07f));
        });
        Drum(0.28f, 0.28f, 0.025f, Red, 6);
        Drum(0.3f, 0.15f, 0.08f, White);
        Onion(0.38f, 0.18f, Orange, Gold);
        // The carpets fly opposite each other. The division must stay in floats, giving offsets of
        // 0 and 0.5, or both would bob alike.
        Moving(0, 0.6f, 0, Motion.Orbit(Vector3.UnitY, 10, 0.15f), () => Around(2, 0.48f, i =>
            Moving(0, 0, 0, Motion.Bob(new(0, 0.06f, 0), 3, i / 2f), () => AddCarpet(i == 0 ? Violet : Red))));
    }

    private void AddCarpet(Color color)
    {
        ReadOnlySpan<float> heights = [0.06f, 0.012f, 0, 0.02f, 0.022f, 0];
        for (int i = 1; i < heights.Length; i++)
        {
            // Six heights make five strips from x = -0.175 to 0.175, with the raised end in front.
            // The gold strip is 0.022 wider on each side and shows as a border; the cloth lies
            // 0.004 higher so that the two do not coincide. The third strip is the middle one,
            // under the rider.
            AddStrip(Gold, new(i * 0.07f - 0.245f, heights[i - 1], 0), new(i * 0.07f - 0.175f, heights[i], 0), 0.11f);
            AddStrip(i == 3 ? Teal : color, new(i * 0.07f - 0.245f, heights[i - 1] + 0.004f, 0), new(i * 0.07f - 0.175f, heights[i] + 0.004f, 0), 0.088f);
        }

        Lathe(6, White, (0.042f, 0.01f), (0.022f, 0.08f));
        Ball(0, 0.095f, 0, 0.024f, Clay);
        Ball(0, 0.122f, 0, new Vector3(0.034f, 0.022f, 0.034f), Teal);

        void AddStrip(Color cloth, Vector3 start, Vector3 end, float half) =>
            Sheet(cloth, start with { Z = -half }, start with { Z = half }, end with { Z = half }, end with { Z = -half });
    }
}
