/*
 * Builds an ibis whose neck, head and tail are part of the rigid body, with no joints of their
 * own; the wings are added last.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>An ibis in flight, with wings of the colour of dawn.</summary>
internal sealed class CrestedIbis : CreatureModel
{
    /// <summary>
    /// Altitude, speed and circle come from the shared flying gait, which the copy leaves
    /// unchanged.
    /// </summary>
    public override Gait Gait => Gait.Flying with { Beats = 1.4f };
    public override string[] Coats => ["FFF3EE"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color red = Color.Parse("E5402F"), dawn = Color.Parse("FF9E86");
        Blob(new(0, 0.5f, 0), new(0.12f, 0.11f, 0.28f), coat);
        Blob(new(0, 0.51f, -0.33f), new(0.14f, 0.025f, 0.16f), dawn);
        Limb(new(0, 0.5f, 0.2f), new(0, 0.55f, 0.42f), 0.07f, 0.045f, coat);
        Blob(new(0, 0.56f, 0.47f), new(0.056f, 0.056f, 0.075f), red);
        Limb(new(0, 0.555f, 0.53f), new(0, 0.53f, 0.68f), 0.024f, 0.016f, Dark);
        Limb(new(0, 0.53f, 0.68f), new(0, 0.45f, 0.78f), 0.016f, 0.007f, Dark);
        // Fans three crest feathers from one root at the back of the head, with tips at x -0.05, 0
        // and 0.05.
        for (int i = -1; i <= 1; i++)
            Limb(new(0, 0.6f, 0.43f), new(i * 0.05f, 0.69f, 0.27f), 0.024f, 0.008f, coat);
        Eyes(new(0.04f, 0.58f, 0.49f));
        Wings(0.53f, 0.72f, 0.18f, 8, coat, dawn);
    }
}
