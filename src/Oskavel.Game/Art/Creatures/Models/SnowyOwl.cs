/*
 * Shapes an owl in flight around height 0.5, with head, flat tail, layered eyes, speckles on the
 * back and wings. It makes no Joint call and leaves the size to the base class.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A white owl with speckled wings and yellow eyes.</summary>
internal sealed class SnowyOwl : CreatureModel
{
    public override Gait Gait => Gait.Flying with { Beats = 1.4f };
    public override string[] Coats => ["FFFFFF"];

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.5f, 0), new(0.17f, 0.15f, 0.3f), coat);
        Blob(new(0, 0.56f, 0.27f), new(0.17f, 0.16f, 0.15f), coat);
        Blob(new(0, 0.5f, -0.36f), new(0.14f, 0.025f, 0.17f), coat);
        Limb(new(0, 0.55f, 0.41f), new(0, 0.5f, 0.45f), 0.026f, 0.008f, Dark);
        Pair(side => Blob(new(side * 0.07f, 0.6f, 0.385f), new(0.048f, 0.048f, 0.025f), Color.Parse("FFC22E")));
        // Placed 0.017 in front of the yellow discs and almost centred on them, so a ring of
        // yellow remains.
        Eyes(new(0.072f, 0.603f, 0.402f));
        // The remainder alternates x between -0.05 and 0.05 while z steps back from 0.08 to -0.12.
        for (int i = 0; i < 5; i++)
            Blob(new((i % 2 - 0.5f) * 0.1f, 0.635f, 0.08f - i * 0.05f), new(0.025f, 0.012f, 0.018f), Dark);
        Wings(0.53f, 0.78f, 0.18f, 4, coat, Color.Parse("A9A6AE"));
    }
}
