/*
 * Opens chests through ChestManager and checks what reaches the wallet, and when. OpenChest draws
 * and grants the reward, shows it in a popup, and completes its task once that popup is closed.
 * Start boots a level with the chests below, and Finish plays the player's part by closing the
 * popup. Coins and Count read the static GameModel, so tests compare against an amount taken
 * beforehand.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Tests.Rewards.Chests;

public sealed class ChestOpeningTests
{
    /// <summary>The chests hold 1, 10 and 100 coins, so the wallet tells which were opened, and how often.</summary>
    private const string Settings = """
        "chests_configs": "[
            {Key: '1', Presets: [{Key: '1', Weight: 1}]}, {Key: '10', Presets: [{Key: '10', Weight: 1}]},
            {Key: '100', Presets: [{Key: '100', Weight: 1}]}, {Key: 'broken', Presets: [{Key: 'gone', Weight: 1}]}]",
        "presets_configs": "[
            {Key: '1', Items: [{Type: 'Resource', CountRange: {Min: 1, Max: 1}}]},
            {Key: '10', Items: [{Type: 'Resource', CountRange: {Min: 10, Max: 10}}]},
            {Key: '100', Items: [{Type: 'Resource', CountRange: {Min: 100, Max: 100}}]}]",
        "chests_placement_config": "{
            ShopCommonX1: {DefaultChest: '1', HardcodedDrops: [{AttemptNumber: 0, Chest: '100'}]},
            LevelChests: [{LevelType: 'Main', LevelPlacements: [{LevelNumber: 0, Chest: '10'}]}],
            BiomeChests: [{BiomeType: 'Standard', Chest: 'broken'}],
            GalleryChests: [
                {BiomeType: 'Standard', Chest: '1'}, {BiomeType: 'WildWest', Chest: '100'},
                {BiomeType: 'MiddleEast', Chest: '1'}, {BiomeType: 'MiddleEast', Chest: '10'}]}"
        """;

    private static int Coins => GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;

    [Fact]
    public void A_level_chest_is_granted_before_it_is_shown_and_once_however_often_it_is_asked_for()
    {
        using var game = new TestGame();
        ChestManager chests = Start(game);
        List<string> events = [];
        using IDisposable before = chests.OnBeforeChestOpenedAsObservable().Subscribe(placement => events.Add($"before {placement}"));
        using IDisposable after = chests.OnAfterChestOpenedAsObservable().Subscribe(placement => events.Add($"after {placement}"));
        int coins = Coins;

        // The call runs as far as the reveal before it returns: the 10 coins are there, but the
        // opening is not counted yet.
        Task opening = chests.OpenChest(ChestPlacement.Level);
        (Coins - coins, Count(ChestPlacement.Level)).ShouldBe((10, 0));
        // While the first opening waits for its popup, further requests for the same placement
        // complete at once and give nothing, so the wallet stays at 10 more, not 30.
        chests.OpenChest(ChestPlacement.Level).IsCompletedSuccessfully.ShouldBeTrue();
        chests.OpenChest(ChestPlacement.Level).IsCompletedSuccessfully.ShouldBeTrue();
        // Forgets the events so far, so the list below begins with the end of the first opening.
        events.Clear();
        Finish(game, opening);
        (Coins - coins, Count(ChestPlacement.Level)).ShouldBe((10, 1));

        Finish(game, chests.OpenChest(ChestPlacement.Level));
        (Coins - coins, Count(ChestPlacement.Level)).ShouldBe((20, 2));
        events.ShouldBe(["after Level", "before Level", "after Level"]);
        chests.DebugInfo.Value.ShouldEndWith("Selected preset: 10 (Weight: 1)\n");
    }

    [Fact]
    public void An_opening_that_fails_is_logged_and_ends_and_does_not_swallow_the_next()
    {
        using var game = new TestGame();
        ChestManager chests = Start(game);

        // The Biome placement names a chest that is configured, but that chest's only preset is
        // not, so it counts as absent.
        chests.IsChestExist(ChestPlacement.Biome).ShouldBeFalse();
        // The second round matters: had the failure left the placement marked as opening, the call
        // would return without logging the error again.
        for (int time = 0; time < 2; time++)
        {
            chests.OpenChest(ChestPlacement.Biome).IsCompletedSuccessfully.ShouldBeTrue();
            game.ExpectErrors("Preset with gone is not valid.");
        }

        GameDebug.LogsEnabled = false; // As in a player's game.
        // RareX1 has no entry in the settings above, so no chest key is found. The error must be
        // logged even with LogsEnabled off.
        chests.OpenChest(ChestPlacement.RareX1).IsCompletedSuccessfully.ShouldBeTrue();
        game.ExpectErrors("Strategy returned empty key for: RareX1");
        (Count(ChestPlacement.Biome), Count(ChestPlacement.RareX1)).ShouldBe((0, 0));
    }

    [Fact]
    public void A_roll_takes_the_biome_that_the_gallery_shows_and_is_not_offered_when_it_would_fail()
    {
        using var game = new TestGame();
        ChestManager chests = Start(game);
        AdvancedGalleryModel gallery = game.Runtime.World.Require<AdvancedGalleryManager>().Model;
        int coins = Coins;

        // The gallery's selected biome picks the chest: WildWest leads to 100 coins, where
        // Standard would give 1.
        gallery.SelectedBiome.Value = BiomeTypes.WildWest;
        chests.IsChestExist(ChestPlacement.Gallery).ShouldBeTrue();
        Finish(game, chests.OpenChest(ChestPlacement.Gallery));
        Coins.ShouldBe(coins + 100);

        // MiddleEast has two gallery entries, so there is no single chest to choose.
        gallery.SelectedBiome.Value = BiomeTypes.MiddleEast;
        chests.IsChestExist(ChestPlacement.Gallery).ShouldBeFalse();
        game.ExpectErrors("The chest for Gallery can't be chosen");

        // Level has a sound chest, so only the disabled manager can make this false.
        chests.SetEnable(false, devLockState: false);
        chests.IsChestExist(ChestPlacement.Level).ShouldBeFalse();
    }

    [Fact]
    public void A_kill_during_the_reveal_keeps_what_was_given_and_does_not_give_it_again()
    {
        // Both are declared out here because the first game must be gone before the second one
        // starts from its folder.
        DirectoryInfo left;
        int coins;
        using (var first = new KillableGame(settings: Settings))
        {
            first.Manager.ExitToMainMenu("");
            first.Game.StepUntilInRealTime(() => first.Manager.GameState.Value == GameStates.MainMenu, seconds: 0.25f);
            // Taken once the menu is reached, so nothing that happens on the way there is counted
            // as a reward.
            coins = Coins;
            // The task is dropped because nobody closes the popup before the kill.
            first.Play(() => _ = first.World.Require<ChestManager>().OpenChest(ChestPlacement.CommonX1));
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        (Coins - coins, Count(ChestPlacement.CommonX1)).ShouldBe((100, 1));
        // The first opening was attempt 0, scripted to give 100. It was counted although its
        // reveal was cut off, so this one is attempt 1 and gives the default chest: 100 + 1 = 101.
        Finish(second.Game, second.World.Require<ChestManager>().OpenChest(ChestPlacement.CommonX1));
        (Coins - coins, Count(ChestPlacement.CommonX1)).ShouldBe((101, 2));
    }

    private static ChestManager Start(TestGame game) => game.StartFirstLevel(new StartConditions { Settings = Settings }).Require<ChestManager>();

    private static int Count(ChestPlacement placement) => GameModel.GetIntParam(ChestManager.SaveKey(placement), 0).Value;

    /// <summary>
    /// Needs an opening whose popup is on its way; one that fails completes at once and would break
    /// the check that the task still waits. The play after it gives the closing popup time to
    /// finish.
    /// </summary>
    private static void Finish(TestGame game, Task opening)
    {
        World world = game.Runtime.World;
        game.Play(0.5f);
        opening.IsCompleted.ShouldBeFalse();
        world.Require<PopupManager>().CloseLast();
        game.StepUntil(() => opening.IsCompletedSuccessfully);
        game.Play(0.5f);
    }
}
