namespace Oskavel.Game.Art.Sounds;

/// <summary>All that the game's sounds are made of, from content/sounds.json.</summary>
internal sealed class SoundRecipes
{
    public IReadOnlyDictionary<string, Instrument> Instruments { get; init; } = new Dictionary<string, Instrument>();
    public IReadOnlyDictionary<string, EffectRecipe> Effects { get; init; } = new Dictionary<string, EffectRecipe>();
    public IReadOnlyDictionary<string, MusicRecipe> Music { get; init; } = new Dictionary<string, MusicRecipe>();
}
