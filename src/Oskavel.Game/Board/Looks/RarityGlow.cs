/*
 * Builds a glow with one ring and one sparkle for each entry in Glows, and hands them as a list to
 * a HexRarityIndicator on the same holder. AddTo can be called on an object that exists already,
 * or run through Template for a new one. The ring mesh and the materials are made once and shared
 * by all holders, so a change to one of them shows on every tile.
 */
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Looks;

/// <summary>A ring of light around a tile in the colour of each rarity, of which one shows at a time.</summary>
public static class RarityGlow
{
    /// <summary>The ring by itself.</summary>
    public static readonly Mesh Ring = MakeRing();

    /// <summary>
    /// AddTo is passed on, not called here: Glows is initialised below this field and is still null
    /// at this point.
    /// </summary>
    public static readonly ITemplate<HexRarityIndicator> Template = new Template<HexRarityIndicator>("Rarity glow", AddTo);

    private static readonly (CoverRarityTypes Rarity, Material Light)[] Glows =
    [
        (CoverRarityTypes.SuperPart, Glow("2A60D0")), (CoverRarityTypes.Unique, Glow("B57BFF")),
        (CoverRarityTypes.Production, Glow("FFA94D")), (CoverRarityTypes.Bonus, Glow("FFD84D")),
        (CoverRarityTypes.NavMeshQuest, Glow("5AA9FF")), (CoverRarityTypes.MatchingReward, Glow("FF7FA8")),
    ];

    public static HexRarityIndicator AddTo(SceneObject holder)
    {
        List<HexRarityIndicator.RarityConfig> configs = [];
        foreach ((CoverRarityTypes rarity, Material light) in Glows)
        {
            SceneObject ring = holder.AddChild(rarity.ToString());
            // Starts hidden, and the sparkle with it, since that is a child of the ring.
            ring.SetActive(false);
            ring.AddMesh(Ring, light);
            ParticleSystem sparkle = ring.AddChild("Sparkle").Add(new ParticleSystem(Surfaces.Particle)
            {
                Emission = new ConeEmission(3, 1f),
                Rate = 10,
                LifeTime = (0.8f, 1.4f),
                Speed = (0.3f, 0.7f),
                Size = (0.07f, 0.14f),
                SizeOverLife = Curve.Straight((0, 0), (0.3f, 1), (1, 0)),
                Colors = [light.Color, Color.White],
            });
            configs.Add(new HexRarityIndicator.RarityConfig(rarity, ring, sparkle));
        }

        return holder.Add(new HexRarityIndicator { Configs = configs });
    }

    private static Material Glow(string color) => new("Glow", $"Glow {color}") { Color = Color.Parse(color) };

    private static Mesh MakeRing()
    {
        // The light starts from nothing at 0.86, is strongest at 0.99, near the edge of the tile,
        // and has run out at 1.34.
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, 0.02f, (0.86f, 0), (0.99f, 1), (1.08f, 0.75f), (1.34f, 0));
        return builder.Build("Glow");
    }
}
