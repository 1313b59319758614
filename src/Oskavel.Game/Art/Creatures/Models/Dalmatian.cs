/*
 * Builds a dog whose spots are small spheres set into the body by a formula, followed by legs, a
 * raised tail and a jointed head that carries the collar and tongue.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A spotted dog with a red collar and its tail in the air.</summary>
internal sealed class Dalmatian : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.2f, Crouch = 0.22f, Beats = 2.6f, HeadDip = 58 };
    public override string[] Coats => ["FFFDF8", "F2D3A0"];
    public override float Size => 0.3f;

    protected override void Sculpt(Color coat)
    {
        Blob(new(0, 0.43f, 0), new(0.15f, 0.15f, 0.34f), coat);
        // The spots advance from z -0.22 to 0.2, while i * 5 % 7 runs 0, 5, 3, 1, 6, 4, 2 and then
        // repeats, so neighbours land far apart. The angle is measured from the top of the back
        // and stays within 1.8 radians to each side, which leaves the belly bare.
        for (int i = 0; i < 11; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 5 % 7 * 0.6f - 1.8f);
            Blob(new(sin * 0.115f, 0.43f + cos * 0.115f, i * 0.042f - 0.22f), new(0.042f), Dark);
        }

        Legs(new(0.085f, 0.36f, 0.2f), 0.04f, coat, coat);
        Tail(new(0, 0.5f, -0.29f), new(0, 0.76f, -0.44f), 0.035f, 0.018f, coat);

        Joint(Joints.Head, new(0, 0.44f, 0.22f));
        Limb(new(0, 0.48f, 0.24f), new(0, 0.64f, 0.35f), 0.1f, 0.085f, coat);
        Blob(new(0, 0.56f, 0.295f), new(0.12f, 0.12f, 0.035f), Color.Parse("E53935"), pitch: -55);
        Blob(new(0, 0.71f, 0.39f), new(0.13f, 0.12f, 0.13f), coat);
        Limb(new(0, 0.68f, 0.46f), new(0, 0.67f, 0.58f), 0.075f, 0.06f, coat);
        Blob(new(0, 0.7f, 0.625f), new(0.034f), Dark);
        Blob(new(0, 0.6f, 0.56f), new(0.03f, 0.045f, 0.02f), Color.Parse("F78FB8"));
        Pair(side => Blob(new(side * 0.135f, 0.68f, 0.36f), new(0.03f, 0.11f, 0.065f), Dark));
        Eyes(new(0.065f, 0.76f, 0.485f));
    }
}
