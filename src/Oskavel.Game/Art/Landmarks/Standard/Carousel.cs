/*
 * Builds a merry-go-round in layers of motion: a fixed base and flag, a turning part with floor,
 * column, horses and roof, and within it a bobbing part for each horse.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A merry-go-round under a striped roof, whose horses rise and fall.</summary>
internal sealed class Carousel : LandmarkModel
{
    protected override void Sculpt()
    {
        Floor(0.58f, Stone);
        Drum(0, 0.5f, 0.03f, Teal, 16);
        Moving(0, 0.03f, 0, Motion.Spin(Vector3.UnitY, 12), () =>
        {
            Drum(0, 0.46f, 0.025f, Cream, 16);
            Striped(8, Gold, Blue, (0.08f, 0), (0.08f, 0.5f));
            Around(6, 0.37f, i =>
            {
                // The pole stays outside the bobbing part, so the horse slides along it.
                Beam(Vector3.Zero, new(0, 0.5f, 0), 0.009f, Gold);
                // The 2f matters: as an integer division, i / 2 would give horses 0 and 1 the same
                // offset, and they would rise together.
                Moving(0, 0.07f, 0, Motion.Bob(new(0, 0.035f, 0), 2, i / 2f), () =>
                {
                    // The frame enlarges horse and saddle together, which keeps the saddle in
                    // place.
                    using (At(0, 0, 0, size: 1.25f))
                    {
                        Horse(White, Festive(i));
                        Box(0.005f, 0.07f, 0, 0.045f, 0.03f, 0.046f, Festive(i));
                    }
                });
            });
            // The profile starts at the centre below, goes out to the rim and comes back to the
            // peak, so the roof can be seen from below as well.
            Striped(16, Red, White, (0, 0.5f), (0.4f, 0.47f), (0.4f, 0.53f), (0.2f, 0.62f), (0.07f, 0.73f), (0, 0.82f));
            Around(16, 0.405f, _ => Ball(0, 0.525f, 0, 0.018f, Gold));
        });
        Flag(0, 0.83f, 0, Blue);
    }
}
