/*
 * Lets a HastyHand loose on a game that starts with stored progress and money, first on three menu
 * tabs, then twice in a campaign level and a new endless land. The rules on payments and lands are
 * checked inside hand.Act; the test itself checks that the map can be reached between the stages
 * and that a land still owned at the end opens again.
 */
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.WholeGame;

public sealed class HastyHandTests
{
    /// <summary>
    /// A run makes 3 × 40 acts in the menu and 4 × 120 in levels, 600 together.
    /// </summary>
    private const int ActsInMenu = 40, ActsInLevel = 120;

    /// <param name="tickets">Without any, more tiles and gifts cost an advertisement, which the hand closes sooner or later.</param>
    [Theory]
    [InlineData(UISetTypes.Contemporary, 40, 3, 1)]
    [InlineData(UISetTypes.Contemporary, 40, 0, 28)]
    [InlineData(UISetTypes.Contemporary, 60, 0, 16)]
    [InlineData(UISetTypes.Classic, 30, 0, 11)]
    public void Who_taps_without_waiting_pays_and_gives_up_nothing_unawares(UISetTypes skin, int progress, int tickets, uint seed)
    {
        using var game = new TestGame();
        game.StartFirstLevel(StartConditions.InSkin(skin, """ "game_feature_tutorial_enabled": 0 """) with
        {
            AsShipped = true,
            Stored = store => Seed(store, progress, tickets),
        });
        var player = new CampaignPlayer(game);
        player.CountAsPaid(progress);
        var hand = new HastyHand(game, seed);
        foreach (MainMenuStates tab in new[] { MainMenuStates.Talents, MainMenuStates.Shop, MainMenuStates.Gallery })
        {
            // The hand may have stopped in a popup or a level, so each tab starts from the map.
            player.TryReturnToMap().ShouldBeTrue(player.Whereabouts);
            player.TryTap($"{tab} tab");
            Act(ActsInMenu);
        }

        for (int times = 0; times < 2; times++)
        {
            player.TryReturnToMap().ShouldBeTrue(player.Whereabouts);
            player.EnterDueLevel();
            Act(ActsInLevel);
            player.TryReturnToMap().ShouldBeTrue(player.Whereabouts);
            player.Manager.StartNewEndless(
                DifficultyTypes.Normal, player.World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 1)!.Data.GenRule, BiomeTypes.Standard);
            game.StepUntilInRealTime(() => player.State == GameStates.Game);
            Act(ActsInLevel);
        }

        player.TryReturnToMap().ShouldBeTrue(player.Whereabouts);
        // The hand may have given up its lands with Yes or Decline, which leaves nothing to open.
        // Otherwise the session must carry the GUID of an owned land, whichever was tapped.
        if (hand.Lands.Count > 0)
        {
            player.TryTap("Endless tab");
            game.Play(1);
            player.TryTap("Land").ShouldBeTrue(player.Whereabouts);
            game.StepUntilInRealTime(() => player.State == GameStates.Game);
            hand.Lands.ShouldContain(player.Manager.Session.Value!.Guid);
        }

        void Act(int times)
        {
            for (int act = 0; act < times; act++)
                hand.Act();
        }
    }

    private static void Seed(Preferences store, int progress, int tickets)
    {
        store.SetInt(GameKeys.Progress, progress);
        // Money is stored under the enum member's name, so renaming a member changes the key.
        store.SetInt(nameof(GameResourceTypes.Soft), 2000);
        store.SetInt(nameof(GameResourceTypes.HardCurrency), 500);
        store.SetInt(nameof(GameResourceTypes.SkipTicket), tickets);
    }
}
