/*
 * Checks when super tiles are dealt, which blueprints they offer and whether the level content
 * gives those blueprints ground to stand on. Most tests build a BuildingSite with settings as JSON
 * fragments, change unlocks, progress or the board, and then ask its Supers for a tile, whose
 * options Offered turns into names. The theories over biomes instead walk the configured levels,
 * landmarks and endless lands, so they can fail after a change of content alone. Unlocks and
 * parameters are set through the static GameModel, and the site has to exist before they are.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;

namespace Oskavel.Game.Tests.Features.SuperTiles;

public sealed class SuperTileSpawningTests
{
    /// <summary>
    /// Sets the first-spawn session to 0 instead of the level of the site, for tests that need
    /// CanGenerate to answer true without first earning stars.
    /// </summary>
    private const string Open = "\"game_feature_supertiles_sessionId_to_spawn_first\": 0";

    [Fact]
    public void The_first_one_comes_once_at_the_tail_of_the_hand_when_its_level_has_enough_stars()
    {
        using var site = new BuildingSite($"\"game_feature_supertiles_sessionId_to_spawn_first\": {BuildingSite.LevelId}");
        site.Manager.AddScore(9);
        site.Supers.CanGenerate().ShouldBeFalse();

        // The score goes from 9 to 10 and then 11. The second step is there to show that the tile
        // comes once: Single below would fail on two.
        site.Manager.AddScore(1);
        site.Manager.AddScore(1);
        HexCoverData tile = site.Hand.Tiles.Single(tile => tile.SuperTileHexData != null);
        tile.ShouldBeSameAs(site.Hand.Tiles[^1]);
        tile.GetCoverTypes().ShouldBe([CoverTypes.Town]);
        Offered(tile).ShouldBe(["castle", BuildingSite.Windmill]);
        site.Supers.CanGenerate().ShouldBeTrue();
    }

    /// <summary>
    /// Two limits are at work: one on super tiles in total, one on those unfinished. By default two
    /// unfinished ones block the next, and finishing one does not help because the total is still
    /// two. Without the spawn limit, or with a LimitSize of 3, the total no longer blocks, so
    /// finishing one is enough. An empty settings list acts like the default, and ignoring the
    /// conditions lifts both limits.
    /// </summary>
    [Theory]
    [InlineData("", false, false)]
    [InlineData("\"game_feature_supertiles_spawn_limit_feature_enable\": 0", false, true)]
    [InlineData("\"game_feature_supertiles_spawn_settings\": \"[{'LevelType':0,'Settings':[{'LevelsRange':{'x':0,'y':1},'LimitSize':3}]}]\"", false, true)]
    [InlineData("\"game_feature_supertiles_spawn_settings\": \"[{'LevelType':0,'Settings':[]}]\"", false, false)]
    [InlineData("\"game_feature_supertiles_ignore_spawn_conditions\": 1", true, true)]
    public void The_limits_count_all_super_tiles_and_the_unfinished_ones(string settings, bool withTwoUnfinished, bool withOneFinished)
    {
        using var site = new BuildingSite($"{Open}, {settings}");
        SuperTileModel first = site.Found(HexCoord.Zero);
        site.Supers.CanGenerate().ShouldBeTrue();
        site.Found(new HexCoord(-1, 0));
        site.Supers.CanGenerate().ShouldBe(withTwoUnfinished);
        site.Fill(first);
        site.Supers.CanGenerate().ShouldBe(withOneFinished);
    }

    [Fact]
    public void Used_blocked_locked_and_too_large_blueprints_are_not_offered_and_no_tile_is_counted_without_one()
    {
        using var site = new BuildingSite("""
            "game_feature_supertiles_duplicate_enabled": 0, "game_feature_supertiles_blocked_ids": "['castle']"
            """);
        CoverTypes[] covers = [CoverTypes.Town, CoverTypes.Field, CoverTypes.Forest, CoverTypes.Water, CoverTypes.Plantation];
        GameModel.SetUnlock("lake_lodge", UnlockState.Locked, "test");
        // The castle is blocked by its id and the lake lodge is locked, although the covers passed
        // are broad. Forcing the draw skips the spawn conditions but not these filters.
        Offered(site.Supers.GenerateSuperSchemeHolder(covers, force: true)!).ShouldBe([BuildingSite.Windmill]);

        // Founding uses up the windmill, since duplicates are off, and so nothing is left to
        // offer. The generator then has to return null, and adding to the hand must leave the tile
        // count as it was.
        site.Found(HexCoord.Zero);
        site.Supers.GenerateSuperSchemeHolder(covers, force: true).ShouldBeNull();
        site.Supers.IsNexSuperTileCanBeSpawn().ShouldBeFalse();
        int tiles = site.Tiles;
        site.Supers.AddSuperTileToHand("test");
        site.Tiles.ShouldBe(tiles);
    }

    [Fact]
    public void Winning_the_level_of_a_rule_unlocks_its_blueprint()
    {
        // The key is written with spaces around it and still has to match the castle, so keys are
        // trimmed. The rule for the harbour has another unlock type, and winning the level must
        // leave it locked.
        using var site = new BuildingSite($$"""
            "super_tiles_unlocks": "[{'UnlockKey':' castle ','UnlockByLevelLevel':{{BuildingSite.LevelId}}},{'UnlockKey':'harbour','UnlockType':2}]"
            """);
        GameModel.GetUnlock("castle").Value.ShouldBe(UnlockState.Locked);
        site.Session.SetComplete(isWin: true);
        GameModel.GetUnlock("castle").Value.ShouldBe(UnlockState.Unlocked);
        GameModel.GetUnlock("harbour").Value.ShouldBe(UnlockState.Locked);
    }

    [Fact]
    public void A_blueprint_that_was_won_comes_first_until_the_player_could_choose_it()
    {
        using var site = new BuildingSite();
        CoverTypes[] covers = [CoverTypes.Town, CoverTypes.Field, CoverTypes.Forest, CoverTypes.Water, CoverTypes.Plantation];
        GameModel.SetIntParam(GameKeys.Progress, 30);
        foreach (string prize in new[] { "cathedral", "wine_estate" })
            GameModel.SetUnlock(prize, UnlockState.Unlocked, "test");

        // Ten draws, because one could put the right name first by chance. They also show that
        // generating a tile does not use up the precedence of the won blueprint; laying it on the
        // board below does, and then the cathedral moves up.
        for (int draw = 0; draw < 10; draw++)
            Offered(site.Supers.GenerateSuperSchemeHolder(covers, force: true)).First().ShouldBe("wine_estate", "a level announced it");
        site.Lay(HexCoord.Zero, "wine_estate", new HexCoord(0, 1));
        site.Manager.ApplyGameHexManipulation();
        for (int draw = 0; draw < 10; draw++)
            Offered(site.Supers.GenerateSuperSchemeHolder(covers, force: true)).First().ShouldBe("cathedral");
    }

    [Theory]
    [MemberData(nameof(Art.BiomeArtTests.Biomes), MemberType = typeof(Art.BiomeArtTests))]
    public void What_a_level_or_a_collection_wins_suits_one_of_the_next_levels_of_its_country(BiomeTypes biome)
    {
        using var site = new BuildingSite();
        IReadOnlyList<LandmarkRow> landmarks = LandmarkTable.Of(biome);
        // Gathers landmarks won by level and blueprints won by level or collection; chest rules
        // are left out as they have no level to count from. A collection counts as won at the
        // highest level id among its landmarks, so ids 12, 15 and 19 give 19.
        List<(string Key, int Won, IEnumerable<CoverTypes> Covers)> prizes =
        [
            .. landmarks.Where(row => row.Unlock == UniqueTileUnlockType.Level).Select(row => (row.Key, row.LevelId, Enumerable.Repeat(row.Cover, 1))),
            .. from blueprint in site.World.Require<CoversManager>().GetSuperTilesConfig(biome)!.SuperTileConfigs
               let rule = blueprint.Unlock
               where rule is { UnlockType: not SuperTileUnlockType.Chest }
               let won = rule.UnlockType == SuperTileUnlockType.Level
                   ? rule.UnlockByLevelLevel
                   : landmarks.Where(row => row.CollectionNumber == rule.CollectionNumber).Max(row => row.LevelId)
               select (blueprint.UniqId, won, blueprint.HexScheme.Select(hex => hex.CoverType)),
        ];

        // Guards against an empty list, with which the loop below would pass without checking
        // anything.
        prizes.Count.ShouldBeGreaterThan(3);
        foreach ((string key, int won, IEnumerable<CoverTypes> covers) in prizes)
        {
            // Looks at the 60 levels after the win and keeps the first five in the same biome. One
            // of them must have every cover of the prize: Town and Field suit a level with Town,
            // Field and Water, but not one with Town and Forest, where Except leaves Field.
            Enumerable.Range(won + 1, 60).Select(id => site.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, id)!)
                .Where(level => level.Biome == biome).Take(5)
                .ShouldContain(level => !covers.Except(level.Data.GenRule.GetCoversList()).Any(), $"{key}, won in level {won + 1}");
        }
    }

    [Theory]
    [MemberData(nameof(Art.BiomeArtTests.Biomes), MemberType = typeof(Art.BiomeArtTests))]
    public void Each_endless_land_suits_two_buildings_that_every_player_has_and_four_landmarks(BiomeTypes biome)
    {
        using var site = new BuildingSite();
        foreach (DifficultyTypes difficulty in Enum.GetValues<DifficultyTypes>())
        {
            foreach (List<CoverTypes> covers in site.World.Require<LocationsManager>().Config.GetGenRules(difficulty, biome).Select(rule => rule.GetCoversList()))
            {
                string land = $"{difficulty}: {string.Join(", ", covers)}";
                // Counts just the blueprints without an unlock rule, because a player may reach an
                // endless land before winning any other. The land text names the failing
                // combination of difficulty and covers.
                site.World.Require<CoversManager>().GetSuperTilesConfig(biome)!.GetSuperTileByCoverTypes(covers)
                    .Count(blueprint => blueprint.Unlock == null).ShouldBeGreaterThanOrEqualTo(2, land);
                LandmarkTable.Of(biome).Count(row => covers.Contains(row.Cover)).ShouldBeGreaterThanOrEqualTo(4, land);
            }
        }
    }

    [Fact]
    public void The_check_of_the_content_names_a_level_and_a_land_without_a_building()
    {
        using var site = new BuildingSite();
        List<CoverTypeWeighted> covers = [new(CoverTypes.Field, 1), new(CoverTypes.Swamp, 1)];
        // Changes the loaded configuration directly, giving one level and one land a pair of
        // covers that no building suits. The exact list of messages also proves that the untouched
        // content raises none.
        site.World.Require<LevelsManager>().Config.Configuration.LevelsConfigurations!.Find(level => level.LevelId == 21)!.CoverTypesOverride = covers;
        site.World.Require<LocationsManager>().Config.Countries.Add(new(BiomeTypes.WildWest, DifficultyTypes.Medium, covers));

        new BuildingGroundValidation().Run().Select(result => result.Message).ShouldBe(
        [
            "LevelType: Main id: 21 in WildWest has only Field, Swamp.",
            "Endless land: Medium in WildWest has only Field, Swamp.",
        ]);
    }

    [Theory]
    [MemberData(nameof(Art.BiomeArtTests.Biomes), MemberType = typeof(Art.BiomeArtTests))]
    public void Every_blueprint_of_a_biome_is_offered_by_some_level_once_all_are_unlocked(BiomeTypes biome)
    {
        using var site = new BuildingSite();
        SuperTilesConfig table = site.World.Require<CoversManager>().GetSuperTilesConfig(biome)!;
        foreach (SuperTileConfig config in table.SuperTileConfigs)
        {
            GameModel.SetUnlock(config.UniqId, UnlockState.Unlocked, "test");
            // Marks the blueprints as already offered; otherwise those that count as newly won
            // would keep taking the first place and crowd out others in the draws.
            GameModel.SetBoolParam(GameKeys.SuperTiles.OfferedKey(config.UniqId), true);
        }

        // Covers level ids 8 to 179; the query below keeps those of the tested biome.
        List<Level> levels = [.. Enumerable.Range(8, 172).Select(id => site.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, id)!)];
        GameModel.SetIntParam(GameKeys.Progress, 20);
        site.Session.ChangeBiomeDev(biome);

        // The query is lazy, so the 30 draws for each level run inside the assertion, after the
        // biome of the session has been changed. A blueprint that is rarely drawn needs this many
        // tries to turn up.
        IEnumerable<string> offered =
            from level in levels
            where level.Biome == biome
            from draw in Enumerable.Range(0, 30)
            from name in Offered(site.Supers.GenerateSuperSchemeHolder(level.Data.GenRule.GetCoversList(), force: true))
            select name;
        offered.Distinct().ShouldBe(table.SuperTileConfigs.Select(config => config.UniqId), ignoreOrder: true);
    }

    [Fact]
    public void The_bot_wins_a_level_with_a_building_goal()
    {
        using var site = new BuildingSite($"{Open}, \"game_feature_goals_enabled\": 1");
        // The goal has to be replaced before the level starts, so that the session is played with
        // it. Two payments at the end show that the bot finished two buildings and did not win by
        // another goal.
        site.World.Require<GoalsManager>().Config.LevelGoals.First(type => type.LevelType == LevelTypes.Main).GoalsConfigurations!
            .First(level => level.Level == 8).GoalsData![0] = new GoalData(GoalType.FinishSuperTiles, 2, null);
        new Player(site.Game).StartLevel(LevelTypes.Main, 8, seconds: 0.1f);
        Session session = site.Session;

        AutoPlay.Create(new AutoPlaySettings(), GameScene.CreateBotMoves());
        site.Game.StepUntil(() => session.IsComplete.Value, seconds: 0.25f);
        site.Paid.Count.ShouldBe(2);
    }

    /// <summary>
    /// Gives an empty sequence when no tile was generated, so a failed draw shows up as missing
    /// names. A tile that is not a super tile must not be passed, as its data is read without a
    /// check.
    /// </summary>
    private static IEnumerable<string> Offered(HexCoverData? tile) => tile?.SuperTileHexData!.SelectionOptions.Select(option => option.Name) ?? [];
}
