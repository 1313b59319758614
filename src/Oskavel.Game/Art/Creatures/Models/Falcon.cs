/*
 * Builds a falcon as a rigid body with hood, beak, breast and tail, and adds the wings after them.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A falcon with swept wings and a dark hood.</summary>
internal sealed class Falcon : CreatureModel
{
    public override Gait Gait => Gait.Flying with { Beats = 2.4f };
    public override string[] Coats => ["6C84A3"];
    public override float Size => 0.3f;

    protected override void Sculpt(Color coat)
    {
        Color beak = Color.Parse("F7C531");
        Blob(new(0, 0.5f, 0), new(0.13f, 0.12f, 0.3f), coat);
        Blob(new(0, 0.53f, 0.3f), new(0.095f, 0.095f, 0.14f), Dark);
        Limb(new(0, 0.53f, 0.41f), new(0, 0.48f, 0.51f), 0.042f, 0.008f, beak);
        Eyes(new(0.066f, 0.565f, 0.37f), beak);
        // Shows only from below: at z 0.13 the underside of the body is at about y 0.39, and this
        // blob reaches down to 0.36. Raise it by 0.03 and the pale breast disappears.
        Blob(new(0, 0.46f, 0.13f), new(0.115f, 0.1f, 0.22f), Cream);
        Limb(new(0, 0.5f, -0.22f), new(0, 0.5f, -0.56f), 0.06f, 0.025f, coat);
        Wings(0.53f, 0.75f, 0.13f, 24, coat, Sculptor.Shade(coat, -0.45f));
    }
}
