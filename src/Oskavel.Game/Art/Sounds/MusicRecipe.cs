namespace Oskavel.Game.Art.Sounds;

/// <summary>A calm piece of music: its tunes, and who plays. A <see cref="Composer"/> arranges it anew each time.</summary>
internal sealed class MusicRecipe
{
    /// <summary>Beats a minute.</summary>
    public float Tempo { get; init; } = 80;

    /// <summary>Beats in a bar.</summary>
    public int Beats { get; init; } = 4;

    /// <summary>How much later than exact the second half of a beat comes, as a part of that half.</summary>
    public float Swing { get; init; }

    /// <summary>Orders of the sections, a letter for each, of which an arrangement takes one. All last equally long.</summary>
    public IReadOnlyList<string> Forms { get; init; } = [];

    public IReadOnlyDictionary<char, MusicSection> Sections { get; init; } = new Dictionary<char, MusicSection>();

    /// <summary>The instruments that take turns in playing the tune.</summary>
    public IReadOnlyList<string> Leads { get; init; } = [];

    /// <summary>The instruments of the second part, of the broken chords, of the held ones, and of the bass.</summary>
    public string Second { get; init; } = "";
    public string Broken { get; init; } = "";
    public string Held { get; init; } = "";
    public string Bass { get; init; } = "";

    /// <summary>After so many bars the chords are broken in another way.</summary>
    public int FigureBars { get; init; } = 8;

    /// <summary>
    /// The strokes of each percussion instrument in a bar: for each half beat a strength up to 9, or "." for none. The first one
    /// never rests.
    /// </summary>
    public IReadOnlyDictionary<string, string> Rhythm { get; init; } = new Dictionary<string, string>();

    /// <summary>Decibels louder than usual music.</summary>
    public float Loudness { get; init; }

    public float Room { get; init; } = 0.5f;

    public IEnumerable<string> Instruments => [.. Leads, Second, Broken, Held, Bass, .. Rhythm.Keys];
}
