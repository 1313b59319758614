using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Shapes;

namespace Oskavel.Game.Art.Sounds;

/// <summary>Writes a piece of music: held chords, broken ones over them, a melody that comes and goes, and a light beat.</summary>
internal sealed class Composer(string name, MusicRecipe recipe)
{
    /// <summary>On which beats of two chords a phrase of the melody has its notes.</summary>
    private static readonly float[][] Rhythms = [[0, 1.5f, 2, 4, 5.5f], [1, 2, 3, 4], [0, 1, 1.5f, 3, 4.5f, 6], [2, 2.5f, 4], [0, 3, 4, 5]];

    private readonly RandomSource _random = NamedRandom.Of(name);
    private readonly List<Note> _notes = [];

    private int ChordCount => recipe.Rounds * recipe.Chords.Count;

    public IReadOnlyList<Note> Write()
    {
        for (int i = 0; i < ChordCount; i++)
        {
            WriteChord(recipe.Chords[i % recipe.Chords.Count], i * recipe.BeatsPerChord);
            WriteBeat(i * recipe.BeatsPerChord);
        }

        WriteMelody();
        return _notes;
    }

    private void WriteChord(IReadOnlyList<Pitch> chord, int beat)
    {
        float length = recipe.BeatsPerChord * recipe.SecondsPerBeat;
        for (int i = 0; i < chord.Count; i++)
        {
            Add(recipe.Pad, chord[i], beat, 0.7f, length, 0.4f * (i % 2 == 0 ? -1 : 1));
            // Now and then a note is left out, so that it does not run like a machine.
            if (i == 0 || _random.Unit() < 0.8f)
                Add(recipe.Chord, chord[i], beat + i * recipe.BeatsPerChord / (float)chord.Count, _random.Range(0.35f, 0.55f), 0, -0.2f);
        }
    }

    private void WriteBeat(int beat)
    {
        for (int i = 0; recipe.BeatStrength > 0 && i < recipe.BeatsPerChord; i++)
            Add(recipe.Beat, recipe.Scale[0], beat + i + 0.5f, recipe.BeatStrength * (i % 2 == 0 ? 0.6f : 1f), 0, 0.35f);
    }

    private void WriteMelody()
    {
        int place = recipe.Scale.Count / 2;
        float[] rhythm = Rhythms[0];
        int[] steps = [0];
        bool isResting = false;
        for (int chord = 0; chord < ChordCount; chord += 2)
        {
            isResting = !isResting && _random.Unit() < recipe.Rest;
            if (isResting)
                continue;

            // Repeat earlier material half of the time.
            if (steps.Length == 1 || _random.Unit() < 0.5f)
            {
                rhythm = Rhythms[_random.Range(0, Rhythms.Length)];
                steps = [.. rhythm.Select(_ => _random.Range(-2, 3))];
            }

            for (int i = 0; i < rhythm.Length; i++)
            {
                place = Math.Clamp(place + steps[i], 0, recipe.Scale.Count - 1);
                Add(recipe.Melody, recipe.Scale[place], chord * recipe.BeatsPerChord + rhythm[i], _random.Range(0.6f, 0.9f), 0, 0.2f);
            }
        }
    }

    private void Add(string instrument, Pitch pitch, float beat, float strength, float length, float side)
    {
        // A small random delay sounds more human.
        float late = length > 0 ? 0 : _random.Range(0, 0.02f);
        _notes.Add(new Note
        {
            By = instrument,
            Pitch = pitch,
            At = beat * recipe.SecondsPerBeat + late,
            Strength = strength,
            Length = length,
            Side = side,
        });
    }
}
