/*
 * Builds a cow on a body of fixed cream colour, so the coat tints only the patches, the tail and
 * parts of the head. The legs and tail come before the head joint, and the shapes after it turn
 * with the head.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A spotted cow with a bell.</summary>
internal sealed class Cow : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.09f, Crouch = 0.26f, Beats = 1.2f };
    public override string[] Coats => ["40383C", "9A5632"];
    public override float Size => 0.34f;

    protected override void Sculpt(Color coat)
    {
        Color pink = Color.Parse("F2B3A8");
        Blob(new(0, 0.56f, 0), new(0.24f, 0.24f, 0.46f), Cream);
        // A patch is a blob sunk into the body and shows only where it sticks out: here it reaches
        // x 0.27, past the flank at 0.24. A smaller or more central one would vanish.
        Blob(new(0.09f, 0.64f, 0.13f), new(0.18f, 0.17f, 0.17f), coat);
        Blob(new(-0.08f, 0.63f, -0.17f), new(0.185f, 0.18f, 0.19f), coat);
        Blob(new(0.11f, 0.56f, -0.24f), new(0.13f), coat);
        Blob(new(0, 0.33f, -0.12f), new(0.09f, 0.07f, 0.1f), pink);
        Legs(new(0.13f, 0.42f, 0.27f), 0.052f, Cream, Dark);
        Tail(new(0, 0.68f, -0.42f), new(0, 0.34f, -0.51f), 0.015f, 0.032f, coat);

        Joint(Joints.Head, new(0, 0.56f, 0.3f));
        Limb(new(0, 0.6f, 0.32f), new(0, 0.69f, 0.5f), 0.15f, 0.11f, coat);
        Blob(new(0, 0.71f, 0.58f), new(0.125f, 0.125f, 0.16f), coat, pitch: 20);
        Blob(new(0, 0.64f, 0.71f), new(0.1f, 0.08f, 0.075f), pink);
        // The bell hangs from the neck but is listed under the head joint, so it swings along when
        // the cow grazes.
        Blob(new(0, 0.48f, 0.48f), new(0.045f), Color.Parse("F2C14E"));
        Pair(side => Limb(new(side * 0.08f, 0.8f, 0.54f), new(side * 0.16f, 0.91f, 0.56f), 0.03f, 0.008f, Horn));
        Pair(side => Blob(new(side * 0.17f, 0.75f, 0.51f), new(0.07f, 0.035f, 0.03f), Cream));
        Eyes(new(0.1f, 0.75f, 0.65f), Cream);
    }
}
