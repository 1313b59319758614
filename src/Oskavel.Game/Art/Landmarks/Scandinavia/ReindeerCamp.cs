/*
 * Builds a still camp of two tents, a woodpile and a fire on a disc of snow, with a ring of moving
 * sleighs around it. The sleighs circle at 0.6, outside the disc of 0.47 and inside the floor of
 * 0.73, which keeps their track free.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>The tents of herders at a fire, around which two sleighs drive.</summary>
internal sealed class ReindeerCamp : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Floor(0.73f, Color.Lerp(Ice, Snow, 0.35f), Snow);
        Drum(0, 0.47f, 0.012f, Snow, 16);
        Put(PropKinds.Lavvu, 0.04f, 0.01f, 0.16f, 2.6f);
        // The smoke has the x and z of the large tent, so the two have to move together.
        Sculptor.Smoke(new(0.04f, 0.66f, 0.16f), 0.08f);
        Put(PropKinds.Lavvu, -0.29f, 0.01f, -0.1f, 1.4f, -30);
        Put(PropKinds.Woodpile, 0.33f, 0.01f, -0.08f, 1.4f, 30);
        // Stones, flames and villagers are measured from the fire, so the whole group moves with
        // this one line.
        using (At(0.05f, 0.01f, -0.3f))
        {
            Around(7, 0.07f, _ => Ball(0, 0.01f, 0, 0.024f, Slate));
            Fire(0, 0, 0, 1.5f);
            BothSides(side => Put(PropKinds.Villager, side * 0.15f, 0, 0.02f, 1.2f));
        }

        Moving(0, 0, 0, Motion.Orbit(Vector3.UnitY, 18), () => Around(2, 0.6f, _ =>
        {
            // The sleigh is called without a size, so the frame around it enlarges it.
            using (At(0, 0, 0, size: 1.4f))
                ReindeerSleigh();
        }));
    }
}
