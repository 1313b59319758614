/*
 * Supplies the small parts that trades and architectures share, sculpted straight into the
 * Sculptor they are handed. Parts that go on top of a building take a foot or middle point from
 * the caller; the crane stands at the local origin. Posts, Awning and Trestle work from sizes
 * instead, and a caller must pass matching heights for a roof to meet its supports. Nothing is
 * kept between calls apart from the two metal colours, which other classes read too.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Productions;

/// <summary>Small structures and machines that look the same in every architecture.</summary>
internal static class Fittings
{
    public static readonly Color Gold = Color.Parse("FFC93C");
    public static readonly Color Iron = Color.Parse("565B68");

    public static void Knob(Sculptor s, Vector3 middle, float radius) =>
        s.Turned(4, [new(-radius, radius * 0.3f, Gold), new(0, radius, Gold), new(radius * 1.2f, 0, Sculptor.Shade(Gold, 0.4f))], middle);

    public static void Flag(Sculptor s, Vector3 foot)
    {
        Vector3 top = foot + new Vector3(0, 0.16f, 0);
        // The pole starts 0.03 below the given foot, so it stays rooted when the foot lies on a
        // sloping or pointed roof.
        Trees.Pole(s, foot - new Vector3(0, 0.03f, 0), top, 0.009f, 0.007f, s.Palette.Wood);
        s.Pennant(top, top - new Vector3(0, 0.1f, 0), top + new Vector3(0.19f, -0.04f, 0.05f), Color.Parse("FFA52E"));
    }

    public static void Chimney(Sculptor s, Vector3 foot, float tall)
    {
        // The top face is left out because the iron cap covers it. Smoke starts at tall + 0.02,
        // just over the cap, which is 0.018 thick.
        s.Block(foot, new Vector3(0.05f, tall, 0.05f), s.Palette.Rock, hasTop: false);
        s.Block(foot + new Vector3(0, tall, 0), new Vector3(0.064f, 0.018f, 0.064f), Iron);
        s.Smoke(foot + new Vector3(0, tall + 0.02f, 0), 0.07f);
    }

    public static void Posts(Sculptor s, float wide, float deep, float tall)
    {
        for (int i = 0; i < 4; i++)
            s.Block(
                new Vector3(wide * (i < 2 ? -0.46f : 0.46f), 0, deep * (i % 2 == 0 ? -0.46f : 0.46f)),
                new Vector3(0.02f, tall, 0.02f), s.Palette.Wood, hasTop: false);
    }

    /// <summary>A roof of striped cloth.</summary>
    public static void Awning(Sculptor s, float wide, float deep, float height, Color color)
    {
        const int Stripes = 5;
        // The extra 0.03 lets the cloth hang over by 0.015 at both ends: a width of 0.2 gives
        // stripes of 0.046.
        float stripe = (wide + 0.03f) / Stripes;
        for (int i = 0; i < Stripes; i++)
        {
            for (int side = -1; side <= 1; side += 2)
            {
                // Stripes / 2 is integer division, 2, so stripe 2 sits on the centre; this and the
                // coloured outer stripes need an odd count. For the far slope x is mirrored along
                // with z, a half turn instead of a reflection, so both slopes list their corners
                // in the same rotational order.
                float middle = (i - Stripes / 2) * stripe, one = middle + stripe / 2 * side, other = middle - stripe / 2 * side;
                float z = (deep / 2 + 0.02f) * side, ridge = height + deep * 0.3f;
                Color cloth = i % 2 == 0 ? color : Color.White;
                s.Face(cloth, new(one, height, z), new(one, ridge, 0), new(other, ridge, 0), new(other, height, z));
                // A triangle hanging 0.03 below the eaves gives every stripe a pointed hem.
                s.Face(cloth, new(one, height, z), new(other, height, z), new(middle, height - 0.03f, z));
            }
        }
    }

    /// <summary>Four braced legs that lean towards each other.</summary>
    /// <param name="below">Half the distance between two legs at the ground.</param>
    /// <param name="above">The same at the top.</param>
    public static void Trestle(Sculptor s, float below, float above, float tall, Color wood)
    {
        // A bay is added for each full 0.18 of height: 0.44 gives two. At least one is kept
        // because At divides by this number.
        int bays = Math.Max(1, (int)(tall / 0.18f));
        for (int leg = 0; leg < 4; leg++)
        {
            Trees.Pole(s, At(leg, 0), At(leg, bays), 0.02f, 0.016f, wood);
            for (int bay = 0; bay < bays; bay++)
            {
                // The brace climbs one bay while going to the next leg. Leg 3 asks for leg 4,
                // which At wraps to leg 0.
                Trees.Pole(s, At(leg, bay), At(leg + 1, bay + 1), 0.009f, 0.009f, Sculptor.Shade(wood, 0.15f));
                Trees.Pole(s, At(leg, bay + 1), At(leg + 1, bay + 1), 0.011f, 0.011f, wood);
            }
        }

        // Legs are numbered round the square, (-,-), (-,+), (+,+), (+,-), so leg + 1 is a
        // neighbour and never the diagonal. The cast keeps the lean from being rounded by integer
        // division.
        Vector3 At(int leg, int bay)
        {
            float half = float.Lerp(below, above, (float)bay / bays);
            return new Vector3(leg % 4 < 2 ? -half : half, tall * bay / bays, leg % 4 is 0 or 3 ? -half : half);
        }
    }

    /// <summary>A turning wheel with a rim and spokes.</summary>
    public static void SpokedWheel(Sculptor s, Vector3 hub, float radius, Color rim, Color spokes)
    {
        const int Sides = 12;
        (float sin, float cos) = MathF.SinCos(MathF.Tau / Sides);
        Vector3 one = new(radius, 0, 0), next = new Vector3(cos, sin, 0) * radius;
        s.Wheel(hub, Sides, rim, one * 0.78f, one, next, next * 0.78f);
        // Half of twelve sides gives six spokes, which fall on rim corners. They reach 0.79 of the
        // radius, just past the rim's inner edge at 0.78, so no gap shows.
        s.Wheel(hub, Sides / 2, spokes, new(0, -0.01f, 0), new(radius * 0.79f, -0.01f, 0), new(radius * 0.79f, 0.01f, 0), new(0, 0.01f, 0));
    }

    /// <summary>A mast whose jib reaches to the right and holds a crate.</summary>
    public static void Crane(Sculptor s)
    {
        Vector3 top = new(0, 0.42f, 0), tip = new(0.2f, 0.5f, 0), hook = tip with { Y = 0.27f };
        s.Block(Vector3.Zero, new Vector3(0.09f, 0.05f, 0.09f), s.Palette.Rock);
        Trees.Pole(s, Vector3.Zero, top, 0.024f, 0.018f, s.Palette.Wood);
        // The jib starts behind the mast and passes x = 0 at about 0.42, the mast's top. Moving
        // either end lifts it off the mast.
        Trees.Pole(s, new Vector3(-0.07f, 0.39f, 0), tip, 0.018f, 0.013f, s.Palette.Wood);
        Trees.Pole(s, top * 0.55f, Vector3.Lerp(top, tip, 0.6f), 0.011f, 0.011f, s.Palette.Trunk);
        Trees.Pole(s, hook, tip, 0.005f, 0.005f, Iron);
        s.Block(hook with { Y = 0.21f }, new Vector3(0.075f, 0.065f, 0.075f), Goods.FreshWood(s));
    }
}
