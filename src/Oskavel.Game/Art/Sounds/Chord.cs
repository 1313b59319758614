namespace Oskavel.Game.Art.Sounds;

/// <summary>A chord by its name, such as "F#m7"; "D/A" has a bass of its own.</summary>
internal sealed class Chord
{
    private const int Ninth = 14;

    private static readonly Dictionary<string, int[]> Kinds =
        new() { [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["m7"] = [0, 3, 7, 10] };

    private readonly Pitch _bass;
    private readonly HashSet<int> _tones;

    private Chord(Pitch bass, IEnumerable<Pitch> tones) => (_bass, _tones) = (bass, [.. tones.Select(static tone => tone.Tone)]);

    public static Chord Parse(string name)
    {
        string[] parts = name.Split('/');
        int rootLength = parts[0].Contains('#') ? 2 : 1;
        Pitch root = Pitch.Parse($"{parts[0][..rootLength]}0");
        return Kinds.TryGetValue(parts[0][rootLength..], out int[]? intervals)
            ? new Chord(parts.Length > 1 ? Pitch.Parse($"{parts[1]}0") : root, intervals.Select(interval => root + interval))
            : throw new FormatException($"'{name}' is no chord.");
    }

    /// <summary>Whether a note is only a semitone away from one of its own.</summary>
    public bool Rubs(Pitch pitch) => Has(pitch + 1) || Has(pitch - 1);

    /// <summary>Its bass note nearest to the last one, within a ninth from the lowest.</summary>
    public Pitch BassNear(Pitch last, Pitch lowest)
    {
        Pitch low = lowest.UpTo(_bass.Tone), high = low + Pitch.Octave;
        return high - lowest <= Ninth && high - last < last - low ? high : low;
    }

    /// <summary>Its notes from a pitch upwards, without a gap.</summary>
    public Pitch[] NotesFrom(Pitch lowest, int count) =>
        [.. Enumerable.Range(0, count * Pitch.Octave).Select(interval => lowest + interval).Where(Has).Take(count)];

    private bool Has(Pitch pitch) => _tones.Contains(pitch.Tone);
}
