/*
 * Reads the authored levels, ranges, map pieces and layouts and checks that they fit together,
 * mostly without playing. The tests share one LevelsManagerConfig and walk through its lists, so
 * new content is covered as soon as it is listed there. Check holds the rules for generating
 * tiles, and KindOf turns a level into text by which levels are told apart. Tests that use KindOf
 * must call LoadSettings first, because goals depend on the game's settings.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.PublisherSdk;

namespace Oskavel.Game.Tests.Levels;

/// <summary>Checks that the authored level content is consistent.</summary>
public sealed class LevelContentTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly LevelsManagerConfig _config = ConfigAssets.Get<LevelsManagerConfig>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_level_can_be_made_and_won()
    {
        // Endless levels are missing here because they are configured by difficulty and not by id;
        // the second loop checks them.
        foreach (LevelTypes type in new[] { LevelTypes.Main, LevelTypes.Extra, LevelTypes.Bonus, LevelTypes.Predefined })
        {
            for (int id = 0; id < 60; id++)
            {
                // Only biomes that have files are tried, as the enum may hold others.
                foreach (BiomeTypes biome in Enum.GetValues<BiomeTypes>().Where(BiomeFiles.Exists))
                {
                    LevelData level = _config.GetLevelData(type, id, id, biome);
                    level.ScoreToWin.ShouldBeGreaterThan(0);
                    level.SoftReward.ShouldBeGreaterThan(0);
                    level.HardReward.ShouldBeGreaterThan(0);
                    _config.GetTilesCountAtStart(id, type).ShouldBeGreaterThanOrEqualTo(30);
                    Check(level.GenRule, $"{type} {id} in {biome}");
                }
            }
        }

        foreach (DifficultyTypes difficulty in Enum.GetValues<DifficultyTypes>())
        {
            EndlessLevelConfiguration endless = _config.GetEndlessLevelConfiguration(difficulty).ShouldNotBeNull();
            // An endless configuration brings only the sectors and covers, so the rule is put
            // together here to pass the same check.
            Check(new GenerationRule(endless.SectorVariants, endless.CoverTypesList), difficulty.ToString());
        }

        // The stars of the first nine main levels are fixed one by one: id 0 needs 30 and id 4
        // needs 60. Changing the start of the game means changing this list.
        Enumerable.Range(0, 9).Select(id => _config.GetLevelConfiguration(LevelTypes.Main, id)!.ScoreToWin)
            .ShouldBe([30, 30, 45, 50, 60, 75, 85, 105, 105]);
    }

    [Fact]
    public void From_level_10_on_no_three_levels_in_a_row_are_alike_from_62_on_no_two_and_a_shorter_one_follows_a_long_one()
    {
        const int LongLevelStars = 330;
        LoadSettings();
        // Ids count from zero, so id 9 is level 10. Up to id 60 three levels are compared, of
        // which two may be alike; from id 61, which is level 62, only two are, and they must
        // differ.
        for (int id = 9; id < 300; id++)
        {
            Enumerable.Range(id, id < 61 ? 3 : 2).Select(KindOf).Distinct().Count().ShouldBeGreaterThan(1, $"from level {id + 1}");
            // The smaller of two neighbours must stay below 330 stars, so two long levels cannot
            // meet.
            Math.Min(StarsOf(id), StarsOf(id + 1)).ShouldBeLessThan(LongLevelStars, $"from level {id + 1}");
        }

        int StarsOf(int id) => _config.GetLevelConfiguration(LevelTypes.Main, id)!.ScoreToWin;
    }

    [Fact]
    public void The_levels_that_take_turns_at_the_end_of_the_road_keep_their_goals_and_come_back_in_another_land()
    {
        LoadSettings();
        // The last range of the main levels is the one that repeats, and its list of levels is one
        // round. With 20 levels from id 100, id 100 would be compared with id 120, id 101 with id
        // 121 and so on.
        LevelConfig road = _config.Configuration.Ranges.Find(ranges => ranges.LevelType == LevelTypes.Main)!.Config[^1];
        int round = road.Levels.Count;
        for (int id = road.LevelsRange.X; id < road.LevelsRange.X + round; id++)
        {
            KindOf(id + round).ShouldBe(KindOf(id));
            // The land may differ although the kinds are equal, because KindOf leaves the biome
            // out.
            _config.GetLevelBiomeType(LevelTypes.Main, id + round).ShouldNotBe(_config.GetLevelBiomeType(LevelTypes.Main, id), $"level {id + 1}");
        }
    }

    [Fact]
    public void Ranges_follow_one_another()
    {
        foreach (LevelsConfigurationData ranges in _config.Configuration.Ranges)
        {
            // Both ends of a range belong to it. The first starts at 0, and after a range from 0
            // to 4 the next has to start at 5, so no id is left out or claimed twice. A range of a
            // single level is allowed.
            int next = 0;
            foreach (LevelConfig range in ranges.Config)
            {
                range.LevelsRange.X.ShouldBe(next, ranges.LevelType.ToString());
                range.LevelsRange.Y.ShouldBeGreaterThanOrEqualTo(next);
                next = range.LevelsRange.Y + 1;
            }
        }
    }

    [Fact]
    public void The_map_joins_its_levels_by_roads()
    {
        foreach (ChunkQueueData chunk in _config.ChunkQueue.Concat(_config.ChunkQueueLoop))
        {
            // The empty id stands for the start of the piece, the parent of its first level. As a
            // parent must be listed before its children and no id may come twice, each level leads
            // back to the start and no ring can form.
            List<string> nodes = [""];
            foreach (LevelNode node in chunk.LevelNodes)
            {
                nodes.ShouldContain(node.ParentNodeId);
                nodes.ShouldNotContain(node.NodeId);
                nodes.Add(node.NodeId);
            }

            nodes.ShouldContain(chunk.LastNodeId);
            chunk.VisualName.ShouldNotBeNullOrWhiteSpace();
        }

        // The pieces of the loop must hold at least one main and one extra level between them; a
        // single piece may bring both.
        _config.ChunkQueueLoop.ShouldContain(chunk => chunk.GetLevelsCount(LevelTypes.Main) > 0);
        _config.ChunkQueueLoop.ShouldContain(chunk => chunk.GetLevelsCount(LevelTypes.Extra) > 0);
    }

    [Fact]
    public void Every_piece_of_the_map_finds_a_landscape_with_room_for_its_levels()
    {
        MapConfig map = ConfigAssets.Get<MapConfig>();
        foreach (ChunkQueueData chunk in _config.ChunkQueue.Concat(_config.ChunkQueueLoop))
        {
            ChunkConfig biome = map.GetBiomeChunk(chunk.BiomeType).ShouldNotBeNull();
            // The lookup gets the exact number of levels of each type and must find the landscape
            // that the piece names. With one more main level it must find none, so a landscape
            // that is too small is not handed out.
            biome.GetChunk(LevelsOf(chunk, more: 0), index: 7)!.Name.ShouldBe(chunk.VisualName);
            biome.GetChunk(LevelsOf(chunk, more: 1), index: 0).ShouldBeNull();
            Chunk landscape = map.GetChunkVisualPrefabByName(chunk.VisualName)!.Prototype;
            // The sequences are compared in order, so place and node have to agree by index as
            // well as by position. Whoever moves a level in one has to move it in the other.
            landscape.LevelPlaces.Select(place => place.Object.LocalPosition).ShouldBe(chunk.LevelNodes.Select(node => node.Position.ConvertToVector3()));
        }

        // The extra level is added to the main ones alone.
        static ChunkLevelsConfiguration LevelsOf(ChunkQueueData chunk, int more) => new()
        {
            ChunkDatas =
            [
                new(LevelTypes.Bonus, chunk.GetLevelsCount(LevelTypes.Bonus)),
                new(LevelTypes.Predefined, chunk.GetLevelsCount(LevelTypes.Predefined)),
                new(LevelTypes.Extra, chunk.GetLevelsCount(LevelTypes.Extra)),
                new(LevelTypes.Main, chunk.GetLevelsCount(LevelTypes.Main) + more),
            ],
        };
    }

    [Fact]
    public void A_piece_of_the_map_is_imported_from_its_landscape()
    {
        ChunkQueueData authored = _config.ChunkQueue[0];
        // The node "Old" is there to be replaced. If the import added to the list instead, it
        // would show in the comparison.
        var imported = new ChunkQueueData
        {
            VisualName = authored.VisualName,
            BiomeType = authored.BiomeType,
            LevelNodes = [new LevelNode { NodeId = "Old" }],
            ChunkToImport = ConfigAssets.Get<MapConfig>().GetChunkVisualPrefabByName(authored.VisualName),
        };

        imported.ImportChunk();

        // The two are different objects, so they are compared by the text they are written as.
        Json.Write(imported).ShouldBe(Json.Write(authored));
    }

    [Fact]
    public void Every_layout_is_read_and_every_level_finds_its_own()
    {
        string[] files = [.. Runtime.Current.Content.List(_config.PredefineDataConfig.Folder, "*.json")];
        // Guards against a wrong folder: with no files the loop below would check nothing and
        // pass.
        files.Length.ShouldBeGreaterThanOrEqualTo(3);
        foreach (string file in files)
        {
            string id = Path.GetFileNameWithoutExtension(file);
            LevelPredefineData layout = _config.PredefineDataConfig.GetLevelPredefineDataById(id).ShouldNotBeNull();
            // A file can be read without error and still yield nothing. One in which none of the
            // three parts was found counts as broken.
            bool isEmpty = layout is { DecorationData: null, NavMeshQuestsSaveData: null, BoardEffectsSaveData: null };
            isEmpty.ShouldBeFalse(file);
            // The first tile needs its place.
            layout.DecorationData?.Hexes.ShouldNotContain(hex => hex.GridPos == HexCoord.Zero);
            // The sign of a locked area adds up what lies in it, which would tell a wrong number for two multipliers.
            (layout.BoardEffectsSaveData?.Hexes ?? []).Where(hex => hex.IsLocked && hex.Effects.OfType<MultiplyAllEffect>().Any())
                .Select(hex => hex.Effects.OfType<ISubGroupedBoardEffect>().First().GetSubGroupId())
                .ShouldBeUnique(file);
        }

        // Levels are listed in two places, one by one and within ranges, and both can name a
        // layout. An empty PredefineId means that the level has none.
        IEnumerable<LevelConfiguration> levels = _config.Configuration.LevelsConfigurations!
            .Concat(_config.Configuration.Ranges.SelectMany(ranges => ranges.Config).SelectMany(range => range.Levels));
        foreach (LevelConfiguration level in levels.Where(level => level.PredefineId != ""))
            files.ShouldContain(file => Path.GetFileNameWithoutExtension(file) == level.PredefineId);
        _config.PredefineDataConfig.GetMysticCountByPredefineId("BuriedStones").ShouldBe(5);
        // Reading all of this must not have logged a single line.
        _game.Lines.ShouldBeEmpty();
    }

    /// <summary>Goals take their progression from the game's settings.</summary>
    private void LoadSettings()
    {
        // Starting the SDK is not enough: it becomes ready while the game steps, so goals may be
        // read only after this wait.
        QuendleApp.init();
        _game.StepUntil(() => Quendle.isInitialized);
    }

    /// <summary>What makes a main level special.</summary>
    private string KindOf(int id)
    {
        // Levels are alike when these texts are equal. Only the types of the goals go in, so two
        // levels that differ just in amounts, stars or land count as the same kind.
        LevelConfiguration level = _config.GetLevelConfiguration(LevelTypes.Main, id)!;
        IEnumerable<GoalType> goals = ConfigAssets.Get<GoalsManagerConfig>().GetGoalsDataByLevelId(id, LevelTypes.Main).Select(goal => goal.GoalType);
        return Json.Write((level.PredefineId, level.RegionsId, level.LevelRulesData, goals));
    }

    private static void Check(GenerationRule rule, string level)
    {
        // With a single cover there would be nothing to choose between, so two are the least.
        rule.TypesWeights.Count.ShouldBeGreaterThanOrEqualTo(2, level);
        // None is excluded and Plain is the last value allowed.
        rule.TypesWeights.ShouldAllBe(weighted => weighted.Weight > 0 && weighted.CoverType > CoverTypes.None && weighted.CoverType <= CoverTypes.Plain);
        rule.GetCoversList().ShouldBeUnique();
        rule.SectorVariants.ShouldNotBeEmpty(level);
        foreach (SectorVariantSettings settings in rule.SectorVariants)
        {
            settings.SectorVariants.ShouldNotBeEmpty(level);
            // The sectors of a variant have to fill the six sides of a tile, as 6 or 3 + 2 + 1 do.
            // A weight of zero is refused because such a variant would never be drawn.
            settings.SectorVariants.ShouldAllBe(variant => variant.Weight > 0 && variant.Sectors.Sum() == 6);
        }
    }
}
