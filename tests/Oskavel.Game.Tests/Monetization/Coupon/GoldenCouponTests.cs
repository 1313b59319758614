/*
 * Plays the golden coupon through a running game: when it starts, how it is shown, what it does to
 * a purchase, and how it ends, rests and comes back. Apart from the restart test, which runs two
 * KillableGame instances on one folder, the tests call the fixture's Start, move time with Play or
 * Pass, and read the state through Controller. Coupon and Listing build the remote list as text,
 * and Buy turns a purchase into a count of gems.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Monetization.SpecialOffers;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Monetization.Coupon;

public sealed class GoldenCouponTests : SpecialOffersFixture
{
    private const int CouponProgress = 55;

    private GoldenCouponController Controller => Shop.GoldenCouponController.Value!;

    private bool IsActive => Controller.HasActiveCoupon.Value;

    private bool IsPopupOpen => World.Find<GoldenCouponPopup>() != null;

    [Theory]
    [InlineData(CouponProgress - 1)]
    [InlineData(CouponProgress + 1)]
    public void The_shipped_coupon_keeps_to_its_level(int progress)
    {
        Start(progress, ShopOn);
        Controller.HasCoupon().ShouldBeFalse();
        World.Find<GoldenCouponScreenButton>().ShouldBeNull();
    }

    [Fact]
    public void It_waits_for_the_main_menu_and_opens_its_popup_at_the_first_return_only()
    {
        Start(CouponProgress - 1, ShopOn);
        GameManager manager = World.Require<GameManager>();
        // Both returns must find the coupon active, but just the first may open the popup. It is
        // closed at the end of the first pass so that the second check means something.
        foreach (bool isFirstReturn in new[] { true, false })
        {
            StartLevel();
            GameModel.SetIntParam(GameKeys.Progress, CouponProgress);
            manager.ExitToMainMenu("");
            Game.StepUntil(() => manager.GameState.Value == GameStates.MainMenu, seconds: 0.1f);
            Play(2);
            (IsActive, IsPopupOpen).ShouldBe((true, isFirstReturn));
            if (isFirstReturn)
                Tap("Close");
        }
    }

    [Fact]
    public void It_is_announced_once_shows_in_the_shop_and_multiplies_one_purchase()
    {
        Start(CouponProgress, ShopOn);
        TextsOn(nameof(GoldenCouponPopup)).ShouldContain("Ends in 1h 59m");
        Game.Tap("To the shop");
        Play(1.5f);
        IsPopupOpen.ShouldBeFalse();
        Menu.State.Value.ShouldBe(MainMenuStates.Shop);
        TextsOn(nameof(GoldenCouponShopHeader)).ShouldContain("<size=48>x</size>1<size=48>.</size>5");
        Shown<GoldenCouponMultiplierFlag>().Count().ShouldBeGreaterThanOrEqualTo(6);
        Shown<GoldenCouponPrice>().Select(price => price.RequireInChildren<Label>().Text).ShouldContain("120");

        // Gems1 alone brings 80 gems, and 80 x 1.5 is 120. The second purchase is back at 80
        // because the first one used the coupon up.
        Buy("Gems1").ShouldBe(120);
        Shown<GoldenCouponView>().ShouldBeEmpty();
        Buy("Gems1").ShouldBe(80);

        foreach (TimeSpan jump in new[] { TimeSpan.FromSeconds(-14), TimeSpan.FromDays(400) })
        {
            Pass(jump);
            IsActive.ShouldBeFalse();
        }
    }

    /// <summary>
    /// The coupon has multiplier 2 and lists Gems1 alone. 192 is 80 x 2 x 1.2, so the web factor
    /// enters once. 540 is 450 x 1.2: Gems2 gets nothing from the coupon, yet buying it still ends
    /// the coupon. With ApplyToSoft instead of ApplyToHard, Gems1 brings its plain 80.
    /// </summary>
    [Theory]
    [InlineData("Gems1", "\"ApplyToHard\": true", PayOption.QuenPay, 192)]
    [InlineData("Gems1", "\"ApplyToSoft\": true", PayOption.QuenPay, 80)]
    [InlineData("Gems2", "\"ApplyToHard\": true", PayOption.QuenPay, 540)]
    [InlineData("Gems2", "\"ApplyToHard\": true", PayOption.Standard, 450)]
    public void The_web_bonus_counts_once_and_any_purchase_ends_the_coupon(string product, string applies, PayOption option, int gems)
    {
        Start(3, Listing(Coupon("A", applies)));
        Tap("Close");
        Buy(product, option).ShouldBe(gems);
        IsActive.ShouldBeFalse();
    }

    [Fact]
    public void Its_time_runs_on_across_a_restart()
    {
        DirectoryInfo left;
        DateTime start;
        using (var first = new KillableGame(store => store.SetInt(GameKeys.Progress, CouponProgress), settings: ShopOn))
        {
            first.Game.Step(20, 0.05f);
            start = first.World.Require<ShopManager>().GoldenCouponController.Value!.StartedGoldenCoupon.Value!.ActivationTime;
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        second.Game.Step(20, 0.05f);
        second.World.Require<ShopManager>().GoldenCouponController.Value!.StartedGoldenCoupon.Value!.ActivationTime.ShouldBe(start);
        // 90.5 minutes into a two-hour coupon leave 29m 30s, and the step that follows takes the
        // label to 29m 29s. A time restarted by the second game would show more.
        second.Game.Runtime.Clock.SetUtcNow(start.AddMinutes(90.5));
        second.Game.Step();
        second.World.Require<GoldenCouponPopup>().Object.GetAllInChildren<Label>().ShouldContain(label => label.Text == "Ends in 29m 29s");
    }

    [Fact]
    public void It_pauses_for_a_clock_set_back_closes_its_popup_when_it_ends_and_comes_again_after_its_rest()
    {
        // A and B are both enabled, and the later one starts. C is passed over, because the
        // Enabled key added at its end overrides the one that Coupon writes.
        Start(3, Listing(Coupon("A"), Coupon("B"), Coupon("C", "\"Enabled\": false")));
        Controller.StartedGoldenCoupon.Value!.Coupon.Id.ShouldBe("B");
        Tap("Close");
        Play(1);
        IsPopupOpen.ShouldBeFalse();

        Pass(TimeSpan.FromHours(-1));
        IsActive.ShouldBeFalse();
        Pass(TimeSpan.FromHours(1));
        Tap("Golden coupon");
        Play(0.5f);
        IsPopupOpen.ShouldBeTrue();

        // Two hours end the coupon, and its rest of one day counts from that end: 25 hours after
        // the start it still rests, and at 26 it is active again.
        Pass(TimeSpan.FromHours(2));
        IsPopupOpen.ShouldBeFalse();
        World.Find<GoldenCouponScreenButton>().ShouldBeNull();
        Pass(TimeSpan.FromHours(23));
        IsActive.ShouldBeFalse();
        Pass(TimeSpan.FromHours(1));
        IsActive.ShouldBeTrue();
    }

    [Fact]
    public void It_leaves_with_the_shop_and_returns_with_it()
    {
        Start(3, Listing(Coupon("A")));
        DateTime end = Controller.StartedGoldenCoupon.Value!.ActivationStopTime;
        Shop.SetEnable(false, devLockState: false);
        Play(1);
        World.Require<PopupManager>().IsBusy.ShouldBeFalse();
        Shown<GoldenCouponView>().ShouldBeEmpty();

        Shop.SetEnable(true, devLockState: false);
        Play(1);
        Controller.StartedGoldenCoupon.Value!.ActivationStopTime.ShouldBe(end);
        World.Find<GoldenCouponScreenButton>().ShouldNotBeNull();
    }

    /// <summary>
    /// An empty list is readable and leaves no coupon, while broken text falls back to the authored
    /// one. 99999999999d is more than a TimeSpan holds, so it counts as unreadable. 9999999d fits a
    /// TimeSpan but reaches past the last DateTime when added to a present date, and the coupon
    /// must start all the same.
    /// </summary>
    [Theory]
    [InlineData("[]", false, false)]
    [InlineData("[{", true, true)]
    [InlineData("""[{ "Id": "A", "Enabled": true, "Duration": "99999999999d" }]""", true, true)]
    [InlineData("""[{ "Id": "A", "Enabled": true, "Duration": "9999999d", "RepeatDelay": "9999999d", "Multiplier": 2 }]""", true, false)]
    public void A_remote_list_replaces_the_authored_one_unless_it_is_unreadable(string list, bool starts, bool isUnreadable)
    {
        Start(CouponProgress, $""" {ShopOn} "shop_golden_coupon_config": {Json.Write(list)} """);
        IsActive.ShouldBe(starts);
        if (isUnreadable)
            Game.ExpectErrors("shop_golden_coupon_config");
    }

    /// <summary>
    /// The second value is the largest long: it is a number, but lies beyond the ticks that a
    /// DateTime allows. Progress 3 keeps the authored coupon from starting afresh and hiding the
    /// result.
    /// </summary>
    [Theory]
    [InlineData("soon")]
    [InlineData("9223372036854775807")]
    public void A_stored_time_that_is_no_date_ends_the_coupon_and_leaves_the_shop_open(string stored)
    {
        Start(3, ShopOn, store =>
        {
            store.SetText(GameKeys.GoldenCoupon.CurrentCoupon, "GoldenCoupon");
            store.SetText(GameKeys.GoldenCoupon.ActivationTime, stored);
        });
        Game.ExpectErrors("Can't parse DateTime for key");
        Shop.IsInitialized.Value.ShouldBeTrue();
        Controller.HasCoupon().ShouldBeFalse();
    }

    /// <summary>
    /// Text passed as more replaces the default, so ApplyToHard is then absent unless it is given
    /// again.
    /// </summary>
    private static string Coupon(string id, string more = "\"ApplyToHard\": true") =>
        $$"""{ "Id": "{{id}}", "ProductIds": ["Gems1"], "Enabled": true, "Duration": "2h", "RepeatDelay": "1d", "Multiplier": 2, {{more}} }""";

    private static string Listing(params string[] coupons) =>
        $""" {ShopOn} "shop_golden_coupon_config": {Json.Write($"[{string.Join(',', coupons)}]")} """;

    private IEnumerable<SceneObject> Shown<TView>()
        where TView : GoldenCouponView => World.FindAll<TView>().Select(view => view.Object);

    /// <summary>Returns the gems that the purchase brought.</summary>
    private int Buy(string product, PayOption option = PayOption.Standard)
    {
        int before = Gems;
        Shop.InteractWithShopProduct(Shop.Config.GetShopProduct(product)!, 1, option, "shop");
        Game.Step(70, 0.1f);
        return Gems - before;
    }

    private void Pass(TimeSpan time)
    {
        // The clock jumps without the time between being played, and the half second afterwards
        // lets the game react to it.
        Clock clock = Game.Runtime.Clock;
        clock.SetUtcNow(clock.UtcNow + time);
        Play(0.5f);
    }
}
