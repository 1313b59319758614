using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Looks;

/// <summary>A free place: the trace of a tile on the table, calm unless the current tile is just what is asked for there.</summary>
public static class SlotTemplate
{
    private const float Height = -TileShape.Depth + 0.012f;

    private static readonly Material Light = new("Area", "Slot");
    private static readonly Material WarmLight = new("Glow", "Slot that fits") { Color = Color.Parse("FFD66B") };
    private static readonly Mesh Trace = MakeTrace();
    private static readonly Mesh Plus = MakePlus();
    private static readonly Mesh Shine = MakeShine();

    public static readonly ITemplate<BoundHex> Slot = new Template<BoundHex>("Slot", root =>
    {
        SceneObject shown = root.AddChild("Shown");
        shown.AddMesh(Trace, Light, castsShadow: false);
        SceneObject center = shown.AddMesh(Plus, Light, castsShadow: false);
        var slot = root.Add(new BoundHex());
        slot.HexVisual = root.Add(new BoundHexVisual
        {
            Slot = slot,
            ShowAnimation = shown.Add(new AuthoredTween("Show", Appear)),
            BounceAnimation = center.Add(new AuthoredTween("Bounce", Bounce)),
            CenterObject = center,
            ParticleRoot = AddShine(root),
        });
        return slot;
    });

    private static Tween Appear(SceneObject shown) =>
        Tween.Between(0.82f, 1, 0.3f, scale => shown.LocalScale = new Vector3(scale, 1, scale)).Ease(Ease.OutBack);

    private static Tween Bounce(SceneObject center) =>
        center.LocalJumpTo(center.LocalPosition, 0.35f, 1, 0.9f).Ease(Ease.Linear).LoopForever();

    private static SceneObject AddShine(SceneObject root)
    {
        SceneObject shine = root.AddChild("Fits");
        shine.SetActive(false);
        shine.AddMesh(Shine, WarmLight, castsShadow: false);
        shine.AddChild("Sparkle").Add(new ParticleSystem(Surfaces.ParticleGlow), sparkle =>
        {
            sparkle.Object.LocalPosition = new Vector3(0, Height, 0);
            sparkle.Emission = new ConeEmission(4, 0.75f);
            (sparkle.Rate, sparkle.LifeTime, sparkle.Speed, sparkle.Size) = (12, (0.9f, 1.6f), (0.25f, 0.6f), (0.05f, 0.1f));
            (sparkle.SizeOverLife, sparkle.Colors) = (Curve.Straight((0, 0), (0.3f, 1), (1, 0)), [WarmLight.Color, Color.Parse("FFF3CF")]);
        });
        return shine;
    }

    private static Mesh MakeTrace()
    {
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, Height, (0, 0.14f), (0.83f, 0.14f), (0.835f, 0.4f), (0.885f, 0.4f), (0.89f, 0));
        return builder.Build("Trace");
    }

    private static Mesh MakeShine()
    {
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, Height, (0, 0.5f), (0.7f, 0.55f), (0.88f, 1), (1.05f, 0));
        return builder.Build("Shine");
    }

    private static Mesh MakePlus()
    {
        const float Long = 0.15f, Short = 0.032f;
        var builder = new MeshBuilder { Color = new Color(0.6f, 0.6f, 0.6f) };
        Bar(Long, Short);
        Bar(Short, Long);
        return builder.Build("Plus");

        void Bar(float x, float z) => builder.Face(
            new Vector3(-x, Height + 0.004f, -z), new Vector3(-x, Height + 0.004f, z),
            new Vector3(x, Height + 0.004f, z), new Vector3(x, Height + 0.004f, -z));
    }
}
