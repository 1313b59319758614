/*
 * Compares the content of each biome in the level map with the tables it depends on and returns
 * the mismatches as errors. Run takes the distinct biomes of the chunk queue through CheckBiome,
 * which stops early on missing or empty data and otherwise checks rarities, collectables, unique
 * tile covers and regular covers in that order. Last comes one search, independent of biomes, for
 * keys used by more than one kind of collectable. The three Kind fields let the same code check
 * unique tiles, super tiles and creatures.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Levels;
using static Oskavel.Game.Features.SpecialTiles.Rarity.RarityManagerConfig;

namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>Checks each biome of the level map: the settings of its collectable things, and the cover templates that tiles need.</summary>
public sealed class BiomeValidation() : ValidationBase("Biomes")
{
    private const string DataError = "Biome data error!";
    private const string CoverError = "Tile cover error!";
    /// <summary>
    /// One character for each of the six sides; a 1 marks a side that has the cover.
    /// </summary>
    private const string SolidPattern = "111111";

    /// <summary>
    /// These need the complete set: five secondary, twelve primary and one solid template for each
    /// type.
    /// </summary>
    private static readonly CoverTypes[] MainCoverTypes =
        [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Mountain, CoverTypes.Plain, CoverTypes.Town, CoverTypes.Water];

    /// <summary>
    /// Needed as secondary templates only; the solid one is required through FullTileCoverTypes.
    /// </summary>
    private static readonly CoverTypes[] PartTileCoverTypes = [CoverTypes.Chameleon];
    private static readonly CoverTypes[] FullTileCoverTypes = [CoverTypes.Chameleon, CoverTypes.Mystic];
    private static readonly CoverTypes[] NavigationCoverTypes = [CoverTypes.Water];

    /// <summary>The runs of one to five neighbouring sides.</summary>
    private static readonly string[] FillPatterns = ["100000", "110000", "111000", "111100", "111110"];

    /// <summary>Every pattern of one to five sides can be turned into exactly one of these.</summary>
    private static readonly string[] MainPatterns = [.. FillPatterns, "100010", "100100", "100101", "101001", "101010", "101011", "101101"];

    private readonly LevelsManager _levelsManager = Runtime.Current.World.Require<LevelsManager>();
    private readonly CoversManager _coversManager = Runtime.Current.World.Require<CoversManager>();
    private readonly RarityManager _rarityManager = Runtime.Current.World.Require<RarityManager>();
    private readonly ThrowingSettings _throwing = ConfigAssets.Get<ThrowingConfig>().GetSettings();

    /// <summary>
    /// The keys are copied when the validation is constructed, so a rule added afterwards is not
    /// seen by this instance.
    /// </summary>
    private readonly Kind _uniqueTiles = new("Unique tile", [.. UniqueTilesMangerConfig.GetUnlockConfigs().Keys], rarity => rarity.UniqueTileIds);

    private readonly Kind _superTiles =
        new("Super tile", [.. ConfigAssets.Get<SuperTileManagerConfig>().GetUnlockConfigs().Keys], rarity => rarity.SuperTileIds);

    private readonly Kind _life = new("Life", [.. ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs().Keys], rarity => rarity.LifeIds);

    /// <summary>
    /// A biome can occur in several chunks, and Distinct keeps its problems from being repeated.
    /// </summary>
    public override List<ValidationResult> Run() =>
    [
        .. _levelsManager.Config.GetChunkQueue().Select(chunk => chunk.BiomeType).Distinct().SelectMany(CheckBiome),
        .. FindSharedKeys().AsErrors(DataError),
    ];

    /// <summary>
    /// Matches templates and settings by unlock key in both directions: a template without
    /// settings, settings without a template, and a pair whose cover types differ.
    /// </summary>
    private static IEnumerable<string> CheckUniqueTileCovers(BiomeConfig biome, List<Cover> covers)
    {
        // Templates and settings with an empty key can't be matched, so both lists leave them out.
        List<Cover> templates = covers.FindAll(cover => cover is { TileType: CoverRarityTypes.Unique, UnlockKey.Length: > 0 });
        List<UniqueTile> tiles = [.. biome.GetUniqueTiles().Where(tile => tile.UnlockKey.Length > 0)];
        string prefix = $"[{biome.BiomeType}] Unique tile";

        foreach (Cover template in templates.Where(template => !tiles.Exists(tile => tile.UnlockKey == template.UnlockKey)))
            yield return $"{prefix} {template.UnlockKey} ({template.CoverType}) settings missing. Only the cover template was found.";

        foreach (UniqueTile tile in tiles)
        {
            // Find returns the first template with the key, and only that one has its cover type
            // compared.
            if (templates.Find(template => template.UnlockKey == tile.UnlockKey) is not { } found)
                yield return $"{prefix} {tile.UnlockKey} ({tile.CoverType}) cover template missing. Only the settings were found.";
            else if (found.CoverType != tile.CoverType)
                yield return $"{prefix} {tile.UnlockKey} cover conflict. Settings is {tile.CoverType}, visual template is {found.CoverType}";
        }
    }

    /// <summary>
    /// Builds the list of required templates and reports those that no cover of the biome meets.
    /// The six main types give 6 x 18 = 108 requirements, Chameleon's patterns 5, the full tiles 2
    /// and the navigation point 1, so 116 in all.
    /// </summary>
    private static IEnumerable<string> CheckRegularCovers(BiomeConfig biome, List<Cover> covers)
    {
        IEnumerable<Requirement> requirements =
        [
            .. MainCoverTypes.SelectMany(type => Secondary(type).Concat(Primary(type)).Append(Solid(type))),
            .. PartTileCoverTypes.SelectMany(Secondary),
            .. FullTileCoverTypes.Select(Solid),
            .. NavigationCoverTypes.Select(type => Solid(type) with { Name = "navigation point", Rarity = CoverRarityTypes.NavMeshQuest }),
        ];
        // One cover may meet several requirements, since each is tested against the whole list.
        return requirements.Where(required => !covers.Exists(required.IsMetBy))
            .Select(missing => $"[{biome.BiomeType}] No cover found for {missing.Type} {missing.Name}");

        // Wants the five runs of neighbouring sides in shape TypeB_M, while Primary wants all
        // twelve patterns in TypeB_P.
        static IEnumerable<Requirement> Secondary(CoverTypes type) =>
            FillPatterns.Select(pattern => new Requirement($"{pattern} secondary", type, pattern, CoverShapeTypes.TypeB_M));

        static IEnumerable<Requirement> Primary(CoverTypes type) =>
            MainPatterns.Select(pattern => new Requirement($"{pattern} primary", type, pattern, CoverShapeTypes.TypeB_P));

        // Starts as a Common requirement; the navigation point reuses it with another name and
        // rarity.
        static Requirement Solid(CoverTypes type) => new("solid", type, SolidPattern, CoverShapeTypes.Solid);
    }

    /// <summary>
    /// Missing or unfilled data gives a single error and ends the check of this biome, because the
    /// later checks would only bury that cause under follow-up messages.
    /// </summary>
    private IEnumerable<ValidationResult> CheckBiome(BiomeTypes type)
    {
        if (_coversManager.Config.GetBiomeConfig(type) is not { } biome)
            return [new("Biome data not found!", $"Biome {type} doesn't exist!", ValidationResultTypes.Error)];

        // A table whose file is missing reads as an empty one.
        if (biome.GetUniqueTiles().Count == 0 || biome.SuperTilesConfig.SuperTileConfigs.Count == 0 || biome.LifeConfig.SpawnSettings.Count == 0)
            return [new(DataError, $"Biome {type} is not filled properly!", ValidationResultTypes.Error)];

        // The checks below read the prototypes of the templates, collected once and shared by both
        // cover checks.
        List<Cover> covers = [.. _coversManager.GetCovers(type).Select(template => template.Prototype)];
        return
        [
            .. Enum.GetValues<RarityType>().Where(rarity => _rarityManager.Config.GetRarityConfig(rarity) == null)
                .Select(rarity => $"Rarity type {rarity} is not set!").AsErrors("Rarity data error!"),
            .. CheckCollectables(biome).AsErrors(DataError),
            .. CheckUniqueTileCovers(biome, covers).AsErrors(CoverError),
            .. CheckRegularCovers(biome, covers).AsErrors(CoverError),
        ];
    }

    /// <summary>
    /// Looks up each collectable of the biome in the rarity lists and among the unlock keys. An id
    /// used by two biomes is checked in both, and the message names the biome.
    /// </summary>
    private List<string> CheckCollectables(BiomeConfig biome)
    {
        List<string> faults = [];
        // OfType drops the null of a rarity that isn't set; CheckBiome reports that separately.
        List<RarityConfigItem> rarities = [.. Enum.GetValues<RarityType>().Select(_rarityManager.Config.GetRarityConfig).OfType<RarityConfigItem>()];
        foreach (string key in biome.GetUniqueTiles().Select(tile => tile.UnlockKey))
        {
            Check(_uniqueTiles, key);
            // Unique tiles have this extra demand: a predefined throwing entry for their key.
            if (_throwing.GetThrowingPredefinedUniqItem(key) == null)
                faults.Add($"Unique tile {key} from {biome.BiomeType} has no rewards!");
        }

        // A blueprint that is authored without a rule is the player's from the start.
        foreach (SuperTileConfig blueprint in biome.SuperTilesConfig.SuperTileConfigs)
            Check(_superTiles, blueprint.UniqId, needsRule: blueprint.Unlock != null);

        // Birds and smoke are there from the start. They are not collected, so they have no rarity and no rule.
        IEnumerable<string> notCollected = CreatureTable.Of(biome.BiomeType).Where(row => row.Unlock == null).Select(row => row.Key);
        // Except also removes repeats, so a creature with several spawn settings is checked once.
        foreach (string id in biome.LifeConfig.SpawnSettings.Select(creature => creature.LifeId).Except(notCollected))
            Check(_life, id);
        return faults;

        // Adds up to two faults for an id. It is enough that one rarity lists the id, and with
        // needsRule false a missing unlock key is accepted.
        void Check(Kind kind, string id, bool needsRule = true)
        {
            if (!rarities.Exists(rarity => kind.IdsOf(rarity).Contains(id)))
                faults.Add($"{kind.Name} {id} from {biome.BiomeType} rarity not set!");
            if (needsRule && !kind.UnlockKeys.Contains(id))
                faults.Add($"{kind.Name} {id} from {biome.BiomeType} unlock not set!");
        }
    }

    /// <summary>
    /// Compares the three key lists pair by pair. A key present in all of them gives three
    /// messages: unique with super, unique with life, and super with life.
    /// </summary>
    private IEnumerable<string> FindSharedKeys()
    {
        foreach (string key in _uniqueTiles.UnlockKeys)
        {
            // Not an else-if chain, so both overlaps of a unique tile's key are reported.
            if (_superTiles.UnlockKeys.Contains(key))
                yield return $"Entity ID overlap! {key} is used for Unique and Super tiles!";
            if (_life.UnlockKeys.Contains(key))
                yield return $"Entity ID overlap! {key} is used for Unique tiles and Life!";
        }

        foreach (string key in _superTiles.UnlockKeys.Intersect(_life.UnlockKeys))
            yield return $"Entity ID overlap! {key} is used for Super tiles and Life!";
    }

    /// <summary>One kind of collectable things: the keys that have an unlock rule, and where a rarity lists its ids.</summary>
    private sealed record Kind(string Name, List<string> UnlockKeys, Func<RarityConfigItem, IReadOnlyList<string>> IdsOf);

    /// <summary>A cover template that every biome must have.</summary>
    private sealed record Requirement(
        string Name, CoverTypes Type, string Pattern, CoverShapeTypes Shape, CoverRarityTypes Rarity = CoverRarityTypes.Common)
    {
        /// <summary>As in <see cref="CoversManager.GetCoverByPattern"/>, the template may be turned, and a Solid one fits every shape.</summary>
        public bool IsMetBy(Cover cover) =>
            cover.CoverType == Type && cover.TileType == Rarity && (cover.ShapeType == Shape || cover.ShapeType == CoverShapeTypes.Solid)
            && HexExt.IsPatternsMatch(BitArrayExt.ToByte(Pattern), cover.GetPattern(), out _);
    }
}
