/*
 * Sculpts the horse in two stages: body, legs and tail, then, after the Joint call, neck, mane and
 * face. Mane and tail share one fixed colour, while the ears and face take the coat.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A wild horse with a flowing mane.</summary>
internal sealed class Mustang : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.2f, Crouch = 0.36f, Beats = 2, HeadDip = 88 };
    public override string[] Coats => ["B4562E", "F4EBDD", "4C4044"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color mane = Color.Parse("3A2A26");
        Blob(new(0, 0.63f, 0), new(0.18f, 0.19f, 0.42f), coat);
        // At this z the body is only about 0.153 wide to each side, so a patch of 0.185 covers the
        // hindquarters in cream.
        Blob(new(0, 0.67f, -0.22f), new(0.185f, 0.17f, 0.17f), Cream);
        Legs(new(0.1f, 0.54f, 0.26f), 0.044f, coat, Dark);
        Tail(new(0, 0.73f, -0.4f), new(0, 0.36f, -0.55f), 0.035f, 0.065f, mane);

        Joint(Joints.Head, new(0, 0.6f, 0.26f));
        Limb(new(0, 0.66f, 0.28f), new(0, 0.98f, 0.47f), 0.135f, 0.075f, coat);
        // The pitch of -56 lays the mane along the neck, which climbs 0.32 over 0.19, or about 59
        // degrees. Change both together.
        Blob(new(0, 0.92f, 0.32f), new(0.04f, 0.09f, 0.26f), mane, pitch: -56);
        Limb(new(0, 1.02f, 0.49f), new(0, 0.88f, 0.7f), 0.09f, 0.058f, coat);
        Limb(new(0, 1.06f, 0.55f), new(0, 0.92f, 0.72f), 0.03f, 0.028f, Cream);
        Pair(side => Limb(new(side * 0.05f, 1.08f, 0.46f), new(side * 0.065f, 1.19f, 0.46f), 0.03f, 0.008f, coat));
        Eyes(new(0.075f, 1.02f, 0.55f));
    }
}
