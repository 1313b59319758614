/*
 * Checks on which levels chameleons appear, how many come, and how the settings for chance and
 * limit are read. The spawning test plays 70 turns on a real level and notes the turns that
 * brought a chameleon; the other two query the manager's config directly.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Tests.Features.Chameleons;

public sealed class ChameleonSpawningTests
{
    private static bool IsIntroduced => GameModel.GetBoolParam(GameKeys.Chameleon.ChameleonTileConditionReached, false).Value;

    [Theory]
    [InlineData(LevelTypes.Main, 23, 0, false)]
    [InlineData(LevelTypes.Extra, 24, 0, false)]
    [InlineData(LevelTypes.Main, 24, 4, true)] // The first one, which the limit doesn't count.
    [InlineData(LevelTypes.Main, 25, 3, true)]
    public void They_come_from_their_level_on_and_no_more_than_the_limit(LevelTypes type, int id, int count, bool isIntroduced)
    {
        using var level = new ChameleonFixture();
        level.Start(type, id);

        // PlaceCurrent is true for a chameleon, so this keeps the turn numbers, counted from 0. On
        // level 24 the introductory one comes on turn 5 and three more follow from turn 10 on,
        // making 4; level 25 has just the three.
        int[] turns = [.. Enumerable.Range(0, 70).Where(_ => level.PlaceCurrent())];

        (turns.Length, IsIntroduced).ShouldBe((count, isIntroduced));
        turns.Where(turn => turn < 10).ShouldBe(count == 4 ? [5] : []);
        level.Events("chameleon_obtained").Length.ShouldBe(count);
    }

    [Fact]
    public void Remote_lists_give_the_chance_and_the_limit_by_level()
    {
        using var level = new ChameleonFixture("""
            "game_feature_chameleon_spawn_chance_settings": "[{'LevelType':'Main','ChameleonSpawnChanceConfigs':[]},{'LevelType':'Main','ChameleonSpawnChanceConfigs':[{'Range':{'X':0,'Y':9},'BaseSpawnChance':0.05},{'Range':{'X':10,'Y':19},'BaseSpawnChance':0.1}]}]",
            "game_feature_chameleon_spawn_limit_settings": "[{'LevelType':'Extra','Settings':[]},{'LevelType':0,'Settings':[{'LevelsRange':{'x':0,'y':9},'LimitSize':1},{'LevelsRange':{'x':10,'y':19},'LimitSize':7}]}]"
            """);
        // Level 9 falls in the first range and 12 in the second, while 40 lies past both and takes
        // the values of the last. An empty Main entry does not hide the filled one after it, and
        // the type may be a name or a number. For Extra, the missing chance gives 0 and the empty
        // limit list gives 3.
        ChameleonManagerConfig config = level.Chameleons.Config;

        ((int[])[9, 12, 40]).Select(id => (config.GetBaseSpawnChance(LevelTypes.Main, id), config.GetSpawnLimitCount(LevelTypes.Main, id)))
            .ShouldBe([(0.05f, 1), (0.1f, 7), (0.1f, 7)]);
        (config.GetBaseSpawnChance(LevelTypes.Extra, 0), config.GetSpawnLimitCount(LevelTypes.Extra, 0)).ShouldBe((0, 3));
    }

    [Fact]
    public void An_unreadable_remote_list_gives_way_to_the_authored_one()
    {
        using var level = new ChameleonFixture(""" "game_feature_chameleon_spawn_chance_settings": "[{" """);

        level.Chameleons.Config.GetBaseSpawnChance(LevelTypes.Endless, 5).ShouldBe(0.05f);
        // The broken list must also be reported, in an error that names its key.
        level.Game.ExpectErrors("game_feature_chameleon_spawn_chance_settings");
    }
}
