/*
 * Builds a snowman out of overlapping balls, with a nodding head, two swinging arms and a ring of
 * sledges. Sculpt fixes the body and sets up one moving part for each thing that moves. Whatever
 * is drawn inside such a part, as in AddHead, is measured from its pivot and not from the ground.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A snowman as tall as a church, who waves to the children that sledge around him.</summary>
internal sealed class GiantSnowman : LandmarkModel
{
    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.7f, Ice, Snow);
        Dome(0, 0.44f, 0.07f, Snow, 16);
        Ball(0, 0.24f, 0, new Vector3(0.3f, 0.25f, 0.3f), Snow);
        Ball(0, 0.54f, 0, 0.21f, Snow);
        // The buttons follow the curve of the belly: while y falls evenly from 0.58 to 0.35, z
        // goes out from -0.2 over -0.218 to -0.272.
        for (int i = 0; i < 3; i++)
            Ball(0, 0.58f - i * 0.115f, -0.2f - i * i * 0.018f, 0.028f, Iron);
        Striped(12, Red, Gold, (0.18f, 0.65f), (0.18f, 0.69f), (0.1f, 0.73f));
        Beam(new(0.1f, 0.68f, -0.15f), new(0.17f, 0.46f, -0.21f), 0.04f, Red);
        Moving(0, 0.7f, 0, Motion.Swing(new(0, 18, 5), 5), AddHead);
        // The swing depends on the side: 12 + 9 = 21 for side 1, which waves, and 12 - 9 = 3 for
        // side -1, which hardly stirs.
        BothSides(side => Moving(side * 0.18f, 0.57f, 0, Motion.Swing(new(0, 0, 12 + side * 9), 1.8f), () =>
        {
            Beam(Vector3.Zero, new(side * 0.24f, 0.12f, 0), 0.016f, Tar);
            Ball(side * 0.26f, 0.135f, 0, 0.048f, Red);
        }));
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 14), () => Around(4, 0.56f, i =>
        {
            Box(0, 0.01f, 0, 0.18f, 0.025f, 0.1f, Festive(i));
            Put(PropKinds.Villager, 0.02f, 0.03f, 0, 1.25f);
        }));
    }

    /// <summary>
    /// The pivot is the neck at 0.7. The head reaches 0.045 below it, into the upper body, so that
    /// no gap opens as it sways.
    /// </summary>
    private void AddHead()
    {
        Ball(0, 0.11f, 0, 0.155f, Snow);
        BothSides(side => Ball(side * 0.058f, 0.165f, -0.13f, 0.021f, Iron));
        // A lathe grows upwards, so the pitch lays the cone down and its tip points out of the
        // face.
        using (At(0, 0.115f, -0.13f, pitch: -90))
            Lathe(6, Orange, (0.03f, 0), (0, 0.17f));
        Drum(0.22f, 0.15f, 0.018f, Iron);
        Drum(0.22f, 0.095f, 0.16f, Iron);
        Drum(0.24f, 0.1f, 0.04f, Red);
    }
}
