/*
 * Sculpts the lighthouse that ends a boat's journey, on a rock at the back of the tile. Sculpt
 * sets up nested origins: one moves and enlarges the scene, the next lifts it to the top of the
 * rock. AddTower then builds a shaft by style, and AddLantern puts the lamp room on it. The two
 * meet at Gallery, so a tower of any style has to end about there. Arrival lights the lamp and
 * adds flags and turning rays.
 */
using System.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Productions;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Journeys;

/// <summary>The boat's target, at the back of its tile so that the middle stays open water. It is lit once the boat has come.</summary>
internal sealed class LighthouseModel(ArchitectureStyles style, JourneyRecipe look, bool isReached) : LandmarkModel
{
    /// <summary>
    /// Shore is the height of the rock, and Gallery is measured upwards from it. With the size of
    /// 1.2 the gallery ends up at (0.11 + 0.6) * 1.2 = 0.852.
    /// </summary>
    private const float Shore = 0.11f;
    private const float Gallery = 0.6f;

    public override float Clearing => 1;

    protected override void Sculpt()
    {
        // Scaled, the rock's 0.3 becomes 0.36, so its near edge stays at about z 0.12 and the
        // middle of the tile is left free.
        using (At(0, 0, 0.48f, size: 1.2f))
        {
            // Starts 0.02 under the water and is that much taller, so its top is exactly at Shore.
            Rock(0, -0.02f, 0, 0.3f, Shore + 0.02f, Palette.Rock, Palette.Meadow, taper: 0.9f);
            BothSides(side => Rock(side * 0.31f, -0.02f, -0.04f, 0.08f, 0.09f + side * 0.02f, Palette.Rock));
            Put(look.Plant, 0.19f, Shore, 0.06f, 0.7f);
            using (At(0, Shore, 0))
            {
                AddTower();
                AddLantern();
            }

            if (isReached)
                BothSides(side => Flag(side * 0.21f, Shore, -0.1f, side < 0 ? look.Trim : look.Coat, 1.3f));
        }
    }

    /// <summary>
    /// Four styles return early with a tower of their own; the rest share the banded shaft at the
    /// end.
    /// </summary>
    private void AddTower()
    {
        const int Bands = 4;
        if (style == ArchitectureStyles.Frontier)
        {
            // With a radius of 0 the copies just turn about the axis, so one leg and one zigzag
            // brace make the whole trestle.
            Around(4, 0, _ =>
            {
                Beam(new(-0.14f, 0, -0.14f), new(-0.08f, Gallery, -0.08f), 0.02f, Timber);
                Line(0.011f, Plank, new(-0.14f, 0.02f, -0.14f), new(0.12f, 0.2f, -0.12f), new(-0.1f, 0.38f, -0.1f));
            });
            Hall(0, 0.38f, 0, 0.23f, Gallery - 0.38f, 0.23f, look.Wall, Window);
            return;
        }

        if (style == ArchitectureStyles.Japanese)
        {
            StoneBase(0, 0, 0.13f, 0.16f);
            Screens(0, 0.16f, 0, 0.22f, 0.2f, 0.22f, Vermilion, look.Wall);
            Eaves(0, 0.33f, 0, 0.38f, 0.12f, 0.38f, look.Roof);
            // The height is what remains up to Gallery: 0.36 + 0.24 = 0.6.
            Screens(0, 0.36f, 0, 0.17f, Gallery - 0.36f, 0.17f, Vermilion, look.Wall);
            return;
        }

        if (style == ArchitectureStyles.Nordic)
        {
            AddKeepersHouse();
            return;
        }

        if (style == ArchitectureStyles.City)
        {
            AddHarbourTower();
            return;
        }

        // Four sides make a square tower, twelve a nearly round one.
        int sides = style == ArchitectureStyles.Desert ? 4 : 12;
        // Bands of 0.15 in alternating colours. The radius shrinks by 0.08 per unit of height, so
        // band 1 runs from 0.128 at 0.15 to 0.116 at 0.3 and meets its neighbours without a step.
        for (int i = 0; i < Bands; i++)
        {
            (float low, float high) = (i * Gallery / Bands, (i + 1) * Gallery / Bands);
            Lathe(sides, i % 2 == 0 ? look.Wall : look.Roof, (0.14f - low * 0.08f, low), (0.14f - high * 0.08f, high));
        }

        Arch(0, 0, -0.141f, 0.055f, 0.1f, Timber);
        // At height 0.34 the shaft's radius is about 0.113, so -0.114 sets the window just outside
        // it. A new taper needs a new value here.
        Arch(0, 0.34f, -0.114f, 0.035f, 0.07f, isReached ? Lamp : Window);
    }

