/*
 * Makes the frozen look of a tile and a loose splinter out of the same crystal shape. The crust is
 * one mesh: for each of the six corners it gets three crystals, and then the frost and icicles of
 * one side. The mesh builder carries its colour and placement from call to call, so each step sets
 * the colour before it adds faces, and crystals put the placement back. Instances share the
 * finished crust and add glitter of their own.
 */
using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Looks;

/// <summary>Holds a frozen tile fast: crystals at its corners, and a rim of frost.</summary>
public static class Ice
{
    /// <summary>A shard, one unit long.</summary>
    public static readonly Mesh Splinter = MakeSplinter();

    private static readonly Mesh Crust = MakeCrust();

    public static readonly ITemplate<PoolableObject> Template = new Template<PoolableObject>("Ice", root =>
    {
        root.AddMesh(Crust, Surfaces.Solid);
        root.AddChild("Glitter").Add(new ParticleSystem(Surfaces.Particle)
        {
            Emission = new ConeEmission(5, 0.9f),
            Rate = 5,
            LifeTime = (0.7f, 1.2f),
            Speed = (0.05f, 0.15f),
            Size = (0.06f, 0.12f),
            SizeOverLife = Curve.Straight((0, 0), (0.5f, 1), (1, 0)),
            Colors = [Color.White],
        });
        return root.Add<PoolableObject>();
    });

    private static Mesh MakeSplinter()
    {
        var builder = new MeshBuilder { Color = Color.Parse("BFE6F5") };
        AddCrystal(builder, Vector3.Zero, 1, 0.22f, Vector3.Zero);
        return builder.Build("Splinter");
    }

    private static Mesh MakeCrust()
    {
        var builder = new MeshBuilder();
        // The fixed seed gives the same crust in every run. Each crystal draws its height and then
        // its tilt, so an added or reordered draw changes all crystals after it.
        var random = new RandomSource(5);
        for (int corner = 0; corner < 6; corner++)
        {
            Vector3 foot = TileShape.Corner(corner, 0.93f, -0.2f);
            // The turn goes from -30 degrees at corner 0 to -330 at corner 5, so the same tilt
            // follows the corners around the tile.
            float outwards = -(30 + 60 * corner);
            builder.Color = Color.Parse("CDEEFA");
            AddCrystal(builder, foot, random.Range(0.46f, 0.56f), 0.085f, new Vector3(0, outwards, -random.Range(6f, 14f)));
            builder.Color = Color.Parse("A6DAEF");
            AddCrystal(builder, foot + Side(corner, 0.13f), random.Range(0.3f, 0.4f), 0.06f, new Vector3(8, outwards, -random.Range(10f, 24f)));
            builder.Color = Color.Parse("E9F9FF");
            AddCrystal(builder, foot - Side(corner, 0.12f), random.Range(0.26f, 0.36f), 0.055f, new Vector3(-8, outwards, -random.Range(10f, 24f)));

            AddFrost(builder, corner);
        }

        return builder.Build("Ice");

        // The line between the two neighbouring corners gives the direction along the rim. Corners
        // 0 and 5 ask for indexes -1 and 6, so this relies on corners that wrap around.
        static Vector3 Side(int corner, float length) =>
            Vector3.Normalize(TileShape.Corner(corner + 1, 1, 0) - TileShape.Corner(corner - 1, 1, 0)) * length;
    }

    /// <summary>A crust over the edge of a side, from which icicles hang.</summary>
    private static void AddFrost(MeshBuilder builder, int side)
    {
        const int Icicles = 7;
        builder.Color = Color.Parse("F4FCFF");
        // Each band starts at the pair where the one before it ended, so the crust has no gaps;
        // change such pairs together.
        TileShape.AddBand(builder, side, (0.865f, 0.002f), (0.905f, 0.035f));
        TileShape.AddBand(builder, side, (0.905f, 0.035f), (0.985f, 0.03f));
        builder.Color = Color.Parse("DDF3FB");
        TileShape.AddBand(builder, side, (0.985f, 0.03f), (1.018f, -0.01f));
        TileShape.AddBand(builder, side, (1.018f, -0.01f), (1.016f, -0.07f));
        builder.Color = Color.Parse("BFE6F5");
        for (int i = 0; i < Icicles; i++)
        {
            // Lengths lie between 0.05 and 0.12 and vary without the random source. Icicle 0 of
            // side 0 gets 0.05, and the next one about 0.11.
            float length = 0.05f + 0.07f * MathF.Abs(MathF.Sin((side * Icicles + i) * 2.1f));
            builder.Face(
                OnSide(i, -0.07f), OnSide(i + 1, -0.07f),
                Vector3.Lerp(OnSide(i, -0.07f - length), OnSide(i + 1, -0.07f - length), 0.5f));
        }

        // The cast keeps the division from rounding down to 0. Icicle 7 is the end of the side,
        // which the last icicle needs for its second upper corner.
        Vector3 OnSide(int icicle, float height) => Vector3.Lerp(
            TileShape.Corner(side - 1, 1.014f, height), TileShape.Corner(side, 1.014f, height), icicle / (float)Icicles);
    }

    private static void AddCrystal(MeshBuilder builder, Vector3 foot, float height, float radius, Vector3 euler)
    {
        // Turning comes before moving, so the crystal tilts about its foot and not about the
        // centre of the tile.
        builder.Place = Matrix4x4.CreateFromQuaternion(Rotations.Euler(euler)) * Matrix4x4.CreateTranslation(foot);
        // The shaft widens over 72% of the height, and the tip closes over the other 28%. The
        // splinter, with height 1 and radius 0.22, starts at 0.165, is widest at 0.72 and ends in
        // a point at 1.
        builder.Column(Vector3.Zero, height * 0.72f, radius * 0.75f, radius, 6);
        builder.Column(new Vector3(0, height * 0.72f, 0), height * 0.28f, radius, 0, 6);
        // Without this reset the frost that follows would be tilted and moved like the last
        // crystal.
        builder.Place = Matrix4x4.Identity;
    }
}
