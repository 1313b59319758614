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

    /// <summary>How many semitones the lowest voice of a chord moves in, so that the highest stays below the tune.</summary>
    private const int VoiceRoom = 7;

    private static readonly Pitch LowestBass = Pitch.Parse("D2"), LowestVoice = Pitch.Parse("C3");

    /// <summary>Ways to break a chord: which of its four notes comes on each half beat of a bar.</summary>
    private static readonly string[] Figures = ["0.2.3.2.", "0.213.2.", "01231321", "0.12.321", "0.3.2.1.", "02132312"];

    private readonly List<Note> _notes = [];
    private readonly List<Pitch> _melody = [];
    private readonly int _barLength = 2 * recipe.Beats;
    private Pitch[] _voices = [.. Enumerable.Repeat(LowestVoice + Pitch.Octave / 2, 4)];
    private Pitch _second = LowestVoice + Pitch.Octave;
    private Pitch _bass;
    private string _lead = "", _figure = "";
    private float _strength = 0.8f;
    private int _start;

    /// <summary>All that was played of the tunes.</summary>
    public IReadOnlyList<Pitch> Melody => _melody;

    /// <summary>The seconds that the piece takes, however it is arranged.</summary>
    public float Length => SecondsAt(IntroBars * _barLength + recipe.Form.Sum(name => ChordsOf(name)[^1].End)) + EndSeconds;

    public IReadOnlyList<Note> Write()
    {
        Chord first = ChordsOf(recipe.Form[0])[0].Chord;
        _bass = first.BassNear(LowestBass + Pitch.Octave / 2, LowestBass);
        Accompany([.. Enumerable.Range(0, IntroBars).Select(bar => new Harmony(first, bar * _barLength, _barLength))], first);
        int resting = random.Range(0, 3);
        for (int i = 0; i < recipe.Form.Length; i++)
        {
            // It grows towards the middle, and ends as softly as it began.
            _strength = 0.8f + 0.2f * MathF.Sin(MathF.PI * i / recipe.Form.Length);
            IReadOnlyList<Harmony> chords = ChordsOf(recipe.Form[i]);
            IReadOnlyList<Tone> tune = recipe.Sections[recipe.Form[i]].ReadTune();
            PlayTune(recipe.Form.IndexOf(recipe.Form[i]) < i ? [.. Vary(tune, chords)] : tune);
            // After the first section the others join in, and in turn one of them rests.
            resting = (resting + 1) % 3;
            if (i > 0 && resting != 0)
                PlaySecond(tune, chords);
            if (i > 0 && resting != 1)
                PlayRhythm(chords[^1].End - _barLength); // It leaves a breath at the end.
            Accompany(chords, i + 1 < recipe.Form.Length ? ChordsOf(recipe.Form[i + 1])[0].Chord : chords[^1].Chord, isHeld: i == 0 || resting != 2);
        }

        End();
        return _notes;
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

    /// <summary>Leads over to the next note here and there, and leaves out a short one.</summary>
    private IEnumerable<Tone> Vary(IReadOnlyList<Tone> tune, IReadOnlyList<Harmony> chords)
    {
        for (int i = 0; i < tune.Count; i++)
        {
            Tone now = tune[i], next = tune[(i + 1) % tune.Count];
            Pitch way = next.Pitch.Neighbour(now.Pitch - next.Pitch);
            bool isVaried = next.At == now.End && random.Unit() < 0.4f;
            if (isVaried && next.Length == 1)
            {
                yield return now with { Length = now.Length + 1 };
                i++;
            }
            else if (isVaried && now.Length > 1 && way != now.Pitch && !chords.First(chord => chord.End >= next.At).Chord.Rubs(way))
            {
                yield return now with { Length = now.Length - 1 };
                yield return new Tone(way, next.At - 1, 1);
            }
            else
            {
                yield return now;
            }
        }
    }

    /// <summary>Goes along below the tune, from chord to chord by the shortest way, and answers where the tune holds its last note.</summary>
    private void PlaySecond(IReadOnlyList<Tone> tune, IReadOnlyList<Harmony> chords)
    {
        const int Hollow = 4; // Fourths, fifths and octaves below the tune sound empty, so they are worth a longer way.
        foreach (Harmony now in chords)
        {
            Tone above = tune.Last(tone => tone.At <= now.At);
            _second = now.Chord.NotesFrom(above.Pitch - 16, 4).Where(pitch => above.Pitch - pitch > 2)
                .MinBy(pitch => Math.Abs(pitch - _second) + ((above.Pitch - pitch) % Pitch.Octave is 0 or 5 or 7 ? Hollow : 0));
            if (above.At < now.At || above.Length < 0.75f * _barLength)
            {
                Add(recipe.Second, _second, now.At, now.Length, 0.5f, -0.3f);
                continue;
            }

            Pitch[] answer = now.Chord.NotesFrom(_second, recipe.Beats - 1);
            for (int beat = 1; beat <= answer.Length; beat++)
                Add(recipe.Second, answer[beat - 1], now.At + 2 * beat, 2, 0.6f, -0.3f);
        }
    }

    /// <param name="next">The chord after these.</param>
    private void Accompany(IReadOnlyList<Harmony> chords, Chord next, bool isHeld = false)
    {
        _figure = DrawOther(Figures, _figure);
        for (int i = 0; i < chords.Count; i++)
        {
            Harmony now = chords[i];
            _voices = Enumerable.Range(0, VoiceRoom).Select(interval => now.Chord.NotesFrom(LowestVoice + interval, _voices.Length))
                .MinBy(voices => voices.Zip(_voices, static (to, from) => Math.Abs(to - from)).Sum())!;
            PlayBass(now, i + 1 < chords.Count ? chords[i + 1].Chord : next);
            foreach (Pitch voice in isHeld ? _voices[..3] : [])
                Add(recipe.Held, voice, now.At, now.Length, 0.55f, voice == _voices[1] ? 0.4f : -0.4f);

            for (int at = now.At; at < now.End; at++)
            {
                if (_figure[at % _barLength] is not '.' and char voice)
                    Add(recipe.Broken, _voices[voice - '0'], at, 1, at % _barLength == 0 ? 0.6f : 0.5f, -0.2f);
            }
        }

        _start += chords[^1].End;
    }

    /// <summary>The bass of the chord, and then another of its notes on the way to the next one.</summary>
    private void PlayBass(Harmony now, Chord next)
    {
        Pitch goal = next.BassNear(_bass, LowestBass);
        Pitch way = now.Chord.NotesFrom(LowestBass, 5).Where(pitch => pitch != _bass && pitch != goal)
            .MinBy(pitch => Math.Abs(pitch - _bass) + Math.Abs(pitch - goal));
        int half = (now.Length + 2) / 4 * 2;
        Add(recipe.Bass, _bass, now.At, half, 0.55f, 0);
        Add(recipe.Bass, way, now.At + half, now.Length - half, 0.45f, 0);
        _bass = goal;
    }

    private void PlayRhythm(int end)
    {
        foreach ((string instrument, string strokes) in recipe.Rhythm)
        {
            for (int at = 0; at < end; at++)
            {
                if (strokes[at % _barLength] is not '.' and char strength)
                    Add(instrument, LowestBass, at, 1, (strength - '0') / 9f, 0.3f);
            }
        }
    }

    /// <summary>The last chord, from its lowest note up.</summary>
    private void End()
    {
        Pitch[] chord = [_voices[0] - Pitch.Octave, .. _voices, _voices[1] + Pitch.Octave];
        for (int i = 0; i < chord.Length; i++)
        {
            Add(recipe.Broken, chord[i], 0.7f * i, _barLength, 0.4f, -0.2f);
            Add(recipe.Held, chord[i], 0, _barLength, 0.3f, 0.4f);
        }
    }

    private string DrawOther(IReadOnlyList<string> names, string last)
    {
        string[] others = [.. names.Where(name => name != last)];
        return others.Length > 0 ? others[random.Range(0, others.Length)] : last;
    }

    private void Add(string instrument, Pitch pitch, float at, int length, float strength, float side)
    {
        if (instrument.Length == 0)
            return;

        float begin = SecondsAt(_start + at);
        _notes.Add(new Note
        {
            By = instrument,
            Pitch = pitch,
            // People are never quite together, nor equally strong.
            At = begin + random.Range(0, 0.015f),
            Strength = _strength * strength * random.Range(0.85f, 1f),
            Length = SecondsAt(_start + at + length) - begin,
            Side = side,
        });
    }

    private float SecondsAt(float halfBeats) => (halfBeats + (halfBeats % 2 == 1 ? recipe.Swing : 0)) * 30 / recipe.Tempo;
}
