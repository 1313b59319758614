/*
 * Lays a pond with a rim of stones into a lawn, spans it with the shared bridge, adds fish and
 * plants, and ends with a small figure on the crown of the bridge, whose parasol turns as a moving
 * part of its own.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A steep red bridge over a pond in which koi circle.</summary>
internal sealed class MoonBridge : LandmarkModel
{
    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.74f, Lawn);
        Drum(0, 0.53f, 0.015f, Pool, 18);
        Around(16, 0.55f, i => Rock(0, 0, 0, 0.06f + i % 3 * 0.012f, 0.05f + i % 2 * 0.03f, Shade(Stone, i % 3 * -0.12f)));
        ArchedBridge(1.2f, 0.36f, 0.24f);
        KoiRound(0, 0.022f, 0, 0.36f, 6);
        Put(PropKinds.LilyPads, 0.05f, 0.015f, -0.16f, 1.4f);
        Put(PropKinds.CherryTree, -0.3f, 0, 0.5f, 1.9f);
        Put(PropKinds.CloudPine, 0.3f, 0, 0.53f, 1.8f);
        Put(PropKinds.StoneLantern, 0.44f, 0, -0.48f, 1.9f);
        Put(PropKinds.Irises, -0.42f, 0, -0.48f, 1.6f);
        // The bridge reaches its rise of 0.36 at x = 0, so this height must follow that argument.
        using (At(0, 0.36f, 0))
        {
            Lathe(6, Violet, (0.04f, 0), (0.022f, 0.12f));
            Ball(0, 0.14f, 0, 0.026f, Cream);
            Moving(0.035f, 0.07f, 0, Motion.Spin(Vector3.UnitY, 5), () => Parasol(0.1f));
        }
    }
}
