/*
 * Models a walled desert inn from a domed court, a gate tower and a camel yard. Sculpt places the
 * three through On, and AddRim closes the edge with a rampart.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A walled inn around an arcaded court, with a caravan in its yard.</summary>
internal sealed class Caravanserai : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddCourt);
        On(1, 0, AddGateTower);
        On(0, 1, AddCamelYard);
    }

    protected override void AddRim(float length) => Rampart(length, 0.18f, Sandstone);

    private void AddCourt()
    {
        // The third number from the end counts storeys, and the domes sit at 0.2 for each: three
        // storeys put the main dome at 0.6, two put the side domes at 0.4. Change a count and its
        // dome height together.
        Battlements(0, 0, 0.38f, 1.15f, 3, 0.35f, Cream);
        BothSides(side => Battlements(side * 0.48f, 0, -0.1f, 0.26f, 2, 0.6f, Cream));
        OnionDome(0, 0.6f, 0.38f, 0.28f, Teal);
        BothSides(side => OnionDome(side * 0.48f, 0.4f, -0.25f, 0.14f, Gold));
        Portal(0, 0, 0.16f, 0.42f, 0.62f, Blue);
        Basin(0, 0, -0.3f, 0.2f);
        Battlements(0.95f, 0, 0.1f, 0.7f, 2, 0.3f, Sandstone);
    }

    private void AddGateTower()
    {
        Battlements(0, 0, -0.05f, 0.75f, 4, 0.6f, Cream);
        Portal(0, 0, -0.42f, 0.55f, 0.75f, Teal);
        OnionDome(0, 0.8f, -0.05f, 0.26f, Gold);
        BothSides(side => Minaret(side * 0.5f, 0, -0.35f, 1.15f, Red));
    }

    private void AddCamelYard()
    {
        Marquee(0, 0, 0.25f, Red);
        // Camel is passed as the builder that the parade calls for its figures.
        Parade(0, 0, 0.48f, 6, 1.3f, Camel);
        Grove(PropKinds.Palm, 3, 0.68f, 1.7f);
    }
}
