/*
 * Builds the body, raised wings and tail, then the neck and head after the Joint call. Size is
 * left to the base class.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A swan with raised wings and a curved neck.</summary>
internal sealed class Swan : CreatureModel
{
    public override Gait Gait => Gait.Swimming with { Speed = 0.11f, HeadDip = 85, BodyDip = 20 };
    public override string[] Coats => ["FFFFFF", "F6F1EA"];

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.09f, 0), new(0.23f, 0.18f, 0.4f), coat);
        // The positive pitch lifts the rear of each wing.
        Pair(side => Blob(new(side * 0.16f, 0.24f, -0.09f), new(0.09f, 0.15f, 0.31f), coat, pitch: 20));
        Tail(new(0, 0.14f, -0.3f), new(0, 0.3f, -0.5f), 0.1f, 0.015f, coat);

        Joint(Joints.Head, new(0, 0.14f, 0.27f));
        // Three limbs form the curve, with z going from 0.28 to 0.34, back to 0.27 and out to
        // 0.33. Each starts at the point and radius where the last ended, so change the shared
        // values together.
        Limb(new(0, 0.14f, 0.28f), new(0, 0.36f, 0.34f), 0.085f, 0.055f, coat);
        Limb(new(0, 0.36f, 0.34f), new(0, 0.58f, 0.27f), 0.055f, 0.046f, coat);
        Limb(new(0, 0.58f, 0.27f), new(0, 0.7f, 0.33f), 0.046f, 0.05f, coat);
        Blob(new(0, 0.7f, 0.37f), new(0.065f, 0.065f, 0.09f), coat, pitch: 20);
        Blob(new(0, 0.685f, 0.44f), new(0.04f), Dark);
        Limb(new(0, 0.67f, 0.45f), new(0, 0.61f, 0.56f), 0.036f, 0.018f, Orange);
    }
}
