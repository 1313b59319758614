/*
 * Models a water garden around a tiled pavilion, with flower beds, water stairs, a fountain and a
 * rose walk. Sculpt places the six parts through On. AddEastBeds and AddWestBeds differ only in
 * the colour they pass to AddBeds, which lets them be handed over as plain builders.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A tiled pavilion where four canals meet, among roses and cypresses.</summary>
internal sealed class ParadiseGarden : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddPavilion);
        On(1, 0, AddEastBeds);
        On(-1, 0, AddWestBeds);
        On(0, -1, AddWaterStairs);
        On(1, -1, AddFountainCanal);
        On(0, 1, AddRoseWalk);
    }

    protected override void AddRim(float length) => Hedge(length);

    private void AddPavilion()
    {
        Canal(0, 0, 4.6f, 0.16f);
        Battlements(0, 0, 0, 0.9f, 3, 0.9f, White);
        Around(4, 0.47f, _ => Portal(0, 0, 0, 0.5f, 0.68f, Teal));
        OnionDome(0, 0.6f, 0, 0.42f, Pink);
        // The turn of 45 degrees moves the minarets to the corners, about 0.51 out on each axis
        // and so just clear of the walls at 0.45.
        Around(4, 0.72f, _ => Minaret(0, 0, 0, 1.1f, Teal), turn: 45);
    }

    private void AddEastBeds() => AddBeds(Red);

    private void AddWestBeds() => AddBeds(Violet);

    private void AddBeds(Color flowers)
    {
        Basin(0, 0.01f, 0, 0.24f);
        // Matching signs get the given colour and the others gold, so equal colours lie diagonally
        // across the basin.
        BothSides(side => BothSides(end => Bed(end * 0.42f, side * 0.26f, 0.4f, 0.2f, end == side ? flowers : Gold)));
        Avenue(PropKinds.Cypress, 0, 0.5f, 1, 1.6f);
    }

    private void AddWaterStairs()
    {
        for (int step = 0; step < 3; step++)
        {
            // Basins shrink from 0.55 to 0.23 in radius and rise by 0.14 each. The water drawn
            // next is 0.01 taller than the wall, so it shows above it, and the top one ends at
            // 0.42, where the kiosk stands.
            Drum(step * 0.14f, 0.55f - step * 0.16f, 0.13f, White, 8);
            Drum(step * 0.14f, 0.51f - step * 0.16f, 0.14f, Pool, 8);
        }

        Kiosk(0, 0.42f, 0, 0.15f, Gold);
        Cascade(new(0, 0.43f, -0.26f), new(0, 0, -0.72f), 0.2f);
    }

    private void AddFountainCanal()
    {
        Basin(0, 0, 0, 0.42f);
        Parade(0, 0, 0.6f, 4, 1.3f, Swan);
    }

    private void AddRoseWalk()
    {
        Kiosk(0, 0, 0, 0.22f, Teal);
        Around(6, 0.5f, i => Bed(0, 0, 0.36f, 0.2f, i % 2 == 0 ? Pink : Red));
        Grove(PropKinds.Palm, 6, 0.68f, 1.5f);
    }
}
