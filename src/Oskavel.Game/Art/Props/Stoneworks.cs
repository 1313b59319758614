/*
 * Adds a well, a lighthouse and a pyramid to the caller's Sculptor, each method on its own, mostly
 * from rings of height, radius and colour.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

/// <summary>Small stone buildings that are no houses.</summary>
internal static class Stoneworks
{
    public static void Well(Sculptor s)
    {
        Color stone = Sculptor.Shade(s.Palette.Rock, 0.2f);
        // The last two rings turn inwards at the rim and then down to 0.02, which leaves a bowl
        // with the water at its bottom.
        s.Turned(8, [new(0, 0.07f, Sculptor.Shade(stone, -0.15f)), new(0.06f, 0.068f, stone), new(0.06f, 0.045f, stone), new(0.02f, 0, s.Palette.DeepWater)]);
        for (int side = -1; side <= 1; side += 2)
            s.Block(new Vector3(0.06f * side, 0, 0), new Vector3(0.012f, 0.14f, 0.012f), s.Palette.Wood);
        Houses.Gable(s, new Vector3(0, 0.13f, 0), new Vector3(0.13f, 0, 0.07f), 0.05f, s.Palette.Wood, Sculptor.Shade(s.Palette.Wood, 0.12f));
    }

    public static void Lighthouse(Sculptor s)
    {
        s.Hewn(7, [new(-0.06f, 0.13f, s.Palette.Rock), new(0.02f, 0.1f, Sculptor.Shade(s.Palette.Rock, 0.1f))], 0.2f);
        Color red = s.Palette.Roof, white = new(0.99f, 0.97f, 0.93f);
        s.Turned(8, [new(0.01f, 0.062f, white), new(0.13f, 0.056f, white)]);
        // A band starts at the height and radius where the one below ends, here 0.13 and 0.056;
        // change both together, or a gap or a step shows.
        s.Turned(8, [new(0.13f, 0.056f, red), new(0.22f, 0.051f, red)]);
        s.Turned(8, [new(0.22f, 0.051f, white), new(0.32f, 0.045f, white)]);
        s.Turned(8, [new(0.32f, 0.062f, red), new(0.335f, 0.062f, red), new(0.336f, 0.036f, red)]);
        s.Turned(6, [new(0.335f, 0.034f, s.Palette.RipeCrop), new(0.385f, 0.034f, s.Palette.RipeCrop)]);
        s.Turned(8, [new(0.385f, 0.05f, red), new(0.44f, 0, red)]);
    }

    public static void Pyramid(Sculptor s)
    {
        Color stone = s.Palette.Summit;
        // The radius shrinks about as fast as the height grows, by 0.195 over 0.2 in the middle
        // part, which keeps the sides nearly straight.
        s.Hewn(4, [new(-0.02f, 0.4f, Sculptor.Shade(stone, -0.08f)), new(0.14f, 0.255f, stone), new(0.34f, 0.06f, stone), new(0.4f, 0, Color.White)], 0);
    }
}
