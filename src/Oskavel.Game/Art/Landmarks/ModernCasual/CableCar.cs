/*
 * Builds a mountain with a lookout, a valley station and two cabins on parallel cables between
 * them. The points valley and summit fix the cables and the cabins' path, and valley also places
 * the station, so moving one keeps cable and cabin together. The rock and the lookout have their
 * own numbers and do not follow summit.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>Two cabins that travel between a valley station and a lookout on a summit.</summary>
internal sealed class CableCar : LandmarkModel
{
    public override float Clearing => 0.95f;

    protected override void Sculpt()
    {
        Vector3 valley = new(-0.52f, 0.3f, -0.2f), summit = new(0.22f, 0.72f, 0.02f);
        Rock(0.3f, -0.12f, 0.14f, 0.42f, 0.5f, Palette.Rock, Palette.Meadow, taper: 0.7f);
        Rock(0.32f, 0.3f, 0.14f, 0.26f, 0.3f, Palette.Rock, White, taper: 0.7f);
        using (At(0.32f, 0.58f, 0.12f, size: 0.8f))
        {
            Lathe(10, White, (0.14f, 0), (0.24f, 0.04f), (0, 0.04f));
            Drum(0.04f, 0.17f, 0.17f, SkyGlass, 10);
            Lathe(10, Red, (0.22f, 0.2f), (0.22f, 0.24f), (0, 0.29f));
        }

        Box(valley.X, -0.12f, valley.Z, 0.26f, 0.16f, 0.34f, Stone);
        Glazed(valley.X - 0.04f, 0.04f, valley.Z, 0.14f, 2, 0.28f, White);
        Box(valley.X, 0.3f, valley.Z, 0.26f, 0.035f, 0.34f, Red);
        Put(PropKinds.Peak, -0.12f, -0.05f, 0.42f, 0.95f);
        Put(PropKinds.Pine, -0.52f, -0.03f, 0.22f);
        Put(PropKinds.Pine, 0.05f, -0.05f, -0.52f, 0.9f);
        Put(PropKinds.Pine, 0.42f, -0.05f, -0.38f);
        BothSides(side =>
        {
            // The cables lie 0.2 apart in z, which lets cabins of radius 0.075 pass each other.
            Vector3 aside = new(0, 0, side * 0.1f), middle = Vector3.Lerp(valley, summit, 0.47f) + aside;
            Beam(valley + aside, summit + aside, 0.007f, Iron);
            // The way is parallel to the cable, so a cabin stays on it, between 0.47 - 0.29 = 0.18
            // and 0.76 of its length. The sign of side sends one up while the other comes down.
            Moving(middle.X, middle.Y, middle.Z, Motion.Shuttle((summit - valley) * 0.29f * side, 10), () =>
            {
                Color paint = side < 0 ? Gold : Coral;
                Beam(Vector3.Zero, new(0, -0.07f, 0), 0.008f, Iron);
                // The origin is on the cable, so the cabin is built downwards with negative
                // heights.
                Lathe(6, paint, (0.075f, -0.09f), (0, -0.055f));
                Lathe(6, Window, (0.072f, -0.14f), (0.066f, -0.09f));
                Lathe(6, paint, (0, -0.2f), (0.06f, -0.2f), (0.075f, -0.14f));
            });
        });
    }
}
