/*
 * Builds a drake with fixed body colours, so the coat changes only the head. Wings and tail are
 * listed before the head joint and do not turn with the head.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A drake with a green head. It dabbles with its tail in the air.</summary>
internal sealed class Duck : CreatureModel
{
    /// <summary>
    /// Hands out the shared swimming gait itself rather than a copy; its init-only properties keep
    /// it from being altered here.
    /// </summary>
    public override Gait Gait => Gait.Swimming;
    public override string[] Coats => ["2E8B5E", "9C7348"];
    public override float Size => 0.26f;

    protected override void Sculpt(Color coat)
    {
        Color back = Color.Parse("B9A892");
        Blob(new(0, 0.09f, 0), new(0.25f, 0.19f, 0.38f), back);
        Blob(new(0, 0.11f, 0.2f), new(0.2f, 0.17f, 0.2f), Color.Parse("8A4B32"));
        Pair(side => Blob(new(side * 0.17f, 0.18f, -0.07f), new(0.09f, 0.11f, 0.26f), Color.Parse("7D6A58"), pitch: 10));
        Pair(side => Blob(new(side * 0.225f, 0.2f, -0.14f), new(0.035f, 0.045f, 0.08f), Color.Parse("3D6FD0")));
        Tail(new(0, 0.14f, -0.28f), new(0, 0.3f, -0.48f), 0.11f, 0.02f, Cream);

        Joint(Joints.Head, new(0, 0.2f, 0.24f));
        // A flat disc, 0.04 high on either side of its centre, that shows as a white ring between
        // breast and head.
        Blob(new(0, 0.29f, 0.26f), new(0.11f, 0.04f, 0.11f), Cream);
        Blob(new(0, 0.43f, 0.29f), new(0.135f, 0.145f, 0.15f), coat);
        Blob(new(0, 0.39f, 0.48f), new(0.07f, 0.028f, 0.11f), Color.Parse("F7C531"));
        Eyes(new(0.105f, 0.47f, 0.36f));
    }
}
