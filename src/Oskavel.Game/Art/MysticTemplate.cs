/*
 * Makes the scenery template of a mystic hex for one biome. Of wraps Build in a cache that the
 * template's callback reads, so the roots it dresses share one set of meshes, while each gets a
 * badge of its own. Build sculpts land, crystal and stones into one mesh builder, moving the
 * sculptor with Stand before the shapes that belong at each spot.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.MysticHexes;

namespace Oskavel.Game.Art;

/// <summary>The cover of a mystic hex: a ring of standing stones in the biome's rock, around a crystal.</summary>
internal static class MysticTemplate
{
    /// <summary>
    /// Leaves the stones, up to 0.12 in radius, outside the glowing disc of radius 0.42.
    /// </summary>
    private const float RingRadius = 0.58f;

    private static readonly Color Violet = Color.Parse("7A5CC8");
    private static readonly Color Glow = Color.Parse("CDB6FF");

    public static SceneryTemplate<Cover> Of(BiomeTypes biome, Palette palette, CoverMaterials materials)
    {
        string name = $"{biome}_{MysticCover.Group}";
        var meshes = new CachedArt<CoverMeshes>(() => Build(name, palette));
        return new SceneryTemplate<Cover>(
            name,
            static () => new MysticCover { CoverType = CoverTypes.Mystic, GroupName = MysticCover.Group, SegCount = 6 },
            root =>
            {
                materials.AddLook(root, CoverTypes.Mystic, meshes.Value);
                // The badge hangs well above the crystal, which ends at 0.42, and the stones,
                // which end at 0.46 or lower.
                CountBadge badge = CountBadge.AddTo(root, height: 0.85f, Violet);
                // Relies on the root already carrying the MysticCover made by the factory above;
                // the cover then holds this root's own badge.
                MysticCover cover = root.Get<MysticCover>()!;
                (cover.Labels, cover.ShakeRoot) = ([badge.Number], badge.Object);
            });
    }

    private static CoverMeshes Build(string name, Palette palette)
    {
        MeshBuilder land = new(), water = new();
        var s = new Sculptor(land, palette, NamedRandom.Of(name));
        // The full pattern leaves no border to other covers, so the violet-tinted ground fills the
        // whole tile.
        new Land(new GroundStyle(Color.Lerp(palette.Rock, Violet, 0.6f)), new Plot(HexExt.FullPattern), palette.Ground).AddTo(land, water);

        Color stone = Sculptor.Shade(palette.Rock, 0.3f);
        s.Stand(Vector3.Zero, 0, 1);
        // Each ring is a height, a radius and a colour. This one is a disc just 0.016 high; the
        // stone base then rises to 0.07, where the crystal starts.
        s.Turned(12, [new(0, 0.42f, Glow), new(0.015f, 0.4f, Glow), new(0.016f, 0, Glow)]);
        s.Hewn(8, [new(0, 0.32f, stone), new(0.07f, 0.29f, stone)], 0.04f);
        s.Hewn(5, [new(0.07f, 0.07f, Violet), new(0.22f, 0.13f, Violet), new(0.42f, 0, Glow)], 0.1f);
        for (int side = 0; side < 6; side++)
        {
            float height = s.Random.Range(0.32f, 0.46f);
            // Sector directions point at the middles of the sides, not at the corners.
            s.Stand(HexCoord.GetSectorDirection(side).ConvertToVector3() * RingRadius, s.Random.Range(0f, 360f), 1);
            // Starts at -0.02 so that no gap shows at the ground. The violet band follows the
            // height: on a stone of 0.4 it peaks at 0.272.
            s.Hewn(
                5,
                [new(-0.02f, 0.12f, stone), new(height * 0.55f, 0.115f, stone), new(height * 0.68f, 0.105f, Violet), new(height, 0.07f, stone)],
                0.16f);
        }

        return CoverMeshes.Build(name, land, water);
    }
}
