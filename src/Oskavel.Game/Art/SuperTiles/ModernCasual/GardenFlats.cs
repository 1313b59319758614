/*
 * Builds two blocks of stepped flats and a green ringed by a tram line. AddTerraces serves both
 * blocks and takes just the pair of colours, while AddGreen lays out the lawn cell. The roof
 * heights come from the storey count times GlassStorey, so gardens and panels follow if the number
 * of storeys changes.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.SuperTiles.ModernCasual;

/// <summary>Flats that climb in planted terraces, around a lawn with a tram stop.</summary>
internal sealed class GardenFlats : SuperBuilding
{
    protected override void Sculpt()
    {
        On(0, 0, () => AddTerraces(Coral, Gold));
        On(0, 1, () => AddTerraces(Teal, Pink));
        On(1, 0, AddGreen);
    }

    protected override void AddRim(float length) => Hedge(length);

    private void AddTerraces(Color one, Color other)
    {
        for (int step = 0; step < 4; step++)
        {
            // The four sections run from x = 0.45 down to -0.45 and have 2, 4, 6 and 8 storeys.
            // Each is 0.28 wide on a pitch of 0.3, which leaves a narrow gap.
            float x = 0.45f - step * 0.3f;
            int storeys = 2 + step * 2;
            Glazed(x, 0, 0.08f, 0.28f, storeys, 0.6f - step % 2 * 0.1f, step % 2 == 0 ? one : other);
            if (step == 3)
                CityHouses.SolarPanel(Sculptor, new(x, storeys * GlassStorey, 0.08f), 0.24f, 0.4f);
            else
                RoofGarden(x, storeys * GlassStorey, 0.08f, 0.25f, 0.46f);
        }

        Along(0.7f, 0.24f, x => Put(PropKinds.Car, x, 0, -0.42f, 1.6f));
    }

    private void AddGreen()
    {
        Band(0.004f, 0.48f, 0.68f, Cream);
        // The rails are centred on radii 0.54 and 0.62, so the trams circling at 0.58 run midway
        // between them. Move one radius and the others must move too.
        BothSides(side => Band(0.008f, 0.572f + side * 0.04f, 0.588f + side * 0.04f, Iron));
        Parade(0, 0, 0.58f, 2, 1.6f, i => TramCar(i == 0 ? Gold : Red));
        Put(PropKinds.ParkTree, 0, 0, 0.1f, 2);
        Around(4, 0.3f, i => Put(i % 2 == 0 ? PropKinds.Picnic : PropKinds.FlowerBed, 0, 0, 0, 1.4f), turn: 30);
    }
}
