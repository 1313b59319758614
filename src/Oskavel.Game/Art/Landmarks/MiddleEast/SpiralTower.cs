/*
 * Builds a stepped spiral from 64 wedges, 16 to a turn, so the ramp climbs through four turns. For
 * each wedge Sculpt turns the frame and asks OnRamp for both ends in that frame. A core, a blue
 * cone and nested spinning rings finish the top.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A tower with a ramp that winds to its top, where the golden rings of the stargazers turn.</summary>
internal sealed class SpiralTower : LandmarkModel
{
    public override float Clearing => 0.74f;

    protected override void Sculpt()
    {
        const int Steps = 64, StepsATurn = 16;
        Floor(0.58f, Teal, Gold);
        Hall(0, 0, 0, 0.74f, 0.09f, 0.74f, Sandstone, Window);
        Around(4, 0.5f, _ => Put(PropKinds.Cypress, 0, 0, 0, 0.7f), turn: 20);
        for (int i = 0; i < Steps; i++)
        {
            using (At(0, 0, 0, yaw: 360f * i / StepsATurn))
            {
                // The end lies one step further on and 22.5 degrees round, just where the next
                // turned frame has its start, so the wedges join without gaps.
                Vector3 start = OnRamp(i, 0), end = OnRamp(i + 1, MathF.Tau / StepsATurn);
                Sheet(RedRock, start, end, end with { Y = 0.09f }, start with { Y = 0.09f });
                Sheet(Sandstone, start, end, new(0, end.Y, 0), new(0, start.Y, 0));
                Beam(start, end, 0.014f, White);
                // At step 12 the arch stands at about y 0.12, above the base that ends at 0.09.
                // The first steps would sink it into that base.
                if (i % 2 == 0 && i > 10)
                {
                    // Half a step of yaw centres the arch on its wall, and 0.98 is close to the
                    // cosine of 11.25 degrees, the distance of a flat wall's middle.
                    using (At(0, 0, 0, yaw: 180f / StepsATurn))
                        Arch(0, start.Y - 0.1f, start.Z * 0.98f, 0.03f, 0.065f, Lamp);
                }
            }
        }

        Drum(0.5f, 0.085f, 0.3f, RedRock, 8);
        Lathe(8, Blue, (0.11f, 0.8f), (0.02f, 0.86f));
        Moving(0, 1.02f, 0, Motion.Spin(Vector3.UnitY, 12), () =>
        {
            Ball(0, 0, 0, 0.055f, Orange);
            Hoop(0.17f, 0.013f, Gold);
            Moving(0, 0, 0, Motion.Spin(Vector3.UnitX, 5, 0.2f), () =>
            {
                Hoop(0.13f, 0.012f, Gold, 12);
                Ball(0, 0.13f, 0, 0.028f, Teal);
            });
        });

        static Vector3 OnRamp(int step, float angle)
        {
            float radius = float.Lerp(0.37f, 0.11f, (float)step / Steps);
            return new Vector3(-MathF.Sin(angle) * radius, 0.1f + 0.66f * step / Steps, -MathF.Cos(angle) * radius);
        }
    }
}
