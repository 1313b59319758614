/*
 * Models a bird in flight around the origin, with a row of overlapping ellipsoids rising forwards
 * from body to breast, neck and head. The wings come last and share their second colour with the
 * tail.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A town pigeon with a green neck.</summary>
internal sealed class Pigeon : CreatureModel
{
    public override Gait Gait => Gait.Flying with { Beats = 3.4f };
    public override string[] Coats => ["9AA6C4", "FFFDF8"];
    public override float Size => 0.26f;

    protected override void Sculpt(Color coat)
    {
        // Derived from the coat, so the markings follow whichever coat is used.
        Color bars = Sculptor.Shade(coat, -0.35f);
        Blob(new(0, 0, 0), new(0.16f, 0.15f, 0.32f), coat);
        Blob(new(0, 0.01f, 0.17f), new(0.14f, 0.135f, 0.14f), Color.Parse("A874C4"));
        Blob(new(0, 0.06f, 0.27f), new(0.11f), Color.Parse("35B597"));
        Blob(new(0, 0.12f, 0.37f), new(0.095f), coat);
        Limb(new(0, 0.11f, 0.44f), new(0, 0.09f, 0.53f), 0.028f, 0.006f, Orange);
        Eyes(new(0.072f, 0.15f, 0.41f));
        // Three feathers at x -0.08, 0 and 0.08 turn by 18, 0 and -18 degrees, which spreads their
        // rear ends.
        for (int feather = -1; feather <= 1; feather++)
            Blob(new(feather * 0.08f, 0.02f, -0.42f), new(0.06f, 0.02f, 0.19f), bars, yaw: feather * -18);
        Wings(0.05f, 0.78f, 0.18f, 14, coat, bars);
    }
}
