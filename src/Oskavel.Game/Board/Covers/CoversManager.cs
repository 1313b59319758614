using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.Board.Covers;

/// <summary>
/// Holds the templates of every biome and finds the one for each piece of a tile. It indexes them once, when it wakes or when
/// first asked, and keeps nothing of a level.
/// </summary>
public sealed partial class CoversManager : Component
{
    private readonly List<WeightedTemplate<Cover>> _candidates = [];
    private Dictionary<BiomeTypes, BiomeCoverIndex>? _biomes;
    private ICoverRestrictions? _restrictions;

    public CoversConfig Config
    {
        get => field ??= ConfigAssets.Get<CoversConfig>();
        set;
    }

    /// <summary>Returns the art of a biome, or null for a biome that has no art and can't be played. Set before the manager wakes.</summary>
    public Func<BiomeTypes, IBiomeArt?> ArtOf { get; set; } = static _ => null;

    private Dictionary<BiomeTypes, BiomeCoverIndex> Biomes => _biomes ??= FileTemplates();

    protected override void OnWake()
    {
        _restrictions = Runtime.Current.World.Find<ICoverRestrictions>();
        _biomes ??= FileTemplates();
    }

    /// <summary>
    /// A template for a piece that covers the sides of a pattern, by weight among those that do so in some rotation.
    /// <see cref="HexExt.IsPatternsMatch"/> gives that rotation. The piece on which the tile is built may have its base shape,
    /// the others what goes with that; Solid always does.
    /// </summary>
    public ITemplate<Cover>? GetCoverByPattern(
        BiomeTypes biomeType,
        CoverTypes coverType,
        CoverRarityTypes rarityType,
        byte pattern,
        int minLevel,
        int maxLevel,
        CoverShapeTypes baseShapeType,
        bool isBaseShape)
    {
        if (coverType == CoverTypes.None)
        {
            GameDebug.LogError($"GetCoverByPattern: CoverType: {coverType} is Invalid. Changed to {CoverTypes.Plain}");
            coverType = CoverTypes.Plain;
        }

        _candidates.Clear();
        if (Biomes.TryGetValue(biomeType, out BiomeCoverIndex? biome))
        {
            IReadOnlyList<CoverShapeTypes>? compatible = Config.GetCompatibleShapes(baseShapeType);
            for (int turn = 0; turn < 6; turn++)
            {
                foreach (ITemplate<Cover> template in biome.GetPattern(HexExt.RotatePattern(pattern, turn)))
                {
                    Cover cover = template.Prototype;
                    if (cover.CoverType == coverType && cover.TileType == rarityType
                        && cover.Level >= minLevel && cover.Level <= maxLevel && FitsShape(cover.ShapeType))
                        _candidates.Add(new WeightedTemplate<Cover>(template));
                }
            }

            bool FitsShape(CoverShapeTypes shape) =>
                shape == CoverShapeTypes.Solid
                || (isBaseShape ? shape == baseShapeType : compatible != null && compatible.Contains(shape));
        }

        if (_candidates.Count > 0)
            return _candidates.RandomElementByWeight().Template;

        Log.Error(
            $"CoversManager GetCoverByPattern Failed: Biome: {biomeType}, CoverType: {coverType}, rarityType: {rarityType}, "
            + $"pattern: {HexExt.PatternToString(pattern)}, minLevel: {minLevel}, maxLevl: {maxLevel}, "
            + $"baseShapeType: {baseShapeType}, isBaseShape: {isBaseShape}");
        return null;
    }

    /// <summary>
    /// The group of a random template of a cover and size: of a rarity, or of just that class of components when one is given.
    /// </summary>
    public string? GetCoverName(
        BiomeTypes biome, CoverTypes coverType, int sectorsCount, CoverRarityTypes rarity, Type? classType = null) =>
        TemplatesOf(biome, coverType, sectorsCount)
            .Where(template => classType == null
                ? template.Prototype.GetType() == typeof(Cover) && template.Prototype.TileType == rarity
                : template.Prototype.GetType() == classType)
            .ToList()
            .RandomElement()?.Prototype.GroupName;

