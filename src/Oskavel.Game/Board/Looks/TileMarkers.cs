/*
 * Builds the marks that are laid on a tile: the ice, the glow of its rarity and the sign that it
 * fits nowhere. The ice and the glow are templates, while AddRarityGlow and AddUselessMarker add
 * their mark to an object that exists already and leave it hidden. The meshes are made once, out
 * of bands, crystals and boxes, and shared by all tiles. The builders keep a current colour and
 * placement, so these have to be set before the shape they are meant for.
 */
using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Looks;

/// <summary>What tells something about a tile: that it is frozen, how rare it is, that it fits nowhere.</summary>
public static class TileMarkers
{
    private static readonly Mesh IceMesh = MakeIce();
        private static readonly Mesh UselessMesh = MakeUselessSign();

    private static readonly (CoverRarityTypes Rarity, Material Light)[] Glows =
    [
        (CoverRarityTypes.SuperPart, Glow("5FD0C5")), (CoverRarityTypes.Unique, Glow("B57BFF")),
        (CoverRarityTypes.Production, Glow("FFA94D")), (CoverRarityTypes.Bonus, Glow("FFD84D")),
        (CoverRarityTypes.NavMeshQuest, Glow("5AA9FF")), (CoverRarityTypes.MatchingReward, Glow("FF7FA8")),
    ];

    /// <summary>A ring of light along the edge of a tile.</summary>
    public static readonly Mesh Ring = MakeGlow();

    /// <summary>A shard of ice, one unit long.</summary>
    public static readonly Mesh Splinter = MakeSplinter();

    /// <summary>Holds a frozen tile fast: crystals at its corners, and a rim of frost.</summary>
    public static readonly ITemplate<PoolableObject> Ice = new Template<PoolableObject>("Ice", root =>
    {
        root.AddMesh(IceMesh, Surfaces.Solid);
        root.AddChild("Glitter").Add(new ParticleSystem(Surfaces.Particle), glitter =>
        {
            glitter.Emission = new ConeEmission(5, 0.9f);
            (glitter.Rate, glitter.LifeTime, glitter.Speed, glitter.Size) = (5, (0.7f, 1.2f), (0.05f, 0.15f), (0.06f, 0.12f));
            (glitter.SizeOverLife, glitter.Colors) = (Curve.Straight((0, 0), (0.5f, 1), (1, 0)), [Color.White]);
        });
        // Added without a life time, unlike the effects that end by themselves.
        return root.Add<PoolableObject>();
    });

    public static readonly ITemplate<HexRarityIndicator> RarityGlow = new Template<HexRarityIndicator>("Rarity glow", AddRarityGlow);

    /// <summary>A ring of light in the colour of each rarity, of which one shows at a time.</summary>
    public static HexRarityIndicator AddRarityGlow(SceneObject holder)
    {
        List<HexRarityIndicator.RarityConfig> configs = [];
        foreach ((CoverRarityTypes rarity, Material light) in Glows)
        {
            SceneObject ring = holder.AddChild(rarity.ToString());
            // Hidden with its sparkle, which is a child of it, until the indicator gets to choose.
            ring.SetActive(false);
            ring.AddMesh(Ring, light);
            ParticleSystem sparkle = ring.AddChild("Sparkle").Add(new ParticleSystem(Surfaces.Particle), sparkle =>
            {
                sparkle.Emission = new ConeEmission(3, 1f);
                (sparkle.Rate, sparkle.LifeTime, sparkle.Speed, sparkle.Size) = (10, (0.8f, 1.4f), (0.3f, 0.7f), (0.07f, 0.14f));
                (sparkle.SizeOverLife, sparkle.Colors) = (Curve.Straight((0, 0), (0.3f, 1), (1, 0)), [light.Color, Color.White]);
            });
            // The indicator gets the ring and its sparkle separately, so it can reach the
            // particles without searching the children.
            configs.Add(new HexRarityIndicator.RarityConfig(rarity, ring, sparkle));
        }

        return holder.Add(new HexRarityIndicator { Configs = configs });
    }

    /// <summary>A sign that floats over a tile which fits nowhere. Hidden at first.</summary>
    public static SceneObject AddUselessMarker(SceneObject holder)
    {
        SceneObject marker = holder.AddChild("Useless");
        marker.SetActive(false);
        // The height sits on the marker and the floating on the sign within it, so the tween can
        // count from zero: the sign moves between 0.75 and 0.83 over the tile.
        marker.LocalPosition = new Vector3(0, 0.75f, 0);
        SceneObject sign = marker.AddMesh(UselessMesh, Surfaces.Solid);
        sign.LocalEuler = new Vector3(60, 0, 0);
        sign.Add(new AuthoredTween("Float", thing =>
            thing.LocalMoveHeightTo(0.08f, 0.9f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth)) { PlaysAtStart = true });
        return marker;
    }

    private static Material Glow(string color) => new("Glow", $"Glow {color}") { Color = Color.Parse(color) };

    private static Mesh MakeSplinter()
    {
        var builder = new MeshBuilder { Color = Color.Parse("BFE6F5") };
        // Height 1 makes the size of a particle the length of its splinter.
        AddCrystal(builder, Vector3.Zero, 1, 0.22f, Vector3.Zero);
        return builder.Build("Splinter");
    }

