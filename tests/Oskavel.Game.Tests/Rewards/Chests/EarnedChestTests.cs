/*
 * Plays won levels in a game whose settings hold one level chest, for main level 1, and one biome
 * chest, for WildWest, and checks when each is granted and when it is shown. Win carries a level
 * to its result screen, and the screen's state tells which step comes first. The
 * UnlockedTilesCounter parameter tells whether the grant has happened, whatever is on screen.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Screens.Results;
using static Oskavel.Game.Ui.Screens.Results.LevelResultScreenBase;

namespace Oskavel.Game.Tests.Rewards.Chests;

/// <summary>The chests that come with a won level and with a new biome.</summary>
public sealed class EarnedChestTests() : FirstLevelFixture(new StartConditions
{
    AsShipped = true,
    Settings = """
        "game_feature_tutorial_enabled": 0,
        "chests_placement_config": "{
            'LevelChests':[{'LevelType':'Main','LevelPlacements':[{'LevelNumber':1,'Chest':'common'}]}],
            'BiomeChests':[{'BiomeType':'WildWest','Chest':'biome_WildWest'}]}"
        """.ReplaceLineEndings(""),
})
{
    private const int LevelWithChest = 1, LastLevelOfFirstBiome = 4;

    private LevelResultScreenContemporary Screen => World.Require<LevelResultScreenContemporary>();

    private static int Granted => GameModel.GetIntParam("UnlockedTilesCounter", 0).Value;

    [Fact]
    public void A_level_gives_its_chest_once_and_before_its_reward()
    {
        Win(LevelWithChest);
        Screen.State.ShouldBe(States.Chest);
        // Three frames of tapping must still raise the counter by just 1, and the chest counts as
        // received before Continue is tapped.
        Hammer("Open", frames: 3);
        Granted.ShouldBe(1);
        World.Require<LevelsManager>().GetChestReceived(LevelTypes.Main, LevelWithChest).ShouldBeTrue();

        Game.StepUntil(() => IsSeen("Continue"), seconds: 0.1f);
        Game.Step();
        Game.Tap("Continue");
        Game.Play(Moment);
        (Screen.State, Open.Length).ShouldBe((States.Reward, 0));

        // The chest is already marked as received, so the same level now goes straight to the Win
        // state.
        Win(LevelWithChest);
        Screen.State.ShouldBe(States.Win, "the reward was paid when the level was left");
    }

    [Fact]
    public void A_new_biome_grants_its_chest_at_once_and_shows_it_after_its_own_popup()
    {
        // The settings place no chest on level 4, so its result screen begins with the reward.
        Win(LastLevelOfFirstBiome);
        Screen.State.ShouldBe(States.Reward);
        Manager.ExitToMainMenu("");
        Game.StepUntil(() => Open.Contains(nameof(BiomeUnlockPopup)), seconds: 0.1f);
        // The grant is already counted while the biome popup is the only one open; the chest popup
        // follows after OK.
        Game.Play(2);
        (Granted, Open.Length).ShouldBe((1, 1));

        Game.Tap("OK");
        Game.Play(2 * Moment);
        Open.ShouldBe([nameof(ChestPopup)]);
    }

    private void Win(int level)
    {
        GameModel.SetIntParam(GameKeys.Progress, level);
        new Player(Game).StartLevel(LevelTypes.Main, level, seconds: 0.1f);
        Session.SetComplete(isWin: true);
        Game.StepUntil(() => Screen.IsActive, seconds: 0.1f);
        Game.Play(2 * Moment);
    }
}
