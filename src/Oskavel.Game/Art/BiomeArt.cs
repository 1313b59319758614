using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Art;

/// <summary>Makes the templates of a biome from its recipe.</summary>
public sealed class BiomeArt
{
    private const int Variants = 2;

    private readonly BiomeTypes _biome;
    private readonly BiomeRecipe _recipe;
    private readonly CoverMaterials _materials;
    private readonly List<CoverTemplate> _covers = [];

    private BiomeArt(BiomeTypes biome, BiomeRecipe recipe)
    {
        (_biome, _recipe, _materials) = (biome, recipe, new CoverMaterials(recipe.Palette));
        foreach ((CoverTypes cover, CoverRecipe look) in recipe.Covers)
        {
            foreach (byte pattern in Patterns)
                AddCover(cover, look, HexExt.PatternToString(pattern));
        }

        foreach (Landmark landmark in recipe.Landmarks)
        {
            if (landmark.HasPattern)
                AddLandmark(landmark);
        }

        Templates = new VisualPrefabsContainer { Covers = _covers };
    }

    /// <summary>The patterns that differ under turning.</summary>
    public static IReadOnlyList<byte> Patterns { get; } =
    [
        .. Enumerable.Range(1, HexExt.FullPattern)
            .Select(pattern => (byte)pattern)
            .Where(pattern => Enumerable.Range(1, 5).All(turn => HexExt.RotatePattern(pattern, turn) >= pattern)),
    ];

    public VisualPrefabsContainer Templates { get; }

    /// <summary>The art of a biome; none when it has no file, and then it can't be played.</summary>
    public static BiomeArt? Of(BiomeTypes biome)
    {
        Dictionary<BiomeTypes, BiomeArt?> shelf = Runtime.Current.Static<Shelf>().Biomes;
        if (!shelf.TryGetValue(biome, out BiomeArt? art))
            shelf[biome] = art = BiomeRecipe.Read(biome) is { } recipe ? new BiomeArt(biome, recipe) : null;
        return art;
    }

    /// <summary>Makes all meshes now, on all processors, so that none has to be made while a tile is put down.</summary>
    public void Prepare() => Parallel.ForEach(_covers, static cover => _ = cover.Meshes);

    private void AddCover(CoverTypes cover, CoverRecipe look, string pattern)
    {
        string group = $"{cover}_{pattern}";
        for (int level = 0; level <= look.Levels.Count; level++)
        {
            IReadOnlyList<PropLayer> props = level == 0 ? look.Props : look.Levels[level - 1];
            for (int variant = 0; variant < Variants; variant++)
            {
                int itsLevel = level;
                Add($"{_biome}_{group}_{level}{(char)('A' + variant)}", props, () => new Cover
                {
                    CoverType = cover,
                    GroupName = group,
                    PatternString = pattern,
                    SegCount = CountSides(pattern),
                    Level = itsLevel,
                });
            }
        }
    }

    private void AddLandmark(Landmark landmark) => Add($"{_biome}_{landmark.Name}_{landmark.Level}", landmark.Props, () => new Cover
    {
        CoverType = landmark.Cover,
        GroupName = landmark.Name,
        PatternString = landmark.Pattern,
        SegCount = CountSides(landmark.Pattern),
        TileType = landmark.Rarity,
        Level = landmark.Level,
        Weight = landmark.Weight,
        UnlockKey = landmark.UnlockKey,
    });

    private void Add(string name, IReadOnlyList<PropLayer> props, Func<Cover> author) => _covers.Add(new CoverTemplate(
        name, author, cover => new CoverBuilder(name, _recipe.Palette, cover.CoverType, cover.GetPattern()).Build(props), _materials));

    private static int CountSides(string pattern) => BitOperations.PopCount(BitArrayExt.ToByte(pattern));

    private sealed class Shelf
    {
        public Dictionary<BiomeTypes, BiomeArt?> Biomes { get; } = [];
    }
}
