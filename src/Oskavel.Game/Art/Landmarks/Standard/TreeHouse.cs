/*
 * Builds an oak from the ground up, then the platform with its two houses, and last the bough with
 * a swing and a ring of toadstools. Sculpt does it in one pass without helpers. The platform top
 * at 0.28 is the level that the railing and both houses stand on, so those heights move together.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A huge oak in autumn colours, with a house around its trunk and a swing on a bough.</summary>
internal sealed class TreeHouse : LandmarkModel
{
    protected override void Sculpt()
    {
        Lathe(8, Timber, (0.2f, -0.03f), (0.11f, 0.08f), (0.085f, 0.3f), (0.075f, 0.75f));
        Around(5, 0.08f, _ => Beam(new(0, 0.06f, 0), new(0, -0.03f, -0.2f), 0.035f, Timber, 5), turn: 36);
        Around(5, 0, i =>
        {
            Beam(new(0, 0.52f, 0), new(0, 0.72f, -0.2f), 0.03f, Timber, 5);
            // Five crowns alternate in height and colour, and as five is odd, the last and the
            // first are alike.
            Ball(0, 0.78f + i % 2 * 0.04f, -0.2f, new Vector3(0.17f, 0.13f, 0.17f), i % 2 == 0 ? Orange : Shade(Gold, -0.04f));
        }, turn: 36);
        Ball(0, 0.88f, 0, new Vector3(0.19f, 0.14f, 0.19f), Color.Lerp(Orange, Red, 0.4f));

        Lathe(8, Plank, (0.08f, 0.2f), (0.35f, 0.26f), (0.35f, 0.28f), (0, 0.28f));
        Railing(0.28f, 0.34f, Cream, 8);
        using (At(0, 0.28f, -0.18f, yaw: 90))
            House(0, 0, 0, 0.22f, 0.14f, 0.22f, Cream, Teal);
        House(0.05f, 0.28f, 0.19f, 0.22f, 0.12f, 0.16f, Cream, Red);
        BothSides(side => Beam(new(0.5f, -0.02f, -0.1f + side * 0.04f), new(0.34f, 0.3f, -0.1f + side * 0.04f), 0.01f, Cream));
        // The rungs follow the rails, which go in by 0.16 while they rise 0.32. Each rung
        // therefore moves 0.03 inward for 0.06 of height.
        for (int i = 1; i < 5; i++)
            Box(0.5f - i * 0.03f, i * 0.06f - 0.025f, -0.1f, 0.014f, 0.012f, 0.08f, Cream);

        Line(0.024f, Timber, new(0, 0.48f, 0), new(-0.3f, 0.58f, -0.08f), new(-0.58f, 0.58f, -0.1f));
        Ball(-0.55f, 0.63f, -0.1f, new Vector3(0.1f, 0.07f, 0.1f), Orange);
        // The group's origin lies on the bough and the ropes hang below it, so the swing turns
        // about its upper end.
        Moving(-0.48f, 0.58f, -0.1f, Motion.Swing(new(28, 0, 0), 2.4f), () =>
        {
            BothSides(side => Beam(new(side * 0.05f, 0, 0), new(side * 0.05f, -0.47f, 0), 0.006f, White));
            Box(0, -0.48f, 0, 0.13f, 0.018f, 0.06f, Red);
        });
        Around(7, 0.4f, i =>
        {
            Drum(-0.025f, 0.012f, 0.045f, White, 5);
            // The cap starts at 0.02, where the stem from -0.025 ends, and its radius cycles
            // through 0.028, 0.036 and 0.044.
            Dome(0.02f, 0.028f + i % 3 * 0.008f, 0.03f, Red, 6);
        }, turn: 10);
    }
}
