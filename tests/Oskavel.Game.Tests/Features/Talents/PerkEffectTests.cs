/*
 * Measures what perks do to start tiles, coin rewards and workshop targets, and how their payouts
 * survive leaving a level. Most tests start the game through the fixture, set or buy a perk level,
 * and then enter a level, because the perk has to be in place when the level begins. Measure turns
 * a label from the test data into a number, playing long enough for flying tiles or coins to
 * arrive. The wave and forest helpers prepare the board for it.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.Talents.Views;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Tests.Features.Talents;

public sealed class PerkEffectTests : TalentsFixture
{
    private GridBehaviour Board => World.Require<GridBehaviour>();

    /// <summary>
    /// Two levels add 10 start tiles, lift 21 coins to 32 and 2 to 3, and cut the workshop target
    /// from 35 to 32.
    /// </summary>
    [Theory]
    [InlineData(PerkTypes.AddTileToHand, "start tiles", 0, 10)]
    [InlineData(PerkTypes.LevelRewardInc, "coins of a win", 21, 32)]
    [InlineData(PerkTypes.LevelRewardInc, "coins of two waves", 2, 3)]
    [InlineData(PerkTypes.ProdBuildingProgressInc, "third workshop target", 35, 32)]
    public void Two_levels_of_a_perk_change_its_number_in_the_next_level(PerkTypes type, string number, int without, int with)
    {
        Start();
        StartLevel(number == "coins of a win" ? 11 : 10);
        // The reward of a win is read from the session here, without winning, so the level isn't
        // completed before the perk is bought.
        if (number != "coins of a win")
            Measure(number).ShouldBe(without);
        else
            Session.RewardData.Soft.ShouldBe(without);
        Leave();

        // Taken after leaving, so that coins earned in the first level don't blur the price of the
        // two upgrades, 80 and 160.
        int coins = Coins;
        OpenWindow();
        Buy(type);
        Buy(type);
        (Perks.GetPerkLevel(type), Game.Runtime.Preferences.GetInt($"Perk_{type}"), Coins).ShouldBe((2, 2, coins - 80 - 160));

        StartLevel();
        Measure(number).ShouldBe(with);
    }

    [Theory]
    [InlineData(0)] // Before the announcement.
    [InlineData(1.5f)] // During it.
    [InlineData(3)] // While the tiles fly.
    public void Start_tiles_of_a_level_that_is_left_reach_neither_the_next_one_nor_its_continuation(float seconds)
    {
        Start();
        GameModel.SetIntParam("Perk_AddTileToHand", 3);
        StartLevel();
        // The count read at the start already equals the one after landing, so tiles carried over
        // from the abandoned level would show up as a surplus.
        int tiles = Tiles;
        Play(seconds);
        StartLevel();
        Play(5);
        (Tiles, FlyingTiles).ShouldBe((tiles, 0));

        // Placing the well spends one tile, hence tiles - 1 in the continued level; a second
        // payout of the perk would raise that number.
        new Player(Game).PlaceWell();
        Leave();
        Manager.StartLevel(LevelTypes.Main, 11, "", isContinue: true);
        Play(8);
        (Session.CreatedFromSave, Tiles, FlyingTiles).ShouldBe((true, tiles - 1, 0));
    }

    [Theory]
    [InlineData("hidden")]
    [InlineData("switched off")]
    public void An_announcement_that_is_cut_off_lands_its_tiles_once(string how)
    {
        Start();
        GameModel.SetIntParam("Perk_AddTileToHand", 3);
        StartLevel();
        int tiles = Tiles;
        // Stops while the announcement is visible and all 15 tiles of perk level 3 are still in
        // flight, which is the moment to cut it off.
        Game.StepUntil(() => TextsOn(nameof(PerksTriggeredUIContemporary)).Length > 0, seconds: 0.1f);
        (TextsOn("Triggered perk")[0], FlyingTiles).ShouldBe(("+15 <sprite index=0>", 15));

        if (how == "hidden")
            World.Require<PerksTriggeredUIContemporary>().Object.SetActive(false);
        else
            Perks.SetEnable(false, devLockState: false);
        (Tiles, FlyingTiles).ShouldBe((tiles, 0));

        // Switching the perks back on must not repeat the payout in the running level, while a new
        // level gets its own start tiles again.
        Perks.SetEnable(true, devLockState: false);
        Play(4);
        Tiles.ShouldBe(tiles);
        StartLevel();
        Tiles.ShouldBe(tiles);
    }

    [Fact]
    public void The_share_of_a_wave_is_stored_when_the_wave_starts_and_paid_when_the_level_is_left()
    {
        // Starting from zero makes the stored and the shown amounts equal to the share itself: two
        // waves at perk level 4 give 4 coins. The preferences hold them at once, but the live
        // count follows on leaving.
        Start(coins: 0);
        GameModel.SetIntParam("Perk_LevelRewardInc", 4);
        StartLevel();
        StartTwoWaves();
        (Coins, Game.Runtime.Preferences.GetInt(nameof(GameResourceTypes.Soft))).ShouldBe((0, 4));
        Leave();
        (Coins, Game.Runtime.Preferences.GetInt(nameof(GameResourceTypes.Soft))).ShouldBe((4, 4));
    }

    private int Measure(string number)
    {
        // The balance on entry is the base for both coin measurements, so earlier earnings don't
        // count.
        int coins = Coins;
        switch (number)
        {
            case "start tiles":
                Play(5);
                FlyingTiles.ShouldBe(0);
                return Tiles - World.Require<LevelsManager>().Config.GetTilesCountAtStart(Session.Id, LevelTypes.Main);
            case "coins of a win":
                Session.SetComplete(isWin: true);
                Game.StepUntil(() => World.Find<LevelResultScreenContemporary>()?.IsActive == true, seconds: 0.1f);
                Play(4);
                // Read before the reward is taken, then compared with the coins that really
                // arrive.
                string shown = TextsOn("Reward of coins")[0];
                Game.Tap("Take it");
                Play(4);
                shown.ShouldBe($"+{Coins - coins}");
                return Coins - coins;
            case "coins of two waves":
                StartTwoWaves();
                Play(9);
                return Coins - coins;
            // Any other label ends up here; index 2 is the third target of the production added
            // last.
            default:
                PlaceForest(isProduction: true);
                return World.Require<ProductionSimpleManager>().Productions[^1].ProgressionList[2];
        }
    }

    private void StartTwoWaves()
    {
        // The forest has to be on the start position before the waves, which both leave from
        // there, towards sides 0 and 1.
        PlaceForest(isProduction: false);
        for (int side = 0; side < 2; side++)
            World.Require<CoverWaveManager>().CreateWave(Board.StartGridPosition, side);
    }

    private void PlaceForest(bool isProduction)
    {
        ProductionFixture.Put(World, Board.StartGridPosition, CoverTypes.Forest, isProduction);
        Manager.ApplyGameHexManipulation();
    }
}
