/*
 * Builds the goat from ellipsoids and tapered limbs in the coat colour passed to Sculpt, with
 * fixed colours for markings and horns. Body, legs and tail come first; the Joint call then opens
 * the head, so neck, face, ears and horns follow it.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A goat with hanging ears, a beard and curved horns.</summary>
internal sealed class Goat : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.14f, Crouch = 0.24f, Beats = 2, HeadDip = 85 };
    public override string[] Coats => ["4A3C3A", "A85F36", "FFF6E8"];
    public override float Size => 0.3f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.46f, 0), new(0.18f, 0.18f, 0.33f), coat);
        // Slightly wider than the body, 0.19 against 0.18, but far shorter, so it shows as a cream
        // band round the middle.
        Blob(new(0, 0.465f, -0.02f), new(0.19f, 0.19f, 0.14f), Cream);
        Legs(new(0.095f, 0.36f, 0.2f), 0.037f, coat, Dark);
        Tail(new(0, 0.55f, -0.28f), new(0, 0.68f, -0.37f), 0.04f, 0.015f, coat);

        Joint(Joints.Head, new(0, 0.45f, 0.2f));
        Limb(new(0, 0.5f, 0.23f), new(0, 0.72f, 0.35f), 0.105f, 0.07f, coat);
        Limb(new(0, 0.77f, 0.37f), new(0, 0.7f, 0.53f), 0.09f, 0.048f, coat);
        Limb(new(0, 0.66f, 0.5f), new(0, 0.54f, 0.5f), 0.032f, 0.008f, Cream);
        Eyes(new(0.07f, 0.79f, 0.44f), Orange);
        Pair(side =>
        {
            Limb(new(side * 0.09f, 0.79f, 0.35f), new(side * 0.16f, 0.65f, 0.35f), 0.026f, 0.036f, Cream);
            // This limb and the next share the point at height 0.98 and the radius 0.024, which
            // makes the horn bend without a gap; move both together.
            Limb(new(side * 0.04f, 0.84f, 0.37f), new(side * 0.07f, 0.98f, 0.29f), 0.032f, 0.024f, Horn);
            Limb(new(side * 0.07f, 0.98f, 0.29f), new(side * 0.1f, 0.95f, 0.15f), 0.024f, 0.008f, Horn);
        });
    }
}
