/*
 * Lays the koi out along z with its body centre only 0.05 above zero, then adds colour patches,
 * fins and a forked tail. Shapes placed after the Joint call form the head, including its own red
 * patch.
 */
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Creatures.Models;

/// <summary>A spotted carp that swims with its back out of the water.</summary>
internal sealed class Koi : CreatureModel
{
    public override Gait Gait => Gait.Swimming with { Speed = 0.15f, HeadDip = 6, BodyDip = 20, RestingHeadTurn = 8 };
    public override string[] Coats => ["FFFFFF", "FF9A2E", "FFD45A"];
    public override float Size => 0.34f;

    protected override void Sculpt(Color coat)
    {
        Color red = Color.Parse("E8402A");
        Blob(new(0, 0.05f, 0), new(0.15f, 0.13f, 0.38f), coat);
        // The patch tops out at 0.19 where the body reaches about 0.18, so just a thin cap breaks
        // the surface. Shifting it off centre keeps the markings uneven.
        Blob(new(0.03f, 0.115f, 0.06f), new(0.11f, 0.075f, 0.13f), red);
        Blob(new(-0.035f, 0.11f, -0.17f), new(0.08f, 0.06f, 0.09f), Dark);
        Blob(new(0, 0.19f, -0.06f), new(0.012f, 0.07f, 0.17f), Cream, pitch: -10);
        Pair(side => Blob(new(side * 0.21f, 0.04f, 0.1f), new(0.06f, 0.012f, 0.12f), Cream, yaw: side * 125));
        Tail(new(0, 0.05f, -0.26f), new(0, 0.05f, -0.5f), 0.09f, 0.03f, coat);
        // The yaw brings the front ends of both lobes together near x = 0 and spreads the rear
        // ends to about 0.165, which gives the fork.
        Pair(side => Blob(new(side * 0.08f, 0.05f, -0.61f), new(0.07f, 0.015f, 0.17f), red, yaw: side * -30));

        Joint(Joints.Head, new(0, 0.05f, 0.2f));
        Blob(new(0, 0.055f, 0.3f), new(0.12f, 0.1f, 0.17f), coat);
        Blob(new(0, 0.125f, 0.31f), new(0.065f, 0.04f, 0.075f), red);
        Eyes(new(0.09f, 0.1f, 0.38f));
    }
}
