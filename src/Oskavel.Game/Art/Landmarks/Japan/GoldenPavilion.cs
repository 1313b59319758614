/*
 * Sculpts a pavilion as a stack on a rock, where each level's height is written out as a number.
 * The chain runs from the deck at 0.08 through the floors at 0.3 and 0.65 to the roof's tip at
 * 1.04, where the phoenix turns. Changing one storey means shifting everything above it.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A pavilion of gold on a rock in the lake, with a turning phoenix on its roof.</summary>
internal sealed class GoldenPavilion : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Rock(0, -0.02f, 0.04f, 0.52f, 0.08f, Slate, Lawn, 0.95f);
        Box(0, 0.05f, 0, 0.8f, 0.03f, 0.64f, Timber);
        Screens(0, 0.08f, 0, 0.62f, 0.2f, 0.46f, Timber, White);
        Box(0, 0.28f, 0, 0.76f, 0.022f, 0.6f, Gold);
        // Two nested calls give four corner posts, which reach from the deck to 0.37, just past
        // the rails at 0.35.
        BothSides(side =>
        {
            Box(0, 0.35f, side * 0.29f, 0.76f, 0.012f, 0.012f, Gold);
            Box(side * 0.37f, 0.35f, 0, 0.012f, 0.012f, 0.6f, Gold);
            BothSides(end => Box(side * 0.37f, 0.08f, end * 0.29f, 0.02f, 0.29f, 0.02f, Gold));
        });
        Screens(0, 0.3f, 0, 0.6f, 0.26f, 0.44f, Gold, Lamp);
        // Starts 0.02 below the top of the walls (0.3 + 0.26 = 0.56), so no gap shows under the
        // roof. The upper roof does the same.
        Eaves(0, 0.54f, 0, 0.88f, 0.17f, 0.72f, Shade(Timber, -0.15f), Gold);
        Box(0, 0.63f, 0, 0.46f, 0.02f, 0.46f, Gold);
        Hall(0, 0.65f, 0, 0.34f, 0.21f, 0.34f, Gold, Lamp);
        Eaves(0, 0.84f, 0, 0.6f, 0.2f, 0.6f, Shade(Timber, -0.15f), Gold);
        Moving(0, 1.04f, 0, Motion.Spin(Vector3.UnitY, 9), () =>
        {
            Line(0.014f, Gold, Vector3.Zero, new(0, 0.07f, 0), new(-0.04f, 0.09f, 0), new(-0.045f, 0.15f, 0), new(-0.08f, 0.14f, 0));
            Sheet(Gold, new(0, 0.06f, 0), new(0.07f, 0.19f, 0), new(0.12f, 0.11f, 0));
            BothSides(side => Sheet(Lamp, new(-0.03f, 0.08f, 0), new(0, 0.17f, side * 0.12f), new(0.03f, 0.07f, 0)));
        });
        BothSides(side => Put(side < 0 ? PropKinds.CloudPine : PropKinds.Maple, side * 0.36f, 0.04f, 0.4f, 1.4f));
        KoiRound(0, 0.005f, 0, 0.72f, 8);
    }
}
