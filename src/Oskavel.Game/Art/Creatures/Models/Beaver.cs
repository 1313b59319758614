/*
 * Builds a low body, a flat tail and a head that holds a branch, with the tail and the head each
 * listed after its own Joint call.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A swimming beaver that carries a branch.</summary>
internal sealed class Beaver : CreatureModel
{
    /// <summary>
    /// The with expression copies the shared swimming gait and leaves it unchanged; IsOnWater and
    /// the speed of 0.13 carry over.
    /// </summary>
    public override Gait Gait => Gait.Swimming with { HeadDip = 15, BodyDip = 40, RestingHeadTurn = 25 };
    public override string[] Coats => ["8B5632", "A66C40"];
    public override float Size => 0.3f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.05f, -0.02f), new(0.24f, 0.21f, 0.36f), coat);
        Joint(Joints.Tail, new(0, 0.06f, -0.32f));
        Blob(new(0, 0.08f, -0.56f), new(0.14f, 0.03f, 0.25f), Color.Parse("4C3B38"), pitch: 8);

        Joint(Joints.Head, new(0, 0.1f, 0.22f));
        Blob(new(0, 0.19f, 0.36f), new(0.16f, 0.145f, 0.17f), coat);
        Blob(new(0, 0.16f, 0.5f), new(0.095f, 0.07f, 0.07f), Color.Parse("D9B48A"));
        Blob(new(0, 0.2f, 0.56f), new(0.038f, 0.028f, 0.028f), Dark);
        Blob(new(0, 0.09f, 0.555f), new(0.035f, 0.045f, 0.014f), Cream);
        Pair(side => Blob(new(side * 0.125f, 0.31f, 0.3f), new(0.045f, 0.045f, 0.025f), Dark));
        Eyes(new(0.09f, 0.26f, 0.47f));
        // Comes after the head joint, so the branch moves with the head. Its top lies near y 0.13
        // in the middle, which sinks it into the muzzle that ends at y 0.09.
        Limb(new(-0.36f, 0.09f, 0.48f), new(0.38f, 0.12f, 0.52f), 0.026f, 0.018f, Horn);
        Blob(new(0.42f, 0.13f, 0.54f), new(0.09f, 0.025f, 0.06f), Color.Parse("6DB04C"));
    }
}
