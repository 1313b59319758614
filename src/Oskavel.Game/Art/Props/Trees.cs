/*
 * Adds single trees to a Sculptor, each with its foot around the origin and its colours from the
 * palette. Crowns are mostly turned from rings that are given a sway, while stems come from Trunk
 * or Pole, which pass none. Random draws come from the Sculptor's own generator, so their order
 * matters: a draw that is added or moved changes those that follow from the same state.
 * WesternHouses uses Pole too, for posts and legs.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

internal static class Trees
{
    private const float Sway = 0.045f;

    public static void LeafTree(Sculptor s)
    {
        Color leaf = s.Vary(Color.Lerp(s.Palette.Leaf, s.Palette.LightLeaf, s.Random.Unit()));
        // Only the upper rings are stretched. The lowest stays at 0.085, below the trunk's end at
        // 0.1, so the crown hides that end at any height.
        float tall = s.Random.Range(0.9f, 1.15f);
        Trunk(s, 0.1f, 0.022f);
        s.Turned(
            6,
            [
                new(0.085f, 0.085f, Sculptor.Shade(leaf, -0.28f)),
                new(0.175f * tall, 0.128f, leaf),
                new(0.275f * tall, 0.092f, Sculptor.Shade(leaf, 0.08f)),
                new(0.325f * tall, 0, Sculptor.Shade(leaf, 0.2f)),
            ],
            sway: Sway);
    }

    public static void Pine(Sculptor s)
    {
        Color needle = s.Vary(s.Palette.Needle);
        float tall = s.Random.Range(0.85f, 1.2f);
        s.Turned(7, [new(0.04f, 0.112f, Sculptor.Shade(needle, -0.3f)), new(0.24f * tall, 0, needle)], sway: Sway);
        // This cone starts at 0.15 and the lower one ends at 0.24, both scaled by tall, so they
        // overlap at any height.
        s.Turned(7, [new(0.15f * tall, 0.085f, Sculptor.Shade(needle, -0.15f)), new(0.4f * tall, 0, Sculptor.Shade(needle, 0.16f))], sway: Sway);
    }

    /// <summary>Round and small, with its fruits.</summary>
    public static void FruitTree(Sculptor s)
    {
        Color leaf = s.Vary(s.Palette.OrchardLeaf, 0.04f);
        Trunk(s, 0.08f, 0.018f);
        s.Turned(
            6,
            [
                new(0.065f, 0.06f, Sculptor.Shade(leaf, -0.2f)), new(0.13f, 0.098f, leaf),
                new(0.205f, 0.062f, Sculptor.Shade(leaf, 0.12f)), new(0.235f, 0, Sculptor.Shade(leaf, 0.2f)),
            ],
            sway: Sway);
        // A step of 2.1 is about a third of a turn, and the random part adds at most about 1, so
        // the fruits stay apart.
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f + s.Random.Unit());
            // At height 0.165 the crown's radius is about 0.081, so a distance of 0.082 sets the
            // fruit into its surface. A crown of another shape needs other numbers here.
            s.Turned(3, [new(-0.02f, 0.02f, s.Palette.Fruit), new(0.02f, 0, Sculptor.Shade(s.Palette.Fruit, 0.2f))],
                new Vector3(cos * 0.082f, 0.165f, sin * 0.082f));
        }
    }

    public static void Cypress(Sculptor s)
    {
        Color needle = s.Vary(s.Palette.Needle);
        s.Turned(
            6,
            [
                new(0.02f, 0.035f, Sculptor.Shade(needle, -0.3f)), new(0.13f, 0.062f, needle),
                new(0.3f, 0.042f, Sculptor.Shade(needle, 0.06f)), new(0.44f, 0, Sculptor.Shade(needle, 0.18f)),
            ],
            sway: Sway);
    }

    public static void Palm(Sculptor s)
    {
        const int Leaves = 7;
        Color leaf = s.Vary(Color.Lerp(s.Palette.Leaf, s.Palette.LightLeaf, s.Random.Unit()));
        float tall = s.Random.Range(0.24f, 0.36f);
        var lean = new Vector3(s.Random.Range(-0.05f, 0.05f), tall, s.Random.Range(-0.05f, 0.05f));
        Palette colors = s.Palette;
        Pole(s, Vector3.Zero, lean, 0.02f, 0.014f, colors.Trunk);
        // Holds for the faces that follow, so the trunk is built before it, and the reset to 0
        // after the leaves keeps it off later shapes.
        s.Sway(Sway * tall);
        float start = s.Random.Unit();
        for (int i = 0; i < Leaves; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * (i + start) / Leaves);
            var outwards = new Vector3(cos, 0, sin);
            var aside = new Vector3(-sin, 0, cos) * 0.036f;
            // The leaf rises to 0.035 above the trunk's end and then drops to 0.05 below it, which
            // makes it arch.
            Vector3 middle = lean + outwards * 0.095f + new Vector3(0, 0.035f, 0), tip = lean + outwards * 0.185f + new Vector3(0, -0.05f, 0);
            Color light = Sculptor.Shade(leaf, i % 2 * 0.12f);
            s.Face(light, lean, middle + aside, middle - aside);
            s.Face(Sculptor.Shade(light, -0.12f), middle - aside, middle + aside, tip);
            // The corners run the other way round than in the two faces above, so this darkest one
            // looks down.
            s.Face(Sculptor.Shade(light, -0.35f), lean, middle - aside, tip);
        }

        s.Sway(0);
    }

    /// <summary>Flat and wide, for dry land.</summary>
    public static void Acacia(Sculptor s)
    {
        Color leaf = s.Vary(Color.Lerp(s.Palette.Leaf, s.Palette.LightLeaf, s.Random.Unit()));
        float tall = s.Random.Range(0.17f, 0.25f);
        var lean = new Vector3(s.Random.Range(-0.03f, 0.03f), tall, s.Random.Range(-0.03f, 0.03f));
        Pole(s, Vector3.Zero, lean, 0.024f, 0.014f, s.Palette.Trunk);
        // The rings already hold the height, so only the lean's x and z are passed as the place;
        // its y would lift the crown twice.
        s.Turned(
            6,
            [
                new(tall - 0.02f, 0.07f, Sculptor.Shade(leaf, -0.3f)), new(tall + 0.03f, 0.145f, leaf),
                new(tall + 0.085f, 0.08f, Sculptor.Shade(leaf, 0.1f)), new(tall + 0.1f, 0, Sculptor.Shade(leaf, 0.16f)),
            ],
            new Vector3(lean.X, 0, lean.Z), Sway);
    }

    public static void DeadTree(Sculptor s)
    {
        Color wood = s.Vary(Sculptor.Shade(s.Palette.Trunk, -0.1f));
        float tall = s.Random.Range(0.18f, 0.26f);
        var top = new Vector3(s.Random.Range(-0.03f, 0.03f), tall, 0);
        Pole(s, Vector3.Zero, top, 0.022f, 0.008f, wood);
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.2f + s.Random.Unit());
            // The trunk starts at the origin, so scaling its top gives points on its axis, at 45,
            // 60 and 75 percent of its length.
            Vector3 from = top * (0.45f + i * 0.15f);
            Pole(s, from, from + new Vector3(cos * 0.08f, 0.07f, sin * 0.08f), 0.011f, 0.003f, wood);
        }
    }

    /// <summary>A thin round thing from one point to another, with three sides.</summary>
    internal static void Pole(Sculptor s, Vector3 from, Vector3 to, float thick, float thin, Color color)
    {
        // The two points must differ: a zero vector normalizes to NaN, which would spread to all
        // corners.
        Vector3 along = Vector3.Normalize(to - from);
        // The cross product with a parallel axis is zero, so poles within about 26 degrees of the
        // vertical take X instead of Y.
        Vector3 a = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        Vector3 b = Vector3.Cross(along, a);
        for (int i = 0; i < 3; i++)
        {
            // Corner 3 falls on corner 0 again, which closes the ring.
            Vector3 one = Around(i), next = Around(i + 1);
            s.Face(color, from + one * thick, from + next * thick, to + next * thin, to + one * thin);
        }

        Vector3 Around(int i)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / 3);
            return a * cos + b * sin;
        }
    }

    private static void Trunk(Sculptor s, float height, float radius) =>
        s.Turned(3, [new(0, radius * 1.2f, Sculptor.Shade(s.Palette.Trunk, -0.15f)), new(height, radius, s.Palette.Trunk)]);
}
