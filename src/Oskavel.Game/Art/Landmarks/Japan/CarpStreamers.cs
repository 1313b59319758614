/*
 * Sculpts a farmhouse beside a mast with a spinning wheel and three cloth carp. The mast, its
 * rock, the wheel and the carp repeat nearly the same x and z, so they have to be moved together.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A tall mast with carp of cloth that swim in the wind over a farmhouse.</summary>
internal sealed class CarpStreamers : LandmarkModel
{
    public override float Clearing => 0.7f;

    protected override void Sculpt()
    {
        Floor(0.58f, Lawn);
        Screens(0.14f, 0, 0.1f, 0.42f, 0.16f, 0.3f, Timber, White);
        Eaves(0.14f, 0.15f, 0.1f, 0.6f, 0.24f, 0.46f, Thatch, Timber);
        Put(PropKinds.Irises, 0.2f, 0, -0.32f, 1.5f);
        Put(PropKinds.Irises, -0.05f, 0, -0.38f, 1.3f);
        Put(PropKinds.Bamboo, -0.25f, 0, 0.35f);
        Rock(-0.33f, 0, -0.1f, 0.09f, 0.07f, Stone);
        Beam(new(-0.33f, 0, -0.1f), new(-0.33f, 0.96f, -0.1f), 0.016f, Plank, 6);
        Moving(-0.33f, 0.94f, -0.125f, Motion.Spin(Vector3.UnitZ, 2.5f), () =>
            Spokes(8, _ => Sheet(Gold, Vector3.Zero, new(-0.02f, 0.085f, 0), new(0.025f, 0.07f, 0))));
        Color[] colors = [Blue, Red, Teal];
        // Lower carp are smaller: heights 0.79, 0.61 and 0.43 go with sizes 2.6, 2.2 and 1.8. The
        // last argument of Swing grows as well, by 0.2 a fish, so that they don't move alike.
        foreach ((int i, Color color) in colors.Index())
        {
            Moving(-0.31f, 0.79f - i * 0.18f, -0.1f, Motion.Swing(new(8, 16, 3), 2.4f, i * 0.2f), () =>
            {
                using (At(0, 0, 0, yaw: 12, size: 2.6f - i * 0.4f))
                    Carp(color, White);
            });
        }
    }
}
