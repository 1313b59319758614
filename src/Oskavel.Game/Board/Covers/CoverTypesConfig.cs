/*
 * Answers how a cover looks and is called in a biome, by two lookups in turn: first the biome's
 * config, then the cover's item in it. Both have a substitute and log a miss, so callers get an
 * item and not null. Names left empty in an item are built from biome and cover. Once loading has
 * finished, the biome list is completed before it is read.
 */
using System.Runtime.Serialization;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Covers;

/// <summary>Icons, colours and names of the covers, in each biome its own.</summary>
public sealed class CoverTypesConfig
{
    /// <summary>For biomes without an item of their own, and where no biome is asked for.</summary>
    public CoverTypesBiomeConfig FallbackItem { get; set; } = new();

    public IReadOnlyList<CoverTypesBiomeConfig> Items { get; set; } = [];

    /// <summary>The name of the icon for a cover that is not revealed yet.</summary>
    public string HideSprite { get; set; } = "";

    public Sprite GetSprite(BiomeTypes biomeType, CoverTypes coverType) => GetSprite(GetBiomeConfigItem(biomeType), coverType);

    public Sprite GetGrayscaleSprite(BiomeTypes biomeType, CoverTypes coverType)
    {
        string name = GetItem(biomeType, coverType).GrayscaleSprite;
        // The built name uses the biome that was asked for, even when the item came from
        // FallbackItem.
        return Sprites.Get(name.Length > 0 ? name : $"{CoversManager.GetCoverSpriteName(biomeType, coverType)}_Gray");
    }

    public Color GetColor(BiomeTypes biomeType, CoverTypes coverType) => GetItem(biomeType, coverType).Color;

    public string GetNameKey(BiomeTypes biomeType, CoverTypes coverType) => GetItem(biomeType, coverType).NameKey;

    public Sprite GetDefaultSprite(CoverTypes coverType) => GetSprite(FallbackItem, coverType);

    public Color GetDefaultColor(CoverTypes coverType) => GetCoverTypeConfigItem(FallbackItem, coverType).Color;

    /// <summary>Every cover that some biome shows.</summary>
    public HashSet<CoverTypes> GetAvailableCovers() => [.. Items.SelectMany(biome => biome.Items).Select(item => item.Type)];

    /// <summary>The first and last letter of a cover's name, where there is no room for more.</summary>
    public static string GetCode(CoverTypes coverType)
    {
        string name = coverType.ToString();
        // Forest gives "Ft"; Plain and Plantation both give "Pn", so a code does not identify a
        // cover.
        return $"{name[0]}{name[^1]}";
    }

    private static Sprite GetSprite(CoverTypesBiomeConfig biome, CoverTypes coverType)
    {
        string name = GetCoverTypeConfigItem(biome, coverType).Sprite;
        // The built name takes the biome of the config in hand, which is that of FallbackItem when
        // the biome asked for has no entry.
        return Sprites.Get(name.Length > 0 ? name : CoversManager.GetCoverSpriteName(biome.BiomeType, coverType));
    }

    private CoverTypeConfigItem GetItem(BiomeTypes biomeType, CoverTypes coverType) =>
        GetCoverTypeConfigItem(GetBiomeConfigItem(biomeType), coverType);

    private CoverTypesBiomeConfig GetBiomeConfigItem(BiomeTypes biomeType)
    {
        if (Items.FirstOrDefault(item => item.BiomeType == biomeType) is { } found)
            return found;

        Log.Error($"No biome config item for \"{biomeType}\" was found.");
        return FallbackItem;
    }

    private static CoverTypeConfigItem GetCoverTypeConfigItem(CoverTypesBiomeConfig biomeConfigItem, CoverTypes coverType)
    {
        if (biomeConfigItem.Items.FirstOrDefault(item => item.Type == coverType) is { } found)
            return found;

        GameDebug.Log($"No cover type config item for \"{biomeConfigItem.BiomeType}:{coverType}\" was found.");
        // An unlisted cover borrows the colour, name key and icon names of the biome's first item;
        // with no items it gets white and empty names.
        return biomeConfigItem.Items.FirstOrDefault() ?? new CoverTypeConfigItem();
    }

    /// <summary>
    /// Json.NET calls this after filling the object. Entries made here share the item list of the
    /// entry they are made from, so changing an item there shows in each of them.
    /// </summary>
    [OnDeserialized]
    private void AddUnlistedBiomes(StreamingContext context) =>
        Items = BiomeFiles.Complete(Items, item => item.BiomeType, (first, biome) => new CoverTypesBiomeConfig { BiomeType = biome, Items = first.Items });
}
