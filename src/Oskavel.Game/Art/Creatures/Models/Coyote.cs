/*
 * Builds a coyote from a body with a shaded back and a pale chest, then legs, a tail in two
 * pieces, and a jointed head with its neck.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A coyote with tall ears and a bushy tail. It sniffs the ground.</summary>
internal sealed class Coyote : CreatureModel
{
    /// <summary>
    /// A turn of 62 degrees about the head joint brings the nose from y 0.62 down to about 0.13,
    /// close to the ground.
    /// </summary>
    public override Gait Gait => new() { Speed = 0.18f, Crouch = 0.24f, Beats = 2.3f, HeadDip = 62 };
    public override string[] Coats => ["9A7B62", "B5764A"];
    public override float Size => 0.3f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.44f, 0), new(0.14f, 0.15f, 0.35f), coat);
        // Narrower than the body but higher, with its top at y 0.61 against 0.59, so it shows only
        // as a stripe along the back.
        Blob(new(0, 0.52f, -0.04f), new(0.11f, 0.09f, 0.27f), Sculptor.Shade(coat, -0.35f));
        Blob(new(0, 0.43f, 0.24f), new(0.115f, 0.14f, 0.13f), Cream);
        Legs(new(0.08f, 0.36f, 0.21f), 0.034f, coat, Cream);
        Tail(new(0, 0.5f, -0.3f), new(0, 0.38f, -0.56f), 0.04f, 0.085f, coat);
        // Listed straight after the tail so that the dark tip stays with it.
        Limb(new(0, 0.38f, -0.58f), new(0, 0.32f, -0.7f), 0.07f, 0.015f, Dark);

        Joint(Joints.Head, new(0, 0.44f, 0.22f));
        Limb(new(0, 0.48f, 0.25f), new(0, 0.62f, 0.38f), 0.11f, 0.09f, coat);
        Blob(new(0, 0.66f, 0.41f), new(0.125f, 0.11f, 0.12f), coat);
        Limb(new(0, 0.63f, 0.48f), new(0, 0.61f, 0.64f), 0.065f, 0.03f, Cream);
        Blob(new(0, 0.62f, 0.67f), new(0.027f), Dark);
        Pair(side => Limb(new(side * 0.07f, 0.73f, 0.38f), new(side * 0.11f, 0.9f, 0.37f), 0.052f, 0.006f, coat));
        Eyes(new(0.065f, 0.7f, 0.5f));
    }
}
