/*
 * Sets a low, broad body with folded wings on the water, then opens the head joint for neck,
 * crest, bill and pouch. The bill and pouch are separate shapes that must be moved together.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A pelican with a heavy pouch.</summary>
internal sealed class Pelican : CreatureModel
{
    public override Gait Gait => Gait.Swimming with { Speed = 0.1f, HeadDip = 50, BodyDip = 14 };
    public override string[] Coats => ["FFFAF2", "E9DDD2"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.11f, 0), new(0.25f, 0.21f, 0.38f), coat);
        // A positive pitch lowers the front and lifts the rear, so the wings slope up towards the
        // dark tips behind them.
        Pair(side => Blob(new(side * 0.18f, 0.22f, -0.06f), new(0.09f, 0.13f, 0.28f), coat, pitch: 10));
        Pair(side => Blob(new(side * 0.15f, 0.26f, -0.32f), new(0.05f, 0.06f, 0.16f), Dark, pitch: 16));

        Joint(Joints.Head, new(0, 0.18f, 0.22f));
        Limb(new(0, 0.18f, 0.25f), new(0, 0.55f, 0.18f), 0.11f, 0.065f, coat);
        Blob(new(0, 0.62f, 0.22f), new(0.09f, 0.09f, 0.115f), coat);
        Limb(new(0, 0.67f, 0.16f), new(0, 0.72f, 0.05f), 0.04f, 0.008f, Color.Parse("F7DC8A"));
        Limb(new(0, 0.62f, 0.3f), new(0, 0.5f, 0.7f), 0.045f, 0.02f, Orange);
        // At z 0.44 the bill's centre line is at about 0.578 and the pouch reaches 0.585, so it
        // hangs from the bill without a gap.
        Blob(new(0, 0.49f, 0.44f), new(0.055f, 0.095f, 0.2f), Color.Parse("F9CB52"), pitch: 10);
        Eyes(new(0.07f, 0.65f, 0.27f));
    }
}
