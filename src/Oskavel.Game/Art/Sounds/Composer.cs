using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Sounds;

/// <summary>
/// Arranges a piece of music. Its tunes and chords are written in the recipe; who plays them, how they are varied and what goes
/// along differs each time. Times count in half beats.
/// </summary>
internal sealed class Composer(MusicRecipe recipe, RandomSource random)
{
    private const int IntroBars = 2;

    /// <summary>The last chord rings so many seconds. The next piece begins in it.</summary>
    private const float EndSeconds = 6;

    /// <summary>The voices of a chord lie within so many semitones, above the bass and below the tune.</summary>
    private const int VoiceRoom = 22;

    /// <summary>So many of them, from the lowest, are held; all are heard in broken chords.</summary>
    private const int HeldVoices = 3;

    /// <summary>Where the second part and the broken chords are played. The tune is near the middle.</summary>
    private const float SecondSide = -0.5f, BrokenSide = 0.45f;

    private static readonly Pitch LowestBass = Pitch.Parse("D2"), LowestVoice = Pitch.Parse("C3");

    /// <summary>Ways to break a chord: which of its four notes comes on each half beat of a bar.</summary>
    private static readonly string[] Figures = ["0.2.3.2.", "0.213.2.", "01231321", "0.12.321", "0.3.2.1.", "02132312"];

    private readonly List<Note> _notes = [];
    private readonly List<Pitch> _melody = [];
    private readonly int _barLength = 2 * recipe.Beats;
    private readonly string _form = recipe.Forms[random.Range(0, recipe.Forms.Count)];
    private Pitch[] _voices = [.. Enumerable.Range(0, 4).Select(static voice => LowestVoice + 5 * voice)];
    private Pitch _second = LowestVoice + Pitch.Octave;

    /// <summary>The bass of the chord that comes, and of the one before.</summary>
    private Pitch _bass, _bassBefore;
    private string _lead = "", _figure = "";
    private float _strength = 0.8f;
    private int _start;

    /// <summary>The seconds that the piece takes, however it is arranged.</summary>
    public float Length => SecondsAt(IntroBars * _barLength + recipe.Forms.Max(form => form.Sum(name => ChordsOf(name)[^1].End))) + EndSeconds;

    public Arrangement Write()
    {
        Chord first = ChordsOf(_form[0])[0].Chord;
        _bass = _bassBefore = first.BassNear(LowestBass + Pitch.Octave / 2, LowestBass);
        Harmony before = new(first, 0, _barLength);
        Accompany([.. Enumerable.Range(0, IntroBars).Select(bar => before with { At = bar * _barLength })], first);
        int resting = random.Range(0, 3);
        for (int i = 0; i < _form.Length; i++)
        {
            // It grows towards the middle, and ends as softly as it began.
            _strength = 0.8f + 0.2f * MathF.Sin(MathF.PI * i / _form.Length);
            bool isLast = i == _form.Length - 1;
            char next = isLast ? _form[i] : _form[i + 1];
            IReadOnlyList<Harmony> chords = ChordsOf(_form[i]);
            IReadOnlyList<Tone> tune = recipe.Sections[_form[i]].ReadTune();
            // The upbeat is heard over the chord before.
            PlayTune(i > 0 ? [.. Vary(tune, [before with { At = -before.Length }, .. chords])] : tune);
            // After the first section the others join in, and in turn one of them rests.
            resting = (resting + 1) % 3;
            if (i > 0 && resting != 0)
                PlaySecond(tune, chords, endsEarly: !isLast && recipe.Sections[next].Upbeat.Length > 0);
            PlayRhythm(isLast ? chords[^1].At : chords[^1].End, isFull: i > 0 && resting != 1);
            Accompany(chords, isLast ? chords[^1].Chord : ChordsOf(next)[0].Chord, isHeld: i == 0 || resting != 2);
            before = chords[^1];
        }

        End(ChordsOf(_form[^1])[^1].Chord);
        return new Arrangement(_notes, _melody);
    }

    private IReadOnlyList<Harmony> ChordsOf(char section) => recipe.Sections[section].ReadChords(_barLength);

    private void PlayTune(IReadOnlyList<Tone> tune)
    {
        _lead = DrawOther(recipe.Leads, _lead);
        foreach (Tone tone in tune)
        {
            _melody.Add(tone.Pitch);
            // Each phrase of four bars rises and falls.
            float phrase = MathF.Sin(MathF.PI * tone.At / (4 * _barLength) % MathF.PI);
            Add(_lead, tone.Pitch, tone.At, tone.Length, 0.75f + 0.2f * phrase, 0.15f);
        }
    }

