/*
 * Builds the deer's trunk first and lays its stripe and spots on the surface, then adds legs, tail
 * and, after the Joint call, the head. The markings use fixed positions fitted to the body, so
 * resizing the body means placing them again.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A small dappled deer with large ears, which bows deeply.</summary>
internal sealed class SikaDeer : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.13f, Crouch = 0.3f, HeadDip = 95 };
    public override string[] Coats => ["D08A48", "E0A565", "BF7840"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.52f, 0), new(0.17f, 0.17f, 0.33f), coat);
        Blob(new(0, 0.53f, -0.24f), new(0.125f), Cream);
        // Lies almost wholly inside the back: its top is at 0.698 against the body's 0.69.
        Limb(new(0, 0.68f, -0.16f), new(0, 0.68f, 0.16f), 0.018f, 0.018f, Sculptor.Shade(coat, -0.4f));
        // Each turn adds two spots per side, 16 in all. The upper row runs from z -0.14 to 0.13 in
        // steps of 0.09, the lower from -0.11 in steps of 0.08.
        for (int i = 0; i < 4; i++)
        {
            Pair(side =>
            {
                Blob(new(side * 0.085f, 0.655f, i * 0.09f - 0.14f), new(0.024f), Cream);
                Blob(new(side * 0.148f, 0.58f, i * 0.08f - 0.11f), new(0.024f), Cream);
            });
        }

        Legs(new(0.09f, 0.44f, 0.19f), 0.034f, coat, Dark);
        Tail(new(0, 0.61f, -0.3f), new(0, 0.68f, -0.39f), 0.045f, 0.025f, Cream);

        Joint(Joints.Head, new(0, 0.52f, 0.21f));
        Limb(new(0, 0.55f, 0.23f), new(0, 0.8f, 0.34f), 0.1f, 0.07f, coat);
        Limb(new(0, 0.86f, 0.35f), new(0, 0.81f, 0.52f), 0.105f, 0.045f, coat);
        Blob(new(0, 0.815f, 0.555f), new(0.03f), Dark);
        Eyes(new(0.078f, 0.885f, 0.42f));
        Pair(side => Limb(new(side * 0.07f, 0.92f, 0.32f), new(side * 0.19f, 1.03f, 0.29f), 0.03f, 0.045f, coat));
    }
}
