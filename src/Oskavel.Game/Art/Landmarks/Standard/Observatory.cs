/*
 * Builds a crag with a stairway, a round base and a dome that turns on top of it. Sculpt sets the
 * frame of the building at 0.16 and places the still parts first, then two moving groups with
 * opposite turning directions. AddDome is passed as the content of the spinning group, so the
 * telescope and the lamps on the dome turn with it.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A dome on a snowy crag. It turns with its telescope, and two planets circle it.</summary>
internal sealed class Observatory : LandmarkModel
{
    protected override void Sculpt()
    {
        Rock(0, -0.12f, 0, 0.66f, 0.3f, Slate, White);
        Put(PropKinds.Pine, 0.5f, -0.03f, -0.36f, 0.9f);
        Put(PropKinds.Pine, -0.58f, -0.03f, -0.2f, 0.8f);
        // The steps share one base at -0.1 and only grow taller, from 0.1 to 0.31. The last tops
        // out at 0.21, just under the stone plinth at 0.22.
        for (int i = 0; i < 6; i++)
            Box(0, -0.1f, -0.66f + i * 0.06f, 0.14f, 0.1f + i * 0.042f, 0.06f, Cream);
        using (At(0, 0.16f, 0))
        {
            Drum(0, 0.33f, 0.06f, Stone);
            Drum(0.06f, 0.26f, 0.24f, White);
            Around(6, 0.26f, i => Arch(0, 0.09f, 0, 0.065f, 0.13f, i == 0 ? Timber : Lamp, Slate));
            Drum(0.29f, 0.3f, 0.025f, Gold);
            // 0.315 is the top of the gold ring, 0.29 + 0.025.
            Moving(0, 0.315f, 0, Motion.Spin(Vector3.UnitY, 30, 0.15f), AddDome);
            Moving(0, 0.44f, 0, Motion.Orbit(-Vector3.UnitY, 14, 0.15f), () =>
            {
                Ball(-0.5f, -0.1f, 0, 0.05f, Teal);
                using (At(0.5f, 0, 0, pitch: 70, yaw: 20))
                {
                    Ball(0, 0, 0, 0.06f, Orange);
                    Hoop(0.1f, 0.01f, Cream, 12);
                }
            });
        }
    }

    private void AddDome()
    {
        Dome(0, 0.27f, 0.27f, Blue, 16);
        // Both height and depth pairs lie about 0.269 from the centre, so the lamps sit on the
        // surface of the 0.27 dome.
        Around(9, 0, i => Ball(0, i % 2 == 0 ? 0.1f : 0.19f, i % 2 == 0 ? -0.25f : -0.19f, 0.017f, Lamp));
        using (At(0, 0.07f, 0, pitch: -48, size: 0.94f))
        {
            Box(0, 0.17f, 0, 0.15f, 0.085f, 0.22f, Iron);
            // Each profile starts at the point where the previous one ends, which keeps the tube
            // closed.
            Lathe(10, Gold, (0.045f, 0.2f), (0.05f, 0.36f), (0.064f, 0.36f), (0.068f, 0.5f));
            Lathe(10, White, (0.068f, 0.5f), (0.082f, 0.5f), (0.082f, 0.55f), (0.06f, 0.55f));
            Lathe(10, Pool, (0.06f, 0.55f), (0, 0.56f));
        }
    }
}
