/*
 * Drives the rewarded-advertisement buttons in a running first level whose settings put three
 * advertisement flags at 0. Show opens one offer by the route the game uses for it and returns the
 * name of the button, which the tests then inspect and tap. The ticket count lives in the static
 * GameModel, so tests write it there and read it back through Tickets. Time passes only through
 * Game.Play and Game.Step, so each check needs enough of it beforehand.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Game.Tests.Monetization;

/// <summary>The buttons that offer a reward for an advertisement, with the two places that can be switched off switched off.</summary>
public sealed class RewardedButtonTests() : FirstLevelFixture(
    """ "ads_rewarded_gametiles_enabled": 0, "ads_rewarded_levelendtiles_enabled": 0, "ads_level_complete_popup_x2": 0 """)
{
    /// <summary>
    /// Read from the model on each access, so it shows the count after the latest tap.
    /// </summary>
    private static int Tickets => GameModel.GetGameResourceParam(GameResourceTypes.SkipTicket, 0).Value;

    [Theory]
    [InlineData(nameof(LevelEndAdsPopup), false)]
    [InlineData(nameof(TilesAddPopup), false)]
    [InlineData(nameof(AddSoftPopup), true)]
    [InlineData(nameof(KeysForAdsPopup), true)]
    [InlineData(nameof(RegionUnlockForAdsPopup), true)]
    [InlineData(nameof(LevelCompletePopup), true)]
    [InlineData("Take the bag", true)]
    [InlineData("Take double", true)]
    public void A_button_is_locked_while_its_place_is_off_and_shows_the_ticket_that_it_spends(string offer, bool isOn)
    {
        // Besides each popup's own name, two captions serve as offers; for those the caption is
        // also the button's name.
        string name = Show(offer);
        Game.Play(2 * Moment);
        Game.Find(name).Require<Button>().IsInteractable.ShouldBe(isOn);
        IsSeen(isOn ? "With an advertisement" : "Not available").ShouldBeTrue();
        // Kept from before any ticket is owned, so the later comparison proves that the button
        // changes its look along with its words.
        Color face = Game.Find(name).Require<Image>().Color;

        // The state makes the tickets usable and the parameter is their number; both are needed
        // before the button offers one.
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 2);
        // A single step must be enough, because the offer is already open when the tickets arrive.
        Game.Step();
        (IsSeen("With a ticket"), IsSeen("With an advertisement")).ShouldBe((true, false));
        Game.Find(name).Require<Image>().Color.ShouldNotBe(face);
        // This also holds where isOn is false: a ticket opens a locked place, and 2 - 1 leaves 1.
        Game.Tap(name);
        Tickets.ShouldBe(1);
    }

    [Fact]
    public void No_ticket_is_spent_under_the_word_watch()
    {
        int watched = 0;
        World.Require<MonetizationManager>().RewardedShown.Subscribe(_ => watched++);
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 2); // Their counter is still hidden.
        string name = Show(nameof(AddSoftPopup));
        Game.Play(Moment);
        TextOn("With an advertisement").ShouldBe("Watch");
        Game.Tap(name);
        // Long enough for the advertisement to end and RewardedShown to fire; the two tickets must
        // be untouched.
        Game.Play(4);
        (Tickets, watched).ShouldBe((2, 1));
    }

    [Fact]
    public void Tickets_can_be_spent_once_the_player_has_been_on_the_map_after_a_win()
    {
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 1);
        GameModel.SetIntParam(GameKeys.Progress, 1);
        Manager.ExitToMainMenu("");
        Game.Play(4);
        World.Require<MonetizationManager>().HasSkipTicket.ShouldBeTrue();
    }

    /// <summary>Returns the name of the offer's button.</summary>
    private string Show(string offer)
    {
        switch (offer)
        {
            case nameof(LevelEndAdsPopup):
                // With no tiles left, the check on the next line finds that play can't go on and
                // opens the popup by itself.
                Session.SetResource(SessionResourceTypes.Tiles, 0);
                Manager.CheckIsItEnoughResourcesToPlay();
                break;
            case nameof(TilesAddPopup):
                Popups.OpenWithDataAndResult<TilesAddPopup, TilesAddPopupArgs, bool>(new TilesAddPopupArgs(20));
                break;
            case nameof(AddSoftPopup):
                Popups.Open<AddSoftPopup>();
                break;
            case nameof(KeysForAdsPopup):
                Popups.OpenWithDataAndResult<KeysForAdsPopup, int, bool>(10);
                break;
            case nameof(RegionUnlockForAdsPopup):
                Popups.OpenWithResult<RegionUnlockForAdsPopup, bool>();
                break;
            case nameof(LevelCompletePopup):
                Popups.OpenWithDataAndResult<LevelCompletePopup, LevelCompletePopupArgs, bool>(new LevelCompletePopupArgs { IsAds = true });
                break;
            case "Take the bag":
                // The bag must hold a charge before the popup opens, or there would be nothing to
                // take.
                GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 1);
                Popups.Open<NotEnoughSoftPopup>();
                return offer;
            // Reached by "Take double", and by a mistyped offer too: the level is marked complete
            // before the results are shown.
            default:
                Session.IsComplete.Value = true;
                Manager.SetGameState(GameStates.LevelResults);
                return offer;
        }

        return "Watch";
    }
}
