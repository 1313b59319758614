/*
 * Defines the particle effects of tiles as pooled templates, each put together from small parts
 * such as a wave, sparks or confetti. A part is an action that sets up one particle system on a
 * holder, and Make gives each part a holder of its own. Most parts go through AddBurst, which sets
 * what a single burst needs and then lets the part change it. The beacon stands apart: it is added
 * straight to an owner and has no life time of its own.
 */
using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Board.Looks;

/// <summary>What flies up when something happens to a tile. Each returns itself to the pool, unless its owner does.</summary>
public static class TileEffects
{
    /// <summary>
    /// Pops up to full size in the first 15 percent of a life, then shrinks to nothing, so a
    /// particle needs no fading to vanish.
    /// </summary>
    private static readonly Curve Shrinking = Curve.Straight((0, 0.4f), (0.15f, 1), (1, 0));
    private static readonly Curve Spreading = Curve.Straight((0, 0.4f), (1, 1.5f));
    /// <summary>
    /// Changes alpha alone. It is meant to go with Colors, from which a particle has its hue.
    /// </summary>
    private static readonly Gradient FadingAway = new((0, Color.White), (0.4f, Color.White.WithAlpha(0.75f)), (1, Color.White.WithAlpha(0)));
    /// <summary>
    /// Starts and ends clear, so that puffs of the endless mist neither pop up nor break off.
    /// </summary>
    private static readonly Gradient ComingAndGoing = new((0, Color.White.WithAlpha(0)), (0.3f, Color.White), (0.6f, Color.White), (1, Color.White.WithAlpha(0)));

    /// <summary>A piece has risen by a level.</summary>
    public static readonly ITemplate<PoolableFx> Upgrade = Make("Upgrade", 3, Wave("FFCF4D"), Sparks("FFD23F", "FFF1A8", "FFB02E"));

    /// <summary>A production building has risen by a level.</summary>
    public static readonly ITemplate<PoolableFx> ProductionGrows = Make(
        "Production grows", 3, Wave("FFA94D"), Sparks("FFD23F", "FFF1A8", "FFFFFF"), Confetti("F2542D", "FFD23F", "3FA9E0", "FFFFFF"));

    /// <summary>A production building that slept begins to work.</summary>
    public static readonly ITemplate<PoolableFx> ProductionStarts = Make("Production starts", 3, Confetti("F2542D", "FFD23F", "3FA9E0"));

    /// <summary>A great building rises; played on each of its hexes.</summary>
    public static readonly ITemplate<PoolableFx> BuildingRises = Make("Building rises", 3, Wave("FFCF4D"), LandingDust, Sparks("FFD23F", "FFF1A8", "FFFFFF"));

    /// <summary>A great building pays its rewards.</summary>
    public static readonly ITemplate<PoolableFx> Fireworks = Make(
        "Fireworks", 4, Rocket(-2, 1.7f, 0, "FFC21F", "FFF1A8"), Rocket(2, 2, 0.25f, "F2542D", "FF9F7A"), Rocket(0, 2.6f, 0.5f, "2FA3F0", "B79BF0"));

    /// <summary>A piece has lost a level.</summary>
    public static readonly ITemplate<PoolableFx> Degrade = Make("Degrade", 3, Dust("6F655E", "8C8178", "A2968B"));

    /// <summary>A tile that fell from above has landed.</summary>
    public static readonly ITemplate<PoolableFx> Poof = Make("Poof", 3, LandingDust);

    /// <summary>A tile has become another one.</summary>
    public static readonly ITemplate<PoolableFx> Convert = Make("Convert", 3, Wave("A98BFF"), Sparks("7CC8F2", "B79BF0", "FFFFFF"), Confetti("4FB3EA", "9A78E8", "F3C6F5"));

    /// <summary>A sleeping tile has woken.</summary>
    public static readonly ITemplate<PoolableFx> Activate = Make("Activate", 3, Wave("FFE27A"), Sparks("FFE27A", "FFFFFF"), Confetti("F58FB0", "FFD23F", "8FCB5B"));

    /// <summary>The mist over a tile that sleeps. It stays until the tile awakes.</summary>
    public static readonly ITemplate<PoolableFx> Disabled = Make("Disabled", 0, Mist);

    /// <summary>The ice around a frozen tile bursts.</summary>
    public static readonly ITemplate<PoolableFx> IceBreaks = Make("Ice breaks", 3, Wave("9BDCF5"), Splinters, Sparks("BFE9FA", "FFFFFF"));

    /// <summary>A pickup is collected.</summary>
    public static readonly ITemplate<PoolableFx> Collect = Make("Collect", 3, Sparks("FFD23F", "FFF1A8", "FFFFFF"));