    private static Mesh MakeIce()
    {
        var builder = new MeshBuilder();
        // A fixed seed, so that the ice looks the same in each run. One more or one less draw in
        // the loop changes all crystals after it.
        var random = new RandomSource(5);
        for (int corner = 0; corner < 6; corner++)
        {
            Vector3 foot = TileShape.Corner(corner, 0.93f, -0.2f);
            // Turns by 60 degrees from corner to corner, from -30 to -330, so that the lean given
            // as the third angle points away from the middle at each of them.
            float outwards = -(30 + 60 * corner);
            builder.Color = Color.Parse("CDEEFA");
            AddCrystal(builder, foot, random.Range(0.46f, 0.56f), 0.085f, new Vector3(0, outwards, -random.Range(6f, 14f)));
            builder.Color = Color.Parse("A6DAEF");
            // The two smaller crystals stand on either side of the large one, shifted along the
            // tile's edge, and may lean further: up to 24 degrees against 14.
            AddCrystal(builder, foot + Side(corner, 0.13f), random.Range(0.3f, 0.4f), 0.06f, new Vector3(8, outwards, -random.Range(10f, 24f)));
            builder.Color = Color.Parse("E9F9FF");
            AddCrystal(builder, foot - Side(corner, 0.12f), random.Range(0.26f, 0.36f), 0.055f, new Vector3(-8, outwards, -random.Range(10f, 24f)));

            AddFrost(builder, corner);
        }

        return builder.Build("Ice");

        // The line between the two neighbouring corners gives the direction along the edge at this
        // corner. It asks TileShape for corners from -1 to 6, so those have to wrap around.
        static Vector3 Side(int corner, float length) =>
            Vector3.Normalize(TileShape.Corner(corner + 1, 1, 0) - TileShape.Corner(corner - 1, 1, 0)) * length;
    }

    /// <summary>A crust over the edge of a side, from which icicles hang.</summary>
    private static void AddFrost(MeshBuilder builder, int side)
    {
        const int Icicles = 7;
        builder.Color = Color.Parse("F4FCFF");
        // Each band starts where the one before it ends, so the crust is closed from the land over
        // the edge and down to -0.07, where the icicles begin.
        TileShape.AddBand(builder, side, (0.865f, 0.002f), (0.905f, 0.035f));
        TileShape.AddBand(builder, side, (0.905f, 0.035f), (0.985f, 0.03f));
        builder.Color = Color.Parse("DDF3FB");
        TileShape.AddBand(builder, side, (0.985f, 0.03f), (1.018f, -0.01f));
        TileShape.AddBand(builder, side, (1.018f, -0.01f), (1.016f, -0.07f));
        builder.Color = Color.Parse("BFE6F5");
        for (int i = 0; i < Icicles; i++)
        {
            // Between 0.05 and 0.12, from a sine and not from the random source, so that the draws
            // for the crystals stay as they are. The icicles are numbered on around the tile, so
            // the sides differ: the first is 0.05 long and the second 0.05 + 0.07 * 0.86 = 0.11.
            float length = 0.05f + 0.07f * MathF.Abs(MathF.Sin((side * Icicles + i) * 2.1f));
            builder.Face(
                OnSide(i, -0.07f), OnSide(i + 1, -0.07f),
                Vector3.Lerp(OnSide(i, -0.07f - length), OnSide(i + 1, -0.07f - length), 0.5f));
        }

        // A side runs from the corner before it to its own, and icicle 7 stands for the end of the
        // last one.
        Vector3 OnSide(int icicle, float height) => Vector3.Lerp(
            TileShape.Corner(side - 1, 1.014f, height), TileShape.Corner(side, 1.014f, height), icicle / (float)Icicles);
    }

    private static void AddCrystal(MeshBuilder builder, Vector3 foot, float height, float radius, Vector3 euler)
    {
        // Turned first and moved afterwards, so that the crystal leans about its foot.
        builder.Place = Matrix4x4.CreateFromQuaternion(Rotations.Euler(euler)) * Matrix4x4.CreateTranslation(foot);
        // The body takes 72 percent of the height and widens upwards; the tip takes the other 28
        // and runs to a point.
        builder.Column(Vector3.Zero, height * 0.72f, radius * 0.75f, radius, 6);
        builder.Column(new Vector3(0, height * 0.72f, 0), height * 0.28f, radius, 0, 6);
        // Put back, because AddFrost draws with the same builder next and gives its points in the
        // space of the tile.
        builder.Place = Matrix4x4.Identity;
    }

    private static Mesh MakeGlow()
    {
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, 0.02f, (0.86f, 0), (0.99f, 1), (1.08f, 0.75f), (1.34f, 0));
        return builder.Build("Glow");
    }

    /// <summary>A white disc with a red ring and a bar across it, upright and seen from the south.</summary>
    private static Mesh MakeUselessSign()
    {
        const int Points = 28;
        var builder = new MeshBuilder { Color = Color.Parse("FFF9F0") };
        // A column stands along y, so a quarter turn about x makes its flat faces look to the
        // front and back.
        builder.Place = Matrix4x4.CreateRotationX(MathF.PI / 2);
        builder.Column(new Vector3(0, -0.02f, 0), 0.04f, 0.28f, 0.28f, Points);
        builder.Color = Color.Parse("E9594D");
        for (int i = 0; i < Points; i++)
        {
            builder.Place = Matrix4x4.CreateRotationZ(MathF.Tau * i / Points);
            // The ring is made of 28 boxes. Each is 0.068 long, a little more than its share of
            // the circle, 2π * 0.27 / 28 = 0.061, so that they overlap and leave no gaps.
            builder.Box(new Vector3(0.27f, -0.034f, 0), new Vector3(0.075f, 0.068f, 0.07f));
        }

        builder.Place = Matrix4x4.CreateRotationZ(MathF.PI / 4);
        // Half its length is 0.25, which reaches into the ring, whose inner edge is at about 0.23.
        // It is a little thinner than the ring, 0.06 against 0.07, so their faces do not share a
        // plane.
        builder.Box(new Vector3(0, -0.036f, 0), new Vector3(0.5f, 0.072f, 0.06f));
        return builder.Build("Useless");
    }
}
