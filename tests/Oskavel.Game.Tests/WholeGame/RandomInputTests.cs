/*
 * Feeds random input to the game in two skins and at several stages of progress, and fails at a
 * logged error or when there is no way back to the map. One game goes on through the whole run:
 * the screen shown at the start, four menu tabs, an opened chest and three levels. The local
 * function FidgetAndReturn does the work at each stop and ends on the map, from which the next
 * stop begins.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>Random input on each screen of the game as it ships, and on every popup to which it leads.</summary>
public sealed class RandomInputTests
{
    private const int ActsInMenu = 70, ActsInLevel = 130;
    private const string NoLessons = """ "game_feature_tutorial_enabled": 0 """;

    /// <param name="progress">The levels that are won. Their lessons are still due, unless lessons are off.</param>
    [Theory]
    [InlineData(UISetTypes.Contemporary, 0, "", 1)]
    [InlineData(UISetTypes.Contemporary, 24, "", 2)]
    [InlineData(UISetTypes.Contemporary, 54, NoLessons, 3)]
    [InlineData(UISetTypes.Classic, 2, "", 4)]
    [InlineData(UISetTypes.Classic, 25, VariantCampaignTests.EveryVariant, 5)]
    [InlineData(UISetTypes.Classic, 55, NoLessons, 6)]
    public void No_error_is_logged_and_the_map_can_always_be_reached(UISetTypes skin, int progress, string settings, uint seed)
    {
        using var game = new TestGame();
        game.StartFirstLevel(StartConditions.InSkin(skin, settings) with
        {
            AsShipped = true,
            Stored = store => Seed(store, progress),
        });
        var player = new CampaignPlayer(game);
        player.CountAsPaid(progress);
        var fidget = new Fidget(game, seed);

        FidgetAndReturn();
        foreach (MainMenuStates tab in new[] { MainMenuStates.Shop, MainMenuStates.Gallery, MainMenuStates.Talents, MainMenuStates.Endless })
        {
            // The result is ignored: where the tab can't be tapped, the input simply goes to
            // whatever is on the screen.
            player.TryTap($"{tab} tab");
            FidgetAndReturn();
        }

        // Not awaited, so that the random input arrives while the chest is still being opened.
        TaskUtils.AvoidUnobserved(player.World.Require<ChestManager>().OpenChest(ChestPlacement.RareX10));
        FidgetAndReturn();
        for (int level = 0; level < 3; level++)
        {
            player.EnterDueLevel();
            FidgetAndReturn(ActsInLevel);
        }

        void FidgetAndReturn(int acts = ActsInMenu)
        {
            for (int act = 0; act < acts; act++)
            {
                // The log is searched after each act, so a failure is reported with the way that
                // led to it and not with later acts.
                fidget.Act();
                if (game.Lines.Find(line => line.Level >= LogLevel.Error) is { Text: { } error })
                    Assert.Fail($"{error}\nIn {player.Whereabouts}\nAfter {fidget.Way}");
                game.Lines.Clear();
            }

            // The way back is looked for at a fixed size, whatever size the acts have left.
            game.Runtime.Screen.Set(1280, 720);
            player.TryReturnToMap().ShouldBeTrue($"No way to the map from {player.Whereabouts}\nAfter {fidget.Way}");
        }
    }

    /// <summary>With some money, so that a few purchases succeed and later ones fail.</summary>
    private static void Seed(Preferences store, int progress)
    {
        // Progress 24 gives 960 of the soft and 96 of the hard currency; progress 0 gives none of
        // either.
        store.SetInt(GameKeys.Progress, progress);
        store.SetInt(nameof(GameResourceTypes.Soft), progress * 40);
        store.SetInt(nameof(GameResourceTypes.HardCurrency), progress * 4);
    }
}
