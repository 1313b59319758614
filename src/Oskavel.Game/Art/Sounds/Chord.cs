using System.Numerics;

namespace Oskavel.Game.Art.Sounds;

/// <summary>A chord by its name, such as "F#m7"; "D/A" has a bass of its own. In "Asus4" the third still waits on the note above it.</summary>
internal sealed class Chord
{
    private const int Ninth = 14;
    private const string Suspended = "sus4";

    private static readonly Dictionary<string, int[]> Kinds =
        new() { [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["m7"] = [0, 3, 7, 10], [Suspended] = [0, 5, 7] };

    private readonly Pitch _root, _bass;
    private readonly HashSet<int> _tones;

    private Chord(Pitch root, Pitch bass, string kind)
    {
        (_root, _bass) = (root, bass);
        _tones = [.. Kinds[kind].Select(interval => (root + interval).Tone)];
        IsSuspended = kind == Suspended;
    }

    /// <summary>Whether its third still waits.</summary>
    public bool IsSuspended { get; }

    public static Chord Parse(string name)
    {
        string[] parts = name.Split('/');
        int rootLength = parts[0].Contains('#') ? 2 : 1;
        Pitch root = Pitch.Parse($"{parts[0][..rootLength]}0");
        string kind = parts[0][rootLength..];
        return Kinds.ContainsKey(kind)
            ? new Chord(root, parts.Length > 1 ? Pitch.Parse($"{parts[1]}0") : root, kind)
            : throw new FormatException($"'{name}' is no chord.");
    }

    /// <summary>Whether a note is only a semitone away from one of its own.</summary>
    public bool Rubs(Pitch pitch) => Has(pitch + 1) || Has(pitch - 1);

    /// <summary>Whether a note is its root or its fifth, on which it stands firmly.</summary>
    public bool IsCarriedBy(Pitch pitch) => pitch.Tone == _root.Tone || pitch.Tone == (_root + Pitch.Fifth).Tone;

    /// <summary>Its bass note nearest to the last one, within a ninth from the lowest.</summary>
    public Pitch BassNear(Pitch last, Pitch lowest)
    {
        Pitch low = lowest.UpTo(_bass.Tone), high = low + Pitch.Octave;
        return high - lowest <= Ninth && high - last < last - low ? high : low;
    }

    /// <summary>Its notes from a pitch upwards, without a gap.</summary>
    public Pitch[] NotesFrom(Pitch lowest, int count) =>
        [.. Enumerable.Range(0, count * Pitch.Octave).Select(interval => lowest + interval).Where(Has).Take(count)];

    /// <summary>All ways to lay it out in some voices from a pitch upwards, of which the lowest three and the bass make the chord.</summary>
    public IEnumerable<Pitch[]> Spread(Pitch lowest, int semitones, int count)
    {
        Pitch[] notes = [.. Enumerable.Range(0, semitones).Select(interval => lowest + interval).Where(Has)];
        for (uint choice = 0; choice < 1u << notes.Length; choice++)
        {
            if (BitOperations.PopCount(choice) != count)
                continue;

            Pitch[] voices = [.. notes.Where((_, i) => (choice >> i & 1) == 1)], heard = [_bass, .. voices[..3]];
            if (heard.DistinctBy(static voice => voice.Tone).Count() > 2 && !heard.All(IsCarriedBy))
                yield return voices;
        }
    }

    private bool Has(Pitch pitch) => _tones.Contains(pitch.Tone);
}
