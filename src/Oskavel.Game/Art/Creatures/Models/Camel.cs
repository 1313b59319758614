/*
 * Builds a camel whose blanket is made of plain blobs around the body, followed by legs and tail,
 * and then a jointed neck and head.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A camel with a woven blanket over its hump.</summary>
internal sealed class Camel : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.11f, Crouch = 0.42f, Beats = 1.1f, HeadDip = 75 };
    public override string[] Coats => ["C4844A", "AE6F40", "D9A66A"];
    public override float Size => 0.36f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.68f, 0), new(0.19f, 0.18f, 0.38f), coat);
        // The outermost surface is the one that shows. This layer is 0.215 wide against the body's
        // 0.19, so it covers the flanks; the next one rises above it to y 0.96, and the hump pokes
        // through to y 1.04. A change to one size can hide a neighbour.
        Blob(new(0, 0.73f, -0.02f), new(0.215f, 0.17f, 0.21f), Color.Parse("1F9AA0"));
        Blob(new(0, 0.79f, -0.02f), new(0.19f, 0.17f, 0.18f), Color.Parse("D8402F"));
        Blob(new(0, 0.92f, -0.02f), new(0.11f, 0.12f, 0.12f), coat);
        Legs(new(0.1f, 0.6f, 0.23f), 0.042f, coat, Sculptor.Shade(coat, -0.3f));
        Tail(new(0, 0.73f, -0.36f), new(0, 0.48f, -0.43f), 0.015f, 0.028f, Sculptor.Shade(coat, -0.4f));

        Joint(Joints.Head, new(0, 0.66f, 0.27f));
        Limb(new(0, 0.68f, 0.3f), new(0, 0.68f, 0.51f), 0.11f, 0.072f, coat);
        // Begins at the end point and radius of the limb before it, which makes the bend of the
        // neck seamless.
        Limb(new(0, 0.68f, 0.51f), new(0, 1, 0.6f), 0.072f, 0.056f, coat);
        Limb(new(0, 1.04f, 0.6f), new(0, 1.01f, 0.77f), 0.078f, 0.055f, coat);
        Pair(side => Limb(new(side * 0.06f, 1.08f, 0.57f), new(side * 0.1f, 1.14f, 0.55f), 0.024f, 0.01f, coat));
        Eyes(new(0.06f, 1.07f, 0.66f));
    }
}
