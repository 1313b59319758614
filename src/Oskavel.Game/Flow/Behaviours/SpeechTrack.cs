namespace Oskavel.Game.Flow.Behaviours;

/// <summary>One phrase of a <see cref="BlendShapeSpeech"/>.</summary>
public sealed class SpeechTrack
{
    public string Name { get; set; } = "";

    /// <summary>Held for the whole track, such as a smile.</summary>
    public string[] ConstantBlendShapes { get; set; } = [];

    /// <summary>Played one after another, such as the shapes of the mouth.</summary>
    public string[] BlendShapes { get; set; } = [];

    /// <summary>In seconds.</summary>
    public int Duration { get; set; } = 1;

    /// <summary>Weight a second, where 100 is the full shape.</summary>
    public float Speed { get; set; } = 1;
}
