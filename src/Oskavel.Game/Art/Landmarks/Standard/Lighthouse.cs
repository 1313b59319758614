/*
 * Builds a tapering tower on a rock, with a cottage, plants and a ring of smaller rocks around it.
 * The tower is stacked bottom to top inside one local frame, where each part starts at or near the
 * height at which the last one ended. The sweeping beams belong to that frame, while the boat is
 * added after it closes and so circles the centre of the model.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Standard;

/// <summary>A striped lighthouse on a rock. Its beams sweep the water, and a boat sails around it.</summary>
internal sealed class Lighthouse : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        const int Bands = 5;
        Rock(0, -0.02f, 0, 0.47f, 0.17f, Slate, Lawn, taper: 0.92f);
        Around(5, 0.43f, i => Rock(0, -0.02f, 0, 0.1f, 0.07f + i % 3 * 0.03f, Slate), turn: 20);
        using (At(0.2f, 0.14f, -0.14f, yaw: 30))
            House(0, 0, 0, 0.26f, 0.13f, 0.18f, White, Blue);
        Put(PropKinds.Pine, 0.2f, 0.14f, 0.22f, 0.8f);
        Put(PropKinds.Bush, -0.18f, 0.14f, -0.24f);

        using (At(-0.06f, 0.14f, 0.04f))
        {
            Drum(0, 0.19f, 0.06f, Stone);
            // Bands join because radius and height step by just what one band spans: band 0 runs
            // from 0.16 to 0.148 wide and band 1 starts at 0.148. Band 4 ends 0.1 wide at 0.71,
            // inside the gallery that starts at 0.68.
            for (int i = 0; i < Bands; i++)
                Lathe(12, i % 2 == 0 ? Red : White, (0.16f - i * 0.012f, 0.06f + i * 0.13f), (0.148f - i * 0.012f, 0.19f + i * 0.13f));
            Around(3, 0.148f, _ => Arch(0, 0, 0, 0.035f, 0.07f, Window), y: 0.22f);
            Around(3, 0.124f, _ => Arch(0, 0, 0, 0.03f, 0.07f, Window), y: 0.48f, turn: 60);
            Lathe(12, White, (0.1f, 0.68f), (0.16f, 0.72f), (0.16f, 0.735f), (0, 0.735f));
            Railing(0.735f, 0.15f, Iron);
            Drum(0.735f, 0.075f, 0.15f, Lamp, 6);
            Around(6, 0.088f, _ => Box(0, 0, 0, 0.012f, 0.15f, 0.012f, Iron), y: 0.735f, turn: 30);
            Lathe(12, Red, (0.11f, 0.885f), (0.07f, 0.95f), (0, 0.99f));
            Ball(0, 1, 0, 0.022f, Gold);
            Moving(0, 0.82f, 0, Motion.Spin(Vector3.UnitY, 7), () => BothSides(side => Ray(new(0.8f * side, -0.04f, 0), 0.15f)));
        }

        // The boat stands 0.63 off the axis, so the turn carries it round, against the lamp's
        // direction.
        Moving(0, 0, 0, Motion.Orbit(-Vector3.UnitY, 26), () => Put(PropKinds.Boat, 0, 0.01f, -0.63f, 1.5f));
    }
}
