/*
 * Builds a castle over four tiles, plus a wall for its rim. Sculpt assigns the tiles, and AddRim
 * draws one stretch of wall for the length it is given. Parts that look another way are built
 * inside a turned At frame or by Around, so their own numbers stay simple.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>A keep and its towers within one wall, with knights at a tournament.</summary>
internal sealed class Castle : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddKeep);
        On(1, 0, AddGatehouse);
        On(0, 1, AddRoundTower);
        On(1, -1, AddTournamentGround);
    }

    protected override void AddRim(float length) => Rampart(length, 0.22f, Stone);

    private void AddKeep()
    {
        Battlements(0, 0, 0, 0.9f, 3, 0.8f, Cream);
        Wing(0, 0.6f, 0, 0.55f, 2, 0.45f, White, Red);
        Around(4, 0.6f, _ => Tower(0, 0, 0, 0.15f, 0.85f, Cream, Red), turn: 45);
        Tower(0.1f, 0.6f, 0.15f, 0.16f, 0.95f, White, Red);
        Arch(0, 0, -0.42f, 0.2f, 0.3f, Timber, White);
        Wing(0.95f, 0, 0.15f, 1, 2, 0.36f, White, Red);
    }

    private void AddGatehouse()
    {
        Road(0.6f, 0, -0.866f, -1.5f, 0.22f, Cream);
        // Inside this frame the gatehouse's x axis runs along the tile's z, so the two towers
        // flank the passage front to back. The crowd, stall and basin come after it closes and use
        // plain tile coordinates.
        using (At(0.5f, 0, 0, yaw: -90))
        {
            Battlements(0, 0, 0, 0.6f, 3, 0.35f, Cream);
            Around(2, 0.2f, _ => Arch(0, 0, 0, 0.22f, 0.36f, Iron, Gold));
            BothSides(side => Tower(side * 0.38f, 0, 0, 0.18f, 0.75f, Cream, Blue));
        }

        Crowd(-0.1f, -0.3f, 6);
        Stall(-0.65f, -0.3f, Red);
        Basin(-0.75f, 0, 0.65f, 0.2f);
    }

    private void AddRoundTower()
    {
        Tower(0, 0, 0.1f, 0.29f, 1.05f, Cream, Blue);
        Grove(PropKinds.Pine, 7, 0.56f, 1.5f);
        Birds(1.6f);
    }

    private void AddTournamentGround()
    {
        Fence(0.45f, Red);
        // Rider receives the index of its place in the ring and takes its colours from it.
        Parade(0, 0, 0.34f, 4, 1.6f, Rider);
        BothSides(side => Marquee(side * 0.55f, 0.25f, 0.15f, side < 0 ? Red : Blue));
        Around(3, 0.62f, i => Banner(0, 0, 0, Festive(i), 0.5f));
    }
}
