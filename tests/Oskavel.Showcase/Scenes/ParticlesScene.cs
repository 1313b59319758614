/*
 * Shows five particle effects, each on its own ground tile. Build sets up the light and camera
 * through Miniatures, then makes a tile for each effect and hands it to the method that furnishes
 * it. Emitters are children of their tile, so their places are relative to it and must fit the
 * scaled models beside them. Nothing is updated here afterwards: the particle systems run on the
 * settings they are given.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>Smoke from a chimney, a camp fire, falling leaves, confetti in bursts, and a glimmer over a whole tile.</summary>
public sealed class ParticlesScene : IShowcaseScene
{
    /// <summary>
    /// Must equal the ground height in Miniatures, which is private there; otherwise the models
    /// would float or sink.
    /// </summary>
    private const float Ground = 0.12f;

    private static readonly Material Dust = new("Particle");
    private static readonly Material Glow = new("ParticleGlow");

    public string Name => "Particles";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        Miniatures.AddSunAndCamera(scene, 5.2f, Color.Parse("D9CDB8"));
        // Tiles in a row lie 1 apart. The second row is shifted by 0.5 and lies 0.87 further,
        // about 1.5 times the corner radius of 0.5773, so the five fit together like a honeycomb.
        AddSmoke(AddTile(scene, -1, 0.5f));
        AddFire(AddTile(scene, 0, 0.5f));
        AddLeaves(AddTile(scene, 1, 0.5f));
        AddConfetti(AddTile(scene, -0.5f, -0.37f));
        AddGlimmer(AddTile(scene, 0.5f, -0.37f));
    }

    private static SceneObject AddTile(Scene scene, float x, float z)
    {
        SceneObject tile = scene.Add("Tile");
        tile.Position = new Vector3(x, 0, z);
        Miniatures.Add(tile, Miniatures.Grass, Miniatures.Solid);
        return tile;
    }

    private static SceneObject Place(SceneObject tile, string name, Vector3 place)
    {
        SceneObject thing = tile.AddChild(name);
        thing.LocalPosition = place;
        return thing;
    }

    private static void AddSmoke(SceneObject tile)
    {
        Miniatures.Add(tile, Miniatures.House, Miniatures.Solid, new Vector3(0, Ground, 0), scale: 2.4f);
        // The place is the chimney of the house times its scale of 2.4: 0.045 gives 0.108, 0.025
        // gives 0.06, and its top at 0.18 gives 0.432, with the smoke starting just above. The
        // colour begins as transparent white, so the fade-in brings no dark tint.
        Place(tile, "Smoke", new Vector3(0.108f, Ground + 0.44f, 0.06f)).Add(new ParticleSystem(Dust)
        {
            Emission = new ConeEmission(8, 0.01f),
            Rate = 9,
            LifeTime = (2.2f, 3f),
            Speed = (0.2f, 0.28f),
            Size = (0.09f, 0.13f),
            Drag = 0.3f,
            Colors = [Color.Parse("F2ECE4"), Color.Parse("E4DCD2")],
            SizeOverLife = Curve.Straight((0, 0.5f), (1, 2.6f)),
            ColorOverLife = new Gradient((0, Color.Clear with { R = 1, G = 1, B = 1 }), (0.12f, Color.White.WithAlpha(0.75f)), (1, Color.White.WithAlpha(0))),
        });
    }

    private static void AddFire(SceneObject tile)
    {
        var logs = new MeshBuilder { Color = Color.Parse("7A553C") };
        for (int i = 0; i < 5; i++)
        {
            // Five logs, 72 degrees apart, make a full circle, each tilted by 62 degrees. Place
            // applies to what is added after it, so it is set anew before each log.
            logs.Place = Matrix4x4.CreateFromQuaternion(Rotations.Euler(62, 72 * i, 0));
            logs.Column(new Vector3(0, -0.13f, 0.02f), 0.16f, 0.018f, 0.014f, 6);
        }

        Miniatures.Add(tile, logs.Build("Logs"), Miniatures.Solid, new Vector3(0, Ground + 0.05f, 0));
        // Sixty flames a second that live 0.575 seconds on average keep about 35 alive at once.
        // They shrink and turn from pale yellow to a transparent red, which gives the fire its
        // pointed shape.
        Place(tile, "Flames", new Vector3(0, Ground + 0.05f, 0)).Add(new ParticleSystem(Dust)
        {
            Emission = new ConeEmission(9, 0.05f),
            Rate = 60,
            LifeTime = (0.4f, 0.75f),
            Speed = (0.25f, 0.5f),
            Size = (0.11f, 0.17f),
            SizeOverLife = Curve.Straight((0, 0.7f), (0.25f, 1), (1, 0.15f)),
            ColorOverLife = new Gradient((0, Color.Parse("FFE9A0")), (0.35f, Color.Parse("FFB53C")), (0.75f, Color.Parse("E8622A")), (1, Color.Parse("B03A20").WithAlpha(0))),
        });
        // Gravity is negative here, the opposite of the confetti's, so the sparks are carried up.
        // They keep their full colour for 0.6 of their life and only then fade.
        Place(tile, "Sparks", new Vector3(0, Ground + 0.1f, 0)).Add(new ParticleSystem(Glow)
        {
            Emission = new ConeEmission(22, 0.04f),
            Rate = 12,
            LifeTime = (0.8f, 1.6f),
            Speed = (0.4f, 0.9f),
            Size = (0.015f, 0.03f),
            Drag = 0.8f,
            Gravity = -0.15f,
            Colors = [Color.Parse("FFD27A"), Color.Parse("FF9A4A")],
            ColorOverLife = new Gradient((0.6f, Color.White), (1, Color.White.WithAlpha(0))),
        });
    }

    private static void AddLeaves(SceneObject tile)
    {
        Miniatures.Add(tile, Miniatures.Tree, Miniatures.Foliage, new Vector3(0, Ground, 0), scale: 2.6f);
        var leaf = new MeshBuilder();
        // Seen from both sides.
        leaf.Face(new Vector3(-0.5f, 0, 0), new Vector3(0, 0.1f, 0.3f), new Vector3(0.5f, 0, 0), new Vector3(0, 0.1f, -0.3f));
        leaf.Face(new Vector3(0, 0.1f, -0.3f), new Vector3(0.5f, 0, 0), new Vector3(0, 0.1f, 0.3f), new Vector3(-0.5f, 0, 0));
        // The middle of the crown is at 0.155 * 2.6 = 0.4, which is where the leaves start. At
        // their own speed they sink between 0.23 and 0.42 during their life, so they are gone at
        // about ground level. The leaf mesh is 1 wide, so Size is its width.
        Place(tile, "Leaves", new Vector3(0, Ground + 0.4f, 0)).Add(new ParticleSystem(Miniatures.Solid)
        {
            Mesh = leaf.Build("Leaf"),
            Emission = new BoxEmission(new Vector3(0.55f, 0.2f, 0.55f)) { Direction = Vector3.Normalize(new Vector3(0.25f, -1, -0.25f)) },
            Rate = 8,
            LifeTime = (2f, 2.6f),
            Speed = (0.12f, 0.17f),
            Size = (0.05f, 0.075f),
            Rotation = (0, 360),
            Spin = (-200, 200),
            Colors = [Color.Parse("E8A33A"), Color.Parse("CF6545"), Color.Parse("A9B84A")],
            SizeOverLife = Curve.Straight((0, 0), (0.1f, 1), (0.9f, 1), (1, 0)),
        });
    }

    private static void AddConfetti(SceneObject tile)
    {
        var paper = new MeshBuilder();
        paper.Box(Vector3.Zero, new Vector3(1, 0.15f, 0.7f));
        // With a Rate of 0 all the paper comes from the burst of 50 at the start of the cycle. A
        // piece lives 1.5 seconds at most, less than the Duration of 1.6, so one burst is gone
        // before another cycle could begin.
        Place(tile, "Confetti", new Vector3(0, Ground, 0)).Add(new ParticleSystem(Miniatures.Solid)
        {
            Mesh = paper.Build("Paper"),
            IsInWorldSpace = true,
            Emission = new ConeEmission(24),
            Rate = 0,
            Duration = 1.6f,
            Bursts = [new Burst(0, 50)],
            LifeTime = (1.1f, 1.5f),
            Speed = (1.6f, 2.6f),
            Size = (0.025f, 0.045f),
            Drag = 1.6f,
            Gravity = 2.4f,
            Rotation = (0, 360),
            Spin = (-700, 700),
            Colors = [Color.Parse("F2C14E"), Color.Parse("CF6545"), Color.Parse("6C8FA8"), Color.Parse("F7EFE2"), Color.Parse("7FA34A")],
            SizeOverLife = Curve.Straight((0, 1), (0.8f, 1), (1, 0)),
        });
    }

    private static void AddGlimmer(SceneObject tile)
    {
        Miniatures.Add(tile, Miniatures.Pond, Miniatures.Water);
        // The pond mesh is both the thing drawn and the surface that emits. It already contains
        // its height above the tile, so pond and emitter both stay at zero; moving only one would
        // part the glimmer from the water.
        Place(tile, "Glimmer", Vector3.Zero).Add(new ParticleSystem(Glow)
        {
            Emission = new MeshEmission(Miniatures.Pond),
            Rate = 26,
            LifeTime = (0.8f, 1.6f),
            Speed = (0.05f, 0.16f),
            Size = (0.02f, 0.05f),
            Colors = [Color.Parse("FFF1B8"), Color.Parse("BFEFFF")],
            SizeOverLife = Curve.Smooth((0, 0), (0.5f, 1), (1, 0)),
        });
    }
}