    /// <summary>
    /// The group of a random template of a cover and size at level 0 that may be offered now. One that carries the unlock key
    /// is twice as likely.
    /// </summary>
    public string? GetCoverName(BiomeTypes biome, CoverTypes coverType, int sectorsCount, string? unlockKey)
    {
        List<ITemplate<Cover>> candidates = [];
        foreach (ITemplate<Cover> template in TemplatesOf(biome, coverType, sectorsCount))
        {
            Cover cover = template.Prototype;
            if (cover.Level != 0)
                continue;

            if (!string.IsNullOrEmpty(unlockKey) && unlockKey == cover.UnlockKey)
                candidates.Add(template);
            if (cover.TileType == CoverRarityTypes.Common
                || (cover.TileType == CoverRarityTypes.Unique && _restrictions?.CheckRarityRestrictions(cover) != true))
                candidates.Add(template);
        }

        return candidates.RandomElement()?.Prototype.GroupName;
    }

    /// <summary>One of the shapes in which there are templates of a cover and size; Solid when there are none.</summary>
    public CoverShapeTypes RandomizeShapeType(BiomeTypes biome, CoverTypes coverType, int sectorsCount) =>
        TemplatesOf(biome, coverType, sectorsCount)
            .Select(template => template.Prototype.ShapeType).Distinct().ToList()
            .RandomElement();

    public ITemplate<Cover>? GetFirstFallbackCover(
        BiomeTypes biome, CoverTypes coverType, CoverRarityTypes rarityType, int sectorsCount)
    {
        foreach (ITemplate<Cover> template in TemplatesOf(biome, coverType, sectorsCount))
        {
            if (template.Prototype.TileType == rarityType)
                return template;
        }

        Log.Error(
            $"Covers manager GetFirstFallbackCover ERROR, can't find Cover for: biome: {biome}, coverType: {coverType}, "
            + $"rarityType: {rarityType}, sectorsCount: {sectorsCount}");
        return null;
    }

    /// <summary>All cover templates of a biome.</summary>
    public IReadOnlyList<ITemplate<Cover>> GetCovers(BiomeTypes biome) =>
        Config.GetBiomeConfig(biome) is { } config ? PrefabsOf(config).Covers : [];

    /// <summary>Returns null for a biome that the game doesn't have.</summary>
    public SuperTilesConfig? GetSuperTilesConfig(BiomeTypes biome) => Config.GetBiomeConfig(biome)?.SuperTilesConfig;

    public static bool IsUnlocked(Cover? cover) =>
        cover != null && (cover.UnlockKey.Length == 0 || GameModel.IsUnlocked(cover.UnlockKey));

    public ITemplate<Cover>? GetUniqPrefab(string unlockKey, BiomeTypes biome) =>
        Biomes.GetValueOrDefault(biome)?.UniqueByKey.GetValueOrDefault(unlockKey);

    public ITemplate<Cover>? GetBonusPrefab(string unlockKey, BiomeTypes biome) =>
        Biomes.GetValueOrDefault(biome)?.BonusByKey.GetValueOrDefault(unlockKey);

    /// <summary>The biome of a unique tile; the first of all when no biome has it.</summary>
    public BiomeTypes TryGetBiomeTypeByUnlockKey(string unlockKey) =>
        Biomes.FirstOrDefault(biome => biome.Value.UniqueByKey.ContainsKey(unlockKey)).Key;

    /// <summary>The name of the icon for a cover in texts.</summary>
    public static string GetCoverSpriteName(BiomeTypes biome, CoverTypes coverType) => $"{biome}_{coverType}";

    /// <summary>The tag that shows this icon within a text.</summary>
    public static string GetCoverTextSprite(BiomeTypes biome, CoverTypes coverType) =>
        $"<sprite name=\"{GetCoverSpriteName(biome, coverType)}\">";

    private IReadOnlyList<ITemplate<Cover>> TemplatesOf(BiomeTypes biome, CoverTypes coverType, int sectorsCount) =>
        Biomes.GetValueOrDefault(biome)?.GetTypeAndSize(coverType, sectorsCount) ?? [];

    private VisualPrefabsContainer PrefabsOf(BiomeConfig config) =>
        config.VisualPrefabs ?? ArtOf(config.BiomeType)?.Templates ?? new VisualPrefabsContainer();

    private Dictionary<BiomeTypes, BiomeCoverIndex> FileTemplates()
    {
        Dictionary<BiomeTypes, BiomeCoverIndex> biomes = [];
        foreach (BiomeConfig config in Config.BiomeConfigs)
        {
            if (!biomes.TryGetValue(config.BiomeType, out BiomeCoverIndex? biome))
                biomes.Add(config.BiomeType, biome = new BiomeCoverIndex(config.BiomeType));
            biome.Add(PrefabsOf(config), Config);
        }

        return biomes;
    }
}
