namespace Oskavel.Game.Art.Sounds;

/// <summary>One stroke of an instrument.</summary>
public sealed record Note
{
    /// <summary>The name of the instrument.</summary>
    public string By { get; init; } = "";

    public Pitch Pitch { get; init; }

    /// <summary>Seconds from the beginning.</summary>
    public float At { get; init; }

    /// <summary>Up to 1. What is struck softly also sounds duller.</summary>
    public float Strength { get; init; } = 1;

    /// <summary>Seconds, for instruments that are held or damped.</summary>
    public float Length { get; init; }

    /// <summary>By how many semitones it has risen at its end, as the call of an animal does; a fall is negative.</summary>
    public float Bend { get; init; }

    /// <summary>-1 is left, 1 is right.</summary>
    public float Side { get; init; }
}
