/*
 * Builds stones, mountains, a sand dune and crystals at the sculptor's origin. Rock and mountains
 * are Hewn from rings of height, radius and colour, with the ring heights of the mountains scaled
 * by a random tall; Dune joins three lines of points with ribbons, and the crystals are put
 * together face by face in Splinter. The shapes start slightly below 0, so their lower edges are
 * sunk in the ground.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

internal static class Rocks
{
    public static void Rock(Sculptor s)
    {
        Color rock = s.Vary(s.Palette.Rock);
        s.Hewn(6, [new(-0.02f, 0.08f, rock), new(0.035f, 0.075f, rock), new(0.085f, 0.035f, Sculptor.Shade(rock, 0.1f))], 0.25f);
    }

    /// <summary>A steep mountain with its white top.</summary>
    public static void Peak(Sculptor s)
    {
        Color rock = s.Vary(s.Palette.Rock);
        float tall = s.Random.Range(0.48f, 0.66f);
        // Inner rings are fractions of tall, so a higher peak is steeper, not wider. A tall of 0.5
        // puts them at 0.15 and 0.28, and only the point has the summit's colour.
        s.Hewn(
            7,
            [
                new(-0.03f, 0.34f, Color.Lerp(rock, s.Palette.Scree, 0.5f)), new(tall * 0.3f, 0.22f, Sculptor.Shade(rock, -0.06f)),
                new(tall * 0.56f, 0.125f, rock), new(tall, 0, s.Palette.Summit),
            ],
            0.2f);
    }

    /// <summary>A table mountain in layers.</summary>
    public static void Mesa(Sculptor s)
    {
        Color rock = s.Vary(s.Palette.Rock);
        float tall = s.Random.Range(0.32f, 0.52f), wide = s.Random.Range(0.15f, 0.2f);
        // Widths follow from wide and heights from tall, so the two vary independently. The foot
        // flares to 1.55 times wide as a slope of scree, while the walls above narrow only from 1
        // to 0.9 and end in a flat top.
        s.Hewn(
            7,
            [
                new(-0.03f, wide * 1.55f, s.Palette.Scree), new(tall * 0.3f, wide * 1.12f, s.Palette.Scree),
                new(tall * 0.62f, wide, rock), new(tall * 0.74f, wide * 0.97f, s.Palette.Summit), new(tall, wide * 0.9f, rock),
            ],
            0.12f);
    }

    /// <summary>A broken tooth of stone.</summary>
    public static void Crag(Sculptor s)
    {
        Color rock = s.Vary(s.Palette.Rock);
        float tall = s.Random.Range(0.3f, 0.52f);
        // Twice the radius drops within 0.06 of the height, from 0.185 to 0.15 and from 0.12 to
        // 0.085, which makes the ledges. The last ring of 0.06 leaves the top broken off.
        s.Hewn(
            7,
            [
                new(-0.03f, 0.23f, rock), new(tall * 0.34f, 0.185f, s.Palette.Scree), new(tall * 0.4f, 0.15f, s.Palette.Summit),
                new(tall * 0.72f, 0.12f, rock), new(tall * 0.78f, 0.085f, s.Palette.Summit), new(tall, 0.06f, rock),
            ],
            0.2f);
    }

    /// <summary>A long ridge of sand: a gentle slope before the wind, and a steep one in its shade.</summary>
    public static void Dune(Sculptor s)
    {
        const int Steps = 9;
        float half = s.Random.Range(0.36f, 0.44f), high = s.Random.Range(0.085f, 0.115f), bend = s.Random.Range(-0.09f, 0.09f);
        // Each line has one point more than there are steps, as both ends count.
        Span<Vector3> windward = stackalloc Vector3[Steps + 1], crest = stackalloc Vector3[Steps + 1], lee = stackalloc Vector3[Steps + 1];
        for (int i = 0; i <= Steps; i++)
        {
            // Part runs from -1 to 1, and bulge is 0 at both ends. There the three lines meet in
            // one point, so the dune tapers off and needs no end faces.
            float part = 2f * i / Steps - 1, bulge = 1 - part * part;
            // The sine bends the ridge into an S, and the square draws both of its ends towards
            // the lee side.
            float x = part * half, z = bend * MathF.Sin(part * 3.4f) - 0.12f * part * part;
            crest[i] = new Vector3(x, high * bulge - 0.003f, z);
            windward[i] = new Vector3(x, -0.003f, z + 0.22f * bulge);
            // Half the windward reach of 0.22 at the same height, which makes this slope twice as
            // steep.
            lee[i] = new Vector3(x, -0.003f, z - 0.11f * bulge);
        }

        s.Ribbon(windward, crest, s.Palette.Sand, s.Palette.DuneCrest);
        // Uses the same crest points and colour as the first ribbon, so the slopes join without a
        // gap. Going from windward to crest to lee keeps both facing up.
        s.Ribbon(crest, lee, s.Palette.DuneCrest, Sculptor.Shade(s.Palette.Sand, -0.06f));
    }

    public static void Crystals(Sculptor s)
    {
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.35f + s.Random.Unit() * 0.5f);
            float tall = i == 0 ? s.Random.Range(0.42f, 0.56f) : s.Random.Range(0.16f, 0.32f);
            // The first crystal is the tall one: with a distance of 0 its foot and tip lie on the
            // axis, so it stands upright. The others start 0.06 out and lean to 0.12.
            float far = i == 0 ? 0 : 0.06f;
            Splinter(s, new Vector3(cos * far, -0.02f, sin * far), new Vector3(cos * far * 2, tall, sin * far * 2), 0.03f + tall * 0.08f);
        }
    }

    public static void CrystalSplinters(Sculptor s)
    {
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f + s.Random.Unit());
            Splinter(s, new Vector3(cos * 0.03f, -0.01f, sin * 0.03f), new Vector3(cos * 0.07f, s.Random.Range(0.06f, 0.13f), sin * 0.07f), 0.02f);
        }
    }

    /// <summary>A crystal with four sides and a point.</summary>
    private static void Splinter(Sculptor s, Vector3 foot, Vector3 tip, float radius)
    {
        Color color = s.Vary(Color.Lerp(s.Palette.Crystal, s.Palette.LightCrystal, s.Random.Unit() * 0.6f), 0.05f);
        // The shaft widens by a tenth up to this point, at 72% of the length, and then closes in
        // the tip.
        Vector3 shoulder = Vector3.Lerp(foot, tip, 0.72f);
        for (int i = 0; i < 4; i++)
        {
            Vector3 one = Around(i), next = Around(i + 1);
            // Alternate sides are lighter, so the edges between them stay visible.
            Color side = Sculptor.Shade(color, i % 2 * 0.16f);
            s.Face(side, foot + one, foot + next, shoulder + next * 1.1f, shoulder + one * 1.1f);
            s.Face(Color.Lerp(side, s.Palette.LightCrystal, 0.6f), shoulder + one * 1.1f, shoulder + next * 1.1f, tip);
        }

        Vector3 Around(int i)
        {
            (float sin, float cos) = MathF.SinCos(-MathF.Tau * i / 4);
            return new Vector3(cos, 0, sin) * radius;
        }
    }
}
