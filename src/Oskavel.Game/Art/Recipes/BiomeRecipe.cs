using System.Reflection;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Productions;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Art.Recipes;

/// <summary>All that makes a biome look as it does, from the file of its name in content/biomes.</summary>
internal sealed class BiomeRecipe
{
    public Palette Palette { get; init; } = new();
    public Daylight Light { get; init; } = new();

    public BackdropRecipe Backdrop { get; init; } = new();

    public IReadOnlyDictionary<CoverTypes, CoverRecipe> Covers { get; init; } = new Dictionary<CoverTypes, CoverRecipe>();

    public ArchitectureStyles Architecture { get; init; }

    public IReadOnlyDictionary<CoverTypes, ProductionRecipe> Productions { get; init; } = new Dictionary<CoverTypes, ProductionRecipe>();

    public JourneyRecipe Journeys { get; init; } = new();

    public IReadOnlyList<BorderRecipe> Borders { get; init; } = [];
    public IReadOnlyList<RingRecipe> Rings { get; init; } = [];

    /// <summary>Reads a biome's file. What does not fit is logged with its place, and the rest is read; without a file there is no recipe.</summary>
    public static BiomeRecipe? Read(BiomeTypes biome)
    {
        if (!BiomeFiles.Exists(biome))
            return null;

        string file = BiomeFiles.NameOf(biome);
        BiomeRecipe recipe = Runtime.Current.Content.ReadJson<BiomeRecipe>(file) ?? new BiomeRecipe();
        foreach (PropertyInfo color in typeof(Palette).GetProperties())
        {
            if (color.GetValue(recipe.Palette) is not Color { A: 0 })
                continue;
            Log.Error($"content/{file}: The colour is missing. Path 'Palette.{color.Name}'.");
            color.SetValue(recipe.Palette, Palette.Missing);
        }

        return recipe;
    }
}
