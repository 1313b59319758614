/*
 * Models a bazaar with a domed market hall, a covered street, tents and a well house. Sculpt
 * places the four through On, and AddRim lines the edge with banners. The hall also carries the
 * flying carpets, which circle above its domes.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.MiddleEast;

/// <summary>A market hall of many domes, whose street runs out among tents, under flying carpets.</summary>
internal sealed class GrandBazaar : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddMarketHall);
        On(1, 0, AddCoveredStreet);
        On(-1, 0, AddTents);
        On(1, -1, AddWellHouse);
    }

    protected override void AddRim(float length) => Along(length, 0.4f, x => Banner(x, 0, 0, Orange, 0.28f));

    private void AddMarketHall()
    {
        Battlements(0, 0, 0.1f, 1.25f, 3, 0.85f, Sandstone);
        OnionDome(0, 0.6f, 0.1f, 0.36f, Violet);
        Portal(0, 0, -0.38f, 0.55f, 0.72f, Red);
        // Nesting the two calls puts a small dome at each corner of the roof, at x ±0.48 and z
        // 0.38 or -0.18.
        BothSides(side => BothSides(end => OnionDome(side * 0.48f, 0.6f, 0.1f + end * 0.28f, 0.12f, Gold)));
        Crowd(0, -0.64f, 6);
        Parade(0, 0, 0.85f, 3, 1, i =>
        {
            Box(0, 1.25f, 0, 0.32f, 0.012f, 0.2f, Gold);
            // Lies 0.005 higher than the gold sheet and is smaller, so the gold shows as a border.
            Box(0, 1.255f, 0, 0.27f, 0.012f, 0.16f, Festive(i * 2));
            Person(0, 1.26f, 0, White);
        });
    }

    private void AddCoveredStreet()
    {
        Battlements(-0.3f, 0, 0.2f, 1.7f, 2, 0.42f, Cream);
        Along(1.4f, 0.4f, x => OnionDome(x - 0.3f, 0.4f, 0.2f, 0.16f, Teal));
        Minaret(0.6f, 0, 0.2f, 1.3f, Violet);
        // The colour is chosen before the shift of -0.2, so it changes in the middle of the row
        // and not at x 0.
        Along(1.3f, 0.32f, x => Stall(x - 0.2f, -0.2f, x < 0 ? Red : Blue));
        Crowd(0, -0.5f, 8);
    }

    private void AddTents()
    {
        Marquee(0, 0.2f, 0.36f, Red);
        BothSides(side => Marquee(side * 0.42f, -0.22f, 0.2f, side < 0 ? Teal : Violet));
        Road(0, -0.6f, 0, -0.1f, 0.22f, Blue);
        Crowd(0, -0.4f, 4);
        Put(PropKinds.Palm, 0.6f, 0, 0.3f, 1.7f);
    }

    private void AddWellHouse()
    {
        Drum(0, 0.42f, 0.16f, Cream, 8);
        Kiosk(0, 0.16f, 0, 0.3f, Blue);
        Basin(0, 0.2f, 0, 0.17f);
        Pier(0, 0.7f, 0.24f, 0.65f);
    }
}
