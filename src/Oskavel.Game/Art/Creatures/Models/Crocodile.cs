/*
 * Builds a crocodile with its body partly below y 0, then a tail with its spikes, and last a
 * jointed head with a long snout.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A crocodile that lies low in the water.</summary>
internal sealed class Crocodile : CreatureModel
{
    /// <summary>
    /// HeadDip counts downwards, so -16 lifts the head instead; the zero for BodyDip replaces the
    /// 62 degrees of the swimming gait and keeps the body level.
    /// </summary>
    public override Gait Gait => Gait.Swimming with { Speed = 0.1f, HeadDip = -16, BodyDip = 0, RestingHeadTurn = 10 };
    public override string[] Coats => ["5F8F3E", "7C9A48"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color scales = Sculptor.Shade(coat, -0.35f);
        Blob(new(0, 0.04f, 0), new(0.18f, 0.13f, 0.36f), coat);
        for (int i = -2; i <= 2; i++)
            Pair(side => Limb(new(side * 0.055f, 0.11f, i * 0.1f), new(side * 0.06f, 0.2f, i * 0.1f - 0.02f), 0.04f, 0.008f, scales));
        // The nested pairs give four legs, at x and z of either sign. They are plain limbs without
        // leg joints, so they do not stride.
        Pair(side => Pair(end => Limb(new(side * 0.13f, 0.05f, end * 0.18f), new(side * 0.28f, 0.02f, end * 0.18f - 0.07f), 0.05f, 0.036f, coat)));
        Blob(new(0, 0.03f, 0.52f), new(0.09f, 0.035f, 0.25f), Color.Parse("E8D9A0"));
        Tail(new(0, 0.05f, -0.26f), new(0, 0.03f, -0.85f), 0.115f, 0.018f, coat);
        // Follows the tail so that the spikes move with it. Their feet drop 0.02 a step, from y
        // 0.11 to 0.05, which keeps them inside the tail as it thins.
        for (int i = 0; i < 4; i++)
            Limb(new(0, 0.11f - i * 0.02f, -0.38f - i * 0.11f), new(0, 0.2f - i * 0.025f, -0.41f - i * 0.11f), 0.034f, 0.006f, scales);

        Joint(Joints.Head, new(0, 0.06f, 0.28f));
        Blob(new(0, 0.09f, 0.38f), new(0.13f, 0.08f, 0.14f), coat);
        Blob(new(0, 0.085f, 0.58f), new(0.09f, 0.045f, 0.22f), coat);
        Pair(side => Blob(new(side * 0.065f, 0.17f, 0.39f), new(0.042f), Color.Parse("F2D24E")));
        Eyes(new(0.075f, 0.18f, 0.42f));
    }
}
