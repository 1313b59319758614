/*
 * Builds a church upwards in tiers: two crossed halls on the ground, two smaller ones above, then
 * a turret and spire. The fires and the bell stand beside it in frames or moving parts of their
 * own. Heights are fixed numbers, so a change to a lower tier has to be carried up by hand.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A church of tarred staves, roof above roof, with fires at its door and a ringing bell beside it.</summary>
internal sealed class StaveChurch : LandmarkModel
{
    public override float Clearing => 0.8f;

    protected override void Sculpt()
    {
        Floor(0.64f, Snow, Ice);
        DragonHall(0, 0.66f, 0.17f, 0.42f);
        DragonHall(0, 0.66f, 0.17f, 0.22f, yaw: 90);
        DragonHall(0.3f, 0.44f, 0.19f, 0.28f);
        DragonHall(0.58f, 0.24f, 0.16f, 0.16f, yaw: 90);
        // The drum ends at 0.91 and the next piece starts at 0.9, and that one ends at 0.97 where
        // the spire starts at 0.96. The overlaps leave no gaps.
        Drum(0.78f, 0.045f, 0.13f, Tar, 4);
        Lathe(8, Clay, (0.085f, 0.9f), (0.04f, 0.97f));
        Lathe(8, Snow, (0.045f, 0.96f), (0, 1.16f));
        Ball(0, 1.16f, 0, 0.022f, Gold);
        Arch(0, 0, -0.335f, 0.09f, 0.17f, Candle, Red);
        BothSides(side => Fire(side * 0.16f, 0, -0.46f, 1.1f));
        using (At(0.44f, 0, -0.33f))
        {
            BothSides(side => Box(side * 0.07f, 0, 0, 0.022f, 0.26f, 0.022f, Falu));
            NordicHouses.SnowRoof(Sculptor, Vector3.Zero, new(0.17f, 0.26f, 0.11f), 0.07f, Falu, Clay);
            // The bell is drawn downwards from its pivot at 0.24, so it swings from its crown. It
            // swings about x, the line on which the two posts stand, and so passes between them.
            Moving(0, 0.24f, 0, Motion.Swing(new(30, 0, 0), 1.6f), () => Lathe(8, Gold, (0.048f, -0.1f), (0.03f, -0.07f), (0.026f, -0.02f), (0, 0)));
        }
    }
}
