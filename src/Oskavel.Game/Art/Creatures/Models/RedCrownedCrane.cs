/*
 * Builds a tilted body and dark rear plumage, then a jointed leg on each side, then the neck and
 * head. The legs are single limbs that run from the body down to height zero.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A white crane with a black neck and a red crown that stalks on long legs.</summary>
internal sealed class RedCrownedCrane : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.1f, Beats = 1, HeadDip = 110, BodyDip = 10, RestingHeadTurn = 150 };
    public override string[] Coats => ["FFFFFF", "F6EEE2"];
    public override float Size => 0.34f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.62f, 0), new(0.16f, 0.16f, 0.3f), coat, pitch: -14);
        Blob(new(0, 0.56f, -0.29f), new(0.12f, 0.11f, 0.17f), Dark, pitch: -35);
        Pair(side =>
        {
            // Each leg gets its own joint at its upper end; the limb that belongs to it has to
            // follow at once, before the other side changes the joint.
            Joint(side < 0 ? Joints.Leg : Joints.OtherLeg, new(side * 0.06f, 0.5f, 0));
            Limb(new(side * 0.06f, 0.5f, 0), new(side * 0.06f, 0, 0), 0.022f, 0.016f, Dark);
        });

        Joint(Joints.Head, new(0, 0.66f, 0.2f));
        Limb(new(0, 0.67f, 0.2f), new(0, 0.86f, 0.3f), 0.08f, 0.045f, coat);
        // Starts where the pale limb ends, with nearly the same radius, so the neck changes colour
        // there without a step.
        Limb(new(0, 0.86f, 0.3f), new(0, 1.12f, 0.29f), 0.044f, 0.036f, Dark);
        Blob(new(0, 1.15f, 0.31f), new(0.055f, 0.055f, 0.075f), coat);
        // Rises to 1.221 over a head that ends at 1.205, leaving a thin red cap.
        Blob(new(0, 1.195f, 0.325f), new(0.04f, 0.026f, 0.05f), Color.Parse("E8302A"));
        Limb(new(0, 1.145f, 0.37f), new(0, 1.11f, 0.56f), 0.024f, 0.006f, Horn);
        Eyes(new(0.042f, 1.16f, 0.34f));
    }
}
