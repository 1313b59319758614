/*
 * Checks which buttons and counters the status bar shows in each game state and how it makes way
 * for popups. The constructor puts the game into play, and Shown sums up the visible buttons as
 * one string for the tests to compare. The two popups at the end override what they keep of the
 * bar, so that its buttons and its currency counters can be tested apart.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Tests.Ui.Framework;

public sealed class StatusBarTests : SamplePopupsFixture
{
    private readonly GameManager _game;

    public StatusBarTests()
    {
        _game = World.Require<GameManager>();
        _game.SetGameState(GameStates.Game);
        Game.Step();
    }

    /// <summary>
    /// Empty when neither button is seen. If both were, it would read "pausesettings" and fail the
    /// comparisons below.
    /// </summary>
    private string Shown => $"{(IsSeen<PauseButton>() ? "pause" : "")}{(IsSeen<SettingsButton>() ? "settings" : "")}";

    [Fact]
    public void It_has_the_button_of_the_state_and_makes_room_for_popups()
    {
        Shown.ShouldBe("pause");
        Game.Tap("pause");
        Game.Play(Moment);
        Popups.GetTopContext()!.GetView().ShouldBeOfType<PausePopup>();
        Shown.ShouldBe("");
        PressEscape();
        Game.Play(Moment);
        Shown.ShouldBe("pause");

        _game.SetGameState(GameStates.MainMenu);
        Game.Step();
        Shown.ShouldBe("settings");
        Game.Tap("gear");
        Game.Play(Moment);
        Popups.GetTopContext()!.GetView().ShouldBeOfType<SettingsPopupClassic>();
        PressEscape();
        Game.Play(Moment);
        // This state has neither button, even with no popup open.
        _game.SetGameState(GameStates.LevelStart);
        Game.Step();
        Shown.ShouldBe("");
    }

    [Fact]
    public void A_popup_can_keep_it_but_for_its_buttons()
    {
        Popups.RegisterPopup(new UITemplate<ShopStandIn>());
        Popups.Open<ShopStandIn>();
        Game.Play(Moment);
        Shown.ShouldBe("");
        // The button itself is hidden and must be looked for among the inactive. Its active parent
        // shows that the bar stayed and only the button went.
        World.Require<PauseButton>(includeInactive: true).Object.Parent!.IsActive.ShouldBeTrue();
    }

    [Fact]
    public void Counters_fade_for_a_popup_that_takes_another_currency_and_come_back_as_its_veil_goes()
    {
        GameModel.SetGameResourceState(GameResourceTypes.HardCurrency, true);
        _game.SetGameState(GameStates.MainMenu);
        Game.Play(Moment);
        UiNode coins = Game.FindNode(nameof(GameResourceTypes.Soft)), gems = Game.FindNode(nameof(GameResourceTypes.HardCurrency));
        // Carried from frame to frame and over both calls of Watch, so each opacity is compared
        // with the one before it.
        float last = 1;
        Opacity(gems).ShouldBe(last);
        Popups.RegisterPopup(new UITemplate<TalentsStandIn>());
        Popups.Open<TalentsStandIn>();
        Watch();
        last.ShouldBe(0);
        Popups.CloseLast();
        Watch();
        last.ShouldBe(1);

        void Watch()
        {
            for (int frame = 0; frame < 60; frame++)
            {
                Game.Step();
                float now = Opacity(gems);
                // A step of at most 0.2 a frame means that the counter fades and does not jump.
                now.ShouldBe(last, 0.2);
                // On its way back the counter may not run ahead of the veil: while the veil's
                // strength is 0.7, the opacity may be at most 1 - 0.7 + 0.1 = 0.4.
                if (now > last)
                    now.ShouldBeLessThanOrEqualTo(1 - Popups.PopupBlocker.Strength + 0.1f);
                last = now;
                // The popup pays with the soft currency, so that counter stays fully visible
                // throughout.
                Opacity(coins).ShouldBe(1);
            }
        }

        // An inactive counter counts as 0, and an active one without a group as fully visible.
        static float Opacity(UiNode counter) => counter.IsActive ? counter.Get<Group>()?.Alpha ?? 1 : 0;
    }

    [Fact]
    public void A_tutorial_can_lock_its_buttons()
    {
        // Despite the method's name, the pause button stays in sight here; a tap on it just opens
        // nothing.
        World.Require<UIManager>().SetSettingsButtonIsVisible(false);
        Game.Tap("pause");
        Game.Play(Moment);
        Popups.GetTopContext().ShouldBeNull();
        Shown.ShouldBe("pause");
    }

    /// <summary>
    /// Passes over inactive objects, which is what makes a hidden button count as not seen.
    /// </summary>
    private bool IsSeen<T>() where T : Component => World.Find<T>() != null;

    private sealed class ShopStandIn : Popup
    {
        protected override bool KeepsStatusBar => true;

        protected override void Build(UiNode root) => AddCard(root, "Shop");
    }

    private sealed class TalentsStandIn : Popup
    {
        protected override bool KeepsStatusBar => true;

        protected override GameResourceTypes? PaysWith => GameResourceTypes.Soft;

        protected override void Build(UiNode root) => AddCard(root, "Talents");
    }
}
