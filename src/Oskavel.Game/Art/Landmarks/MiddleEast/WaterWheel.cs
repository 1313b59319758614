/*
 * Builds an arcaded wall with a water channel on top and a turning wheel in front of it, standing
 * in a round pool. The wall is centred on z 0.14 and the wheel on z -0.06, and their sizes are
 * matched so that the wheel clears the wall while its axle reaches it.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A tall wheel that lifts water to an aqueduct, from which it falls back into its pool.</summary>
internal sealed class WaterWheel : LandmarkModel
{
    public override float Clearing => 0.78f;

    protected override void Sculpt()
    {
        Floor(0.62f, Lawn);
        Lathe(16, Sandstone, (0.52f, 0), (0.52f, 0.05f), (0.47f, 0.05f), (0.47f, 0));
        Drum(0, 0.48f, 0.03f, Pool, 16);
        Box(0, 0, 0.14f, 0.86f, 0.56f, 0.12f, White);
        Box(0, 0.56f, 0.14f, 0.9f, 0.04f, 0.16f, Clay);
        Box(0, 0.6f, 0.14f, 0.9f, 0.004f, 0.1f, Pool);
        BothSides(side =>
        {
            // Sides -1 and 1 give yaws of 0 and 180, so the three arches appear on both faces of
            // the wall.
            using (At(0, 0, 0.14f, yaw: 90 + 90 * side))
            {
                for (int i = -1; i <= 1; i++)
                    Arch(i * 0.27f, 0.03f, -0.06f, 0.15f, 0.42f, Sandstone);
            }

            // The yaw of 90 degrees either way points local -z along the wall, and 0.45 is half
            // the channel's length.
            using (At(0, 0, 0.14f, yaw: 90 * side))
                Cascade(new(0, 0.6f, -0.45f), new(0, 0.03f, -0.52f), 0.1f);
            Put(PropKinds.Palm, side * 0.3f, 0, 0.47f, 1.3f);
        });
        // Buckets sit 0.41 from a hub at 0.44, so the lowest is centred at 0.03, the height of the
        // pool's surface, and dips in.
        Moving(0, 0.44f, -0.06f, Motion.Spin(Vector3.UnitZ, 14), () =>
        {
            Beam(new(0, 0, -0.08f), new(0, 0, 0.14f), 0.045f, Gold, 8);
            BothSides(side =>
            {
                using (At(0, 0, side * 0.045f))
                {
                    Hoop(0.38f, 0.018f, Timber);
                }
            });
            Spokes(8, _ => Beam(Vector3.Zero, new(0, 0.38f, 0), 0.018f, Timber));
            Spokes(16, i => Ball(0, 0.41f, 0, new Vector3(0.045f, 0.036f, 0.05f), i % 2 == 0 ? Blue : Teal));
        });
    }
}
