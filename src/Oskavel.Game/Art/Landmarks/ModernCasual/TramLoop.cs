/*
 * Lays a ring of grass and rails around two glazed blocks and a tram stop, and runs two trams on
 * it. The grass, the rails and the cars take their radius from Track, so they move together, but
 * the buildings inside do not make room by themselves.
 */
using System.Numerics;
using Oskavel.Game.Art.Props;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks.ModernCasual;

/// <summary>A tram that runs around a block of flats with gardens on its roofs.</summary>
internal sealed class TramLoop : LandmarkModel
{
    private const float Track = 0.58f;

    public override float Clearing => 0.85f;

    protected override void Sculpt()
    {
        Floor(0.72f, Cream, White, 24);
        Band(0.004f, Track - 0.085f, Track + 0.085f, Palette.Meadow);
        // The rails lie 0.004 above the grass, because surfaces at one height would flicker.
        BothSides(side => Band(0.008f, Track + side * 0.035f - 0.008f, Track + side * 0.035f + 0.008f, Iron));
        Glazed(-0.13f, 0, 0.1f, 0.28f, 6, 0.3f, Coral);
        // The factor 6 repeats the storeys of the block above, so change both or the garden leaves
        // the roof.
        RoofGarden(-0.13f, 6 * GlassStorey, 0.1f, 0.26f, 0.28f);
        Glazed(0.17f, 0, 0.08f, 0.28f, 4, 0.26f, White);
        CityHouses.SolarPanel(Sculptor, new(0.17f, 4 * GlassStorey, 0.08f), 0.22f, 0.18f);
        Box(0, 0.17f, -0.36f, 0.36f, 0.018f, 0.13f, Teal);
        Box(0, 0, -0.31f, 0.32f, 0.17f, 0.012f, Spray);
        BothSides(side =>
        {
            Put(PropKinds.ParkTree, side * 0.32f, 0, -0.22f, 0.9f);
            Put(PropKinds.Passerby, side * 0.08f, 0, -0.44f, 1.1f);
        });
        Moving(0, 0.008f, 0, Motion.Orbit(Vector3.UnitY, 14), () =>
        {
            for (int car = 0; car < 3; car++)
            {
                // Each pass adds one car to both trams, at -31, 0 and 31 degrees, so a tram bends
                // along the ring.
                Around(2, Track, tram =>
                {
                    using (At(0, 0, 0, size: 1.2f))
                        TramCar(tram == 0 ? Gold : Red);
                }, turn: (car - 1) * 31);
            }
        });
    }
}
