namespace Oskavel.Game.Art.Sounds;

/// <summary>One file of content/sounds/. A name that one file defines can be used in all of them.</summary>
internal sealed class SoundRecipes
{
    public IReadOnlyDictionary<string, Instrument> Instruments { get; init; } = new Dictionary<string, Instrument>();
    public IReadOnlyDictionary<string, EffectRecipe> Effects { get; init; } = new Dictionary<string, EffectRecipe>();
    public IReadOnlyDictionary<string, MusicRecipe> Music { get; init; } = new Dictionary<string, MusicRecipe>();

    /// <summary>When the sounds of this file's feature play.</summary>
    public IReadOnlyList<PlacementRecipe> Placements { get; init; } = [];
}