    /// <summary>A tile has found what lay on its place.</summary>
    public static readonly ITemplate<PoolableFx> Treasure = Make(
        "Treasure", 3, Wave("FFCF4D"), Sparks("FFD23F", "FFFFFF"), Rocket(0, 1.1f, 0.08f, "FFC21F", "FFF1A8"), Confetti("FFC83D", "EE9F1E", "FFE38A", "6ADBCB"));

    /// <summary>Rings of light that spread from an object again and again, to draw the eye to it.</summary>
    public static void AddBeacon(SceneObject owner, string color, float radius) =>
        owner.AddChild("Beacon").Add(new ParticleSystem(new Material("Glow", $"Beacon {color}") { Color = Color.Parse(color) }), rings =>
        {
            (rings.Mesh, rings.Emission) = (RarityGlow.Ring, new ConeEmission(0));
            // One ring a second, each living 1.8 seconds: a new one starts when the last is a
            // little over halfway, so at most two are seen together.
            rings.Rate = 1;
            rings.LifeTime = 1.8f;
            rings.Speed = 0;
            // The ring mesh is about as wide as a tile, so this works as a scale: at 0.85 its
            // brightest circle ends up at 0.99 * 0.85 = 0.84.
            rings.Size = radius;
            rings.SizeOverLife = Curve.Straight((0, 0.3f), (1, 1));
            // The light comes and goes through black and not through alpha, as in Wave.
            rings.ColorOverLife = new Gradient((0, Color.Black), (0.3f, Color.White), (1, Color.Black));
        });

    /// <summary>
    /// The life time has to outlast the slowest part, or the effect would be cut short. In
    /// Fireworks the last rocket bursts at 0.5 seconds and its sparks live up to 1.4, which makes
    /// 1.9 of the 4 seconds. Zero is for an effect that its owner ends.
    /// </summary>
    private static Template<PoolableFx> Make(string name, float lifeTime, params Action<SceneObject>[] parts) => new(name, root =>
    {
        // A child for each part, because some parts move their holder and would otherwise shift
        // the rest of the effect.
        foreach (Action<SceneObject> part in parts)
            part(root.AddChild("Particles"));
        return root.Add<PoolableFx>(effect => effect.LifeTime = lifeTime);
    });

    /// <summary>All at once, from a round patch of the tile.</summary>
    private static void AddBurst(SceneObject holder, Material material, int count, ConeEmission emission, Action<ParticleSystem> setUp) =>
        holder.Add(new ParticleSystem(material), particles =>
        {
            particles.Loops = false;
            // No steady stream: the particles come only from the burst.
            particles.Rate = 0;
            particles.Duration = 0.1f;
            particles.Bursts = [new Burst(0, count)];
            particles.Emission = emission;
            // Comes last, so that a part can override what is set above, as Rocket does with the
            // duration and the bursts.
            setUp(particles);
        });

    /// <summary>A ring of light that runs outwards over the ground.</summary>
    private static Action<SceneObject> Wave(string color)
    {
        // Made when the template is defined, outside the returned action, so that all copies of
        // the effect share one material.
        var light = new Material("Glow", $"Wave {color}") { Color = Color.Parse(color) };
        return holder => AddBurst(holder, light, 1, new ConeEmission(0), wave =>
        {
            wave.Mesh = RarityGlow.Ring;
            wave.LifeTime = 0.6f;
            wave.Speed = 0;
            wave.Size = 1;
            // The ring reaches its own size, about the edge of the tile, at 40 percent of its
            // life, which is after 0.24 seconds, and then slows down as it runs on to 1.3.
            wave.SizeOverLife = Curve.Straight((0, 0.35f), (0.4f, 1), (1, 1.3f));
            wave.ColorOverLife = new Gradient((0, Color.White), (0.3f, Color.White), (1, Color.Black));
        });
    }

    /// <summary>
    /// A narrow cone and some drag: the sparks shoot up from most of the tile and soon slow down.
    /// </summary>
    private static Action<SceneObject> Sparks(params string[] colors) => holder =>
        AddBurst(holder, Surfaces.Particle, 36, new ConeEmission(14, 0.7f), sparks =>
        {
            sparks.LifeTime = (0.6f, 1.2f);
            sparks.Speed = (0.8f, 2.6f);
            sparks.Size = (0.09f, 0.2f);
            sparks.Drag = 1.5f;
            sparks.SizeOverLife = Shrinking;
            sparks.Colors = Parse(colors);
        });

