/*
 * Builds a spa of three cells: a lagoon with bathers, the bath house beyond it and a pair of
 * saunas between spruces. The lagoon is a raised drum whose top at y = 0.06 sets the level for
 * everything in it. The buildings are TimberHouse shapes, with a second one crossing the first to
 * give the bath house its wing.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;
using static Oskavel.Game.Art.Props.NordicPaints;

namespace Oskavel.Game.Art.SuperTiles.Scandinavia;

/// <summary>A bath house with a steaming lagoon, and saunas among the spruces.</summary>
internal sealed class SteamBaths : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddLagoon);
        On(0, 1, AddBathHouse);
        On(1, 0, AddSaunas);
    }

    private void AddLagoon()
    {
        Drum(0, 0.62f, 0.06f, Shade(Teal, 0.4f), 14);
        // The rocks sit at 0.64, just past the drum's edge at 0.62, and hide its rim. Sizes cycle
        // through 1.5, 1.75 and 2, and the yaw changes by 50 each time, so the one prop does not
        // look repeated.
        Around(14, 0.64f, i => Put(PropKinds.SnowyRock, 0, 0.02f, 0, 1.5f + i % 3 * 0.25f, i * 50));
        Around(4, 0.3f, _ => Sculptor.Smoke(new(0, 0.08f, 0), 0.09f));
        Basin(0, 0.03f, 0, 0.18f);
        // The bathers' feet are a little below y = 0 and the water's surface at 0.06, so their
        // lower parts are hidden as they circle.
        Parade(0, 0, 0.38f, 5, 1.6f, _ => Put(PropKinds.Villager, 0, -0.005f, 0));
    }

    private void AddBathHouse()
    {
        TimberHouse(0, 0, 0.1f, 1.25f, 1, 0.5f, Fjord, size: 2.2f, smokes: true);
        TimberHouse(0, 0, 0.05f, 0.8f, 2, 0.44f, Fjord, yaw: 90, size: 1.9f);
        OnionDome(0, 0.68f, 0.1f, 0.17f, Gold);
        BothSides(side => Put(PropKinds.StreetLamp, side * 0.38f, 0, -0.42f, 1.6f));
    }

    private void AddSaunas()
    {
        BothSides(side => TimberHouse(side * 0.26f, 0, 0.05f, 0.42f, 1, 0.34f, Falu, yaw: 90, size: 1.7f, smokes: true));
        Avenue(PropKinds.Spruce, 0, 0.48f, 0.8f, 1.6f);
        HotTub(0, 0, -0.45f, 0.17f);
        Put(PropKinds.Woodpile, 0.45f, 0, -0.32f, 1.7f);
    }
}
