/*
 * Builds animals, a hay bale, a boat and some birds from a few simple solids around the sculptor's
 * origin, with y up and the animals' heads towards +x. Prop.Add picks a public method and hands it
 * the sculptor, which carries the palette, the chance and the result, so nothing is kept here
 * between calls. Base colours are varied once and then shaded, which lets the parts of one animal
 * change tone together.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>Props that make the land look inhabited.</summary>
internal static class Life
{
    public static void HayBale(Sculptor s)
    {
        Color straw = s.Vary(Sculptor.Shade(s.Palette.RipeCrop, 0.1f));
        // A ring is a height, a radius and a colour, listed from the bottom up. The last radius of
        // 0 closes the shape in a point.
        s.Turned(7, [new(0, 0.055f, Sculptor.Shade(straw, -0.25f)), new(0.075f, 0.058f, straw), new(0.1f, 0, Sculptor.Shade(straw, 0.2f))]);
    }

    public static void Sheep(Sculptor s)
    {
        Color wool = s.Vary(new Color(0.98f, 0.96f, 0.91f), 0.04f);
        s.Turned(5, [new(0.012f, 0.022f, Sculptor.Shade(wool, -0.2f)), new(0.04f, 0.036f, wool), new(0.066f, 0, wool)]);
        s.Block(new Vector3(0.042f, 0.034f, 0), new Vector3(0.022f, 0.022f, 0.018f), Sculptor.Shade(s.Palette.Trunk, -0.4f));
    }

    public static void Bison(Sculptor s)
    {
        Color fur = s.Vary(Sculptor.Shade(s.Palette.Trunk, -0.2f));
        Legs(s, 0.032f, 0.028f, fur);
        s.Turned(5, [new(0.022f, 0.034f, Sculptor.Shade(fur, -0.15f)), new(0.055f, 0.038f, fur), new(0.085f, 0, Sculptor.Shade(fur, 0.12f))], new Vector3(0.016f, 0, 0));
        s.Block(new Vector3(-0.03f, 0.026f, 0), new Vector3(0.045f, 0.036f, 0.036f), Sculptor.Shade(fur, 0.1f));
        s.Block(new Vector3(0.058f, 0.026f, 0), new Vector3(0.026f, 0.03f, 0.024f), Sculptor.Shade(fur, -0.25f));
    }

    public static void Camel(Sculptor s)
    {
        Color fur = s.Vary(Color.Lerp(s.Palette.Rock, s.Palette.Sand, 0.4f));
        Legs(s, 0.035f, 0.05f, fur);
        s.Block(new Vector3(0, 0.048f, 0), new Vector3(0.1f, 0.034f, 0.034f), fur);
        s.Turned(4, [new(0.08f, 0.03f, fur), new(0.115f, 0, Sculptor.Shade(fur, 0.12f))]);
        Trees.Pole(s, new Vector3(0.045f, 0.065f, 0), new Vector3(0.085f, 0.125f, 0), 0.012f, 0.01f, fur);
        s.Block(new Vector3(0.1f, 0.115f, 0), new Vector3(0.036f, 0.018f, 0.017f), fur);
    }

    /// <summary>
    /// Two blocks stand for four legs, as each is 0.03 deep in z. They have no top, so the body
    /// must start below their height to hide the gap: Camel's starts at 0.048 over legs of 0.05.
    /// </summary>
    private static void Legs(Sculptor s, float apart, float tall, Color color)
    {
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(apart * side, 0, 0), new Vector3(0.014f, tall, 0.03f), Sculptor.Shade(color, -0.15f), hasTop: false);
    }

    public static void Boat(Sculptor s)
    {
        Color hull = s.Vary(s.Palette.Wood), sail = new(0.99f, 0.96f, 0.9f);
        Vector3 bow = new(0.1f, 0.035f, 0), stern = new(-0.07f, 0.03f, 0), left = new(0, 0.03f, 0.036f), right = new(0, 0.03f, -0.036f);
        // Below 0, so the hull dips under the level on which the boat is placed.
        Vector3 keel = new(0, -0.02f, 0);
        s.Face(Sculptor.Shade(hull, 0.2f), stern, left, bow, right);
        s.Face(hull, keel, stern, right);
        s.Face(hull, keel, right, bow);
        s.Face(hull, keel, bow, left);
        s.Face(hull, keel, left, stern);
        Vector3 mast = new(0.01f, 0.2f, 0), foot = new(0.01f, 0.045f, 0), sheet = new(-0.065f, 0.05f, 0.02f);
        s.Face(sail, foot, mast, sheet);
        // The same triangle in the opposite order, which gives the thin sail a face towards its
        // other side.
        s.Face(sail, sheet, mast, foot);
    }

    public static void Birds(Sculptor s)
    {
        for (int i = 0; i < 3; i++)
            s.Bird(new Vector3(0, 0.62f + i * 0.07f, 0), i * 0.13f);
    }
}
