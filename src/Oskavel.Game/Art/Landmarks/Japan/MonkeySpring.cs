/*
 * Builds the scene in one pass of Sculpt: the floor and the rocks first, then the plants, the
 * lantern and the waterfall that are placed by the heights of those rocks, then the pool, and last
 * the bathers, who sit at the level of its water.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A steaming pool below a waterfall, in which monkeys bathe.</summary>
internal sealed class MonkeySpring : LandmarkModel
{
    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.68f, Shade(Slate, 0.35f), Slate, 12);
        Rock(0, 0, 0.42f, 0.3f, 0.72f, Slate, White, 0.6f);
        // The two shoulders differ in height, 0.34 at side -1 and 0.5 at side 1; the maple at 0.33
        // and the lantern at 0.5 stand on these tops, so change them together.
        BothSides(side => Rock(side * 0.36f, 0, 0.33f, 0.24f, 0.42f + side * 0.08f, Shade(Slate, 0.12f), White));
        Put(PropKinds.CloudPine, 0.56f, 0, -0.02f, 1.3f);
        Put(PropKinds.Maple, -0.36f, 0.33f, 0.33f, 1.3f);
        Put(PropKinds.StoneLantern, 0.36f, 0.5f, 0.33f, 1.5f);
        Cascade(new(0, 0.66f, 0.22f), new(0, 0.06f, 0.08f), 0.14f);
        using (At(0, 0, -0.15f))
        {
            Drum(0, 0.43f, 0.06f, Shade(Teal, 0.5f), 14);
            Around(14, 0.44f, i => Rock(0, 0, 0, 0.09f, 0.09f + i % 3 * 0.02f, Shade(Slate, i % 2 * 0.2f), White));
            Around(3, 0.22f, i => Sculptor.Smoke(new(0, 0.08f, 0), 0.07f), turn: 60);
        }

        AddBather(-0.2f, -0.18f, 1.2f, 0);
        AddBather(0.2f, -0.14f, 1.1f, 0.4f);
        AddBather(0.03f, -0.37f, 0.8f, 0.7f);
    }

    private void AddBather(float x, float z, float size, float phase)
    {
        // The origin lies on the water, whose top is at 0.06, so the lower half of the body is
        // hidden at any size.
        using (At(x, 0.06f, z, size: size))
        {
            // Each bather passes its own phase, which keeps them from swaying in step.
            Moving(0, 0, 0, Motion.Swing(new(3, 22, 7), 5, phase), () =>
            {
                Color fur = Color.Parse("CDB08E");
                Ball(0, 0, 0, new Vector3(0.09f, 0.06f, 0.07f), fur);
                Ball(0, 0.1f, 0, 0.066f, fur);
                Ball(0, 0.098f, -0.04f, new Vector3(0.044f, 0.044f, 0.034f), Shade(Red, 0.35f));
                BothSides(side => Ball(side * 0.018f, 0.11f, -0.068f, 0.008f, Iron));
                Box(0, 0.16f, 0, 0.07f, 0.018f, 0.05f, White);
            });
        }
    }
}
