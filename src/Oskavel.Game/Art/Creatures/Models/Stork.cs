/*
 * Stretches the stork along z at about height 0.5, from bill tip at 0.8 to feet at -0.66. Without
 * a Joint call, neck and legs are plain limbs in their flying pose.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A stork in flight, with its neck and legs stretched out.</summary>
internal sealed class Stork : CreatureModel
{
    public override Gait Gait => Gait.Flying with { Beats = 1.2f };
    public override string[] Coats => ["FFFFFF"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color red = Color.Parse("E5503A");
        Blob(new(0, 0.5f, 0), new(0.11f, 0.1f, 0.28f), coat);
        Blob(new(0, 0.51f, -0.3f), new(0.1f, 0.025f, 0.13f), coat);
        Limb(new(0, 0.5f, 0.2f), new(0, 0.53f, 0.5f), 0.06f, 0.036f, coat);
        Blob(new(0, 0.54f, 0.53f), new(0.052f, 0.052f, 0.07f), coat);
        Limb(new(0, 0.535f, 0.58f), new(0, 0.5f, 0.8f), 0.026f, 0.006f, red);
        Eyes(new(0.036f, 0.56f, 0.55f));
        // The legs drop only 0.02 over their length and end 0.23 behind the tail, so they trail
        // almost level.
        Pair(side => Limb(new(side * 0.04f, 0.44f, -0.15f), new(side * 0.035f, 0.42f, -0.66f), 0.016f, 0.013f, red));
        Wings(0.53f, 0.8f, 0.15f, 0, coat, Dark);
    }
}
