namespace Oskavel.Game.Art.Sounds;

/// <summary>One of the tones that ring together when something is struck.</summary>
internal sealed class Partial
{
    /// <summary>How many times as high as the note itself.</summary>
    public float Ratio { get; init; } = 1;

    public float Strength { get; init; } = 1;

    /// <summary>Until it can't be heard any more.</summary>
    public float Seconds { get; init; } = 1;
}
