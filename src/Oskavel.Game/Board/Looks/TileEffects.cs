using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Looks;

/// <summary>What flies up when something happens to a tile. Each returns itself to the pool, unless its owner does.</summary>
public static class TileEffects
{
    private static readonly Curve Shrinking = Curve.Straight((0, 0.4f), (0.15f, 1), (1, 0));
    private static readonly Curve Spreading = Curve.Straight((0, 0.4f), (1, 1.5f));
    private static readonly Gradient FadingAway = new((0, Color.White), (0.4f, Color.White.WithAlpha(0.75f)), (1, Color.White.WithAlpha(0)));
    private static readonly Gradient ComingAndGoing = new((0, Color.White.WithAlpha(0)), (0.3f, Color.White), (0.6f, Color.White), (1, Color.White.WithAlpha(0)));

    /// <summary>A piece has risen by a level.</summary>
    public static readonly ITemplate<PoolableFx> Upgrade = Make("Upgrade", 3, Sparks("FFE08A", "FFF6D2", "FFC56B"));

    /// <summary>A piece has lost a level.</summary>
    public static readonly ITemplate<PoolableFx> Degrade = Make("Degrade", 3, Dust(14, 0.25f, "8C8178", "A89C90"));

    /// <summary>A tile that fell from above has landed.</summary>
    public static readonly ITemplate<PoolableFx> Poof = Make("Poof", 3, LandingDust);

    /// <summary>A tile has become another one.</summary>
    public static readonly ITemplate<PoolableFx> Convert = Make("Convert", 3, Sparks("9BE3FF", "C9B6FF", "FFFFFF"), Confetti("7CC8F2", "B79BF0", "F6F1FF"));

    /// <summary>A sleeping tile has woken.</summary>
    public static readonly ITemplate<PoolableFx> Activate = Make("Activate", 3, Sparks("FFF1B0", "FFD27A"), Confetti("F7B7C8", "FFE08A", "B9DE8C"));

    /// <summary>The mist over a tile that sleeps. It stays until the tile awakes.</summary>
    public static readonly ITemplate<PoolableFx> Disabled = Make("Disabled", 0, Mist);

    /// <summary>The ice around a frozen tile bursts.</summary>
    public static readonly ITemplate<PoolableFx> IceBreaks = Make("Ice breaks", 3, Splinters, Sparks("D8F4FF", "FFFFFF"));

    private static Template<PoolableFx> Make(string name, float lifeTime, params Action<SceneObject>[] parts) => new(name, root =>
    {
        foreach (Action<SceneObject> part in parts)
            part(root.AddChild("Particles"));
        return root.Add<PoolableFx>(effect => effect.LifeTime = lifeTime);
    });

    /// <summary>All at once, from a round patch of the tile.</summary>
    private static void AddBurst(SceneObject holder, Material material, int count, ConeEmission emission, Action<ParticleSystem> setUp) =>
        holder.Add(new ParticleSystem(material), particles =>
        {
            (particles.Loops, particles.Rate, particles.Duration) = (false, 0, 0.1f);
            particles.Bursts = [new Burst(0, count)];
            particles.Emission = emission;
            setUp(particles);
        });

    private static Action<SceneObject> Sparks(params string[] colors) => holder =>
        AddBurst(holder, Surfaces.ParticleGlow, 30, new ConeEmission(12, 0.55f), sparks =>
        {
            (sparks.LifeTime, sparks.Speed, sparks.Size) = ((0.5f, 1.1f), (0.7f, 2.2f), (0.05f, 0.11f));
            (sparks.Drag, sparks.SizeOverLife, sparks.Colors) = (1.6f, Shrinking, Parse(colors));
        });

    private static Action<SceneObject> Dust(int count, float speed, params string[] colors) => holder =>
        AddBurst(holder, Surfaces.Particle, count, new ConeEmission(50, 0.5f), dust =>
        {
            (dust.LifeTime, dust.Speed, dust.Size) = ((0.6f, 1.1f), (speed * 0.6f, speed * 1.6f), (0.14f, 0.26f));
            (dust.Drag, dust.SizeOverLife, dust.ColorOverLife, dust.Colors) = (1.2f, Spreading, FadingAway, Parse(colors));
        });

    private static void LandingDust(SceneObject holder)
    {
        holder.LocalPosition = new Vector3(0, -TileShape.Depth * 0.8f, 0);
        AddBurst(holder, Surfaces.Particle, 34, new ConeEmission(84, 0.95f), dust =>
        {
            (dust.LifeTime, dust.Speed, dust.Size) = ((0.5f, 1f), (0.5f, 1.3f), (0.16f, 0.34f));
            (dust.Drag, dust.SizeOverLife, dust.ColorOverLife) = (3f, Spreading, FadingAway);
            dust.Colors = Parse("FFF8EA", "EADCC6", "F6EBDA");
        });
    }

    private static Action<SceneObject> Confetti(params string[] colors) => holder =>
        AddBurst(holder, Surfaces.Particle, 16, new ConeEmission(35, 0.4f), confetti =>
        {
            (confetti.LifeTime, confetti.Speed, confetti.Size) = ((0.9f, 1.5f), (1.2f, 2.2f), (0.05f, 0.09f));
            (confetti.Gravity, confetti.Drag, confetti.Spin) = (2.2f, 0.8f, (-200, 200));
            (confetti.ColorOverLife, confetti.Colors) = (FadingAway, Parse(colors));
        });

    private static void Mist(SceneObject holder)
    {
        holder.LocalPosition = new Vector3(0, 0.18f, 0);
        holder.Add(new ParticleSystem(Surfaces.Particle), mist =>
        {
            mist.Emission = new BoxEmission(new Vector3(1.1f, 0.1f, 1.1f));
            (mist.Rate, mist.LifeTime, mist.Speed, mist.Size) = (2.5f, (2.4f, 3.4f), 0.06f, (0.35f, 0.6f));
            (mist.ColorOverLife, mist.Colors) = (ComingAndGoing, [Color.Parse("E4E9F02E"), Color.Parse("CBD5E226")]);
        });
    }

    private static void Splinters(SceneObject holder) =>
        AddBurst(holder, Surfaces.Solid, 22, new ConeEmission(55, 0.85f), splinters =>
        {
            splinters.Mesh = TileMarkers.Splinter;
            (splinters.LifeTime, splinters.Speed, splinters.Size) = ((0.5f, 0.9f), (1.4f, 2.6f), (0.08f, 0.18f));
            (splinters.Gravity, splinters.Spin, splinters.SizeOverLife) = (6, (-360, 360), Shrinking);
        });

    private static Color[] Parse(params string[] colors) => [.. colors.Select(Color.Parse)];
}
