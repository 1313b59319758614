using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Effects;

/// <summary>
/// Many small short-lived pictures or meshes: smoke, sparks, leaves. All settings can be changed while it plays; those of
/// a particle's birth hold for the particles born from then on.
/// </summary>
public sealed partial class ParticleSystem(Material material) : Component
{
    public Material Material { get; set; } = material;

    /// <summary>Null for pictures that face the camera.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>Plays from the start whenever it is enabled, as a pooled effect does.</summary>
    public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>Seconds of one round of emission. After it the next one begins, or the emission ends.</summary>
    public float Duration { get; set; } = 5f;

    public bool Loops { get; set; } = true;

    public IEmission Emission { get; set; } = new PointEmission();

    /// <summary>Particles born in a second.</summary>
    public float Rate { get; set; } = 10f;

    public Burst[] Bursts { get; set; } = [];

    /// <summary>No more are born while that many live.</summary>
    public int MaxParticles { get; set; } = 1000;

    /// <summary>Particles stay behind in the world when the object moves; otherwise they move along.</summary>
    public bool IsInWorldSpace { get; set; }

    /// <summary>Seconds that each particle lives.</summary>
    public FloatRange LifeTime { get; set; } = 1f;

    public FloatRange Speed { get; set; } = 1f;
    public FloatRange Size { get; set; } = 0.1f;

    /// <summary>Degrees at birth, and degrees a second.</summary>
    public FloatRange Rotation { get; set; }
    public FloatRange Spin { get; set; }

    /// <summary>Each particle takes one of them.</summary>
    public Color[] Colors { get; set; } = [Color.White];

    /// <summary>Factors over each life, from birth at 0 to the end at 1; null changes nothing.</summary>
    public Curve? SpeedOverLife { get; set; }
    public Curve? SizeOverLife { get; set; }
    public Gradient? ColorOverLife { get; set; }

    /// <summary>World units a second, gained downwards each second; below 0 they rise.</summary>
    public float Gravity { get; set; }

    /// <summary>The part of its speed that a particle loses in a second, at first; 0 is no drag.</summary>
    public float Drag { get; set; }

    /// <summary>Seeded by the game's generator, unless another is given.</summary>
    public RandomSource Random
    {
        get => _random ??= GlobalRandom.Fork();
        set => _random = value;
    }

    /// <summary>New particles are born.</summary>
    public bool IsEmitting { get; private set; }

    public bool IsPlaying => IsEmitting || Count > 0;

    /// <summary>Particles that live now.</summary>
    public int Count { get; private set; }

    /// <summary>Starts a round of emission, unless one is under way.</summary>
    public void Play()
    {
        if (IsEmitting)
            return;

        IsEmitting = true;
        _round = 0;
        _due = 0;
        _lastPosition = null;
    }

    /// <summary>Ends the emission; existing particles live on.</summary>
    public void Stop() => IsEmitting = false;

    /// <summary>Removes all particles.</summary>
    public void Clear()
    {
        Count = 0;
        _isStale = true;
    }

    protected override void OnEnable()
    {
        Runtime.Current.Particles.Add(this);
        DrawList.Current.Particles.Add(this);
        if (PlaysWhenEnabled)
            Play();
    }

    protected override void OnDisable()
    {
        Runtime.Current.Particles.Remove(this);
        DrawList.Current.Particles.Remove(this);
        Stop();
        Clear();
    }
}