    /// <summary>A white timber tower that rises from a red house.</summary>
    private void AddKeepersHouse()
    {
        TimberHouse(-0.03f, 0, 0, 0.38f, 1, 0.24f, look.Roof);
        NordicHouses.Walls(Sculptor, Vector3.Zero, new(0.17f, Gallery - 0.1f, 0.17f), look.Wall, isDetailed: true);
        // Ends at 0.59, a little short of Gallery; the lantern's foot starts at 0.57 and covers
        // the gap.
        Box(0, Gallery - 0.1f, 0, 0.19f, 0.09f, 0.19f, look.Roof);
    }

    /// <summary>A slim shaft between a pavilion of glass and a round lookout.</summary>
    private void AddHarbourTower()
    {
        Glazed(0, 0, 0, 0.28f, 1, 0.22f, look.Trim);
        Lathe(12, look.Wall, (0.085f, GlassStorey), (0.05f, 0.33f), (0.06f, 0.42f));
        Lathe(12, look.Roof, (0.06f, 0.42f), (0.14f, 0.48f));
        // Widens to 0.15 at Gallery, the same radius as the lantern's floor.
        Lathe(12, SkyGlass, (0.135f, 0.48f), (0.15f, Gallery));
    }

    private void AddLantern()
    {
        const float Top = Gallery + 0.17f;
        Lathe(12, White, (0.09f, Gallery - 0.03f), (0.15f, Gallery), (0.15f, Gallery + 0.02f), (0, Gallery + 0.02f));
        Railing(Gallery + 0.02f, 0.14f, Iron);
        // Starts 0.02 below the top of the gallery floor, so its foot is sunk in.
        Drum(Gallery, 0.07f, Top - Gallery, isReached ? Lamp : Window, 6);
        Around(6, 0.082f, _ => Box(0, 0, 0, 0.012f, Top - Gallery, 0.012f, White), y: Gallery, turn: 30);
        if (style == ArchitectureStyles.Desert)
            Onion(Top, 0.1f, Gold);
        else if (style == ArchitectureStyles.Japanese)
            Eaves(0, Top, 0, 0.3f, 0.13f, 0.3f, look.Roof, Gold);
        else if (style == ArchitectureStyles.City)
            Lathe(12, look.Roof, (0.11f, Top), (0.11f, Top + 0.025f), (0.012f, Top + 0.035f), (0, Top + 0.22f));
        else
            Lathe(12, look.Roof, (0.115f, Top), (0.06f, Top + 0.07f), (0, Top + 0.13f));
        // Lies over the plain roof from the last branch above and must stay outside it: at Top +
        // 0.035 the snow is 0.098 wide and the roof about 0.088.
        if (style == ArchitectureStyles.Nordic)
            Lathe(12, NordicPaints.Snow, (0.098f, Top + 0.035f), (0.066f, Top + 0.078f), (0, Top + 0.145f));
        // Two opposite rays turn as one group, sloping down by 0.05 on their way out.
        if (isReached)
            Moving(0, Gallery + 0.1f, 0, Motion.Spin(Vector3.UnitY, 6), () => BothSides(side => Ray(new(1.1f * side, -0.05f, 0), 0.19f)));
    }
}
