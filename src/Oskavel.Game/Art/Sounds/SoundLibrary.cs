using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Art.Sounds;

/// <summary>The game's clips by name. They are made by code, each when it is first heard.</summary>
public sealed class SoundLibrary
{
    /// <summary>The instruments that all files share.</summary>
    private const string CommonFile = "sounds/common.json";

    // Music is quieter than effects.
    private const float EffectLoudness = -23;
    private const float MusicLoudness = -29;

    private readonly Dictionary<string, Instrument> _instruments = [];
    private readonly Dictionary<string, EffectRecipe> _effects = [];
    private readonly Dictionary<string, MusicRecipe> _music = [];
    private readonly List<PlacementRecipe> _placements = [];
    private readonly Dictionary<string, IReadOnlyList<AudioClip>> _clips = [];

    /// <summary>Reads every file of content/sounds/.</summary>
    public SoundLibrary(ContentFiles content)
    {
        // Reading a missing file names it in the log.
        foreach (string file in content.List("sounds", "*.json").Union([CommonFile]))
        {
            SoundRecipes recipes = content.ReadJson<SoundRecipes>(file) ?? new SoundRecipes();
            AddAll(_instruments, recipes.Instruments, file);
            AddAll(_effects, recipes.Effects, file);
            AddAll(_music, recipes.Music, file);
            _placements.AddRange(recipes.Placements);
        }
    }

    /// <summary>The placements that features list in their own files.</summary>
    internal IReadOnlyList<PlacementRecipe> Placements => _placements;

    public IEnumerable<string> Names => [.. _effects.Keys, .. _music.Keys];

    /// <summary>All takes of a sound, or the one of a piece of music; null for an unknown name or instrument.</summary>
    public IReadOnlyList<AudioClip>? Find(string name)
    {
        if (_clips.TryGetValue(name, out IReadOnlyList<AudioClip>? clips))
            return clips;

        if (_effects.TryGetValue(name, out EffectRecipe? effect) && AreKnown(effect.Notes.Select(static note => note.By)))
            clips = [.. effect.Takes.Select((take, i) => Make($"{name} {i + 1}", effect, take))];
        else if (_music.TryGetValue(name, out MusicRecipe? music) && AreKnown([music.Melody, music.Chord, music.Pad, music.Beat]))
            clips = [Make(name, music)];
        else
            return null;

        return _clips[name] = clips;
    }

    /// <summary>Music can do without some of its instruments, whose names are empty then.</summary>
    private bool AreKnown(IEnumerable<string> instruments) => instruments.All(name => name == "" || _instruments.ContainsKey(name));

    /// <summary>The notes of a piece of music that one would sing; null for a name that is no music.</summary>
    public IReadOnlyList<Pitch>? MelodyOf(string name) => _music.TryGetValue(name, out MusicRecipe? recipe)
        ? [.. new Composer(name, recipe).Write().Where(note => note.Side == 0.2f).Select(note => note.Pitch)]
        : null;

    private static void AddAll<T>(Dictionary<string, T> known, IReadOnlyDictionary<string, T> added, string file)
    {
        foreach ((string name, T recipe) in added)
        {
            if (!known.TryAdd(name, recipe))
                Log.Error($"content/{file} defines '{name}', which another file has defined already.");
        }
    }

    private AudioClip Make(string name, EffectRecipe recipe, int take)
    {
        float sounding = recipe.Notes.Max(note => note.At + _instruments[note.By].Duration(note)) + (recipe.Room > 0 ? Room.Tail : 0);
        float length = Math.Max(recipe.Length, sounding);
        return new AudioClip(name, Tape.Rate, 1, (int)(length * Tape.Rate), samples =>
        {
            var tape = new Tape(samples, 1);
            foreach (Note note in recipe.Notes)
                tape.Add(note with { Pitch = note.Pitch + take }, _instruments[note.By]);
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
                tape.Add(note, _instruments[note.By]);
            tape.AddRoom(recipe.Room, loops: true);
            tape.SetLoudness(MusicLoudness + recipe.Loudness);
        });
}
