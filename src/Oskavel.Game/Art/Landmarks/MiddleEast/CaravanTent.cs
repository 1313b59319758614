/*
 * Sculpts the tent as a stack of eight-sided lathes, each starting on the ring where the one below
 * ends, and sends five camels around it.
 */
using System.Numerics;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.MiddleEast;

/// <summary>A great striped tent, around which a caravan of camels walks.</summary>
internal sealed class CaravanTent : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Floor(0.72f, Palette.Sand, Clay);
        Drum(0, 0.47f, 0.004f, Red, 8);
        Striped(24, Violet, Cream, (0.34f, 0), (0.32f, 0.22f));
        Lathe(8, Gold, (0.37f, 0.2f), (0.37f, 0.24f));
        Lathe(8, Violet, (0.37f, 0.24f), (0.25f, 0.31f));
        Lathe(8, Cream, (0.25f, 0.31f), (0.2f, 0.35f));
        Lathe(8, Teal, (0.2f, 0.35f), (0.13f, 0.42f));
        Lathe(8, Violet, (0.13f, 0.42f), (0.07f, 0.51f), (0.02f, 0.66f));
        Around(8, 0.4f, _ => Ball(0, 0.25f, 0, 0.024f, Gold), turn: 22.5f);
        Ball(0, 0.67f, 0, 0.035f, Gold);
        Flag(0, 0.7f, 0, Red, 1.2f);
        Around(2, 0.34f, _ =>
        {
            Arch(0, 0, 0, 0.13f, 0.18f, Window, Gold);
            BothSides(side => Fire(side * 0.14f, 0, -0.08f, 0.8f));
        });
        // The outer part has no shapes and only turns the ring; each camel is a part within it
        // that swings about its own feet. The orbit runs about -y, so the camels, which head
        // towards -x, are turned by 180 degrees to walk forwards.
        Moving(0, 0, 0, Motion.Orbit(-Vector3.UnitY, 34), () => Around(5, 0.6f, i => Moving(0, 0, 0, Motion.Swing(new(4, 0, 3), 1.3f, i * 0.3f), () =>
        {
            using (At(0, 0, 0, yaw: 180))
                Camel(i);
        })));
    }
}
