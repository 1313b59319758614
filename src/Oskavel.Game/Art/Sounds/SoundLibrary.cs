using Oskavel.Engine.Audio;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Art.Sounds;

/// <summary>The game's clips by name. They are made by code, each when it is first heard.</summary>
internal sealed class SoundLibrary(ContentFiles content)
{
    // Music is quieter than effects.
    private const float EffectLoudness = -23;
    private const float MusicLoudness = -29;

    private readonly SoundRecipes _recipes = content.ReadJson<SoundRecipes>("sounds.json") ?? new SoundRecipes();
    private readonly Dictionary<string, IReadOnlyList<AudioClip>> _clips = [];

    /// <summary>All takes of a sound, or the one of a piece of music; null for an unknown name.</summary>
    public IReadOnlyList<AudioClip>? Find(string name)
    {
        if (_clips.TryGetValue(name, out IReadOnlyList<AudioClip>? clips))
            return clips;

        if (_recipes.Effects.TryGetValue(name, out EffectRecipe? effect))
            clips = [.. effect.Takes.Select((take, i) => Make($"{name} {i + 1}", effect, take))];
        else if (_recipes.Music.TryGetValue(name, out MusicRecipe? music))
            clips = [Make(name, music)];
        else
            return null;

        return _clips[name] = clips;
    }

    private AudioClip Make(string name, EffectRecipe recipe, int take)
    {
        float length = recipe.Notes.Max(note => note.At + _recipes.Instruments[note.By].Duration(note)) + (recipe.Room > 0 ? Room.Tail : 0);
        return new AudioClip(name, Tape.Rate, 1, (int)(length * Tape.Rate), samples =>
        {
            var tape = new Tape(samples, 1);
            foreach (Note note in recipe.Notes)
                tape.Add(note with { Pitch = note.Pitch + take }, _recipes.Instruments[note.By]);
            tape.AddRoom(recipe.Room, loops: false);
            tape.FadeEnd();
            tape.SetLoudness(EffectLoudness + recipe.Loudness);
        });
    }

    private AudioClip Make(string name, MusicRecipe recipe) =>
        new(name, Tape.Rate, 2, (int)(recipe.Length * Tape.Rate), samples =>
        {
            var tape = new Tape(samples, 2);
            foreach (Note note in new Composer(name, recipe).Write())
                tape.Add(note, _recipes.Instruments[note.By]);
            tape.AddRoom(recipe.Room, loops: true);
            tape.SetLoudness(MusicLoudness + recipe.Loudness);
        });
}
