/*
 * Builds a lakeside lodge on three tiles: the hall, a lookout on a trestle and a boathouse over
 * water. Sculpt assigns them through On. Heights are fixed numbers that rest on the part beneath,
 * so the base and what stands on it must change together.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>A timber hall in the pines, with a lookout and a boathouse.</summary>
internal sealed class LakeLodge : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddTimberHall);
        On(1, 0, AddLookout);
        On(1, -1, AddBoathouse);
    }

    private void AddTimberHall()
    {
        Box(0, 0, 0, 1.25f, 0.08f, 0.75f, Stone);
        Wing(0, 0.08f, 0.05f, 1.2f, 2, 0.65f, Plank, Red);
        Barn(0, -0.2f, 0.55f, 0.7f, Plank, Red);
        Steeple(0, 0.6f, 0.05f, 0.24f, 2, Timber, Teal);
        Box(-0.45f, 0, 0.1f, 0.14f, 1, 0.14f, Stone);
        // Smoke rises from 0.02 above the chimney, whose top is at 1, and repeats its x and z by
        // hand.
        Sculptor.Smoke(new(-0.45f, 1.02f, 0.1f), 0.1f);
        Avenue(PropKinds.Pine, 0, 0.58f, 0.8f, 1.9f);
    }

    private void AddLookout()
    {
        Trestle(0, 0, 0.65f, 1, Timber);
        Storeys(0, 1.02f, 0, 0.36f, 1, 0.36f, Plank);
        Tower(0, 1.1f, 0, 0.2f, 0.16f, Plank, Red);
        Grove(PropKinds.Pine, 7, 0.6f, 1.7f);
        Birds(1.7f);
        // A footbridge at height 0.4 that reaches from x -1.2 to -0.2, past the tile's edge
        // towards the hall.
        using (At(-0.7f, 0.4f, 0))
        {
            Box(0, 0, 0, 1, 0.03f, 0.2f, Plank);
            BothSides(side => Box(0, 0.09f, side * 0.1f, 1, 0.02f, 0.02f, Timber));
        }
    }

    private void AddBoathouse()
    {
        Pier(0, 0.6f, 0.6f, 0.9f);
        Wing(0, 0.165f, 0.5f, 0.5f, 1, 0.4f, Red, Teal);
        // The boats' hulls come as near as about z 0.13, while the pier begins at 0.15.
        Parade(0, -0.27f, 0.33f, 2, 1.2f, Sailboat);
        Put(PropKinds.LilyPads, -0.55f, 0, 0.1f, 1.4f);
    }
}