    /// <summary>A ball of sparks in the air, after a delay in seconds.</summary>
    private static Action<SceneObject> Rocket(float x, float height, float delay, params string[] colors) => holder =>
    {
        // Moves only the holder of this rocket, so several can burst at different places in one
        // effect.
        holder.LocalPosition = new Vector3(x, height, 0);
        // The count of 0 is a filler, as the bursts are replaced below. The duration is stretched
        // with them, so that it still covers a late burst: with a delay of 0.5 it is 0.6.
        AddBurst(holder, Surfaces.Particle, 0, new ConeEmission(180), sparks =>
        {
            (sparks.Duration, sparks.Bursts) = (delay + 0.1f, [new Burst(delay, 70)]);
            sparks.LifeTime = (0.9f, 1.4f);
            sparks.Speed = (1.4f, 4.4f);
            sparks.Size = (0.14f, 0.26f);
            sparks.Gravity = 1.2f;
            sparks.Drag = 2.6f;
            sparks.SizeOverLife = Shrinking;
            sparks.Colors = Parse(colors);
        });
    };

    /// <summary>
    /// Fewer and slower particles than in LandingDust, which grow as they fade, so that the cloud
    /// seems to thin out.
    /// </summary>
    private static Action<SceneObject> Dust(params string[] colors) => holder =>
        AddBurst(holder, Surfaces.Particle, 22, new ConeEmission(60, 0.6f), dust =>
        {
            dust.LifeTime = (0.7f, 1.2f);
            dust.Speed = (0.3f, 0.8f);
            dust.Size = (0.2f, 0.4f);
            dust.Drag = 1.6f;
            dust.SizeOverLife = Spreading;
            dust.ColorOverLife = FadingAway;
            dust.Colors = Parse(colors);
        });

    private static void LandingDust(SceneObject holder)
    {
        // Starts at 60 percent of the way down the side of the tile, and the wide cone drives the
        // dust outwards, away from under it.
        holder.LocalPosition = new Vector3(0, -TileShape.Depth * 0.6f, 0);
        AddBurst(holder, Surfaces.Particle, 46, new ConeEmission(84, 1), dust =>
        {
            dust.LifeTime = (0.6f, 1.1f);
            dust.Speed = (0.8f, 1.9f);
            dust.Size = (0.26f, 0.52f);
            dust.Drag = 3.2f;
            dust.SizeOverLife = Spreading;
            dust.ColorOverLife = FadingAway;
            dust.Colors = Parse("FFFFFF", "FFF7E8", "F2E6D2");
        });
    }

    /// <summary>
    /// Strong gravity against little drag, so that the pieces fly up and drop again instead of
    /// hanging in the air like sparks.
    /// </summary>
    private static Action<SceneObject> Confetti(params string[] colors) => holder =>
        AddBurst(holder, Surfaces.Particle, 24, new ConeEmission(38, 0.5f), confetti =>
        {
            confetti.LifeTime = (0.9f, 1.5f);
            confetti.Speed = (1.6f, 3f);
            confetti.Size = (0.09f, 0.16f);
            (confetti.Gravity, confetti.Drag) = (3.2f, 0.9f);
            (confetti.ColorOverLife, confetti.Colors) = (FadingAway, Parse(colors));
        });

    private static void Mist(SceneObject holder)
    {
        // Lifted a little over the land, so that the mist covers what lies there.
        holder.LocalPosition = new Vector3(0, 0.18f, 0);
        // Does not use AddBurst, since the mist has to go on. With 2.5 puffs a second that live
        // about 2.9 seconds, some seven are in the air at a time.
        holder.Add(new ParticleSystem(Surfaces.Particle)
        {
            Emission = new BoxEmission(new Vector3(1.1f, 0.1f, 1.1f)),
            Rate = 2.5f,
            LifeTime = (2.4f, 3.4f),
            Speed = 0.06f,
            Size = (0.35f, 0.6f),
            ColorOverLife = ComingAndGoing,
            Colors = [Color.Parse("F1F4F870"), Color.Parse("DCE3EC60")],
        });
    }

    /// <summary>
    /// Real pieces of mesh in the solid material. They vanish by shrinking and not by fading.
    /// </summary>
    private static void Splinters(SceneObject holder) =>
        AddBurst(holder, Surfaces.Solid, 22, new ConeEmission(55, 0.85f), splinters =>
        {
            splinters.Mesh = Ice.Splinter;
            splinters.LifeTime = (0.6f, 1f);
            splinters.Speed = (1.6f, 3.2f);
            splinters.Size = (0.16f, 0.34f);
            splinters.Gravity = 6;
            // A range around zero, so that the pieces tumble in both directions.
            splinters.Spin = (-360, 360);
            splinters.SizeOverLife = Shrinking;
        });

    private static Color[] Parse(params string[] colors) => [.. colors.Select(Color.Parse)];
}
