/*
 * Builds a stone arch from overlapping beams over a pool, with rocks and cacti around it, a nest
 * on the crown and an eagle above. The local function OnArch gives the points of the curve, and
 * the loop joins them into stones. AddEagle draws the bird around its own origin, and the orbiting
 * group moves it out and around.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>A natural arch of banded red rock over a spring, with an eagle that circles above its nest.</summary>
internal sealed class EagleArch : LandmarkModel
{
    public override float Clearing => 0.74f;

    protected override void Sculpt()
    {
        const int Stones = 11;
        Floor(0.62f, Clay, sides: 11);
        Drum(0, 0.27f, 0.004f, Lawn, 9);
        Drum(0, 0.21f, 0.008f, Pool, 9);
        for (int i = 0; i < Stones; i++)
        {
            // Stone 5 is the middle of 11 and the thinnest at 0.1, while the two end stones reach
            // 0.175. The 5 must follow Stones if that changes.
            float thick = 0.1f + 0.003f * (i - 5) * (i - 5);
            // Each stone reaches 0.2 past both of its ends, so neighbours overlap and the bends
            // show no gaps. The first and last dip below the ground for the same reason.
            Beam(OnArch(i - 0.2f), OnArch(i + 1.2f), thick, Color.Lerp(RedRock, Sandstone, i % 3 * 0.27f), 7);
        }

        BothSides(side =>
        {
            Rock(side * 0.44f, -0.04f, 0, 0.25f, 0.16f, RedRock);
            Put(PropKinds.Saguaro, side * 0.2f, 0, side * 0.44f, 1.2f);
            using (At(-side * 0.24f, 0, side * 0.42f))
            {
                Rock(0, 0, 0, 0.08f, 0.2f, RedRock, taper: 0.45f);
                Ball(0, 0.24f, 0, new Vector3(0.075f, 0.05f, 0.065f), Sandstone);
            }
        });
        // The curve peaks at 0.66 and the top stone is 0.1 thick, so the nest at 0.74 settles into
        // the rock.
        using (At(0, 0.74f, 0))
        {
            Lathe(8, Timber, (0.06f, 0), (0.11f, 0.06f), (0.08f, 0.06f), (0, 0.03f));
            Around(3, 0.03f, _ => Ball(0, 0.065f, 0, 0.028f, White));
        }

        Moving(0, 0.9f, 0, Motion.Orbit(Vector3.UnitY, 11, 0.85f), () =>
        {
            using (At(0, 0, -0.26f, pitch: -24, size: 0.85f))
                AddEagle();
        });

        // Stone 0 is the right foot at x 0.44, 5.5 the peak and 11 the left foot. Fractions and
        // values outside that range are valid.
        static Vector3 OnArch(float stone)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * stone / Stones);
            return new Vector3(cos * 0.44f, sin * 0.66f, 0);
        }
    }

    private void AddEagle()
    {
        Color feathers = Shade(Timber, -0.25f);
        Ball(0, 0, 0, new Vector3(0.08f, 0.032f, 0.036f), feathers);
        Ball(-0.085f, 0.012f, 0, 0.032f, White);
        Ball(-0.122f, 0.006f, 0, new Vector3(0.022f, 0.012f, 0.012f), Gold);
        Sheet(White, new(0.04f, 0.01f, 0), new(0.15f, 0.01f, -0.045f), new(0.15f, 0.01f, 0.045f));
        // The wing's inner edge lies on the swing axis, and the sign of side makes the two wings
        // beat as mirror images.
        BothSides(side => Moving(0, 0.01f, 0, Motion.Swing(new(side * 16, 0, 0), 1.6f), () => Sheet(
            feathers, new(0.04f, 0, 0), new(-0.045f, 0, 0), new(-0.07f, 0.02f, side * 0.13f),
            new(-0.01f, 0.04f, side * 0.27f), new(0.05f, 0.03f, side * 0.19f))));
    }
}
