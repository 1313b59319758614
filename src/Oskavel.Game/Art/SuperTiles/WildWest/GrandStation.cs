/*
 * Sets a railway scene on a front row of four hexes and a station hall and hotel on two hexes
 * behind. Each hex in the row lays its own stretch of track along x at z = 0, and the train
 * belongs to the platform's piece even where it travels past that hex.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.WildWest;

/// <summary>A station hall and its hotel, with a train that shunts along four hexes of track.</summary>
internal sealed class GrandStation : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddPlatform);
        On(-1, 0, AddWaterTower);
        On(1, 0, AddGoodsYard);
        On(2, 0, AddEngineShed);
        On(0, 1, AddStationHall);
        On(-1, 1, AddHotel);
    }

    private void AddPlatform()
    {
        // Slightly longer than the 1.73 between hex centres, so it reaches both borders.
        Track(1.74f);
        Box(0, 0, 0.45f, 1.7f, 0.07f, 0.4f, Stone);
        Along(1.6f, 0.3f, x => Box(x, 0, 0.45f, 0.025f, 0.4f, 0.025f, Iron));
        // A house with walls of only 0.02 serves as a canopy; it starts at 0.38 so that the posts,
        // 0.4 tall, end inside it.
        House(0, 0.38f, 0.45f, 1.7f, 0.02f, 0.36f, White, Teal);
        Crowd(0, -0.45f, 9);
        Moving(0, 0.03f, 0, Motion.Shuttle(new(0.9f, 0, 0), 18), () =>
        {
            // The scale lies inside the moving part, so the train is doubled but its travel of 0.9
            // is not. Coaches 0.25 apart here stand 0.5 apart on the track.
            using (At(-0.7f, 0, 0, size: 2))
            {
                SteamEngine();
                Along(0.75f, 0.25f, x => AddCoach(x + 0.53f, Gold));
            }
        });
    }

    private void AddCoach(float x, Color color)
    {
        using (At(x, 0, 0))
        {
            RailCar(color);
        }
    }

    private void AddWaterTower()
    {
        Road(-0.7f, 0, 0.866f, 0, 0.36f, Stone, 0.002f);
        Trestle(-0.2f, 0.42f, 0.4f, 0.55f, Timber);
        Tank(-0.2f, 0.57f, 0.42f, 0.24f, 0.32f, Red, Slate);
        Avenue(PropKinds.Saguaro, 0, -0.45f, 0.8f);
        using (At(0.08f, 0, 0))
        {
            Track(1.57f);
        }
    }

    private void AddGoodsYard()
    {
        Track(1.74f);
        Crane(0, 0.48f);
        Cargo(0.35f, 0, 0.35f, Plank);
        using (At(0, 0, -0.38f))
        {
            Track(1.1f);
            using (At(0, 0.03f, 0, size: 1.7f))
            {
                BothSides(side => AddCoach(side * 0.13f, side < 0 ? Blue : RedRock));
            }
        }
    }

    private void AddEngineShed()
    {
        Track(1.5f);
        Wing(0.05f, 0, 0, 1.1f, 2, 0.7f, RedRock, Slate);
        // A ring of one place, turned to the shed's left end at x = -0.5, sets the arch 0.02
        // outside that wall.
        Around(1, 0.52f, _ => Arch(0, 0, 0, 0.32f, 0.38f, Iron, White), turn: 90);
        Tank(0.4f, 0, 0.45f, 0.07f, 1.05f, Clay, Iron);
        Sculptor.Smoke(new(0.4f, 1.1f, 0.45f), 0.12f);
    }

    private void AddStationHall()
    {
        Wing(-0.2f, 0, 0, 1.7f, 3, 0.7f, RedRock, Teal);
        // Seven storeys make a shaft of 1.2, so the clocks clear the hall's ridge at about 0.99.
        Steeple(0, 0, -0.3f, 0.42f, 7, Cream, Teal);
        Tower(0.6f, 0, -0.3f, 0.13f, 0.8f, Cream, Teal);
    }

    private void AddHotel()
    {
        Storefront(0, 0, 1.15f, 4, Gold);
        Cupola(0, 0.85f, 0.08f, 0.2f, Red);
    }
}
