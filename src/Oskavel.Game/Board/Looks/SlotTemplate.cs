/*
 * Builds the look of a free slot from flat meshes under two children of the root. "Shown" holds
 * the hollow, the outline, the plus and the wave, in the materials of SlotLight, so they fade with
 * all other slots; "Fits" holds a warm shine that starts hidden. The template wires these parts
 * and three tweens into a BoundHexVisual, which refers to the BoundHex and is referred to by it.
 */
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
    /// <summary>Not so low that taps, which count at the height of the land, would miss it.</summary>
    private const float Height = -0.15f;

    /// <summary>
    /// Kept apart from the materials of SlotLight, so that the shine does not fade when they do.
    /// </summary>
    private static readonly Material WarmLight = new("Glow", "Slot that fits") { Color = Color.Parse("FFC04D") };
    private static readonly Mesh Hollow = MakeHollow();
    private static readonly Mesh Outline = MakeOutline();
    private static readonly Mesh Plus = MakePlus();
    private static readonly Mesh Wave = MakeWave();
    private static readonly Mesh Shine = MakeShine();

    public static readonly ITemplate<BoundHex> Slot = new Template<BoundHex>("Slot", root =>
    {
        SceneObject shown = root.AddChild("Shown");
        shown.AddMesh(Hollow, SlotLight.Shade, castsShadow: false);
        shown.AddMesh(Outline, SlotLight.Light, castsShadow: false);
        SceneObject center = shown.AddMesh(Plus, SlotLight.Light, castsShadow: false);
        SceneObject wave = shown.AddMesh(Wave, SlotLight.Light, castsShadow: false);
        // The wave has no size until the bounce lets it grow, so a calm slot shows only its
        // outline and plus.
        wave.LocalScale = Vector3.Zero;
        var slot = root.Add(new BoundHex());
        // The slot has to exist first, because the visual takes it as a reference. Each tween is
        // added to the object it moves: the shown part, the whole root or the plus.
        slot.HexVisual = root.Add(new BoundHexVisual
        {
            Slot = slot,
            ShowAnimation = shown.Add(new AuthoredTween("Show", Appear)),
            HideAnimation = root.Add(new AuthoredTween("Hide", Disappear)),
            BounceAnimation = center.Add(new AuthoredTween("Bounce", plus => Bounce(plus, wave))),
            CenterObject = center,
            ParticleRoot = AddShine(root),
        });
        return slot;
    });

    /// <summary>
    /// Only x and z are scaled. The meshes lie at Height, below the origin, so scaling y as well
    /// would lift them: at 0.82 from -0.15 to -0.123.
    /// </summary>
    private static Tween Appear(SceneObject shown) =>
        Tween.Between(0.82f, 1, 0.3f, scale => shown.LocalScale = new Vector3(scale, 1, scale)).Ease(Ease.OutBack);

    /// <summary>In the end nothing of it is drawn any more.</summary>
    private static Tween Disappear(SceneObject slot) => slot.ScaleTo(new Vector3(0, 1, 0), 0.2f).OnComplete(() =>
    {
        foreach (SceneObject part in slot.Children)
            part.SetActive(false);
    });

    /// <summary>The plus hops, and a wave runs from it to the edge.</summary>
    private static Tween Bounce(SceneObject plus, SceneObject wave) => new Sequence()
        .Append(plus.LocalJumpTo(plus.LocalPosition, 0.4f, 1, 0.7f).Ease(Ease.Linear))
        .Append(wave.ScaleTo(new Vector3(1.15f, 1, 1.15f), 0.7f))
        .LoopForever();

    private static SceneObject AddShine(SceneObject root)
    {
        // A child of the root and not of "Shown", so that it is not scaled as the slot appears,
        // yet shrinks with the root as it disappears.
        SceneObject shine = root.AddChild("Fits");
        shine.SetActive(false);
        shine.AddMesh(Shine, WarmLight, castsShadow: false);
        shine.AddChild("Sparkle").Add(new ParticleSystem(Surfaces.Particle), sparkle =>
        {
            sparkle.Object.LocalPosition = new Vector3(0, Height, 0);
            sparkle.Emission = new ConeEmission(4, 0.75f);
            sparkle.Rate = 12;
            sparkle.LifeTime = (0.9f, 1.6f);
            sparkle.Speed = (0.25f, 0.6f);
            sparkle.Size = (0.07f, 0.14f);
            (sparkle.SizeOverLife, sparkle.Colors) = (Curve.Straight((0, 0), (0.3f, 1), (1, 0)), [WarmLight.Color, Color.Parse("FFF3CF")]);
        });
        return shine;
    }

    private static Mesh MakeHollow()
    {
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, Height, (0, 0.1f), (0.7f, 0.12f), (0.86f, 0.19f));
        return builder.Build("Hollow");
    }

    private static Mesh MakeOutline()
    {
        // A thin line with soft edges. It lies 0.002 above the hollow, and the wave and the plus
        // 0.004, so that these layers do not share a plane with it.
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, Height + 0.002f, (0.855f, 0), (0.865f, 0.48f), (0.895f, 0.48f), (0.905f, 0));
        return builder.Build("Outline");
    }

    private static Mesh MakeWave()
    {
        // The light gathers near the outer edge, which gets to 0.95 * 1.15 = 1.09 when the bounce
        // has scaled the wave fully.
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, Height + 0.004f, (0.6f, 0), (0.86f, 0.5f), (0.9f, 0.6f), (0.95f, 0));
        return builder.Build("Wave");
    }

    private static Mesh MakeShine()
    {
        var builder = new MeshBuilder();
        TileShape.AddRings(builder, Height, (0, 0.35f), (0.7f, 0.45f), (0.88f, 0.95f), (1.06f, 0));
        return builder.Build("Shine");
    }

    private static Mesh MakePlus()
    {
        // The plus is two crossed bars, the second a quarter turn from the first.
        var builder = new MeshBuilder { Color = new Color(0.45f, 0.45f, 0.45f) };
        AddBar(0);
        AddBar(MathF.PI / 2);
        return builder.Build("Plus");

        // A bar with round ends.
        void AddBar(float turn)
        {
            const int Points = 12;
            Span<Vector3> corners = stackalloc Vector3[Points];
            // Half of the points go round the right end and half round the left, pushed apart by
            // 0.115 each way. The added 0.5 keeps every point off the middle, where the sign of
            // the cosine would be in doubt: points 2 and 3 lie at 75 and 105 degrees and land at x
            // = 0.125 and -0.125, and the edge between them is a long side of the bar.
            for (int i = 0; i < Points; i++)
            {
                (float sin, float cos) = MathF.SinCos(-MathF.Tau * (i + 0.5f) / Points);
                corners[i] = new Vector3(cos * 0.038f + MathF.Sign(cos) * 0.115f, Height + 0.004f, sin * 0.038f);
            }

            builder.Place = Matrix4x4.CreateRotationY(turn);
            builder.Face(corners);
        }
    }
}
