/*
 * Tests the popups that offer tiles or coins for gems or an advertisement. OfferTiles and Await
 * open an offer and collect its answer in _answers once the popup gives one: true for a deal,
 * false for a refusal, and an empty list as long as the offer is open. The tests then press
 * buttons, let the advertisement run or break it off, and compare the answers and the balance.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.ViewManager;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class OfferTests : FirstLevelFixture
{
    /// <summary>
    /// Seconds to play until an advertisement has run to its end.
    /// </summary>
    private const float Advertisement = 3.5f;

    private readonly List<bool> _answers = [];

    [Fact]
    public void Tiles_are_paid_for_once_however_fast_somebody_taps()
    {
        // 120 gems less one price of 50 leave 70; a second payment would leave 20.
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 120);
        OfferTiles();
        Hammer("Buy");
        _answers.ShouldBe([true]);
        GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value.ShouldBe(70);
    }

    [Fact]
    public void Whoever_has_too_few_gems_is_shown_the_way_to_the_shop()
    {
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 40);
        OfferTiles();
        Label price = Game.Find("Buy").GetInChildren<Label>()!;
        price.Color.ToHex().ShouldNotBe("FFFFFF");
        Game.Tap("Buy");
        Game.Play(Moment);
        IsSeen("To the shop").ShouldBeTrue();
        // A tap in the corner, outside the popup's buttons, sends the way to the shop away. The
        // offer beneath stays open, as the empty answers show.
        Game.Tap(Vector2.One);
        Game.Play(Moment);
        IsSeen("To the shop").ShouldBeFalse();
        // Exactly the price is enough. The same label must turn white without being reopened or a
        // step being taken.
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 50);
        price.Color.ToHex().ShouldBe("FFFFFF");
        _answers.ShouldBeEmpty();
    }

    [Fact]
    public void The_way_out_comes_a_while_after_the_offer()
    {
        // Three revives less one used make the two that the label promises.
        OfferTiles(revives: 3, used: 1);
        World.Require<LevelEndAdsPopup>().Object.GetAllInChildren<Label>().ShouldContain(label => label.Text == "2 more times in this level");
        // The way out is still missing after 2.5 seconds and there after 3.1, both counted on top
        // of the Moment that Await has played.
        Game.Play(2.5f);
        IsSeen("Decline").ShouldBeFalse();
        Game.Play(0.6f);
        Hammer("Decline", frames: 40);
        _answers.ShouldBe([false]);
    }

    [Fact]
    public void After_an_advertisement_without_reward_the_way_out_comes_as_late_as_at_first()
    {
        OfferTiles();
        Game.Play(3);
        IsSeen("Decline").ShouldBeTrue();
        Game.Tap("Watch");
        Game.Play(1);
        // Closing the advertisement early earns nothing and must not answer the offer either, so
        // the list stays empty.
        Hammer("Close", frames: 100);
        _answers.ShouldBeEmpty();
        Game.Play(1);
        IsSeen("Decline").ShouldBeFalse();
        Game.StepUntil(() => IsSeen("Decline"));
        Vector2 wayOut = TestGame.PointOn(Game.FindNode("Decline"));
        // Pressed in the very frame in which the button appears. Such a press must not count,
        // because the finger may still be tapping at the advertisement's close button; a tap a
        // Moment later does.
        Game.Press(wayOut);
        Game.Release(wayOut);
        Game.Play(Moment);
        _answers.ShouldBeEmpty("it lies where the advertisement was closed");
        Game.Tap(wayOut);
        Game.Play(Moment);
        _answers.ShouldBe([false]);
    }

    [Fact]
    public void An_advertisement_is_answered_once_and_nothing_else_can_be_pressed_meanwhile()
    {
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 120);
        OfferTiles();
        Game.Tap("Watch");
        // Escape would otherwise refuse the offer while its advertisement is running.
        PressEscape();
        World.Require<LevelEndAdsPopup>().Object.GetAllInChildren<Button>().ShouldAllBe(button => !button.IsInteractable);
        Game.Play(Advertisement + Moment);
        _answers.ShouldBe([true]);
        GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value.ShouldBe(120);
    }

    [Fact]
    public void An_answer_for_an_offer_that_is_gone_does_not_end_the_next_one()
    {
        Await(Popups.OpenWithDataAndResult<TilesAddPopup, TilesAddPopupArgs, bool>(new TilesAddPopupArgs(20))!);
        Game.Tap("Watch");
        // Closing answers the first offer with false, while its advertisement runs on and ends
        // during the second offer. That late result must neither close the second popup nor add an
        // answer.
        Popups.CloseView<TilesAddPopup>();
        Game.Play(Moment);
        Await(Popups.OpenWithDataAndResult<TilesAddPopup, TilesAddPopupArgs, bool>(new TilesAddPopupArgs(20))!);
        Game.Play(Advertisement);
        _answers.ShouldBe([false]);
        Open.ShouldBe([nameof(TilesAddPopup)]);
    }

    [Fact]
    public void Coins_for_an_advertisement_are_paid_by_the_popup_itself()
    {
        // Opened without waiting for a result, so no caller could pay the coins.
        Popups.Open<AddSoftPopup>();
        Game.Play(Moment);
        Game.Tap("Watch");
        Game.Play(Advertisement + 3);
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(300);
        Open.ShouldBeEmpty();
    }

    private void OfferTiles(int revives = 1, int used = 0) =>
        Await(Popups.OpenWithDataAndResult<LevelEndAdsPopup, LevelEndAdsPopupArgs, bool>(new LevelEndAdsPopupArgs
        {
            RewardTilesCount = 20,
            ShowRewardedButton = true,
            ShowBuyButton = true,
            BuyCost = 50,
            LevelsAdsReviveCount = revives,
            ContinuesCount = used,
        })!);

    /// <summary>
    /// Runs up to the await before it returns, so the popup has had its Moment when the caller goes
    /// on. The answer is added later, while the test plays on.
    /// </summary>
    private async void Await(IContext<bool> offer)
    {
        Task<bool> answer = offer.WaitForResult();
        Game.Play(Moment);
        _answers.Add(await answer);
    }
}
