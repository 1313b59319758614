/*
 * Builds a wine estate on five tiles: manor, terraces, press house, pergola and cellar yard.
 * Sculpt assigns them through On. AddVines is shared by the terraces and the pergola; it plants
 * one row along x at a given height and relies on an open At frame for its place in z.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.Standard;

/// <summary>A manor among vine terraces, with a press that turns.</summary>
internal sealed class WineEstate : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, AddManor);
        On(1, 0, AddVineTerraces);
        On(0, 1, AddPressHouse);
        On(-1, 1, AddPergola);
        On(-1, 0, AddCellarYard);
    }

    private void AddManor()
    {
        Wing(0, 0, 0.15f, 1.2f, 3, 0.55f, Cream, Red);
        BothSides(side => Tower(side * 0.58f, 0, -0.08f, 0.17f, 0.85f, White, Violet));
        Portico(0, -0.12f, 0.45f, 0.36f, Red);
        Steeple(0, 0.7f, 0.15f, 0.22f, 2, White, Violet);
        Basin(0, 0, -0.62f, 0.17f);
    }

    private void AddVineTerraces()
    {
        for (int step = 0; step < 4; step++)
        {
            // Steps sit at z -0.39, -0.13, 0.13 and 0.39, as far apart as they are deep, so they
            // touch. Their tops rise from 0.04 to 0.31, and the vines get that same height.
            using (At(0, 0, step * 0.26f - 0.39f))
            {
                Box(0, 0, 0, 1.25f, 0.04f + step * 0.09f, 0.26f, Sandstone);
                AddVines(1.2f, 0.04f + step * 0.09f);
            }
        }
    }

    private void AddVines(float length, float y)
    {
        Along(length, 0.15f, x =>
        {
            Box(x, y, 0, 0.015f, 0.1f, 0.015f, Timber);
            // Vary is asked for a colour per plant, so the leaves in a row differ slightly while
            // the grapes stay one violet.
            Ball(x, y + 0.13f, 0, new Vector3(0.085f, 0.055f, 0.055f), Sculptor.Vary(Green, 0.15f));
            BothSides(side => Ball(x, y + 0.1f, side * 0.055f, 0.034f, Violet));
        });
    }

    private void AddPressHouse()
    {
        Wing(0, 0, 0.3f, 1, 2, 0.42f, Sandstone, Red);
        Tank(0.35f, 0, -0.25f, 0.17f, 0.3f, Plank, Violet);
        Sculptor.Smoke(new(0.3f, 0.7f, 0.3f), 0.08f);
        using (At(-0.2f, 0, -0.3f))
        {
            Drum(0, 0.24f, 0.16f, Timber);
            // The juice is narrower than the vat but 0.005 taller, so it shows as a surface inside
            // a wooden rim.
            Drum(0, 0.21f, 0.165f, Violet);
            Moving(0, 0.16f, 0, Motion.Spin(Vector3.UnitY, 8), () =>
            {
                Drum(0, 0.035f, 0.3f, Plank);
                // A radius of 0 keeps the four bars at the axis and just turns them, which forms a
                // cross on the screw. Both lie inside the moving part; the vat doesn't.
                Around(4, 0, _ => Beam(new(0, 0.25f, 0), new(0.3f, 0.25f, 0), 0.018f, Plank));
            });
        }
    }

    private void AddPergola()
    {
        Along(1, 0.25f, z =>
        {
            using (At(0, 0, z))
            {
                BothSides(side => Box(side * 0.55f, 0, 0, 0.04f, 0.3f, 0.04f, White));
                Box(0, 0.3f, 0, 1.2f, 0.025f, 0.04f, White);
                // Height 0.22 puts the leaves at 0.35, just over the crossbar, and the grapes at
                // 0.32 beside it.
                AddVines(1.1f, 0.22f);
            }
        });
    }

    private void AddCellarYard()
    {
        Barn(0.1f, 0.25f, 0.55f, 0.55f, Sandstone, Red);
        Wing(0.7f, 0, 0.2f, 0.8f, 1, 0.35f, Cream, Red);
        // 0.7 / 0.18 rounds to four casks, 0.175 apart, lying with their ends towards the front.
        Along(0.7f, 0.18f, x => Beam(new(x, 0.08f, -0.45f), new(x, 0.08f, -0.25f), 0.08f, Timber, 10));
        Marquee(-0.48f, 0.1f, 0.2f, Violet);
        Crowd(0.55f, -0.25f, 6);
    }
}
