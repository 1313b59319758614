/*
 * Drives the developer popups of a running test game through key presses and taps on their
 * buttons. A test asks the popup manager or the ads manager for a popup, keeps the returned task
 * or callback list, and then taps. It checks the answer as well as the nodes left under the
 * manager's object, so a popup that answers but stays on screen fails too.
 */
using Oskavel.Engine.Input;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.Monetization;

namespace Oskavel.Game.Tests.DevTools.Menu;

public sealed class DevPopupTests : DevMenuFixture
{
    private DevPopupManager Popups => World.Require<DevPopupManager>();

    [Fact]
    public async Task Each_message_box_answers_for_itself_and_is_gone_then()
    {
        Task<bool> below = Popups.ShowCommonPopup(withCancel: false, "Validation Complete", "0 problems found.");
        Task<bool> above = Popups.ShowCommonPopup(withCancel: true, "Sure?", "");
        // Escape must not answer the lower box: after it and the tap on Cancel, only the upper
        // task is complete.
        Game.Strike(Key.Escape);
        Game.Tap("Cancel");
        (above.IsCompleted, below.IsCompleted).ShouldBe((true, false));
        Popups.Object.GetAllInChildren<Button>().ShouldHaveSingleItem();
        Game.Tap("OK");

        Popups.Object.Children.ShouldBeEmpty();
        (await above, await below).ShouldBe((false, true));
    }

    [Fact]
    public async Task A_popup_that_cannot_be_shown_leaves_nothing_on_the_screen()
    {
        // The exception from OnPopupShow arrives as a faulted task and is not thrown at the
        // caller.
        Popups.ShowPopup(DevPopupBase.TemplateOf<BrokenPopup>(), new DevCommonPopupArgs(false, "", "")).IsFaulted.ShouldBeTrue();
        // With no templates to choose from, the common popup answers false, the same as a cancel.
        Popups.Config = new DevPopupManagerConfig { Popups = [] };
        Task<bool> withoutTemplate = Popups.ShowCommonPopup(true, "", "");

        Popups.Object.Children.ShouldBeEmpty();
        (await withoutTemplate).ShouldBeFalse();
    }

    [Fact]
    public void The_developer_decides_how_a_simulated_advertisement_ends()
    {
        var ads = World.Require<MonetizationManager>();
        ads.SetAdsMode(AdsModes.Dev);
        List<bool> answers = [];
        foreach (string button in (string[])["Cancel", "Success"])
        {
            ads.ShowDevAd("ad_rewarded_game_tiles", isRewarded: true, answers.Add);
            Game.Step();
            Game.Tap(button);
        }

        answers.ShouldBe([false, true]);

        Task interstitial = ads.ShowInterstitialAsync("between levels");
        Game.Step();
        Popups.Object.GetAllInChildren<Label>().ShouldContain(label => label.Text == "between levels");
        // The interstitial offers a single button, so there is no outcome to choose and the task
        // only has to complete.
        Game.Tap(Popups.Object.GetAllInChildren<Button>().ShouldHaveSingleItem().Node);
        interstitial.IsCompletedSuccessfully.ShouldBeTrue();
    }

    private sealed class BrokenPopup : DevPopupBase
    {
        protected override void Build(UiNode card)
        {
        }

        protected override void OnPopupShow(DevPopupArgs args) => throw new InvalidOperationException();
    }
}
