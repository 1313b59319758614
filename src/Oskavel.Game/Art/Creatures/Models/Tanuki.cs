/*
 * Sculpts a broad trunk with a pale belly, dark legs and a thick tail, then the head after its
 * Joint call. The mask colour is shared by legs, tail tip, eye patches and ears.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A round raccoon dog with a dark mask and a leaf on its head.</summary>
internal sealed class Tanuki : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.12f, Beats = 2.2f, Crouch = 0.12f, HeadDip = 35 };
    public override string[] Coats => ["B08A5E", "C9A575"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color mask = Color.Parse("4A3830");
        Blob(new(0, 0.34f, 0), new(0.25f, 0.23f, 0.33f), coat);
        Blob(new(0, 0.28f, 0.14f), new(0.2f, 0.18f, 0.21f), Cream);
        Legs(new(0.13f, 0.24f, 0.17f), 0.052f, mask, Dark);
        Tail(new(0, 0.38f, -0.28f), new(0, 0.42f, -0.52f), 0.07f, 0.125f, coat);
        // The tip reaches z -0.7, about 0.055 past the rounded end of the tail, so just the end is
        // dark.
        Blob(new(0, 0.43f, -0.6f), new(0.1f), mask);

        Joint(Joints.Head, new(0, 0.42f, 0.22f));
        Blob(new(0, 0.52f, 0.36f), new(0.2f, 0.16f, 0.16f), coat);
        Limb(new(0, 0.48f, 0.46f), new(0, 0.47f, 0.56f), 0.07f, 0.04f, Cream);
        Blob(new(0, 0.485f, 0.595f), new(0.028f), Dark);
        Pair(side =>
        {
            Blob(new(side * 0.105f, 0.51f, 0.45f), new(0.08f, 0.06f, 0.055f), mask);
            Blob(new(side * 0.13f, 0.67f, 0.33f), new(0.055f, 0.06f, 0.03f), mask);
        });
        // Pale eyes are needed to stand out against the dark patches.
        Eyes(new(0.09f, 0.535f, 0.495f), Cream);
        // Sits 0.02 above the crown of the head and is sculpted with the head shapes, so it
        // belongs to the same joint.
        Blob(new(0, 0.7f, 0.37f), new(0.06f, 0.014f, 0.11f), Color.Parse("5DB548"), pitch: -20);
    }
}
