namespace Oskavel.Game.Art.Sounds;

/// <summary>A part of a piece of music that comes back, with its tune and its chords. Times count in half beats.</summary>
internal sealed class MusicSection
{
    /// <summary>The chords of each bar, such as "D | Em7 A". Those of one bar share it evenly; "-" is a share in which the one before goes on.</summary>
    public string Chords { get; init; } = "";

    /// <summary>Notes that lead into the first bar, while what was before still ends.</summary>
    public string Upbeat { get; init; } = "";

    /// <summary>A word for each half beat: a note, "-" where the one before goes on, or "." for a rest.</summary>
    public IReadOnlyList<string> Tune { get; init; } = [];

    public IReadOnlyList<Harmony> ReadChords(int barLength)
    {
        List<Harmony> chords = [];
        int at = 0;
        foreach (string bar in Chords.Split('|'))
        {
            string[] names = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            int share = barLength / names.Length;
            foreach (string name in names)
            {
                if (name == "-")
                    chords[^1] = chords[^1] with { Length = chords[^1].Length + share };
                else
                    chords.Add(new Harmony(Chord.Parse(name), at, share));
                at += share;
            }
        }

        return chords;
    }

    public IReadOnlyList<Tone> ReadTune()
    {
        string[] upbeat = Split(Upbeat), words = [.. upbeat, .. Split(string.Join(' ', Tune))];
        List<Tone> tune = [];
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] == "-")
                tune[^1] = tune[^1] with { Length = tune[^1].Length + 1 };
            else if (words[i] != ".")
                tune.Add(new Tone(Pitch.Parse(words[i]), i - upbeat.Length, 1));
        }

        return tune;

        static string[] Split(string notes) => notes.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);
    }
}

/// <summary>A chord that holds for a while.</summary>
internal readonly record struct Harmony(Chord Chord, int At, int Length)
{
    public int End => At + Length;
}

/// <summary>A note of a tune.</summary>
internal readonly record struct Tone(Pitch Pitch, int At, int Length)
{
    public int End => At + Length;
}
