/*
 * Makes the backdrop pieces that gallery previews share: materials, a sky colour per biome, hill
 * meshes and a glowing frame. HillsOf takes its colours from the biome's palette, pales them
 * towards SkyOf, and has AddRange append three strips to one MeshBuilder. The finished mesh is
 * kept per biome in Landscapes, which Runtime.Current hands out, so callers get a shared mesh and
 * must not change it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Rewards.Gallery.Rooms;

/// <summary>The backgrounds of previews, and the look of what is locked. The meshes face -z, and the picture reaches from -1 to 1.</summary>
public static class PreviewLooks
{
    public static readonly Color LockedSky = Color.Parse("DAD6D0");

    public static readonly Material Silhouette = new("Silhouette") { Color = Color.Parse("6B6F80") };
    public static readonly Material Rays = new("Flat", "Rays") { Order = -2, Color = Color.White.WithAlpha(0.8f) };
    public static readonly Material Hills = new("Flat", "Hills") { Order = -1 };
    /// <summary>
    /// Static fields are set in the order of the text, so this must stay below Hills, which it
    /// copies.
    /// </summary>
    public static readonly Material LockedHills = MakeLockedHills();
    public static readonly Material Glow = new("Glow", "Glow of a rarity");

    /// <summary>A glow along the edges of the picture.</summary>
    public static readonly Mesh Frame = MakeFrame();

    public static Color SkyOf(BiomeTypes biome) => Color.Lerp(BiomeArt.Of(biome)?.Palette.Water ?? LockedSky, Color.White, 0.62f);

    /// <summary>Three ranges of hills in the colours of a biome, the far ones paler. Returns null for a biome without art.</summary>
    public static Mesh? HillsOf(BiomeTypes biome)
    {
        Dictionary<BiomeTypes, Mesh> made = Runtime.Current.Static<Landscapes>().Hills;
        // One exit for two cases: a mesh made earlier is returned, while a biome without art
        // leaves hills null and stores nothing.
        if (made.TryGetValue(biome, out Mesh? hills) || BiomeArt.Of(biome)?.Palette is not { } palette)
            return hills;

        var builder = new MeshBuilder();
        Color sky = SkyOf(biome);
        // The three ranges all lie at z = 0, so only the order of adding tells far from near. The
        // biome's number shifts the waves, which gives each biome its own outline.
        AddRange(builder, Color.Lerp(palette.Rock, sky, 0.55f), height: 0.16f, waves: 5.3f, phase: (int)biome);
        AddRange(builder, Color.Lerp(palette.ForestFloor, sky, 0.45f), height: -0.06f, waves: 3.4f, phase: 2 * (int)biome + 1);
        AddRange(builder, Color.Lerp(palette.Ground, sky, 0.35f), height: -0.3f, waves: 1.9f, phase: 3 * (int)biome + 2);
        return made[biome] = builder.Build($"Hills of {biome}");
    }

    private static void AddRange(MeshBuilder builder, Color color, float height, float waves, float phase)
    {
        const int Steps = 48;
        builder.Color = color;
        for (int i = 0; i <= Steps; i++)
        {
            float x = 2f * i / Steps - 1, angle = x * waves + phase;
            int crest = builder.Vertex(new Vector3(x, height + 0.08f * MathF.Sin(angle) + 0.03f * MathF.Sin(2.3f * angle), 0), -Vector3.UnitZ);
            int foot = builder.Vertex(new Vector3(x, -1, 0), -Vector3.UnitZ);
            if (i == 0)
                continue;

            // Each step adds a crest and a foot, so crest - 2 and foot - 2 are the previous
            // column. In a fresh builder step 1 has crest 2 and foot 3, giving triangles 0, 2, 3
            // and 0, 3, 1. Step 0 has no column to its left and would reach into the range before.
            builder.Triangle(crest - 2, crest, foot);
            builder.Triangle(crest - 2, foot, foot - 2);
        }
    }

    private static Material MakeLockedHills()
    {
        // A copy, because setting the value on Hills itself would turn the open biomes grey too.
        Material material = Hills.Copy();
        material.Set("_Grey", 1);
        return material;
    }

    private static Mesh MakeFrame()
    {
        var builder = new MeshBuilder();
        Vector3[] corners = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)];
        for (int i = 0; i < corners.Length; i++)
        {
            builder.Color = Color.White;
            // Every corner adds an outer and an inner vertex, so outer is 0, 2, 4, 6 and the inner
            // one is outer + 1. The remainder closes the ring: after 6 comes 8 % 8 = 0.
            int outer = builder.Vertex(corners[i], -Vector3.UnitZ), next = (outer + 2) % (2 * corners.Length);
            builder.Color = Color.Black;
            builder.Vertex(corners[i] * 0.8f, -Vector3.UnitZ);
            builder.Triangle(outer, next, next + 1);
            builder.Triangle(outer, next + 1, outer + 1);
        }

        return builder.Build("Frame");
    }

    private sealed class Landscapes
    {
        public Dictionary<BiomeTypes, Mesh> Hills { get; } = [];
    }
}
