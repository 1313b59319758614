/*
 * Builds the scene objects for board cells with effects, for placing schemes and for thrown
 * effects. Each template adds child objects to a root and returns a view that is handed the parts
 * it drives. Pin and Locked both go through Cell and differ only in name and outline, so a change
 * there reaches both. Meshes come from EffectMeshes, and heights are measured from its Ground
 * level.
 */
using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Looks;

/// <summary>The views of whole cells, and what flies to them or up from them.</summary>
public static class CellTemplates
{
    private static readonly Material SchemeArea = new("Area", "Scheme") { Color = Color.Parse("FFE9A8").WithAlpha(0.16f) };
    private static readonly Material TargetLight = new("Glow", "Effect target") { Color = Color.Parse("FFC83D") };
    private static readonly Mesh Halo = MakeHalo();

    public static readonly ITemplate<HexView> Pin = Cell("Effect cell", EffectMeshes.Outline);
    public static readonly ITemplate<HexView> Locked = Cell("Locked cell", EffectMeshes.LockedOutline);

    public static readonly ITemplate<SchemeView> Placing = new Template<SchemeView>("Scheme", static root =>
    {
        SceneObject area = root.AddChild("Area");
        area.LocalPosition = new Vector3(0, EffectMeshes.Ground, 0);
        // The renderer gets its material here but no mesh; the view receives it as MeshFilter.
        return root.Add(new SchemeView { MeshFilter = area.Add<MeshRenderer>(shown => (shown.Material, shown.CastsShadow) = (SchemeArea, false)) });
    });

    public static readonly ITemplate<ThrowingView> Throwing = new Template<ThrowingView>("Thrown effect", static root =>
    {
        root.AddMesh(EffectMeshes.Spark, Surfaces.Solid, castsShadow: false);
        // In world space the particles stay where they were emitted, which draws a trail behind
        // the moving spark. With lives of 0.25 to 0.5 seconds, 70 a second keep about 18 to 35
        // alive.
        root.AddChild("Trail").Add(new ParticleSystem(Surfaces.Particle)
        {
            IsInWorldSpace = true,
            Emission = new ConeEmission(180),
            Rate = 70,
            LifeTime = (0.25f, 0.5f),
            Speed = (0.1f, 0.5f),
            Size = (0.14f, 0.3f),
            SizeOverLife = Curve.Straight((0, 1), (1, 0)),
            Colors = [Color.Parse("FFC83D"), Color.Parse("FFF1A8")],
        });
        return root.Add(new ThrowingView { Altitude = 3 });
    });

    private static Template<HexView> Cell(string name, Mesh outline) => new(name, root =>
    {
        // Rewards sit on a child of their own, so that TurnsToCamera turns them without turning
        // the outline and the ground.
        SceneObject modifiers = root.AddChild("Rewards");
        modifiers.LocalPosition = new Vector3(0, EffectMeshes.Ground + 0.1f, 0);
        modifiers.Add<TurnsToCamera>();
        return root.Add(new HexView
        {
            VisualRoot = root.AddMesh(outline, Surfaces.Solid, castsShadow: false),
            BoundsModifierRoot = root.AddMesh(EffectMeshes.Mound, Surfaces.Solid, castsShadow: false),
            LockedGround = root.AddMesh(EffectMeshes.Slab, Surfaces.Solid, castsShadow: false),
            LocksRoot = root.AddChild("Locks"),
            ModifiersRoot = modifiers,
            StateConfigs = [new(Hex.States.Collecting, AddHalo(root)), new(Hex.States.OnTop, AddHalo(root))],
            ScaleAnimation = root.Add(new AuthoredTween("Appear", static cell => cell.ScaleTo(1, 0.45f).Ease(Ease.OutBack))),
            RewardsUi3d = modifiers.Add<BoardEffectsRewardsUi3d>(),
        });
    });

    /// <summary>
    /// Called once for each state, so Collecting and OnTop own separate objects that share one mesh
    /// and material. A halo starts inactive, or a new cell would show both.
    /// </summary>
    private static SceneObject AddHalo(SceneObject root)
    {
        SceneObject halo = root.AddMesh(Halo, TargetLight, castsShadow: false);
        halo.SetActive(false);
        return halo;
    }

    private static Mesh MakeHalo()
    {
        var builder = new MeshBuilder();
        // The second number of each pair rises from 0 at 0.78 to 1 at 0.98, holds until 1.04 and
        // is back at 0 by 1.3.
        TileShape.AddRings(builder, 0.3f, (0.78f, 0), (0.98f, 1), (1.04f, 1), (1.3f, 0));
        return builder.Build("Halo");
    }
}
