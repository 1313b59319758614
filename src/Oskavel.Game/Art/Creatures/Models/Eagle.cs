/*
 * Builds an eagle whose head, tail and feet are part of the rigid body, and adds the wings after
 * them.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A soaring eagle with a white head and tail.</summary>
internal sealed class Eagle : CreatureModel
{
    /// <summary>
    /// Only the beat differs from the shared flying gait; altitude 0.9, speed 0.25 and circle 1.5
    /// carry over.
    /// </summary>
    public override Gait Gait => Gait.Flying with { Beats = 1.3f };
    public override string[] Coats => ["6E472E"];
    public override float Size => 0.34f;

    protected override void Sculpt(Color coat)
    {
        Color beak = Color.Parse("F7C531");
        Blob(new(0, 0.5f, 0), new(0.13f, 0.12f, 0.3f), coat);
        Blob(new(0, 0.53f, 0.3f), new(0.095f, 0.095f, 0.14f), Cream);
        Limb(new(0, 0.53f, 0.41f), new(0, 0.48f, 0.51f), 0.042f, 0.008f, beak);
        Eyes(new(0.066f, 0.565f, 0.37f));
        // Pair passes -1 and 1, so the yaw is 16 and -16 degrees, and the two feathers mirror each
        // other.
        Pair(side => Blob(new(side * 0.06f, 0.5f, -0.38f), new(0.085f, 0.022f, 0.18f), Cream, yaw: side * -16));
        Pair(side => Limb(new(side * 0.05f, 0.4f, -0.08f), new(side * 0.05f, 0.38f, -0.22f), 0.03f, 0.022f, beak));
        Wings(0.53f, 0.85f, 0.18f, 0, coat, Sculptor.Shade(coat, -0.4f));
    }
}
