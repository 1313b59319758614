namespace Oskavel.Engine.Audio;

/// <summary>Sources that get louder and quieter together, such as all effects or all music.</summary>
public sealed class AudioGroup(string name)
{
    /// <summary>The loudness, in decibels, at which a group is silent.</summary>
    public const float Silent = -80f;

    public string Name { get; } = name;

    /// <summary>0 is full volume, <see cref="Silent"/> and below is muted.</summary>
    public float Decibels { get; set; }

    internal float Gain => Decibels <= Silent ? 0f : MathF.Pow(10f, Decibels / 20f);

    public override string ToString() => Name;
}
