/*
 * Builds a bison as overlapping blobs for the body, shoulders and hump, then adds legs and tail,
 * and last the head, whose shapes follow their Joint call.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A bison with a shaggy hump and a beard.</summary>
internal sealed class Bison : CreatureModel
{
    /// <summary>
    /// A turn of 38 degrees about the head joint takes the centre of the muzzle from y 0.44 to
    /// about 0.25; the head already hangs low when at rest.
    /// </summary>
    public override Gait Gait => new() { Speed = 0.09f, Crouch = 0.22f, Beats = 1.2f, HeadDip = 38 };
    public override string[] Coats => ["8A5A38", "9C6B42", "B9834E"];
    public override float Size => 0.36f;

    protected override void Sculpt(Color coat)
    {
        Color mane = Sculptor.Shade(coat, -0.4f);
        Blob(new(0, 0.5f, -0.12f), new(0.21f, 0.22f, 0.36f), coat);
        Blob(new(0, 0.59f, 0.14f), new(0.27f, 0.33f, 0.3f), Sculptor.Shade(coat, -0.2f));
        Blob(new(0, 0.78f, 0.1f), new(0.18f, 0.17f, 0.22f), coat);
        Legs(new(0.13f, 0.36f, 0.25f), 0.058f, mane, Dark);
        Tail(new(0, 0.6f, -0.45f), new(0, 0.34f, -0.53f), 0.015f, 0.034f, mane);

        Joint(Joints.Head, new(0, 0.54f, 0.28f));
        Blob(new(0, 0.53f, 0.48f), new(0.17f, 0.19f, 0.18f), mane);
        Blob(new(0, 0.44f, 0.62f), new(0.09f, 0.08f, 0.08f), Dark);
        Limb(new(0, 0.4f, 0.5f), new(0, 0.25f, 0.5f), 0.08f, 0.02f, mane);
        Pair(side => Limb(new(side * 0.14f, 0.62f, 0.5f), new(side * 0.24f, 0.66f, 0.52f), 0.036f, 0.028f, Horn));
        // Starts at the point and radius (0.028) where the limb above ends, so the two read as one
        // horn that bends upwards. Change both together.
        Pair(side => Limb(new(side * 0.24f, 0.66f, 0.52f), new(side * 0.23f, 0.78f, 0.53f), 0.028f, 0.008f, Horn));
        Eyes(new(0.115f, 0.56f, 0.6f), Horn);
    }
}
