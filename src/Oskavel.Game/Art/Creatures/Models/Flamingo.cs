/*
 * Builds a flamingo from a body with folded wings, two straight legs on separate joints, and a
 * jointed head that includes the whole curved neck.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A flamingo that wades on long legs.</summary>
internal sealed class Flamingo : CreatureModel
{
    /// <summary>
    /// Starts from the defaults, not from the swimming gait, so the angles for feeding are set here
    /// in full.
    /// </summary>
    public override Gait Gait => new() { IsOnWater = true, Speed = 0.09f, Beats = 1, HeadDip = 115, BodyDip = 8, RestingHeadTurn = 160 };
    public override string[] Coats => ["FF8FA3", "FFB3B8", "FFD2CE"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color deep = Color.Parse("EE5876");
        Blob(new(0, 0.56f, 0), new(0.16f, 0.15f, 0.28f), coat, pitch: -8);
        Pair(side => Blob(new(side * 0.115f, 0.59f, -0.08f), new(0.06f, 0.1f, 0.24f), deep, pitch: -12));
        Pair(side =>
        {
            // Each leg has its own joint at the hip, chosen by side so that the two swing against
            // each other. The leg runs from y 0.46 to -0.08, so its foot ends below zero height.
            Joint(side < 0 ? Joints.Leg : Joints.OtherLeg, new(side * 0.06f, 0.46f, 0));
            Limb(new(side * 0.06f, 0.46f, 0), new(side * 0.06f, -0.08f, 0), 0.022f, 0.016f, deep);
        });

        Joint(Joints.Head, new(0, 0.56f, 0.19f));
        Limb(new(0, 0.58f, 0.2f), new(0, 0.74f, 0.31f), 0.065f, 0.04f, coat);
        // The neck bends forwards, back and forwards again, with z going 0.2, 0.31, 0.21, 0.28.
        // Each piece takes over the end point and radius of the last; keep them equal to avoid a
        // step.
        Limb(new(0, 0.74f, 0.31f), new(0, 0.97f, 0.21f), 0.04f, 0.034f, coat);
        Limb(new(0, 0.97f, 0.21f), new(0, 1.08f, 0.28f), 0.034f, 0.04f, coat);
        Blob(new(0, 1.08f, 0.31f), new(0.055f, 0.055f, 0.07f), coat);
        Limb(new(0, 1.075f, 0.36f), new(0, 1.04f, 0.43f), 0.036f, 0.03f, Cream);
        Limb(new(0, 1.04f, 0.43f), new(0, 0.95f, 0.44f), 0.03f, 0.008f, Dark);
        Eyes(new(0.04f, 1.1f, 0.33f));
    }
}