    /// <summary>Leads over to the next note here and there, and leaves out a short one, where no chord rubs against it.</summary>
    private IEnumerable<Tone> Vary(IReadOnlyList<Tone> tune, IReadOnlyList<Harmony> chords)
    {
        for (int i = 0; i < tune.Count; i++)
        {
            Tone now = tune[i], next = tune[(i + 1) % tune.Count];
            Pitch way = next.Pitch.Neighbour(now.Pitch - next.Pitch);
            bool isVaried = next.At == now.End && random.Unit() < 0.4f;
            if (isVaried && next.Length == 1 && !Rubs(now with { Length = now.Length + 1 }))
            {
                yield return now with { Length = now.Length + 1 };
                i++;
            }
            else if (isVaried && now.Length > 1 && way != now.Pitch && !Rubs(new Tone(way, next.At - 1, 1)))
            {
                yield return now with { Length = now.Length - 1 };
                yield return new Tone(way, next.At - 1, 1);
            }
            else
            {
                yield return now;
            }
        }

        bool Rubs(Tone tone) => chords.Any(chord => chord.At < tone.End && tone.At < chord.End && chord.Chord.Rubs(tone.Pitch));
    }

    /// <summary>Goes along below the tune, from chord to chord by the shortest way, and answers where the tune holds its last note.</summary>
    /// <param name="endsEarly">The next tune begins in the last beat.</param>
    private void PlaySecond(IReadOnlyList<Tone> tune, IReadOnlyList<Harmony> chords, bool endsEarly)
    {
        const int Hollow = 4; // Fourths, fifths and octaves below the tune sound empty, so they are worth a longer way.
        foreach (Harmony now in chords)
        {
            Tone above = tune.LastOrDefault(tone => tone.At <= now.At, tune[0]);
            _second = now.Chord.NotesFrom(above.Pitch - 16, 4).Where(pitch => above.Pitch - pitch > 2)
                .MinBy(pitch => Math.Abs(pitch - _second) + ((above.Pitch - pitch) % Pitch.Octave is 0 or 5 or 7 ? Hollow : 0));
            if (above.At < now.At || above.Length < 0.75f * _barLength)
            {
                Add(recipe.Second, _second, now.At, now.Length, 0.5f, SecondSide, IsTied(now));
                continue;
            }

            Pitch[] answer = now.Chord.NotesFrom(_second, Math.Max(0, now.Length / 2 - (endsEarly && now == chords[^1] ? 2 : 1)));
            for (int beat = 1; beat <= answer.Length; beat++)
                Add(recipe.Second, answer[beat - 1], now.At + 2 * beat, 2, 0.6f, SecondSide);
        }
    }

    /// <param name="next">The chord after these.</param>
    private void Accompany(IReadOnlyList<Harmony> chords, Chord next, bool isHeld = false)
    {
        for (int i = 0; i < chords.Count; i++)
        {
            Harmony now = chords[i];
            _voices = now.Chord.Spread(LowestVoice, VoiceRoom, _voices.Length).MinBy(JudgeStep)!;
            PlayBass(now, i + 1 < chords.Count ? chords[i + 1].Chord : next);
            foreach (Pitch voice in isHeld ? _voices[..HeldVoices] : [])
                Add(recipe.Held, voice, now.At, now.Length, 0.55f, voice == _voices[1] ? 0.4f : -0.4f, IsTied(now));

            for (int at = now.At; at < now.End; at++)
            {
                if (at % (recipe.FigureBars * _barLength) == 0)
                    _figure = DrawOther(Figures, _figure);
                if (_figure[at % _barLength] is not '.' and char voice)
                    Add(recipe.Broken, _voices[voice - '0'], at, now.End - at, at % _barLength == 0 ? 0.6f : 0.5f, BrokenSide);
            }
        }

        _start += chords[^1].End;
    }

