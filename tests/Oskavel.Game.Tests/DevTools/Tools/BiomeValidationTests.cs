/*
 * Damages the biome settings in memory and compares the exact messages of BiomeValidation. Each
 * test first loads the game scene, then edits the Standard biome, the list of biomes or the remote
 * settings, and calls Validate, which runs the validation and keeps only the message texts. Most
 * assertions compare whole lists, so an extra message or a changed order fails them too.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class BiomeValidationTests : IDisposable
{
    private readonly TestGame _game = new();

    private static CoversConfig Covers => ConfigAssets.Get<CoversConfig>();
    private static BiomeConfig Standard => Covers.GetBiomeConfig(BiomeTypes.Standard)!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Standard loses both its life settings and its prefabs but gets a single message, and none of
    /// the rarity, unlock or cover messages follow. WildWest is taken out of the list itself, which
    /// gives the other wording.
    /// </summary>
    [Fact]
    public void A_missing_or_empty_biome_is_reported_once_and_not_checked_further()
    {
        _game.LoadGameScene();
        Standard.LifeConfig = new BiomeLifeConfig();
        Standard.VisualPrefabs = new VisualPrefabsContainer();
        Covers.BiomeConfigs = [.. Covers.BiomeConfigs.Where(biome => biome.BiomeType != BiomeTypes.WildWest)];

        Validate().ShouldBe(["Biome Standard is not filled properly!", "Biome WildWest doesn't exist!"]);
    }

    [Fact]
    public void Things_without_settings_and_landmarks_that_differ_from_their_templates_are_reported()
    {
        _game.LoadGameScene();
        // The untouched content must give no messages, so the ones expected below come from the
        // edits alone.
        Validate().ShouldBeEmpty();
        // Three landmarks go wrong in different ways: tower has settings but no cover template,
        // castle keeps its template but loses its settings, and lighthouse has both with different
        // cover types. Tower also lacks rarity, unlock and rewards, so it appears in both groups
        // of messages.
        Standard.UniqueTiles =
        [
            new UniqueTile("", "tower", 1) { CoverType = CoverTypes.Town },
            .. Standard.UniqueTiles.Where(tile => tile.UnlockKey != "landmark_castle"),
        ];
        Standard.UniqueTiles.Single(tile => tile.UnlockKey == "landmark_lighthouse").CoverType = CoverTypes.Field;
        // The barn does have an Unlock object, but an empty one still counts as not set.
        Standard.SuperTilesConfig = new SuperTilesConfig { SuperTileConfigs = [new SuperTileConfig { UniqId = "barn", Unlock = new() }] };
        // Only fox is expected in the messages. The entry life_smoke has just as little filled in
        // and must stay unreported.
        Standard.LifeConfig = new BiomeLifeConfig { SpawnSettings = [new LifeConfig { LifeId = "fox" }, new LifeConfig { LifeId = "life_smoke" }] };

        Validate().ShouldBe(
        [
            "Unique tile tower from Standard rarity not set!",
            "Unique tile tower from Standard unlock not set!",
            "Unique tile tower from Standard has no rewards!",
            "Super tile barn from Standard rarity not set!",
            "Super tile barn from Standard unlock not set!",
            "Life fox from Standard rarity not set!",
            "Life fox from Standard unlock not set!",
            "[Standard] Unique tile landmark_castle (Forest) settings missing. Only the cover template was found.",
            "[Standard] Unique tile tower (Town) cover template missing. Only the settings were found.",
            "[Standard] Unique tile landmark_lighthouse cover conflict. Settings is Field, visual template is Water",
        ]);
    }

    [Fact]
    public void Each_missing_cover_is_reported_and_no_other_kind_stands_in_for_it()
    {
        // The full list is read before Keep replaces the prefabs. Both calls filter this same
        // list, so the second doesn't start from the covers left by the first.
        IReadOnlyList<ITemplate<Cover>> all = _game.LoadGameScene().Require<CoversManager>().GetCovers(BiomeTypes.Standard);

        Keep(cover => cover.TileType == CoverRarityTypes.Unique).Count.ShouldBe(116);
        // Drops four kinds of cover and expects one message for each. Forest 111111 is dropped
        // only where it is Common, so a cover with the same pattern and another rarity stays in
        // and must not count as the solid one.
        Keep(cover => cover is not ({ CoverType: CoverTypes.Town, PatternString: "101010" }
            or { CoverType: CoverTypes.Forest, PatternString: "111111", TileType: CoverRarityTypes.Common }
            or { CoverType: CoverTypes.Chameleon, PatternString: "111000" }
            or { TileType: CoverRarityTypes.NavMeshQuest })).ShouldBe(
        [
            "[Standard] No cover found for Forest solid",
            "[Standard] No cover found for Town 101010 primary",
            "[Standard] No cover found for Chameleon 111000 secondary",
            "[Standard] No cover found for Water navigation point",
        ]);

        // Makes the covers that pass the filter the only ones of the Standard biome, then
        // validates. The filter looks at each template's prototype, while the template itself goes
        // into the config.
        List<string> Keep(Func<Cover, bool> isKept)
        {
            Standard.VisualPrefabs = new VisualPrefabsContainer { Covers = [.. all.Where(template => isKept(template.Prototype))] };
            return Validate();
        }
    }

    /// <summary>
    /// The rarity list stops at 2, which leaves Epic without an entry. The key landmark_castle
    /// already belongs to a unique tile, and the settings give it to a super tile and to life as
    /// well, so three owners make three overlapping pairs.
    /// </summary>
    [Fact]
    public void Remote_settings_that_leave_out_a_rarity_or_use_a_key_twice_are_reported()
    {
        _game.LoadGameScene(new StartConditions
        {
            Settings = """
                "items_rarity_config": "[{ \"RarityType\": 0 }, { \"RarityType\": 1 }, { \"RarityType\": 2 }]",
                "super_tiles_unlocks": "[{ \"UnlockKey\": \"landmark_castle\" }]",
                "feature_life_unlocks": "[{ \"UnlockKey\": \"landmark_castle\" }]"
                """,
        });

        List<string> problems = Validate();

        // The rarity message comes once for each different biome on the level map, so the expected
        // count is taken from the map's chunks and follows the content when a biome is added.
        int landsOnMap = _game.Runtime.World.Require<LevelsManager>().Config.GetChunkQueue().DistinctBy(static chunk => chunk.BiomeType).Count();
        problems.Count(problem => problem == "Rarity type Epic is not set!").ShouldBe(landsOnMap);
        problems.Where(problem => problem.StartsWith("Entity")).ShouldBe(
        [
            "Entity ID overlap! landmark_castle is used for Unique and Super tiles!",
            "Entity ID overlap! landmark_castle is used for Unique tiles and Life!",
            "Entity ID overlap! landmark_castle is used for Super tiles and Life!",
        ]);
    }

    private static List<string> Validate() => new BiomeValidation().Run().ConvertAll(result => result.Message!);
}
