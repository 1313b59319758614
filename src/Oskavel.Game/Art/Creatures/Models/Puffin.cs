/*
 * Uses the shared swimming gait unchanged and builds a rounded body with a pale front. The head
 * shapes after the Joint call are layered, so their small differences in size decide which colour
 * shows.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A swimming puffin with a white face and a striped beak.</summary>
internal sealed class Puffin : CreatureModel
{
    public override Gait Gait => Gait.Swimming;
    public override string[] Coats => ["30323F", "474A5A"];
    public override float Size => 0.28f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.12f, -0.03f), new(0.24f, 0.21f, 0.35f), coat);
        Blob(new(0, 0.12f, 0.16f), new(0.2f, 0.2f, 0.22f), Cream);
        Tail(new(0, 0.16f, -0.3f), new(0, 0.28f, -0.46f), 0.09f, 0.02f, coat);

        Joint(Joints.Head, new(0, 0.25f, 0.18f));
        Blob(new(0, 0.45f, 0.2f), new(0.16f, 0.18f, 0.17f), coat);
        // Each cheek reaches x 0.175 against the head's 0.16, so the white stands out at the
        // sides.
        Pair(side => Blob(new(side * 0.09f, 0.45f, 0.25f), new(0.085f, 0.115f, 0.11f), Cream));
        Blob(new(0, 0.43f, 0.37f), new(0.055f, 0.105f, 0.06f), Color.Parse("FFC22E"));
        // Narrower than the yellow shape but reaching to z 0.55 instead of 0.43, so the yellow
        // remains as a band at the base.
        Blob(new(0, 0.42f, 0.43f), new(0.045f, 0.09f, 0.12f), Color.Parse("F2552C"));
        Eyes(new(0.155f, 0.49f, 0.29f));
    }
}
