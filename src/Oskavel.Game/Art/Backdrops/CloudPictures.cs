using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Backdrops;

/// <summary>
/// Paints heaps of soft puffs, twice as wide as high. Grey says how much light a place gets, so that every biome can give the
/// shade its own colour.
/// </summary>
internal static class CloudPictures
{
    public const int Variants = 4;

    private const int Width = 256;
    private const int Height = 128;
    private const int Puffs = 60;

    private static readonly Lazy<Texture>[] Pictures = [.. Enumerable.Range(0, Variants).Select(variant => new Lazy<Texture>(() => Paint(variant)))];

    private static readonly Lazy<Texture> AllPictures = new(static () =>
        new Texture(Width, Height * Variants, [.. Pictures.SelectMany(static picture => picture.Value.Pixels!)], "Clouds"));

    /// <summary>The variants one below the other.</summary>
    public static Texture All => AllPictures.Value;

    public static Texture Get(int variant) => Pictures[variant].Value;

    private static Texture Paint(int variant)
    {
        RandomSource random = NamedRandom.Of($"Cloud {variant}");
        var light = new float[Width * Height];
        var cover = new float[Width * Height];
        float summit = random.Range(-0.3f, 0.3f), tall = random.Range(0.3f, 0.46f);

        // From the top of the heap, which is farthest away, to its foot.
        for (int puff = 0; puff < Puffs; puff++)
        {
            float down = (float)puff / Puffs, across = float.Lerp(summit, random.Range(-1f, 1f), 0.25f + 0.75f * MathF.Sqrt(down));
            float bulk = 1 - across * across;
            var middle = new Vector2(1 + across * 0.74f, 0.72f - tall * (1 - down) * (0.3f + 0.7f * bulk)) * Height;
            AddPuff(light, cover, middle, (0.1f + bulk * random.Range(0.03f, 0.14f)) * Height);
        }

        var pixels = new byte[Width * Height * 4];
        for (int i = 0; i < light.Length; i++)
        {
            float down = (float)(i / Width) / Height;
            float grey = 0.45f * light[i] / Math.Max(cover[i], 0.001f) + 0.62f * Step(0.95f, 0.4f, down);
            pixels.AsSpan(i * 4, 3).Fill((byte)(255 * Math.Min(grey, 1)));
            pixels[i * 4 + 3] = (byte)(255 * cover[i] * Step(0.98f, 0.66f, down));
        }

        return new Texture(Width, Height, pixels, "Cloud");
    }

    private static void AddPuff(float[] light, float[] cover, Vector2 middle, float radius)
    {
        for (int y = Math.Max(0, (int)(middle.Y - radius)); y < Math.Min(Height, middle.Y + radius); y++)
        {
            for (int x = Math.Max(0, (int)(middle.X - radius)); x < Math.Min(Width, middle.X + radius); x++)
            {
                float right = (x - middle.X) / radius, down = (y - middle.Y) / radius;

                // The sunny upper edge is crisp; the lower one melts into the heap.
                float opacity = Step(1, 0.62f - 0.26f * down, MathF.Sqrt(right * right + down * down));
                int i = y * Width + x;
                light[i] = float.Lerp(light[i], Math.Clamp(0.55f - 0.35f * right - 0.5f * down, 0, 1), opacity);
                cover[i] = float.Lerp(cover[i], 1, opacity);
            }
        }
    }

    private static float Step(float from, float to, float value)
    {
        float part = Math.Clamp((value - from) / (to - from), 0, 1);
        return part * part * (3 - 2 * part);
    }
}
