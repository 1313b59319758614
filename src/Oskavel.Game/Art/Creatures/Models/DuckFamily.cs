/*
 * Builds a mother duck and her brood as a single model, which moves as one creature. The ducklings
 * are listed under the tail joint, and the head of the mother follows under its own.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A white duck with three ducklings in her wake.</summary>
internal sealed class DuckFamily : CreatureModel
{
    /// <summary>
    /// The 70 degrees are also the default of Gait, but must be set here because the swimming gait
    /// has 35.
    /// </summary>
    public override Gait Gait => Gait.Swimming with { BodyDip = 0, HeadDip = 70 };
    public override string[] Coats => ["FFFDF8", "C9A273"];
    public override float Size => 0.3f;

    protected override void Sculpt(Color coat)
    {
        Color down = Color.Parse("FFD92E");
        Blob(new(0, 0.08f, 0.2f), new(0.19f, 0.16f, 0.29f), coat);
        Pair(side => Blob(new(side * 0.14f, 0.15f, 0.15f), new(0.07f, 0.085f, 0.19f), Sculptor.Shade(coat, -0.1f), pitch: 10));
        Limb(new(0, 0.12f, 0), new(0, 0.25f, -0.14f), 0.08f, 0.02f, coat);

        // Opened after the tail of the mother, which therefore stays with her body. The pivot is
        // the origin of the model, so the ducklings sway behind her in one wide arc.
        Joint(Joints.Tail, new(0, 0, 0));
        for (int i = 0; i < 3; i++)
        {
            // Alternates the sides down the line: x is -0.1, 0.1, -0.1 and z is -0.28, -0.47,
            // -0.66.
            float x = i % 2 * 0.2f - 0.1f, z = -0.28f - i * 0.19f;
            Blob(new(x, 0.04f, z), new(0.08f, 0.07f, 0.1f), down);
            Blob(new(x, 0.14f, z + 0.05f), new(0.06f), down);
            Blob(new(x, 0.13f, z + 0.12f), new(0.028f, 0.014f, 0.04f), Orange);
        }

        Joint(Joints.Head, new(0, 0.16f, 0.38f));
        Limb(new(0, 0.16f, 0.38f), new(0, 0.34f, 0.42f), 0.08f, 0.065f, coat);
        Blob(new(0, 0.39f, 0.44f), new(0.105f, 0.105f, 0.12f), coat);
        Blob(new(0, 0.36f, 0.59f), new(0.055f, 0.024f, 0.09f), Orange);
        Eyes(new(0.082f, 0.42f, 0.49f));
    }
}
