/*
 * Checks how LevelsManager creates levels, moves them between locked, unlocked and complete, and
 * restores them from stored data. The constructor loads the game scene, then Listen fetches the
 * manager and records its state changes in _told, which tests compare for content and order.
 * OpenScene loads the scene again on the same stored data to imitate a restart, and must listen
 * anew because it works with the newly loaded scene's manager.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Levels;

public sealed class LevelsManagerTests : IDisposable
{
    private readonly TestGame _game = new();
    /// <summary>
    /// State changes in the order they were announced, as "type id state". They pile up over a
    /// test, also across OpenScene, unless it clears them.
    /// </summary>
    private readonly List<string> _told = [];

    public LevelsManagerTests()
    {
        _game.LoadGameScene();
        Listen();
    }

    private LevelsManager Levels { get; set; } = null!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_new_game_opens_its_first_level_only()
    {
        // Reads the stored number itself, where 1 stands for Unlocked, so this also pins the key
        // and the format of the save.
        GameModel.GetIntParam("LevelState_Main_0", 0).Value.ShouldBe(1);
        Levels.GetLevelState(LevelTypes.Main, 1).ShouldBe(LevelStates.Locked);
        Levels.GetOrCreateLevel(LevelTypes.Main, 0).ShouldBe(Levels.GetMainLevelByProgress(0));
        // Level 1 has only been asked for its state, and that does not bring it into being.
        Levels.GetMainLevelByProgress(1).ShouldBeNull();

        // Endless levels are not tracked: asking for one gives null without an error, and setting
        // its state neither stores nor announces anything.
        Levels.GetOrCreateLevel(LevelTypes.Endless, 0).ShouldBeNull();
        _game.TakeErrors().ShouldBeEmpty();
        Levels.SetLevelState(LevelTypes.Endless, 0, LevelStates.Complete);
        GameModel.IsParamExistsInStore("LevelState_Endless_0").ShouldBeFalse();
        _told.ShouldBeEmpty();
    }

    [Fact]
    public void A_complete_level_opens_the_next_and_never_falls_back()
    {
        Level parent = Main(2), child = Main(3);
        child.SetParentLevel(parent);

        Levels.SetLevelState(LevelTypes.Main, 2, LevelStates.Complete);
        // The step back from Complete to Unlocked must be ignored, so it adds no entry to _told.
        Levels.SetLevelState(LevelTypes.Main, 2, LevelStates.Unlocked);

        // The child's unlocking is announced before the parent's own completion. Listeners may
        // depend on this order.
        _told.ShouldBe(["Main 3 Unlocked", "Main 2 Complete"]);
        parent.State.Value.ShouldBe(LevelStates.Complete);

        // A level that is linked to its parent only after the parent was completed has to catch up
        // at once.
        Level late = Main(4);
        late.SetParentLevel(parent);
        late.State.Value.ShouldBe(LevelStates.Unlocked);
    }

    [Fact]
    public void A_level_beside_the_road_has_no_cover_that_its_country_has_yet_to_show()
    {
        // Pairs of biome and cover, because a cover seen in one country does not count as shown in
        // another.
        HashSet<(BiomeTypes, CoverTypes)> shown = [.. CoversOf(Main(0))];
        Dictionary<LevelTypes, int> sideLevels = [];
        for (int id = 0; id < 120; id++)
        {
            // Includes the main level after the branching point, so a side level may use covers
            // that first appear in level id + 1.
            shown.UnionWith(CoversOf(Main(id + 1)));
            foreach (LevelTypes type in Levels.Config.GetFollowingLevelTypes(LevelTypes.Main, id).Where(type => type != LevelTypes.Main))
            {
                // Side levels carry no id in the list of following types, so they are numbered per
                // type in the order in which the road meets them.
                int number = sideLevels.GetValueOrDefault(type);
                sideLevels[type] = number + 1;
                CoversOf(Levels.GetOrCreateLevel(type, number)!).Except(shown).ShouldBeEmpty($"{type} {number} after level {id + 1}");
            }
        }

        static IEnumerable<(BiomeTypes, CoverTypes)> CoversOf(Level level) => level.Data.GenRule.GetCoversList().Select(cover => (level.Biome, cover));
    }

    [Fact]
    public void Progress_completes_the_levels_before_it_once_its_own_is_on_the_map()
    {
        // Level 3 has not been created yet, so the progress has nothing to act on and nothing is
        // announced.
        GameModel.SetIntParam(GameKeys.Progress, 3);
        _told.ShouldBeEmpty();

        // Creating level 4 is what makes the next progress change count. It then unlocks level 4
        // and completes the earlier ones from 3 down to 0.
        Main(4);
        GameModel.SetIntParam(GameKeys.Progress, 4);
        _told.ShouldBe(["Main 4 Unlocked", "Main 3 Complete", "Main 2 Complete", "Main 1 Complete", "Main 0 Complete"]);
    }

    /// <summary>
    /// The percentage is rounded up and capped: 20 of 60 is 33.3 and shows as 34, 18 of 60 is
    /// exactly 30, and 61 of 60 stays at 100.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(20, 34)]
    [InlineData(18, 30)]
    [InlineData(60, 100)]
    [InlineData(61, 100)]
    public void A_save_tells_how_far_a_level_is(int score, int percent)
    {
        _game.Runtime.Preferences.SetText(
            "LevelSave_Main_4", $$"""{"LevelType": 0, "LevelId": 4, "Score": {{score}}, "TilesLeft": 4, "IsRewardCollected": true}""");
        Level level = Main(4);
        level.Data.ScoreToWin.ShouldBe(60);
        // The save already exists, but a locked level does not offer to continue it. Unlocking
        // below brings its score, percentage and reward into the level.
        level.CanContinue.ShouldBeFalse();

        Levels.SetLevelState(LevelTypes.Main, 4, LevelStates.Unlocked);

        level.CompletionPercent.Value.ShouldBe(percent);
        (level.Score.Value, level.CanContinue, level.IsRewardReceived).ShouldBe((score, true, true));
    }

    /// <summary>
    /// Zero tiles end an unfinished level, but a completed one may still be continued. A text that
    /// is cut off counts as no save.
    /// </summary>
    [Theory]
    [InlineData("""{"Score": 5, "TilesLeft": 0}""", false)]
    [InlineData("""{"Score": 5, "TilesLeft": 0, "IsCompleted": true}""", true)]
    [InlineData("""{"Score": """, false)]
    public void A_save_without_tiles_is_nothing_to_go_on_with(string save, bool canContinue)
    {
        _game.Runtime.Preferences.SetText("LevelSave_Extra_0", save);
        Levels.SetLevelState(LevelTypes.Extra, 0, LevelStates.Unlocked);
        Levels.GetOrCreateLevel(LevelTypes.Extra, 0)!.CanContinue.ShouldBe(canContinue);
        // Picks out the save that is cut off; only that one must also log an error.
        if (save.StartsWith('{') && !save.EndsWith('}'))
            _game.ExpectErrors("LevelSave_Extra_0 can't be read");
    }

    [Fact]
    public void What_was_reached_survives_a_restart()
    {
        Levels.SetLevelState(LevelTypes.Main, 0, LevelStates.Complete);
        Levels.SetRewardReceived(LevelTypes.Main, 0);
        // Cleared so that the check below sees just the restart, which must restore the states
        // without announcing them again.
        _told.Clear();
        OpenScene();

        Levels.GetLevelCompleted(LevelTypes.Main, 0).ShouldBeTrue();
        Levels.GetRewardReceived(LevelTypes.Main, 0).ShouldBeTrue();
        Levels.GetChestReceived(LevelTypes.Main, 0).ShouldBeFalse();
        _told.ShouldBeEmpty();
    }

    [Fact]
    public void Levels_take_the_cover_lists_of_their_biome_in_turn()
    {
        Main(0).Data.GenRule.GetCoversList().ShouldBe([CoverTypes.Field, CoverTypes.Forest]);
        // The number of cover lists that the first biome configuration goes through before it
        // starts over.
        int lists = Levels.Config.GetBiomeConfigurations()[0].LevelConfigs[0].Levels.Count;

        List<Level> sameBiome = [.. Enumerable.Range(1, 60).Select(Main).Where(level => level.Biome == BiomeTypes.Standard)];

        // After a full turn the level with index lists uses the same covers as the one with index
        // 0. This needs more than that many Standard levels among the 60.
        sameBiome[lists].Data.GenRule.GetCoversList().ShouldBe(sameBiome[0].Data.GenRule.GetCoversList());
        sameBiome[1].Data.GenRule.TypesWeights.ShouldNotBe(sameBiome[0].Data.GenRule.TypesWeights);
    }

    [Fact]
    public void Developers_can_go_back_to_a_level()
    {
        for (int id = 0; id < 5; id++)
            Levels.SetLevelState(LevelTypes.Main, id, LevelStates.Complete);
        Levels.SetRewardReceived(LevelTypes.Main, 1);

        // Unlike SetLevelState, this may take levels back: those before 2 stay complete, 2 becomes
        // unlocked, and those after it are locked. Level 1 loses its received reward although it
        // stays complete.
        Levels.UnlockLevelsUpTo(2);

        Enumerable.Range(0, 5).Select(id => (int)Main(id).State.Value).ShouldBe([2, 2, 1, 0, 0]);
        Levels.GetRewardReceived(LevelTypes.Main, 1).ShouldBeFalse();
    }

    private Level Main(int id) => Levels.GetOrCreateLevel(LevelTypes.Main, id)!;

    /// <summary>
    /// Loads the scene again while the stored parameters stay, which is what a restart looks like
    /// to the manager.
    /// </summary>
    private void OpenScene()
    {
        _game.Runtime.World.Load(GameScene.Name);
        Listen();
    }

    private void Listen()
    {
        Levels = Runtime.Current.World.Require<LevelsManager>();
        Levels.OnLevelStateChangedAsObservable().Subscribe(change => _told.Add($"{change.LevelType} {change.Id} {change.LevelState}"));
    }
}
