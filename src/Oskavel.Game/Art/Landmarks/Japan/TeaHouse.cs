/*
 * Stacks the house from its deck to its roof, sets plants and lanterns around it, and lays out the
 * tea in front, where the parasol and the kettle are moving parts, each with a pivot of its own.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.Japan;

/// <summary>A thatched tea house with a turning parasol and a kettle that pours by itself.</summary>
internal sealed class TeaHouse : LandmarkModel
{
    public override float Clearing => 0.8f;

    protected override void Sculpt()
    {
        Floor(0.68f, Lawn);
        Box(0.05f, 0, 0.2f, 0.7f, 0.06f, 0.5f, Plank);
        Screens(0.05f, 0.06f, 0.22f, 0.56f, 0.28f, 0.36f, Timber, White);
        // The walls end at 0.06 + 0.28 = 0.34, so eaves at 0.32 overlap them and leave no gap.
        Eaves(0.05f, 0.32f, 0.22f, 0.86f, 0.38f, 0.62f, Thatch, Timber);
        BothSides(side => PaperLantern(0.05f + side * 0.33f, 0.25f, -0.05f, Red, 1.3f));
        Put(PropKinds.Maple, -0.48f, 0, 0.3f, 1.6f);
        Put(PropKinds.StoneLantern, 0.55f, 0, -0.05f, 1.6f);
        Box(-0.33f, 0, -0.33f, 0.3f, 0.07f, 0.12f, Red);
        // The lean is in the outer frame and the spin in the inner one, so the parasol turns about
        // its own tilted stick.
        using (At(-0.42f, 0, -0.2f, roll: 6))
            Moving(0, 0, 0, Motion.Spin(Vector3.UnitY, 12), () => Parasol(0.23f));
        using (At(0.02f, 0, -0.42f))
            Lathe(10, White, (0.04f, 0), (0.075f, 0.08f), (0.062f, 0.08f));
        // The cup is open at the top; the tea fills it up to 0.076, just below the rim at 0.08.
        Ball(0.02f, 0.068f, -0.42f, new Vector3(0.062f, 0.008f, 0.062f), Green);
        Sculptor.Smoke(new(0.02f, 0.1f, -0.42f));
        // The kettle rocks about its foot. At rest its spout ends at x = 0.28 - 0.2 = 0.08, above
        // the cup, which reaches from -0.055 to 0.095.
        Moving(0.28f, 0.03f, -0.38f, Motion.Swing(new(0, 0, 16), 4), () =>
        {
            Ball(0, 0.09f, 0, new Vector3(0.12f, 0.095f, 0.12f), Teal);
            Ball(0, 0.19f, 0, 0.025f, Gold);
            Beam(new(-0.08f, 0.08f, 0), new(-0.2f, 0.17f, 0), 0.022f, Teal, 6);
            using (At(0, 0.18f, 0))
                Hoop(0.09f, 0.01f, Plank, 10);
        });
    }
}
