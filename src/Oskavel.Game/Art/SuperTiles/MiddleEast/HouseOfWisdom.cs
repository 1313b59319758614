/*
 * Models a seat of learning: a domed library between two towers, with a pool, a gate, an orange
 * court and a garden pavilion. Sculpt spreads seven builders over their positions through On. The
 * east and west towers share AddTower for their walls and then add their own crowns.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A library under a golden dome, with the planets circling above its east tower.</summary>
internal sealed class HouseOfWisdom : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddLibrary);
        On(1, 0, AddEastTower);
        On(-1, 0, AddWestTower);
        On(0, -1, AddLongPool);
        On(1, -1, AddGreatGate);
        On(0, 1, AddOrangeCourt);
        On(-1, 1, AddGardenPavilion);
    }

    protected override void AddRim(float length) => Rampart(length, 0.08f, Cream);

    private void AddLibrary()
    {
        Battlements(0, 0, 0.1f, 1.2f, 4, 1, Cream);
        OnionDome(0, 0.8f, 0.1f, 0.48f, Gold);
        Portal(0, 0, -0.48f, 0.7f, 0.95f, Blue);
        BothSides(side => Battlements(side * 1, 0, 0.1f, 0.8f, 2, 0.55f, Sandstone));
        BothSides(side => OnionDome(side * 0.98f, 0.4f, 0.1f, 0.2f, Teal));
        BothSides(side => Minaret(side * 0.62f, 0, -0.45f, 1.4f, Blue));
    }

    private void AddEastTower()
    {
        AddTower();
        Drum(1.1f, 0.03f, 0.35f, Gold);
        Ball(0, 1.5f, 0, 0.14f, Gold);
        // The orbit turns about the point at y 1.5, and the parts inside are placed relative to
        // it. The gold ball before it has the same centre but stays outside the moving group. The
        // rail and the five planets share the radius 0.36, so the planets ride on the rail.
        Moving(0, 1.5f, 0, Motion.Orbit(Vector3.UnitY, 12), () =>
        {
            Railing(-0.05f, 0.36f, Gold);
            Around(5, 0.36f, i => Ball(0, 0, 0, 0.07f, Festive(i)));
        });
    }

    private void AddWestTower()
    {
        AddTower();
        OnionDome(0, 1.2f, 0, 0.24f, Blue);
        Birds(1.9f);
    }

    /// <summary>
    /// Stacks two blocks of three storeys at 0.2 each, ending at 0.6 and 1.2. Callers set their
    /// crowns by that upper height, so a change here must be carried into both.
    /// </summary>
    private void AddTower()
    {
        Battlements(0, 0, 0, 0.8f, 3, 0.8f, Cream);
        Battlements(0, 0.6f, 0, 0.52f, 3, 0.52f, Sandstone);
        Portal(0, 0, -0.42f, 0.4f, 0.5f, Teal);
    }

    private void AddLongPool()
    {
        Basin(0, 0, 0, 0.32f);
        Parade(0, 0, 0.55f, 5, 1.4f, Swan);
    }

    private void AddGreatGate()
    {
        Road(0.15f, -0.6f, -0.8f, 0.9f, 0.28f, Red);
        Portal(0, 0, -0.2f, 0.7f, 0.7f, Teal);
        BothSides(side => Minaret(side * 0.48f, 0, -0.2f, 0.8f, Gold));
        Crowd(-0.25f, 0.3f, 8);
    }

    private void AddOrangeCourt()
    {
        Canal(-0.866f, 0, 2.6f, 0.12f);
        // Puts a row of fruit trees on each side of the canal, at z -0.35 and 0.35.
        BothSides(side => Avenue(PropKinds.FruitTree, 0, side * 0.35f, 1.1f, 1.4f));
    }

    private void AddGardenPavilion()
    {
        Kiosk(0, 0, 0, 0.3f, Pink);
        Grove(PropKinds.Palm, 6, 0.6f, 1.6f);
    }
}
