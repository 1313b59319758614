/*
 * Builds a bicycle and its rider as one model. One pass over the two ends makes wheels and frame,
 * a second over the two sides makes the limbs of the rider, and the head comes last under its own
 * joint. The wheels are rigid, while the legs hang on the leg joints.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A rider in a bright jersey who pedals through the streets.</summary>
internal sealed class Cyclist : CreatureModel
{
    public override Gait Gait => new() { Speed = 0.26f, Beats = 1.8f, HeadDip = 8 };
    public override string[] Coats => ["FF5A47", "FFC22E", "8650C8"];
    public override float Size => 0.28f;

    protected override void Sculpt(Color coat)
    {
        const int Spans = 10;
        Color skin = Color.Parse("F2C6A0"), frame = Color.Parse("1FB0AC");
        Pair(end =>
        {
            // Draws the tyre as ten straight pieces. Rim(10) is a full turn from Rim(0) and closes
            // the ring. The lowest corners lie at y 0.04, so with a thickness of 0.028 the tyre
            // ends just above the ground.
            for (int i = 0; i < Spans; i++)
                Limb(Rim(i), Rim(i + 1), 0.028f, 0.028f, Dark);
            Limb(new(0, 0.23f, end * 0.33f), new(0, 0.55f, end * 0.19f), 0.026f, 0.026f, frame);
            Limb(new(0, 0.24f, -0.03f), new(0, 0.52f, end * 0.19f), 0.028f, 0.028f, frame);

            Vector3 Rim(int i) => new(0, 0.23f + 0.2f * MathF.Sin(MathF.Tau * i / Spans), end * 0.33f + 0.2f * MathF.Cos(MathF.Tau * i / Spans));
        });
        Limb(new(-0.16f, 0.62f, 0.22f), new(0.16f, 0.62f, 0.22f), 0.022f, 0.022f, Dark);
        Limb(new(0, 0.65f, -0.15f), new(0, 0.86f, 0.01f), 0.105f, 0.115f, coat);
        Pair(side =>
        {
            Limb(new(side * 0.11f, 0.86f, 0.03f), new(side * 0.14f, 0.64f, 0.21f), 0.042f, 0.032f, skin);
            // Gives the two sides different joints, because Leg and OtherLeg swing against each
            // other. Thigh and shin share one pivot at the hip, so the bend of the knee stays
            // fixed.
            Joint(side < 0 ? Joints.Leg : Joints.OtherLeg, new(side * 0.08f, 0.6f, -0.15f));
            Limb(new(side * 0.08f, 0.6f, -0.15f), new(side * 0.1f, 0.46f, 0.03f), 0.06f, 0.048f, Dark);
            Limb(new(side * 0.1f, 0.46f, 0.03f), new(side * 0.09f, 0.24f, -0.04f), 0.042f, 0.034f, skin);
        });

        Joint(Joints.Head, new(0, 0.94f, 0.05f));
        Blob(new(0, 1.03f, 0.09f), new(0.1f), skin);
        Blob(new(0, 1.09f, 0.07f), new(0.118f, 0.08f, 0.145f), Cream);
        Eyes(new(0.045f, 1.02f, 0.175f));
    }
}
