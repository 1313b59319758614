/*
 * Assembles the peacock joint by joint: a leg on each side, the spread train, then the neck and
 * head. Each Joint call comes before the shapes of its part, and the limb that follows starts at
 * the same point.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A peacock that struts through the park with its train spread.</summary>
internal sealed class Peacock : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.09f, Beats = 1.6f, HeadDip = 75 };
    public override string[] Coats => ["1F5FD0", "1499B8"];
    public override float Size => 0.33f;

    protected override void Sculpt(Color coat)
    {
        Color green = Color.Parse("23A877"), gold = Color.Parse("FFC22E");
        Blob(new(0, 0.36f, 0.03f), new(0.14f, 0.14f, 0.24f), coat, pitch: -15);
        Pair(side =>
        {
            // The legs are built by hand, one joint per side, with the sign of side choosing which
            // joint.
            Joint(side < 0 ? Joints.Leg : Joints.OtherLeg, new(side * 0.06f, 0.28f, 0.03f));
            Limb(new(side * 0.06f, 0.28f, 0.03f), new(side * 0.06f, 0.01f, 0.04f), 0.022f, 0.016f, Horn);
        });

        Joint(Joints.Tail, new(0, 0.36f, -0.15f));
        // Eleven feathers, 0.32 radians apart, fan out to 1.6 radians, a little over 90 degrees,
        // on each side of upright.
        for (int feather = -5; feather <= 5; feather++)
        {
            (float sin, float cos) = MathF.SinCos(feather * 0.32f);
            Vector3 tip = new(sin * 0.5f, 0.38f + cos * 0.5f, -0.2f - cos * 0.14f);
            // The bit test gives 1 for negative odd numbers too, where a remainder would give -1,
            // so the two shades alternate evenly across the fan.
            Limb(new(0, 0.36f, -0.15f), tip, 0.03f, 0.075f, Sculptor.Shade(green, (feather & 1) * 0.18f));
            Blob(tip, new(0.055f, 0.055f, 0.09f), gold);
            // Narrower than the gold but deeper, 0.11 against 0.09, so it pokes through front and
            // back and leaves a gold ring.
            Blob(tip, new(0.034f, 0.034f, 0.11f), coat);
        }

        Joint(Joints.Head, new(0, 0.4f, 0.18f));
        Limb(new(0, 0.4f, 0.18f), new(0, 0.7f, 0.26f), 0.08f, 0.042f, coat);
        Blob(new(0, 0.74f, 0.28f), new(0.062f, 0.062f, 0.08f), coat);
        Limb(new(0, 0.73f, 0.34f), new(0, 0.71f, 0.43f), 0.024f, 0.005f, gold);
        Limb(new(0, 0.78f, 0.27f), new(0, 0.88f, 0.23f), 0.008f, 0.032f, green);
        Eyes(new(0.048f, 0.76f, 0.31f), Cream);
    }
}
