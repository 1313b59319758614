/*
 * Sculpts a gate standing in water, with four smaller posts bracing it, nine lanterns circling it
 * and koi in the middle.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A great red gate that stands in the sea, with lanterns drifting around it.</summary>
internal sealed class FloatingGate : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Torii(0, 0, 0, 0.98f);
        // Nested sides give the four corners. The posts lean inwards, from z 0.24 to 0.22, and the
        // rails use end for their height instead: 0.17 and 0.31 on either side.
        BothSides(side => BothSides(end =>
        {
            Beam(new(side * 0.345f, -0.02f, end * 0.24f), new(side * 0.345f, 0.42f, end * 0.22f), 0.038f, Vermilion, 8);
            Eaves(side * 0.345f, 0.42f, end * 0.22f, 0.14f, 0.06f, 0.14f, Iron, Gold);
            Box(side * 0.345f, 0.24f + end * 0.07f, 0, 0.03f, 0.04f, 0.56f, Vermilion);
            Ball(side * 0.345f, 0, end * 0.24f, new Vector3(0.08f, 0.012f, 0.08f), Spray);
        }));
        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 45), () => Around(9, 0.68f, i =>
        {
            Box(0, 0, i % 2 * 0.06f, 0.1f, 0.018f, 0.1f, Timber);
            Box(0, 0.018f, i % 2 * 0.06f, 0.07f, 0.085f, 0.07f, i % 3 == 0 ? Orange : Lamp);
        }));
        KoiRound(0, 0.005f, 0, 0.2f, 3);
    }
}
