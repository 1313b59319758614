/*
 * Builds a boat in two parts: a swinging group with the hull and the superstructure chosen by
 * style, and a wake that is added only under way. The recipe gives the colours, and the Deck
 * height ties the hull to whatever stands on it. The two rigs with triangular striped sails share
 * AddStripedSail, which cuts a sail into coloured cloths. Positions are in the boat's own space,
 * with the bow towards +z.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Productions;
using Oskavel.Game.Art.Recipes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Journeys;

/// <summary>A boat of its land's kind, from a longship to a motor yacht. It heads towards +z, and under way it leaves foam behind.</summary>
internal sealed class BoatModel(ArchitectureStyles style, JourneyRecipe look, bool isUnderWay) : LandmarkModel
{
    /// <summary>
    /// Used both for the middle hull stations and as the base of masts and cabins, so changing it
    /// moves them together.
    /// </summary>
    private const float Deck = 0.085f;

    protected override void Sculpt()
    {
        // Hull and rig must be added inside this callback to swing as one piece.
        Moving(0, 0, 0, Motion.Swing(new(2.5f, 0, 5), 3.2f), () =>
        {
            AddHull();
            if (style == ArchitectureStyles.Frontier)
                AddEngine();
            else if (style == ArchitectureStyles.Desert)
                AddSlantedSail();
            else if (style == ArchitectureStyles.Japanese)
                AddBattenedSail();
            else if (style == ArchitectureStyles.Nordic)
                AddLongshipRig();
            else if (style == ArchitectureStyles.City)
                AddYachtDecks();
            else
                AddSails();
        });
        // Kept outside the swinging group, so the foam does not tilt with the hull.
        if (isUnderWay)
            AddWake();
    }

    private void AddHull()
    {
        // The stations run along x, and the quarter turn brings the narrow end at x -0.36 to the
        // bow at z 0.36.
        using (At(0, 0, 0, yaw: 90))
        {
            Hull(
                look.Coat, White, 0.014f,
                new(-0.36f, 0.135f, 0.004f), new(-0.21f, 0.105f, 0.09f), new(-0.02f, Deck, 0.135f), new(0.16f, Deck, 0.125f), new(0.29f, 0.1f, 0.09f));
        }
    }

    private void AddSails()
    {
        Vector3 foot = new(0, 0.17f, 0.06f), head = new(0, 0.66f, 0.06f), clew = new(0.13f, 0.18f, -0.29f);
        Hall(0, Deck, -0.1f, 0.13f, 0.06f, 0.15f, Cream, Window, 0.06f);
        // The mast stands on the deck, although the sail's foot is 0.085 higher.
        Beam(foot with { Y = Deck }, head, 0.012f, Timber, 6);
        Beam(foot, clew, 0.009f, Timber);
        AddStripedSail(head, foot, clew);
        Sheet(White, new(0, 0.6f, 0.07f), new(0, 0.15f, 0.35f), new(0.11f, 0.17f, 0.08f));
        Flag(0, 0.62f, 0.06f, look.Coat, 0.7f);
    }

    private void AddSlantedSail()
    {
        // The yard from tack to peak passes the mast's z at about height 0.49 and x 0, just below
        // the mast top at 0.52. Moving an end shifts that crossing.
        Vector3 tack = new(-0.05f, 0.2f, 0.35f), peak = new(0.04f, 0.74f, -0.17f), clew = new(0.17f, 0.17f, -0.2f);
        Beam(new(0, Deck, 0.07f), new(0, 0.52f, 0.07f), 0.012f, Timber, 6);
        Beam(tack, peak, 0.01f, Timber);
        AddStripedSail(peak, tack, clew);
        Beam(new(0, 0.12f, 0.35f), new(0, 0.2f, 0.39f), 0.014f, Gold);
        // Adding 2 turns the sides -1 and 1 into the colour numbers 1 and 3.
        BothSides(side => Ball(side * 0.045f, 0.115f, -0.19f, 0.036f, Festive(side + 2)));
        Flag(peak.X, peak.Y - 0.08f, peak.Z, look.Coat, 0.7f);
    }

    private void AddBattenedSail()
    {
        Beam(new(0, Deck, 0.09f), new(0, 0.66f, 0.09f), 0.012f, Timber, 6);
        using (At(0, 0.24f, 0.11f, yaw: 25))
        {
            Box(0, 0, 0, 0.32f, 0.36f, 0.006f, White);
            // A beam only 0.012 long but 0.075 in radius is a disc; it is thicker than the sail
            // and so shows on both faces.
            Beam(new(0, 0.18f, -0.006f), new(0, 0.18f, 0.006f), 0.075f, look.Coat, 12);
            // The two ends give heights of -0.005 and 0.355, the bottom and top edges of the sail.
            BothSides(end => Box(0, 0.175f + end * 0.18f, 0, 0.36f, 0.014f, 0.016f, Timber));
        }

        Screens(0, Deck, -0.15f, 0.15f, 0.09f, 0.15f, Timber, Lamp);
        Eaves(0, Deck + 0.085f, -0.15f, 0.24f, 0.07f, 0.22f, look.Roof);
        Flag(0, 0.62f, 0.09f, look.Trim, 0.7f);
    }

    private void AddLongshipRig()
    {
        // Keep Cloths odd: the whole-number division below takes 3 as the middle, so the cloths
        // run from -3 to 3 and the sail stays centred.
        const int Cloths = 7, Shields = 4;
        Beam(new(0, Deck, 0), new(0, 0.64f, 0), 0.012f, Timber, 6);
        using (At(0, 0.25f, 0.02f, yaw: 25))
        {
            for (int i = 0; i < Cloths; i++)
            {
                float across = i - Cloths / 2;
                // The squared offset sets the outer cloths back by 0.036 and leaves the middle
                // forward, as if filled by wind.
                Box(across * 0.056f, 0, 0.036f - across * across * 0.004f, 0.056f, 0.3f, 0.022f, i % 2 == 0 ? look.Coat : White);
            }

            Box(0, 0.3f, 0.012f, 0.44f, 0.016f, 0.05f, Timber);
        }

        for (int i = 0; i < Shields; i++)
        {
            // The first and last shields sit closer in, at 0.118 instead of 0.134, because the
            // hull narrows towards its ends.
            Vector3 middle = new(i is 0 or Shields - 1 ? 0.118f : 0.134f, Deck, 0.09f - i * 0.09f);
            Color paint = i % 2 == 0 ? Gold : look.Trim;
            BothSides(side => Beam(middle with { X = middle.X * side }, middle with { X = (middle.X + 0.018f) * side }, 0.04f, paint, 8));
        }

        using (At(0, 0.14f, 0.31f, yaw: 180))
            DragonHead(0.17f, Timber);
        Line(0.02f, Timber, new(0, 0.08f, -0.27f), new(0, 0.17f, -0.35f), new(0, 0.25f, -0.34f), new(0, 0.26f, -0.29f));
        Flag(0, 0.6f, 0, look.Trim, 0.7f);
    }

    private void AddYachtDecks()
    {
        // The upper deck is narrower and shorter: 0.15 by 0.19 against 0.19 by 0.34. Its base is
        // 0.105 up, just under the lower deck's full height of 0.106, so no gap opens.
        for (int deck = 0; deck < 2; deck++)
        {
            (float y, float wide, float deep) = (Deck + deck * 0.105f, 0.19f - deck * 0.04f, 0.34f - deck * 0.15f);
            Box(0, y, -0.02f, wide, 0.04f, deep, White);
            Box(0, y + 0.04f, -0.025f, wide - 0.01f, 0.05f, deep - 0.02f, SkyGlass);
            Box(0, y + 0.09f, -0.045f, wide + 0.02f, 0.016f, deep + 0.04f, White);
        }

        Beam(new(0, 0.29f, 0.02f), new(0, 0.42f, 0), 0.012f, White, 6);
        // The pivot is the mast top, so the bar is drawn at the group's own origin.
        Moving(0, 0.42f, 0, Motion.Spin(Vector3.UnitY, 2.5f), () => Box(0, 0, 0, 0.11f, 0.018f, 0.02f, look.Coat));
        using (At(0, 0.29f, -0.11f))
        {
            Drum(0, 0.006f, 0.12f, Iron, 4);
            Striped(8, White, look.Trim, (0.085f, 0.1f), (0, 0.15f));
        }

        Flag(0, 0.1f, -0.28f, look.Trim, 0.9f);
    }

    /// <summary>
    /// Cuts the triangle into strips between the edges tack to head and clew to head. Both edges
    /// meet at the head, so the strips shorten towards it.
    /// </summary>
    private void AddStripedSail(Vector3 head, Vector3 tack, Vector3 clew)
    {
        const int Cloths = 5;
        for (int i = 0; i < Cloths; i++)
        {
            // The cast avoids whole-number division. Ending at 0.99 of a cloth leaves a sliver
            // between strips: the first covers 0 to 0.198 and the next starts at 0.2.
            float from = (float)i / Cloths, to = (i + 0.99f) / Cloths;
            Sheet(
                i % 2 == 0 ? White : look.Trim,
                Vector3.Lerp(tack, head, from), Vector3.Lerp(tack, head, to), Vector3.Lerp(clew, head, to), Vector3.Lerp(clew, head, from));
        }
    }

    private void AddEngine()
    {
        Hall(0, Deck, -0.04f, 0.18f, 0.11f, 0.32f, White, Window, 0.07f);
        Box(0, 0.195f, -0.04f, 0.22f, 0.015f, 0.36f, look.Trim);
        Hall(0, 0.21f, -0.08f, 0.12f, 0.09f, 0.13f, White, Window, 0.06f);
        Box(0, 0.3f, -0.08f, 0.15f, 0.015f, 0.16f, look.Coat);
        BothSides(side =>
        {
            using (At(side * 0.055f, 0.21f, 0.07f))
                Lathe(8, Iron, (0.022f, 0), (0.022f, 0.22f), (0.036f, 0.26f), (0, 0.26f));
            // Called after the funnel's placement has ended, so the point is in boat space, 0.01
            // above the funnel top at 0.47.
            Sculptor.Smoke(new(side * 0.055f, 0.48f, 0.07f));
        });
        // The quarter turn makes the wheel's z axis run across the boat, and the wheel sits behind
        // the stern at z -0.29.
        using (At(0, 0.07f, -0.37f, yaw: 90))
        {
            Moving(0, 0, 0, Motion.Spin(Vector3.UnitZ, isUnderWay ? 1.5f : 12), () =>
                Spokes(8, _ => Box(0, 0, 0, 0.012f, 0.095f, 0.17f, look.Coat)));
        }
    }

    private void AddWake()
    {
        const int Crests = 4;
        for (int i = 0; i < Crests; i++)
        {
            // Phases of 0, 0.25, 0.5 and 0.75 spread the crests along the same path, which drifts
            // aft and outwards on both sides.
            float phase = (float)i / Crests;
            BothSides(side => Moving(side * 0.1f, 0.005f, 0.15f, Motion.Flow(new(side * 0.16f, 0, -0.8f), 1.2f, phase), () =>
                Ball(0, 0, 0, new Vector3(0.028f, 0.012f, 0.07f), Spray)));
        }
    }
}
