using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Art.Sounds;

/// <summary>The game's clips by name. They are made by code, each when it is first heard.</summary>
public sealed class SoundLibrary
{
    /// <summary>The instruments that all files share.</summary>
    private const string CommonFile = "sounds/common.json";

    // In LUFS: of music as a whole, and of the loudest part of an effect.
    private const float EffectLoudness = -18;
    private const float MusicLoudness = -19.5f;

    private readonly Dictionary<string, Instrument> _instruments = [];
    private readonly Dictionary<string, EffectRecipe> _effects = [];
    private readonly Dictionary<string, MusicRecipe> _music = [];
    private readonly List<PlacementRecipe> _placements = [];
    private readonly Dictionary<string, IReadOnlyList<AudioClip>> _clips = [];
    private readonly RandomSource _random;

    /// <summary>Reads every file of content/sounds/.</summary>
    /// <param name="random">Arranges the music.</param>
    public SoundLibrary(ContentFiles content, RandomSource random)
    {
        _random = random;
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
        else if (_music.TryGetValue(name, out MusicRecipe? music) && AreKnown(music.Instruments))
            clips = [Make(name, music)];
        else
            return null;

        return _clips[name] = clips;
    }

    /// <summary>A new arrangement of a piece of music; null for a name that is no music.</summary>
    public Arrangement? Arrange(string name) =>
        _music.TryGetValue(name, out MusicRecipe? recipe) ? new Composer(recipe, _random.Fork()).Write() : null;

    /// <summary>Music can do without some of its instruments, whose names are empty then.</summary>
    private bool AreKnown(IEnumerable<string> instruments) => instruments.All(name => name == "" || _instruments.ContainsKey(name));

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
        float length = recipe.Notes.Max(note => note.At + _instruments[note.By].Duration(note)) + (recipe.Room > 0 ? Room.Tail : 0);
        return new AudioClip(name, Tape.Rate, 1, (int)(length * Tape.Rate), samples =>
        {
            var tape = new Tape(samples, 1);
            foreach (Note note in recipe.Notes)
                tape.Add(note with { Pitch = note.Pitch + take }, _instruments[note.By]);
            tape.AddRoom(recipe.Room, loops: false);
            tape.FadeEnd();
            tape.SetLoudness(EffectLoudness + recipe.Loudness, ofWhole: false);
        });
    }

    private AudioClip Make(string name, MusicRecipe recipe)
    {
        int seed = _random.Range(0, int.MaxValue);
        return new(name, Tape.Rate, 2, (int)(new Composer(recipe, _random).Length * Tape.Rate), (samples, version) =>
        {
            var tape = new Tape(samples, 2);
            foreach (Note note in new Composer(recipe, new RandomSource((ulong)seed + (ulong)version)).Write().Notes)
                tape.Add(note, _instruments[note.By]);
            tape.AddRoom(recipe.Room, loops: true);
            tape.SetLoudness(MusicLoudness + recipe.Loudness, ofWhole: true);
        });
    }
}
