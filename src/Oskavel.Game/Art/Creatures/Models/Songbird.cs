/*
 * Builds a small flying bird around the origin from three overlapping ellipsoids, a beak, a forked
 * tail and wings, without a Joint call.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A small bird with a bright breast.</summary>
internal sealed class Songbird : CreatureModel
{
    public override Gait Gait => Gait.Flying with { Beats = 4.5f };
    public override string[] Coats => ["FFFAF0", "5B9BE0", "F2C14E"];
    public override float Size => 0.18f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0, 0), new(0.16f, 0.15f, 0.3f), coat);
        // Set lower than the body, it reaches -0.17 underneath but only 0.09 on top, so the orange
        // shows below and stays hidden from above.
        Blob(new(0, -0.04f, 0.1f), new(0.14f, 0.13f, 0.19f), Orange);
        Blob(new(0, 0.07f, 0.29f), new(0.13f), coat);
        Limb(new(0, 0.06f, 0.39f), new(0, 0.05f, 0.52f), 0.04f, 0.006f, Dark);
        Pair(side => Blob(new(side * 0.06f, 0.02f, -0.4f), new(0.055f, 0.02f, 0.2f), coat, yaw: side * -16));
        Wings(0.05f, 0.68f, 0.17f, 18, coat, Sculptor.Shade(coat, -0.2f));
    }
}
