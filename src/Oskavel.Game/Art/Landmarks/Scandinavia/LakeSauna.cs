/*
 * Builds a sauna with its trees, tub and jetty on a rock, and a bather in the water beside the
 * jetty. The bather and the ring around him are separate moving parts, which belong together only
 * by their equal place and period.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.Landmarks.Scandinavia;

/// <summary>A smoking sauna on a skerry. A bather dips into the water at the end of its jetty.</summary>
internal sealed class LakeSauna : LandmarkModel
{
    public override float Clearing => 0.9f;

    protected override void Sculpt()
    {
        Rock(0, -0.02f, 0.14f, 0.6f, 0.13f, Slate, Snow, taper: 0.95f);
        TimberHouse(-0.08f, 0.1f, 0.22f, 0.46f, 1, 0.4f, Falu, yaw: 90, size: 1.8f, smokes: true);
        Put(PropKinds.Spruce, 0.3f, 0.1f, 0.38f, 1.5f);
        Put(PropKinds.Birch, -0.42f, 0.1f, 0.2f, 1.3f);
        Put(PropKinds.Woodpile, -0.36f, 0.11f, -0.08f, 1.4f);
        HotTub(0.3f, 0.1f, -0.04f, 0.13f);
        // Boards 0.066 deep at steps of 0.075 leave gaps of 0.009, and every second one has
        // another shade.
        for (int i = 0; i < 7; i++)
            Box(-0.08f, 0.115f, -0.08f - i * 0.075f, 0.18f, 0.02f, 0.066f, Shade(Plank, i % 2 * -0.12f));
        // The posts reach from -0.02 to 0.17, through the water line and above the deck, whose top
        // is at 0.135.
        BothSides(side => Box(-0.08f + side * 0.09f, -0.02f, -0.54f, 0.03f, 0.19f, 0.03f, Tar));
        Put(PropKinds.StreetLamp, -0.17f, 0.13f, -0.42f, 1.4f);
        Put(PropKinds.Floes, -0.48f, 0, -0.42f, 1.2f, 80);
        Moving(0.2f, -0.06f, -0.55f, Motion.Bob(new(0, 0.05f, 0), 2.4f), () => Put(PropKinds.Villager, 0, 0, 0, 1.7f));
        // The ring only widens and narrows, as the pulse has no share in y. Keep its 2.4 equal to
        // that of the bob above, or ripples and dips drift apart.
        Moving(0.2f, 0.004f, -0.55f, Motion.Pulse(new(0.3f, 0, 0.3f), 2.4f), () => Lathe(12, Spray, (0.11f, 0), (0.09f, 0.004f)));
    }
}
