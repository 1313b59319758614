/*
 * Builds a tall elk from body, hump and legs, with no tail, and then a jointed head that carries
 * the neck, the beard and the antlers.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A tall elk with a hump, a drooping muzzle and antlers like shovels.</summary>
internal sealed class Elk : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.1f, Crouch = 0.42f, Beats = 1.1f, HeadDip = 70 };
    public override string[] Coats => ["5F4030", "7A5238"];
    public override float Size => 0.36f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.7f, 0), new(0.2f, 0.21f, 0.42f), coat);
        Blob(new(0, 0.8f, 0.18f), new(0.16f, 0.2f, 0.22f), Sculptor.Shade(coat, -0.15f));
        // The leg colour is shaded from the coat, so it follows whichever coat is passed in.
        Legs(new(0.11f, 0.58f, 0.24f), 0.042f, Sculptor.Shade(coat, 0.3f), Dark);

        Joint(Joints.Head, new(0, 0.7f, 0.3f));
        Limb(new(0, 0.75f, 0.32f), new(0, 0.9f, 0.52f), 0.14f, 0.1f, coat);
        Limb(new(0, 0.93f, 0.54f), new(0, 0.84f, 0.78f), 0.1f, 0.085f, Sculptor.Shade(coat, 0.12f));
        Limb(new(0, 0.82f, 0.56f), new(0, 0.64f, 0.56f), 0.045f, 0.018f, Dark);
        Eyes(new(0.088f, 0.96f, 0.61f));
        Pair(side =>
        {
            Limb(new(side * 0.05f, 1, 0.52f), new(side * 0.2f, 1.06f, 0.5f), 0.028f, 0.028f, Horn);
            Blob(new(side * 0.29f, 1.08f, 0.5f), new(0.14f, 0.03f, 0.16f), Horn);
            // The three tines start at x 0.37, inside the shovel that ends at 0.43. Their roots
            // are 0.08 apart in z and their tips 0.16, which spreads them like fingers: the tips
            // lie at z 0.34, 0.5 and 0.66.
            for (int tine = -1; tine <= 1; tine++)
                Limb(new(side * 0.37f, 1.08f, 0.5f + tine * 0.08f), new(side * 0.47f, 1.22f, 0.5f + tine * 0.16f), 0.03f, 0.01f, Horn);
        });
    }
}
