/*
 * Builds a tower on three legs, a head that turns on its shaft, a fixed mast and an airship that
 * circles below the head. The head's parts count their heights from 0.68, while shaft and mast
 * count from the ground.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>A slim tower with a revolving restaurant, around which an airship cruises.</summary>
internal sealed class TelevisionTower : LandmarkModel
{
    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.64f, Cream, Teal);
        Band(0.004f, 0.4f, 0.56f, Pool, 18);
        Lathe(12, SkyGlass, (0.3f, 0), (0.3f, 0.09f));
        Striped(12, White, Coral, (0.36f, 0.08f), (0.36f, 0.1f), (0.1f, 0.18f));
        Lathe(10, White, (0.12f, 0.15f), (0.065f, 0.35f), (0.045f, 0.72f));
        Around(3, 0, _ => Line(0.022f, White, new(0, 0, -0.39f), new(0, 0.26f, -0.17f), new(0, 0.62f, -0.04f)), turn: 60);
        Moving(0, 0.68f, 0, Motion.Spin(Vector3.UnitY, 16), () =>
        {
            Lathe(16, White, (0.045f, 0), (0.2f, 0.08f), (0.225f, 0.11f));
            Striped(16, SkyGlass, Lamp, (0.215f, 0.11f), (0.215f, 0.18f));
            Lathe(16, Coral, (0.235f, 0.18f), (0.19f, 0.22f), (0.1f, 0.25f));
            Striped(16, SkyGlass, Spray, (0.1f, 0.24f), (0.1f, 0.3f));
            Lathe(16, White, (0.115f, 0.3f), (0.025f, 0.34f));
        });
        // Each drum starts where the last one ends. The first starts at 1.01, just inside the
        // head's top at 0.68 + 0.34 = 1.02, so the mast seems to grow from it.
        for (int i = 0; i < 4; i++)
            Drum(1.01f + i * 0.06f, 0.024f - i * 0.004f, 0.06f, i % 2 == 0 ? Red : White, 6);
        Around(6, 0.56f, _ => Put(PropKinds.ParkTree, 0, 0, 0, 0.65f), turn: 30);
        // A single item is set 0.56 out from the axis, well clear of the head's radius of 0.235.
        Moving(0, 0.56f, 0, Motion.Orbit(Vector3.UnitY, 18, 0.85f), () => Around(1, 0.56f, _ =>
        {
            // The roll lays the upright profile along x, with its upper end towards -x, the way of
            // flight. The fins at +x are thus the tail.
            using (At(0, 0, 0, roll: 90))
                Striped(10, Gold, White, (0.005f, -0.23f), (0.07f, -0.12f), (0.095f, 0.02f), (0.075f, 0.15f), (0, 0.22f));
            Box(-0.02f, -0.125f, 0, 0.1f, 0.04f, 0.045f, Blue);
            Sheet(Red, new(0.12f, 0, 0), new(0.24f, 0.1f, 0), new(0.24f, -0.1f, 0));
            Sheet(Red, new(0.12f, 0, 0), new(0.24f, 0, 0.1f), new(0.24f, 0, -0.1f));
        }));
    }
}
