/*
 * Puts the rabbit together from a tilted body, separate haunches, legs and a tuft, then the head
 * after its Joint call. Pink is shared by the nose and the inner ears.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A plump rabbit with long ears and a white tuft of a tail.</summary>
internal sealed class Rabbit : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.17f, Beats = 3, HeadDip = 40 };
    public override string[] Coats => ["A9805C", "FFFDF8", "8E8C96"];
    public override float Size => 0.27f;

    protected override void Sculpt(Color coat)
    {
        Color pink = Color.Parse("F7A8B8");
        Blob(new(0, 0.27f, -0.03f), new(0.2f, 0.21f, 0.3f), coat, pitch: -15);
        Pair(side => Blob(new(side * 0.14f, 0.18f, -0.13f), new(0.1f, 0.15f, 0.16f), coat));
        Blob(new(0, 0.27f, 0.17f), new(0.13f, 0.15f, 0.11f), Cream);
        Legs(new(0.1f, 0.2f, 0.15f), 0.045f, coat, Cream);
        // The limb is only about 0.076 long with radii of 0.07 and 0.08, so it reads as a ball.
        Tail(new(0, 0.25f, -0.3f), new(0, 0.28f, -0.37f), 0.07f, 0.08f, Cream);

        Joint(Joints.Head, new(0, 0.36f, 0.16f));
        Blob(new(0, 0.5f, 0.27f), new(0.14f, 0.135f, 0.17f), coat);
        Blob(new(0, 0.49f, 0.44f), new(0.028f), pink);
        Pair(side =>
        {
            Blob(new(side * 0.075f, 0.77f, 0.18f), new(0.055f, 0.21f, 0.035f), coat, pitch: -12);
            // The pink reaches z 0.225 before tilting and the ear 0.215, so it shows in front but
            // stays buried behind. Keep both pitches equal.
            Blob(new(side * 0.075f, 0.77f, 0.2f), new(0.032f, 0.15f, 0.025f), pink, pitch: -12);
        });
        Eyes(new(0.1f, 0.55f, 0.35f));
    }
}
