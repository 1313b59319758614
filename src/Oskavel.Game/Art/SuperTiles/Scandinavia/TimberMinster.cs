/*
 * Builds a large stave church with a separate belfry, a parsonage and a lantern-lit walk, each in
 * its own cell. AddChurch piles up crossed halls and ends in a spire, and AddBelfry hangs a
 * swinging bell in an open frame. The heights are written out by hand, so a change low in either
 * stack has to be carried up through the pieces above it.
 */
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>The greatest of the stave churches, with its belfry, its parsonage and a walk between lanterns.</summary>
internal sealed class TimberMinster : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddChurch);
        On(1, 0, AddBelfry);
        On(-1, 1, AddParsonage);
        On(0, -1, AddWalk);
    }

    private void AddChurch()
    {
        // Each tier crosses two halls, 0.45 higher and smaller than the last: the long one shrinks
        // from 1.4 to 0.98 to 0.56, the cross one from 1.2 to 0.84 to 0.48.
        for (int tier = 0; tier < 3; tier++)
        {
            DragonHall(tier * 0.45f, 1.4f - tier * 0.42f, 0.3f, 0.7f - tier * 0.19f);
            DragonHall(tier * 0.45f, 1.2f - tier * 0.36f, 0.3f, 0.42f - tier * 0.09f, yaw: 90);
        }

        Hall(0, 1.3f, 0, 0.18f, 0.28f, 0.18f, Tar, Candle);
        // The spire's pieces overlap by 0.01 to leave no seam: the turret ends at 1.58 and this
        // roof starts at 1.57, then the snow starts at 1.69 below its top of 1.7.
        Lathe(8, Clay, (0.18f, 1.57f), (0.08f, 1.7f));
        Lathe(8, Snow, (0.09f, 1.69f), (0, 2.05f));
        Ball(0, 2.05f, 0, 0.04f, Gold);
        // The door stands 0.005 before the lowest cross hall, whose gable is at z = -0.6.
        Arch(0, 0, -0.605f, 0.16f, 0.28f, Candle, Red);
    }

    private void AddBelfry()
    {
        Trestle(0, 0, 0.6f, 0.6f, Falu);
        // The 45 degree turn sets the posts at the corners. They rise from the trestle's 0.6 to
        // 0.92, where the roof begins.
        Around(4, 0.23f, _ => Box(0, 0.6f, 0, 0.035f, 0.32f, 0.035f, Falu), turn: 45);
        DragonHall(0.92f, 0.4f, 0.06f, 0.4f, yaw: 90);
        // The bell's profile runs downwards from the pivot, so it swings from its crown. Its lip
        // hangs at 0.9 - 0.24 = 0.66, above the trestle.
        Moving(0, 0.9f, 0, Motion.Swing(new(0, 0, 25), 2), () => Lathe(8, Gold, (0.12f, -0.24f), (0.075f, -0.17f), (0.06f, -0.05f), (0, 0)));
        Grove(PropKinds.Spruce, 6, 0.62f, 1.3f);
    }

    private void AddParsonage()
    {
        TimberHouse(0, 0, -0.05f, 0.75f, 2, 0.42f, Falu, size: 1.6f, smokes: true);
        Avenue(PropKinds.Spruce, 0, 0.45f, 0.8f, 1.8f);
        BothSides(side => Put(PropKinds.Birch, side * 0.56f, 0, -0.1f, 1.6f));
    }

    private void AddWalk()
    {
        // The whole walk is laid out along x and then turned together. The lamps keep to z =
        // ±0.24, outside the road's half width of 0.15, and the villagers to its middle.
        using (At(0, 0, 0, yaw: -60))
        {
            Road(-0.75f, 0, 0.86f, 0, 0.3f, Palette.Paving);
            BothSides(side => Avenue(PropKinds.StreetLamp, 0, side * 0.24f, 1.2f, 1.5f));
            Avenue(PropKinds.Villager, 0, 0, 1.1f, 1.4f);
            BothSides(side => Put(PropKinds.Birch, 0, 0, side * 0.55f, 1.6f));
        }
    }
}
