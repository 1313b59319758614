namespace Oskavel.Game.Art.Sounds;

/// <summary>A calm piece of music that ends where it begins. A composer makes it out of its chords and its mood.</summary>
internal sealed class MusicRecipe
{
    /// <summary>Beats a minute.</summary>
    public float Tempo { get; init; } = 60;

    public int BeatsPerChord { get; init; } = 4;

    /// <summary>Each from its lowest note up.</summary>
    public IReadOnlyList<IReadOnlyList<Pitch>> Chords { get; init; } = [];

    /// <summary>How often the chords are played through. The melody is another one each time.</summary>
    public int Rounds { get; init; } = 3;

    /// <summary>The notes that the melody walks over, from the lowest up.</summary>
    public IReadOnlyList<Pitch> Scale { get; init; } = [];

    /// <summary>The instruments of the melody, of the broken chords, of the held ones, and of the beat.</summary>
    public string Melody { get; init; } = "";
    public string Chord { get; init; } = "";
    public string Pad { get; init; } = "";
    public string Beat { get; init; } = "";

    /// <summary>How likely the melody rests after a phrase, for as long as another one would last.</summary>
    public float Rest { get; init; } = 0.3f;

    /// <summary>How strong the beat is.</summary>
    public float BeatStrength { get; init; }

    /// <summary>Decibels louder than usual music.</summary>
    public float Loudness { get; init; }

    public float Room { get; init; } = 0.35f;

    public float SecondsPerBeat => 60f / Tempo;

    public float Length => Rounds * Chords.Count * BeatsPerChord * SecondsPerBeat;
}
