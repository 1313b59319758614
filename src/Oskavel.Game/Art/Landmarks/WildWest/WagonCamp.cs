/*
 * Sets four wagons around a stone-ringed bonfire, with a horse on one side and barrels on the
 * other. The eighth of a turn on the wagons leaves both of those places free.
 */
using System.Numerics;
using Oskavel.Game.Art.Productions;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.WildWest;

/// <summary>Covered wagons in a ring around a bonfire.</summary>
internal sealed class WagonCamp : LandmarkModel
{
    public override float Clearing => 0.74f;

    protected override void Sculpt()
    {
        Floor(0.66f, Clay);
        Around(4, 0.45f, CoveredWagon, turn: 45);
        Around(9, 0.16f, _ => Ball(0, 0.01f, 0, 0.035f, Slate));
        // Each log starts 0.11 from the centre and leans 0.09 inward as it rises, so the five
        // nearly meet at the top.
        Around(5, 0.11f, _ => Beam(Vector3.Zero, new(0, 0.1f, 0.09f), 0.018f, Timber, 5));
        Fire(0, 0.03f, 0, 2.8f);
        Sculptor.Smoke(new(0, 0.42f, 0), 0.1f);
        using (At(0, 0, -0.56f, size: 1.5f))
        {
            Living(0, 0, 0, Lives.LookAround, () =>
            {
                using (At(0, 0, 0, yaw: 90))
                    Horse(White, Timber);
            });
        }

        using (At(0, 0, 0.54f))
            Goods.Barrels(Sculptor);
    }
}