    /// <summary>How badly the voices of the next chord follow on the last ones: they move little, above the bass, and each by itself.</summary>
    private int JudgeStep(Pitch[] voices)
    {
        const int Crossing = 4, Parallel = 24, Room = 3;
        int cost = voices.Zip(_voices, static (to, from) => Math.Abs(to - from)).Sum() + Crossing * Math.Max(0, Room - (voices[0] - _bass));
        // Two that go side by side in fifths or octaves melt into one.
        Pitch[] from = [_bassBefore, .. _voices[..HeldVoices]], to = [_bass, .. voices[..HeldVoices]];
        for (int high = 1; high < to.Length; high++)
        {
            for (int low = 0; low < high; low++)
            {
                int interval = (to[high] - to[low]) % Pitch.Octave;
                if (to[low] != from[low] && interval is 0 or Pitch.Fifth && (from[high] - from[low]) % Pitch.Octave == interval)
                    cost += Parallel;
            }
        }

        return cost;
    }

    /// <summary>The bass of the chord, and then its root or fifth on the way to the next one.</summary>
    private void PlayBass(Harmony now, Chord next)
    {
        const int Unsteady = 14; // Other notes don't carry the chord, so they only serve where no other is near.
        Pitch goal = next.BassNear(_bass, LowestBass);
        Pitch way = now.Chord.NotesFrom(LowestBass, 5).Where(pitch => pitch != _bass && pitch != goal)
            .MinBy(pitch => Math.Abs(pitch - _bass) + Math.Abs(pitch - goal) + (now.Chord.IsCarriedBy(pitch) ? 0 : Unsteady));
        // It waits below a note that is about to resolve.
        int first = now.Length < _barLength && goal == _bass ? now.Length : (now.Length + 2) / 4 * 2;
        Add(recipe.Bass, _bass, now.At, first, 0.55f, 0, isTied: true);
        if (first < now.Length)
            Add(recipe.Bass, way, now.At + first, now.Length - first, 0.45f, 0);
        (_bass, _bassBefore) = (goal, _bass);
    }

    /// <param name="isFull">All play, and not only the first, which keeps the beat.</param>
    private void PlayRhythm(int end, bool isFull)
    {
        foreach ((string instrument, string strokes) in recipe.Rhythm.Take(isFull ? recipe.Rhythm.Count : 1))
        {
            for (int at = 0; at < end; at++)
            {
                if (strokes[at % _barLength] is not '.' and char strength)
                    Add(instrument, LowestBass, at, 1, (strength - '0') / 9f, -0.3f);
            }
        }
    }

    /// <summary>The last chord, from its root up.</summary>
    private void End(Chord last)
    {
        Pitch[] chord = [_bass, .. last.NotesFrom(_bass + Pitch.Fifth, 5)];
        Add(recipe.Bass, _bass, 0, 2 * _barLength, 0.5f, 0);
        for (int i = 0; i < chord.Length; i++)
        {
            Add(recipe.Broken, chord[i], 0.7f * i, 2 * _barLength, 0.4f, BrokenSide);
            Add(recipe.Held, chord[i], 0, _barLength, 0.3f, 0.4f);
        }
    }

    private string DrawOther(IReadOnlyList<string> names, string last)
    {
        string[] others = [.. names.Where(name => name != last)];
        return others.Length > 0 ? others[random.Range(0, others.Length)] : last;
    }

    /// <summary>
    /// Whether the notes that a chord shares with the one before go on, and don't begin again: in every second bar, and before one of
    /// them resolves.
    /// </summary>
    private bool IsTied(Harmony chord) => chord.Chord.IsSuspended || chord.At % (2 * _barLength) > 0;

    private void Add(string instrument, Pitch pitch, float at, int length, float strength, float side, bool isTied = false)
    {
        const float Together = 0.02f;
        if (instrument.Length == 0)
            return;

        float begin = SecondsAt(_start + at), seconds = SecondsAt(_start + at + length) - begin;
        int before = isTied
            ? _notes.FindLastIndex(note => note.By == instrument && note.Pitch == pitch && Math.Abs(note.At + note.Length - begin) < Together)
            : -1;
        if (before >= 0)
        {
            _notes[before] = _notes[before] with { Length = _notes[before].Length + seconds };
            return;
        }

        _notes.Add(new Note
        {
            By = instrument,
            Pitch = pitch,
            // People are never quite together, nor equally strong.
            At = begin + random.Range(0, 0.015f),
            Strength = _strength * strength * random.Range(0.85f, 1f),
            Length = seconds,
            Side = side,
        });
    }

    private float SecondsAt(float halfBeats) => (halfBeats + (halfBeats % 2 == 1 ? recipe.Swing : 0)) * 30 / recipe.Tempo;
}
