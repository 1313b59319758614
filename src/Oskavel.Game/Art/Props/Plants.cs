/*
 * Builds the low plants of meadow and water around the sculptor's origin, and the islet that rises
 * among them. Tuft and Reeds are made of single Blade triangles, while the other plants use turned
 * profiles or a flat polygon. Angles advance by a fixed step, in some methods with a random part
 * added, so that copies spread around the middle without looking regular. The draws come from the
 * sculptor's Random, and their order therefore shapes the result.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Props;

internal static class Plants
{
    public static void Bush(Sculptor s)
    {
        Color leaf = s.Vary(Color.Lerp(s.Palette.Leaf, s.Palette.LightLeaf, 0.6f));
        s.Turned(
            6,
            [new(0, 0.06f, Sculptor.Shade(leaf, -0.25f)), new(0.045f, 0.075f, leaf), new(0.09f, 0, Sculptor.Shade(leaf, 0.15f))],
            sway: 0.04f);
    }

    /// <summary>Grass of another green, which fades into that around it.</summary>
    public static void Patch(Sculptor s)
    {
        Color grass = Color.Lerp(s.Palette.Meadow, s.Random.Unit() < 0.5f ? s.Palette.Tuft : Sculptor.Shade(s.Palette.Meadow, 0.3f), 0.7f);
        // The outer ring has the meadow's own colour and lies just under the ground, so the patch
        // has no visible border. It is only 0.011 high at the middle.
        s.Turned(9, [new(-0.003f, 0.24f, s.Palette.Meadow), new(0.009f, 0.1f, grass), new(0.011f, 0, grass)]);
    }

    /// <summary>A few blades of grass.</summary>
    public static void Tuft(Sculptor s)
    {
        Color blade = s.Vary(s.Palette.Tuft);
        // Five steps of 1.3 radians make about one full turn, and later blades are lighter, by up
        // to 0.2.
        for (int i = 0; i < 5; i++)
            Blade(s, i * 1.3f + s.Random.Unit(), s.Random.Range(0.045f, 0.075f), 0.02f, 0.04f, Sculptor.Shade(blade, i * 0.05f));
    }

    public static void Flowers(Sculptor s)
    {
        Color petals = s.Random.Unit() < 0.6f ? s.Palette.Flower : s.Palette.SecondFlower;
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // With 2.4 radians, close to the golden angle, the square root spreads the flowers
            // evenly over a disc instead of crowding the middle. They lie from about 0.023 to
            // 0.097 away.
            float far = 0.042f * MathF.Sqrt(i + 0.3f);
            s.Turned(
                4, [new(0, 0.004f, s.Palette.Tuft), new(0.036f, 0.024f, s.Vary(petals)), new(0.042f, 0, Sculptor.Shade(petals, 0.3f))],
                new Vector3(cos * far, 0, sin * far), sway: 0.15f);
        }
    }

    public static void Reeds(Sculptor s)
    {
        for (int i = 0; i < 7; i++)
        {
            float tall = s.Random.Range(0.11f, 0.2f);
            Vector3 foot = new(s.Random.Range(-0.05f, 0.05f), 0, s.Random.Range(-0.05f, 0.05f));
            Blade(s, i * 2.4f, tall, 0.012f, 0.02f, s.Vary(s.Palette.Reed), foot);
            // Reeds 0, 3 and 6 bear a brown head, which begins at three quarters of the blade's
            // height and ends above its tip.
            if (i % 3 == 0)
                s.Turned(3, [new(tall * 0.75f, 0.012f, s.Palette.Trunk), new(tall * 1.15f, 0, s.Palette.Trunk)], foot, sway: 0.1f);
        }
    }

    public static void LilyPads(Sculptor s)
    {
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f + s.Random.Unit());
            var middle = new Vector3(cos * 0.05f, 0.006f, sin * 0.05f);
            float radius = s.Random.Range(0.025f, 0.038f);
            // Takes six of the seven corners of a heptagon, so one is cut off and the pad gets a
            // straight notch. The negative corner number reverses the order, which turns the face
            // upwards.
            s.Face(s.Vary(s.Palette.LightLeaf), [.. Enumerable.Range(0, 6).Select(corner => middle + Around(-corner, radius))]);
            if (i == 0)
                s.Turned(4, [new(0.005f, 0.006f, s.Palette.Flower), new(0.022f, 0.018f, s.Palette.Flower), new(0.026f, 0, Color.White)], middle);
        }

        static Vector3 Around(int corner, float radius)
        {
            (float sin, float cos) = MathF.SinCos(corner * MathF.Tau / 7);
            return new Vector3(cos, 0, sin) * radius;
        }
    }

    /// <summary>A hump of wet earth that stands out of the water.</summary>
    public static void Islet(Sculptor s)
    {
        Color grass = s.Vary(Color.Lerp(s.Palette.Tuft, s.Palette.Reed, 0.4f));
        float wide = s.Random.Range(0.13f, 0.19f);
        // The radii follow from wide, so islets of different size keep their shape. The last ring
        // is not a point, which leaves a flat top of grass.
        s.Hewn(
            8, [new(-0.02f, wide * 1.15f, s.Palette.Mud), new(0.014f, wide, Sculptor.Shade(s.Palette.Mud, 0.06f)), new(0.034f, wide * 0.86f, grass)],
            0.18f);
    }

    private static void Blade(Sculptor s, float angle, float tall, float width, float lean, Color color, Vector3 foot = default)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        // At right angles to the lean. It is added on both sides of the foot, so width is half of
        // the blade's base: 0.02 makes it 0.04 wide.
        var aside = new Vector3(-sin, 0, cos) * width;
        Vector3 tip = foot + new Vector3(cos * lean, tall, sin * lean);
        s.Face(color, foot - aside, tip, foot + aside);
        // The second face, in reverse order, lets the blade be seen from behind.
        s.Face(color, foot + aside, tip, foot - aside);
    }
}
