/*
 * Builds a stag with a spotted back, then legs and tail, and last a jointed head whose shapes
 * include the neck and both antlers.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A slender stag with branching antlers.</summary>
internal sealed class Deer : CreatureModel
{
    /// <summary>
    /// The neck stands upright, so the head needs a wide turn: 100 degrees about its joint bring
    /// the nose from y 0.93 to about 0.15, where 70 would stop near 0.34.
    /// </summary>
    public override Gait Gait => new() { Speed = 0.15f, Crouch = 0.36f, HeadDip = 100 };
    public override string[] Coats => ["C9783C", "DC9552"];
    public override float Size => 0.34f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.6f, 0), new(0.16f, 0.17f, 0.37f), coat);
        Blob(new(0, 0.6f, -0.28f), new(0.115f), Cream);
        // Two nested pairs place four spots, at x 0.075 and z 0.1 of either sign.
        Pair(side => Pair(end => Blob(new(side * 0.075f, 0.745f, end * 0.1f), new(0.028f, 0.015f, 0.028f), Cream)));
        Legs(new(0.085f, 0.52f, 0.22f), 0.034f, coat, Dark);
        Tail(new(0, 0.68f, -0.33f), new(0, 0.76f, -0.43f), 0.04f, 0.02f, Cream);

        Joint(Joints.Head, new(0, 0.58f, 0.24f));
        Limb(new(0, 0.62f, 0.26f), new(0, 0.92f, 0.4f), 0.105f, 0.065f, coat);
        Limb(new(0, 0.97f, 0.41f), new(0, 0.92f, 0.59f), 0.09f, 0.04f, coat);
        Blob(new(0, 0.925f, 0.62f), new(0.028f), Dark);
        Eyes(new(0.068f, 0.99f, 0.48f));
        Pair(side =>
        {
            Limb(new(side * 0.07f, 1, 0.38f), new(side * 0.18f, 1.06f, 0.35f), 0.035f, 0.012f, coat);
            Limb(new(side * 0.04f, 1.03f, 0.41f), new(side * 0.18f, 1.32f, 0.33f), 0.022f, 0.012f, Horn);
            // This branch and the next start on the main beam, at about 0.3 and 0.65 of its
            // length. If the beam moves, move them too, or they will float.
            Limb(new(side * 0.08f, 1.12f, 0.39f), new(side * 0.09f, 1.23f, 0.51f), 0.017f, 0.009f, Horn);
            Limb(new(side * 0.13f, 1.21f, 0.36f), new(side * 0.27f, 1.27f, 0.39f), 0.017f, 0.009f, Horn);
        });
    }
}
