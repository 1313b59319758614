/*
 * Builds a city centre of tall glass towers, each made by stacking Glazed blocks, with a plaza and
 * a roundabout in the row before them. Heights are counted in whole storeys and multiplied by
 * GlassStorey, so a block's base is the number of storeys below it. Roof gardens, crowns and the
 * bridge use the same count and must be updated with it.
 */
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>Three skyscrapers behind a plaza and a roundabout.</summary>
internal sealed class Skyline : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddSteppedTower);
        On(1, 0, AddTwistedTower);
        On(-1, 0, AddTwinTowers);
        On(0, -1, AddPlaza);
        On(1, -1, AddRoundabout);
    }

    private void AddSteppedTower()
    {
        Glazed(0, 0, 0, 1.1f, 2, 0.85f, Coral);
        // The blocks have 2, 6, 4 and 2 storeys, so they start at storeys 0, 2, 8 and 12, and the
        // spire at 14. Adding a storey to one means raising all those above it.
        Glazed(0, 2 * GlassStorey, 0.05f, 0.66f, 6, 0.6f, White);
        Glazed(0, 8 * GlassStorey, 0.05f, 0.46f, 4, 0.42f, White);
        Glazed(0, 12 * GlassStorey, 0.05f, 0.26f, 2, 0.26f, Gold);
        using (At(0, 14 * GlassStorey, 0.05f))
            Lathe(4, Gold, (0.1f, 0), (0.025f, 0.12f), (0, 0.42f));
        BothSides(side => RoofGarden(side * 0.44f, 2 * GlassStorey, 0, 0.18f, 0.75f));
    }

    private void AddTwistedTower()
    {
        const int Storeys = 11;
        for (int i = 0; i < Storeys; i++)
        {
            // Each storey turns 9 degrees further, so the eleventh stands at 90. As the plan is
            // square, the top lines up with the bottom again, and the shade grows from 0 to 0.35
            // on the way.
            using (At(0, i * GlassStorey, 0, yaw: i * 9))
                Glazed(0, 0, 0, 0.52f, 1, 0.52f, White, Shade(Teal, i * 0.035f));
        }

        Drum(Storeys * GlassStorey, 0.24f, 0.02f, Coral, 16);
        Band(Storeys * GlassStorey + 0.024f, 0.14f, 0.18f, White);
        Grove(PropKinds.ParkTree, 6, 0.62f, 1);
    }

    private void AddTwinTowers()
    {
        BothSides(side =>
        {
            // The side doubles as a height difference: 7 storeys for -1 and 9 for 1.
            int storeys = 8 + side;
            Glazed(side * 0.32f, 0, 0.05f, 0.38f, storeys, 0.46f, side < 0 ? Pink : Gold);
            RoofGarden(side * 0.32f, storeys * GlassStorey, 0.05f, 0.36f, 0.44f);
        });
        // The bridge reaches x = ±0.14 while the towers' inner faces are at ±0.13, so its ends
        // sink into both. Its single storey, from 5 to 6, stays below the lower roof at 7.
        Glazed(0, 5 * GlassStorey, 0.05f, 0.28f, 1, 0.2f, White);
        Avenue(PropKinds.BoxTree, 0, -0.45f, 0.85f, 0.9f);
    }

    private void AddPlaza()
    {
        Drum(0, 0.68f, 0.005f, Cream, 18);
        Basin(0, 0, 0.05f, 0.3f);
        // A turn of 36 degrees is half the 72 between parasols.
        Around(5, 0.55f, _ => Put(PropKinds.Parasol, 0, 0, 0, 1.4f), turn: 36);
        Crowd(0, -0.48f, 5);
    }

    private void AddRoundabout()
    {
        Drum(0, 0.68f, 0.004f, Asphalt, 24);
        Drum(0, 0.32f, 0.03f, Palette.Meadow, 16);
        // The road marks are 0.007 high, above the asphalt's 0.004 but well below the island's
        // 0.03.
        Around(14, 0.5f, _ => Box(0, 0, 0, 0.1f, 0.007f, 0.016f, White));
        using (At(0, 0.24f, 0, yaw: 25))
            Hoop(0.18f, 0.045f, Red);
        Parade(0, 0, 0.5f, 5, 1.9f, _ => Put(PropKinds.Car, 0, 0, 0, yaw: 180));
    }
}
