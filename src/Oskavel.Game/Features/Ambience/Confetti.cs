/*
 * Builds the template of a pooled confetti effect from two particle systems under one root, paper
 * and sparks. AddBurst gives both the same one-shot emission and then lets each set its own
 * motion, size and colours. ScaleFor works apart from the template and derives a size factor from
 * the bounds of the land.
 */
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.Ambience;

/// <summary>One burst of confetti: a flash of sparks, and paper that spreads and flutters down.</summary>
public static class Confetti
{
    private const float Seconds = 4;

    private static readonly Material Paper = new("Confetti");
    private static readonly Color[] Colors = [.. new[] { "FF6B6B", "FFD23F", "FFFFFF", "4FB3EA", "F58FD0", "FF9F43", "9A78E8" }.Select(Color.Parse)];

    public static readonly ITemplate<PoolableFx> Template = new Template<PoolableFx>("Confetti", root =>
    {
        AddBurst(root, Paper, 110, paper =>
        {
            paper.Emission = new ConeEmission(95, 0.1f);
            // The longest-lived paper lasts 4 - 0.2 = 3.8 seconds, so it is gone before the
            // effect's own 4 seconds are over.
            paper.LifeTime = (2.4f, Seconds - 0.2f);
            paper.Speed = (2f, 10f);
            paper.Size = (0.1f, 0.16f);
            paper.Colors = Colors;
            paper.Gravity = 1.3f;
            paper.Drag = 2.6f;
            paper.Rotation = (0, 360);
            paper.Spin = (-320, 320);
            // Paper pops from 0.3 to full size in the first 5% of its life, holds it until 85%,
            // then shrinks to nothing instead of vanishing at once.
            paper.SizeOverLife = Curve.Straight((0, 0.3f), (0.05f, 1), (0.85f, 1), (1, 0));
        });
        AddBurst(root, Surfaces.Particle, 26, sparks =>
        {
            sparks.Emission = new ConeEmission(170);
            sparks.LifeTime = (0.4f, 0.8f);
            sparks.Speed = (4f, 7f);
            sparks.Size = (0.1f, 0.2f);
            sparks.Drag = 4;
            (sparks.SizeOverLife, sparks.Colors) = (Curve.Straight((0, 1), (1, 0)), [Color.Parse("FFF3CF"), Color.White]);
        });
        return root.Add<PoolableFx>(effect => effect.LifeTime = Seconds);
    });

    /// <summary>A large land is seen from farther away, so its bursts are larger.</summary>
    public static float ScaleFor(Bounds land) => Math.Clamp(land.Size.Length() / 11, 1, 3);

    /// <summary>
    /// With no loop and a rate of 0, the single burst at time 0 is the only source of particles.
    /// The caller's setUp runs last, so it can override these values.
    /// </summary>
    private static void AddBurst(SceneObject root, Material material, int count, Action<ParticleSystem> setUp) =>
        root.AddChild(material.Name).Add(new ParticleSystem(material), particles =>
        {
            particles.Loops = false;
            particles.Rate = 0;
            particles.Duration = 0.1f;
            particles.Bursts = [new Burst(0, count)];
            setUp(particles);
        });
}
