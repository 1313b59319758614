/*
 * Builds a fox from ellipsoid blobs and tapered limbs in the order body, legs, tail, head, with a
 * Joint call before the shapes that turn about its pivot.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A small round fox in its winter coat, with a tail as large as its body.</summary>
internal sealed class ArcticFox : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.2f, Crouch = 0.14f, Beats = 2.8f, HeadDip = 50, RestingHeadTurn = 80 };
    public override string[] Coats => ["FFFFFF", "C3CEDF"];

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.34f, 0), new(0.18f, 0.18f, 0.3f), coat);
        Legs(new(0.09f, 0.24f, 0.16f), 0.042f, coat, Sculptor.Shade(coat, -0.4f));
        Joint(Joints.Tail, new(0, 0.38f, -0.25f));
        // The front of the tail reaches to about z -0.24, inside the body that ends at z -0.3, so
        // no gap opens as it swings about its joint.
        Blob(new(0, 0.48f, -0.5f), new(0.13f, 0.13f, 0.28f), coat, pitch: 25);

        Joint(Joints.Head, new(0, 0.38f, 0.2f));
        Blob(new(0, 0.52f, 0.32f), new(0.18f, 0.15f, 0.15f), coat);
        Limb(new(0, 0.5f, 0.41f), new(0, 0.47f, 0.54f), 0.07f, 0.028f, coat);
        Blob(new(0, 0.48f, 0.57f), new(0.03f), Dark);
        Pair(side => Limb(new(side * 0.1f, 0.62f, 0.3f), new(side * 0.14f, 0.74f, 0.3f), 0.06f, 0.014f, Sculptor.Shade(coat, -0.2f)));
        Eyes(new(0.075f, 0.57f, 0.44f));
    }
}
