/*
 * Sculpts the cabin that ends a hiker's journey, as one of two variants chosen by isReached.
 * Sculpt lays out the glade, moves to z 0.36, picks one of five houses by style, then sets a
 * common door and two windows against its front wall. The houses therefore share Wide, Tall and
 * Deep, and their fronts must stay near the plane that the door is placed on. Arrival changes the
 * window colour and adds chimney smoke, a fire and a flag.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Productions;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Journeys;

/// <summary>The hiker's target, at the back of a glade. Once he has come, its windows shine and a fire burns.</summary>
internal sealed class CabinModel(ArchitectureStyles style, JourneyRecipe look, bool isReached) : LandmarkModel
{
    private const float Wide = 0.52f;
    private const float Tall = 0.26f;
    private const float Deep = 0.32f;

    /// <summary>
    /// JourneyArt hands this to the CoverBuilder as its Yard. It is wider than the 0.6 floor.
    /// </summary>
    public override float Clearing => 0.72f;

    protected override void Sculpt()
    {
        Floor(0.6f, Palette.Meadow);
        // Staggers three stepping stones: x goes -0.02, 0.02, -0.02 while z goes 0.08, -0.05,
        // -0.18.
        for (int i = 0; i < 3; i++)
            Ball(i % 2 * 0.04f - 0.02f, 0, 0.08f - i * 0.13f, new Vector3(0.06f, 0.012f, 0.045f), Stone);
        Put(look.Plant, -0.42f, 0, 0.2f);
        using (At(0, 0, 0.36f))
        {
            if (style == ArchitectureStyles.Desert)
                AddClayHouse();
            else if (style == ArchitectureStyles.Japanese)
                Tiers(0, 0, 0, Wide, 1, Deep + 0.045f, Timber, look.Wall, look.Roof);
            else if (style == ArchitectureStyles.City)
                AddBungalow();
            else if (style == ArchitectureStyles.Nordic)
                AddRedCottage();
            else
                AddLogHouse();
            // The extra 0.025 puts the door at z -0.185, just in front of the deepest walls: Deep
            // + 0.045 gives a half depth of 0.1825.
            Arch(0, 0, -Deep / 2 - 0.025f, 0.09f, 0.18f, look.Roof, White);
            BothSides(side => Arch(side * 0.16f, 0.08f, -Deep / 2 - 0.025f, 0.065f, 0.1f, isReached ? Lamp : Window, White));
        }

        using (At(0.36f, 0, -0.08f))
            Around(7, 0.075f, _ => Ball(0, 0.01f, 0, 0.025f, Slate));
        // The ring of stones above is there in both states; what follows belongs to the reached
        // one. The fire repeats the ring's centre, so move the two together.
        if (!isReached)
            return;

        Fire(0.36f, 0, -0.08f, 1.5f);
        Flag(-0.36f, 0.03f, -0.05f, look.Trim, 2);
    }

    private void AddLogHouse()
    {
        const int Logs = 5;
        House(0, 0, 0, Wide, Tall, Deep, Plank, look.Roof);
        for (int i = 0; i < Logs; i++)
        {
            // Centres of the logs, from 0.026 up to 0.234 in steps of 0.052. The beams' 0.026 is
            // half that step, so it depends on both Logs and Tall.
            float y = (i + 0.5f) * Tall / Logs;
            Color bark = Shade(Plank, i % 2 * -0.18f);
            BothSides(side =>
            {
                Beam(new(-Wide / 2 - 0.04f, y, side * Deep / 2), new(Wide / 2 + 0.04f, y, side * Deep / 2), 0.026f, bark, 6);
                Beam(new(side * Wide / 2, y, -Deep / 2 - 0.04f), new(side * Wide / 2, y, Deep / 2 + 0.04f), 0.026f, bark, 6);
            });
        }

        AddChimney();
    }

    private void AddRedCottage()
    {
        var size = new Vector3(Wide, Tall, Deep + 0.04f);
        Box(0, 0, 0, size.X, size.Y, size.Z, NordicPaints.Falu);
        BothSides(end => BothSides(side => Box(end * size.X / 2, 0, side * size.Z / 2, 0.03f, Tall, 0.03f, White)));
        NordicHouses.SnowRoof(Sculptor, Vector3.Zero, size, Deep * 0.62f, NordicPaints.Falu, Palette.Roof);
        BothSides(side => Beam(new(0.33f + side * 0.018f, 0, -0.16f), new(0.28f + side * 0.018f, 0.25f, -0.16f), 0.011f, look.Trim)); // Skis.
        AddChimney();
    }

    private void AddChimney()
    {
        // Stands on the wall top and ends at 0.52; the smoke starts 0.01 above that.
        Box(0.15f, Tall, 0.04f, 0.07f, 0.26f, 0.07f, Stone);
        if (isReached)
            Sculptor.Smoke(new(0.15f, Tall + 0.27f, 0.04f), 0.07f);
    }

    private void AddBungalow()
    {
        Box(0, 0, 0, Wide, Tall, Deep + 0.045f, look.Wall);
        Box(0, Tall, 0, Wide + 0.06f, 0.035f, Deep + 0.1f, look.Roof);
        Glazed(-0.12f, Tall + 0.035f, 0.03f, 0.24f, 1, 0.24f, White);
        // One glass storey plus 0.002 keeps the panel just clear of the glass roof.
        CityHouses.SolarPanel(Sculptor, new(-0.12f, Tall + 0.037f + GlassStorey, 0.03f), 0.18f, 0.15f);
        RoofGarden(0.15f, Tall + 0.035f, 0, 0.22f, Deep);
    }

    private void AddClayHouse()
    {
        Box(0, 0, 0, Wide, Tall, Deep + 0.045f, look.Wall);
        Box(0, Tall, 0, Wide + 0.03f, 0.025f, Deep + 0.075f, Clay);
        Onion(Tall + 0.025f, 0.14f, look.Roof);
    }
}
