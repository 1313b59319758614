/*
 * Models the oryx with the coat on body, neck and muzzle, and one mask colour shared by flanks,
 * legs and face. The Joint call divides the trunk from the neck and head that are sculpted after
 * it.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A white antelope with a dark mask and long straight horns.</summary>
internal sealed class Oryx : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.14f, Crouch = 0.32f, HeadDip = 92 };
    public override string[] Coats => ["FFFAF0", "EBD9C2"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color mask = Color.Parse("54392E");
        Blob(new(0, 0.57f, 0), new(0.175f, 0.18f, 0.38f), coat);
        // Low on the flank the body is about 0.157 wide to each side, so this 0.172 shape shows as
        // a dark stripe there, while the body still covers it underneath.
        Blob(new(0, 0.49f, 0), new(0.172f, 0.09f, 0.3f), mask);
        Legs(new(0.095f, 0.48f, 0.23f), 0.037f, mask, Cream);
        Tail(new(0, 0.66f, -0.35f), new(0, 0.36f, -0.46f), 0.014f, 0.035f, Dark);

        Joint(Joints.Head, new(0, 0.55f, 0.24f));
        Limb(new(0, 0.6f, 0.26f), new(0, 0.83f, 0.41f), 0.12f, 0.075f, coat);
        Limb(new(0, 0.87f, 0.43f), new(0, 0.77f, 0.61f), 0.088f, 0.046f, coat);
        // Runs above the muzzle limb with a smaller radius, so the mask darkens the top of the
        // face and leaves the sides in the coat colour.
        Limb(new(0, 0.9f, 0.49f), new(0, 0.81f, 0.6f), 0.052f, 0.034f, mask);
        Eyes(new(0.072f, 0.88f, 0.49f));
        Pair(side => Limb(new(side * 0.035f, 0.93f, 0.43f), new(side * 0.09f, 1.36f, 0.17f), 0.024f, 0.008f, Dark));
        Pair(side => Limb(new(side * 0.07f, 0.91f, 0.39f), new(side * 0.17f, 0.96f, 0.35f), 0.028f, 0.01f, coat));
    }
}
