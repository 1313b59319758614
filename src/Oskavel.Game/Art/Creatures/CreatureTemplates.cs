/*
 * Turns one table row into templates: one living creature for each coat of its model, and a
 * preview of the first coat. Of finds the model class by its name, LookOf prepares a function that
 * builds the visible figure with its animator, and AddBehaviour adds what moves the object. Smoke
 * has no model and takes a path of its own. Creatures of one coat share their meshes through a
 * cache, while scene objects and animators are made for each.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.Creatures.Behaviours;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Art.Creatures;

/// <summary>Makes the templates for a row of the <see cref="CreatureTable"/>. Their meshes are made when they are first shown.</summary>
internal static class CreatureTemplates
{
    /// <summary>The size of each further coat against the one before, so that a herd has young ones.</summary>
    private const float Younger = 0.88f;

    private static readonly Material Mark = new("Flat", "Mark below a creature");

    // A real shadow that moves would have all shadows of the board drawn again in every frame.
    private static readonly Mesh Shadow = MakeMark("Shadow", Color.Parse("2A2430"), (0, 0.4f), (0.7f, 0.3f), (1.15f, 0));
    /// <summary>
    /// Alpha peaks at the radii 1.1 and 1.55, which gives two faint rings; nothing is drawn within
    /// 0.7, where the creature floats.
    /// </summary>
    private static readonly Mesh Ripple = MakeMark("Ripple", Color.White, (0.7f, 0), (1.1f, 0.5f), (1.3f, 0.05f), (1.55f, 0.25f), (1.75f, 0));

    public static LifeTypeData Of(BiomeTypes biome, CreatureRow row)
    {
        if (row.Model == nameof(Smoke))
            return new LifeTypeData(row.Key, [SmokeOf(biome, row.Key)], null);

        // The row must spell the class name exactly, and the class must derive from CreatureModel
        // and have a public constructor without parameters. An unknown name is logged and gives an
        // empty list, so one bad row does not stop the others.
        if (typeof(CreatureModel).Assembly.GetType($"{typeof(CreatureModel).Namespace}.Models.{row.Model}") is not { } type)
        {
            Log.Error($"content/{CreatureTable.FileOf(biome)}: There is no model '{row.Model}' for {row.Key}.");
            return new LifeTypeData(row.Key, [], null);
        }

        var model = (CreatureModel)Activator.CreateInstance(type)!;
        // The list runs LookOf once per coat, so the preview and the first living template share
        // one set of meshes.
        List<Func<SceneObject, CreatureAnimator>> looks = [.. model.Coats.Select((_, coat) => LookOf(model, coat))];
        return new LifeTypeData(
            row.Key,
            [.. looks.Select((look, coat) => new Template<LifeBase>(row.Key, root =>
            {
                // Only the first coat carries the sound of the row.
                PlaySoundViewport.AddTo(root, coat == 0 ? row.Sound : SoundPlacements.NONE);
                // The look is built before AddBehaviour runs, because the behaviour needs its
                // animator.
                return AddBehaviour(root, row, model.Gait, look(root));
            }))],
            new Template<Component>($"{row.Key} in a preview", looks[0]));
    }

    private static LifeBase AddBehaviour(SceneObject root, CreatureRow row, Gait gait, CreatureAnimator animator)
    {
        // These creatures get no link from a NavMeshLife to the animator, and Soars stays false,
        // so a flyer is drawn at its object instead of circling it.
        if (row.Mode == LifeMode.Target)
            return root.Add(new MovingLifeObjectAlongGivenPoints { Speed = (0.5f, 0.7f), Pause = (0, 0), TurnSpeed = 6, ScaleDuration = 0.6f });

        animator.Soars = gait.Altitude > 0;
        // A soaring figure is already turned by the animator as it circles; turning the object too
        // would add to that.
        WalkingAgent agent = root.Add(new WalkingAgent { Speed = gait.Speed, TurnSpeed = animator.Soars ? 0 : 200, HeightOffset = gait.Altitude });
        NavMeshLife life = root.Add(new NavMeshLife(agent) { CircleRadiusOfRandomPoint = animator.Soars ? 2 : 1.1f, MovingTime = 8, StandingTime = 5 });
        root.Add(new NavMeshLifeMovingStateToAnimator(life, animator));
        return life;
    }

    /// <summary>
    /// The outer call runs once per coat, the returned function once per creature. Only what stands
    /// outside that function is shared.
    /// </summary>
    private static Func<SceneObject, CreatureAnimator> LookOf(CreatureModel model, int coat)
    {
        var parts = new CachedArt<IReadOnlyList<(Joints Joint, Vector3 Pivot, Mesh Mesh)>>(() => model.Build(coat));
        return root =>
        {
            SceneObject look = root.AddChild("Look");
            // The first coat has full size, the second 0.88 of it and the third about 0.77.
            look.LocalScale = new Vector3(model.Size * MathF.Pow(Younger, coat));
            // The mark hangs on the look and not on the figure, so it stays flat on the ground
            // while the animator bobs and tilts the figure. Flyers have none.
            if (model.Gait.Altitude == 0)
                look.AddMesh(model.Gait.IsOnWater ? Ripple : Shadow, Mark, castsShadow: false);

            SceneObject figure = look.AddChild("Figure");
            List<(Joints, SceneObject)> joints = [];
            foreach ((Joints joint, Vector3 pivot, Mesh mesh) in parts.Value)
            {
                SceneObject part = figure.AddMesh(mesh, Surfaces.Solid, castsShadow: false);
                // The model builds each part relative to its pivot, so this puts the part back in
                // its place and lets the animator turn it about the joint.
                part.LocalPosition = pivot;
                joints.Add((joint, part));
            }

            return root.Add(new CreatureAnimator(model.Gait, figure, [.. joints]));
        };
    }

    private static Template<LifeBase> SmokeOf(BiomeTypes biome, string name)
    {
        // The art of the biome is looked up only when the plume is first needed, and must exist by
        // then. The random source comes from the name, so equal names give equal plumes.
        var plume = new CachedArt<Mesh>(() =>
        {
            var builder = new MeshBuilder();
            var sculptor = new Sculptor(builder, BiomeArt.Of(biome)!.Palette, NamedRandom.Of(name));
            sculptor.Smoke(Vector3.Zero, 0.1f);
            sculptor.Smoke(new Vector3(0.01f, 0.04f, 0), 0.075f);
            return builder.Build(name);
        });
        return new Template<LifeBase>(name, root =>
        {
            root.AddMesh(plume.Value, BiomeArt.Of(biome)!.Materials.Land, castsShadow: false);
            return root.Add(new Smoke());
        });
    }

    /// <summary>A flat oval of rings, from the inside outwards.</summary>
    private static Mesh MakeMark(string name, Color color, params ReadOnlySpan<(float Radius, float Alpha)> rings)
    {
        // Consecutive rings are joined by index, so each ring must have this same number of
        // points.
        const int Points = 14;
        var builder = new MeshBuilder();
        for (int ring = 0; ring < rings.Length; ring++)
        {
            builder.Color = color.WithAlpha(rings[ring].Alpha);
            for (int point = 0; point < Points; point++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * point / Points);
                // Radius 1 gives an oval 0.66 wide and 1 long, along the creature's z axis, held
                // slightly above the ground.
                int here = builder.Vertex(new Vector3(0.33f * cos * rings[ring].Radius, 0.04f, 0.5f * sin * rings[ring].Radius), Vector3.UnitY);
                // Wraps to the start of the ring: in ring 1, point 13 is joined to vertex 14.
                // Except at that wrap, the vertex is added only in the next pass.
                int next = ring * Points + (point + 1) % Points;
                // The innermost ring has nothing inside to join to. With radius 0 its points meet
                // in the middle and close the oval; otherwise a hole remains.
                if (ring == 0)
                    continue;

                builder.Triangle(here, here - Points, next);
                builder.Triangle(next, here - Points, next - Points);
            }
        }

        return builder.Build(name);
    }
}
