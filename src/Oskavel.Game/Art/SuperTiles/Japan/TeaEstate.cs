/*
 * Models a tea master's manor with two terraced tea hills and the existing tea house landmark.
 * Sculpt passes the same AddTeaHill to two positions, so a change to it alters both hills.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Japan;

/// <summary>A tea master's house between hills of clipped tea, with pickers at work.</summary>
internal sealed class TeaEstate : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddManor);
        On(1, 0, AddTeaHill);
        On(-1, 1, AddTeaHill);
        On(0, -1, () => IncludeRaised(new Landmarks.Japan.TeaHouse()));
    }

    protected override void AddRim(float length) => Fence(length, Plank);

    private void AddManor()
    {
        Tiers(0, 0, 0.12f, 1.05f, 3, 0.62f, Timber, White, Verdigris);
        BothSides(side => Streamer(side * 0.3f, -0.5f, Green));
        Cargo(0.45f, 0, -0.38f, Plank);
        Sculptor.Smoke(new(0.3f, 0.95f, 0.15f), 0.09f);
    }

    private void AddTeaHill()
    {
        for (int i = 0; i < 4; i++)
        {
            // Terraces start at radius 0.72, 0.56, 0.40, 0.24 and heights 0, 0.11, 0.22, 0.33.
            // Each ends in a floor at y + 0.11, exactly where the next begins, so the top floor is
            // at 0.44, where the cherry tree stands.
            float radius = 0.72f - i * 0.16f, y = i * 0.11f;
            Lathe(16, Shade(Green, -0.15f), (radius, y), (radius - 0.01f, y + 0.09f));
            Lathe(16, Shade(Lawn, i * 0.05f - 0.1f), (radius - 0.01f, y + 0.09f), (radius - 0.055f, y + 0.135f), (radius - 0.11f, y + 0.11f));
            Lathe(16, Plank, (radius - 0.11f, y + 0.11f), (0, y + 0.11f));
        }

        Put(PropKinds.CherryTree, 0, 0.44f, 0, 1.8f);
        // A ring of 0.59 keeps the pickers on the lowest path, between the second terrace at 0.56
        // and the hedge edge at 0.61.
        Parade(0, 0, 0.59f, 5, 1.4f, i =>
        {
            Person(0, 0.08f, 0, Festive(i));
            Lathe(8, Cream, (0.05f, 0.18f), (0, 0.215f));
        });
    }
}
