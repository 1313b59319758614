/*
 * Builds a walking figure from simple shapes and animates it by what its WalkingAgent does. Build
 * makes a tree of named parts, and the clips of Gait find the parts by those names, so a part and
 * its clips must be renamed together. In each frame OnFrame reads whether the agent has a path and
 * passes that on to the animator and the dust. Whoever creates the figure from Template only has
 * to give the agent a way to go.
 */
using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;

namespace Oskavel.Showcase.Scenes;

/// <summary>A small figure with a hat and a rucksack. It swings its limbs when it walks, breathes when it stands, and raises some dust.</summary>
internal sealed class Hiker : Component
{
    /// <summary>
    /// Arms swing against the leg of their own side, 38 degrees for the left leg and -32 for the
    /// left arm, and left against right. The two ways test opposite values of the same flag, so the
    /// graph always has one way to take when the flag changes and never both. This field stands
    /// before Template, so it is ready before anything there can call Build.
    /// </summary>
    private static readonly AnimationGraph Gait = new AnimationGraph()
        .State("Stand", new Clip("Stand", 2.4f, loops: true)
            .Scale("Body", Curve.Smooth((0, 1), (1.2f, 1.03f), (2.4f, 1)), Vector3.UnitY)
            .Swing("Head", 3, axis: Vector3.UnitZ))
        .State("Walk", new Clip("Walk", 0.62f, loops: true)
            .Swing("Left leg", 38)
            .Swing("Right leg", -38)
            .Swing("Left arm", -32)
            .Swing("Right arm", 32)
            .Swing("Body", 4, phase: 0.25f, axis: Vector3.UnitZ)
            .Bob("Body", 0.012f))
        .Way("Stand", "Walk", when: animator => animator.GetBool("Walking"), fade: 0.12f)
        .Way("Walk", "Stand", when: animator => !animator.GetBool("Walking"), fade: 0.2f);

    public static readonly Template<Hiker> Template = new("Hiker", Build);

    protected override void OnFrame()
    {
        // Build puts the agent, the animator and the particles on the same object as this
        // component. Without one of them, the Get calls here would fail.
        bool walks = Get<WalkingAgent>()!.HasPath;
        Get<Animator>()!.SetBool("Walking", walks);
        // A rate of 0 stops new dust, while grains already in the air live out their time.
        Get<ParticleSystem>()!.Rate = walks ? 12 : 0;
    }

    private static Hiker Build(SceneObject root)
    {
        Color coat = Color.Parse("CF5F45"), skin = Color.Parse("F2CDA8"), cloth = Color.Parse("4F6275");
        // Head and arms are children of the body and so follow its breathing, swaying and bobbing.
        // The legs hang on the root, which keeps the feet out of those movements.
        SceneObject body = Part(root, "Body", new Vector3(0, 0.085f, 0), shape =>
        {
            shape.Color = coat;
            shape.Column(default, 0.1f, 0.052f, 0.032f, 8);
            shape.Color = Color.Parse("8A6A48");
            shape.Box(new Vector3(0, 0.025f, -0.052f), new Vector3(0.06f, 0.065f, 0.036f));
            shape.Color = Color.Parse("E6D3A8");
            shape.Box(new Vector3(0, 0.09f, -0.052f), new Vector3(0.075f, 0.02f, 0.026f));
        });
        Part(body, "Head", new Vector3(0, 0.1f, 0), shape =>
        {
            shape.Color = skin;
            shape.Ball(new Vector3(0, 0.034f, 0), new Vector3(0.037f));
            shape.Ball(new Vector3(0, 0.03f, 0.037f), new Vector3(0.008f), 0);
            shape.Color = Color.Parse("3B3230");
            shape.Ball(new Vector3(0.014f, 0.04f, 0.032f), new Vector3(0.0055f), 0);
            shape.Ball(new Vector3(-0.014f, 0.04f, 0.032f), new Vector3(0.0055f), 0);
            shape.Color = Color.Parse("E0B24C");
            shape.Column(new Vector3(0, 0.053f, 0), 0.008f, 0.062f, 0.058f, 10);
            shape.Column(new Vector3(0, 0.061f, 0), 0.034f, 0.034f, 0.024f, 8);
        });
        // The factor x is -1 or 1 and mirrors the places of the limbs, so both sides share the
        // same numbers. The names made here, such as "Left arm" from "Left", are the ones the
        // clips look for.
        foreach ((string side, float x) in ((string, float)[])[("Left", -1), ("Right", 1)])
        {
            Part(body, $"{side} arm", new Vector3(x * 0.043f, 0.085f, 0), shape =>
            {
                shape.Color = Color.Lerp(coat, Color.White, 0.1f);
                shape.Column(new Vector3(x * 0.006f, -0.062f, 0), 0.066f, 0.013f, 0.015f, 6);
                shape.Color = skin;
                shape.Ball(new Vector3(x * 0.006f, -0.066f, 0), new Vector3(0.013f), 0);
            });
            // The origin of a part is the point it swings around, so the leg starts at the hip and
            // its shapes go down from there. The hip is 0.095 up and the shoe is set at -0.095,
            // which brings the sole to the height of the root.
            Part(root, $"{side} leg", new Vector3(x * 0.021f, 0.095f, 0), shape =>
            {
                shape.Color = cloth;
                shape.Column(new Vector3(0, -0.082f, 0), 0.085f, 0.015f, 0.018f, 6);
                shape.Color = Color.Parse("6B4A3A");
                shape.Box(new Vector3(0, -0.095f, 0.008f), new Vector3(0.032f, 0.02f, 0.05f));
            });
        }

        root.Add<WalkingAgent>(agent => agent.Speed = 0.55f);
        root.Add(new Animator(Gait));
        // Dust in world space stays where it was raised and does not travel along with the walker.
        // A grain grows from 0.6 to 1.8 of its size while it fades from half opaque to nothing.
        root.Add(new ParticleSystem(new Material("Particle"))
        {
            IsInWorldSpace = true,
            Emission = new BoxEmission(new Vector3(0.05f, 0.01f, 0.05f)),
            LifeTime = (0.4f, 0.7f),
            Speed = (0.03f, 0.08f),
            Size = (0.03f, 0.05f),
            Colors = [Color.Parse("F0E4C8")],
            ColorOverLife = new Gradient((0, Color.White.WithAlpha(0.5f)), (1, Color.White.WithAlpha(0))),
            SizeOverLife = Curve.Straight((0, 0.6f), (1, 1.8f)),
        });
        // The hiker itself is added last, when the components it reads in OnFrame are already
        // there.
        return root.Add<Hiker>();
    }

    /// <summary>
    /// Adds a child with a mesh of its own. The shape is drawn around the origin of the part, and
    /// place then moves the part within its parent.
    /// </summary>
    private static SceneObject Part(SceneObject parent, string name, Vector3 place, Action<MeshBuilder> shape)
    {
        var builder = new MeshBuilder();
        shape(builder);
        SceneObject part = parent.AddChild(name);
        part.LocalPosition = place;
        part.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (builder.Build(name), Miniatures.Solid));
        return part;
    }
}
