/*
 * Drives sample popups through the running game and checks their dimming, the order of their
 * events, their results and the blocking of touches. Each test opens a popup through the manager
 * that the base fixture prepared, moves the game on by frames or by Moment, and then reads the
 * popup's diary, the collected answers or the names on the screen. Ask starts a flow that adds to
 * Answers when the popup's result arrives, so Answers tells both what was returned and how often.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

public sealed class PopupTests : SamplePopupsFixture
{
    [Fact]
    public void A_popup_is_on_the_screen_in_the_next_frame_and_all_else_is_dimmed()
    {
        IContext opening = Popups.Open<NotePopup, string>("Hello")!;
        var note = (NotePopup)opening.GetView();
        // Looks in the middle of the opening: after two frames the popup must already have a
        // visible size, while its full scale is checked after Moment.
        Game.Step(2);
        note.Object.IsActive.ShouldBeTrue();
        note.Object.LocalScale.X.ShouldBeGreaterThan(0.1f);
        Popups.OpenedPopupsCount.Value.ShouldBe(1);
        Popups.PopupBlocker.Faded.ShouldBeTrue();

        Game.Play(Moment);
        note.Object.LocalScale.X.ShouldBe(1);
        // The topmost comes last, so the veil must lie under the popup and not over it.
        OnScreen.ShouldBe(["Veil", nameof(NotePopup)]);
        Game.Tap("Close");
        Game.Play(Moment);
        note.Object.IsActive.ShouldBeFalse();
        note.Diary.ShouldBe(["create", "data", "open start", "open complete", "close start", "close complete"]);
        Popups.OpenedPopupsCount.Value.ShouldBe(0);
        Popups.PopupBlocker.Faded.ShouldBeFalse();
    }

    [Fact]
    public void Flows_hear_of_each_moment_in_its_order()
    {
        IContext opening = Popups.Open<NotePopup, string>("Hello")!;
        var note = (NotePopup)opening.GetView();
        // The listeners are added in the reverse order of the moments, so the order in the diary
        // can't come from the order of listening.
        Listen(opening.WaitForCloseComplete(), "heard close complete");
        Listen(opening.WaitForCloseStart(), "heard close start");
        Listen(opening.WaitForOpenComplete(), "heard open complete");
        Listen(opening.WaitForOpenStart(), "heard open start");
        Game.Play(Moment);
        // Asked for when the popup is already open. A wait for a moment that has passed must
        // complete, or a flow that comes late would hang.
        Task late = opening.WaitForOpenComplete();
        Popups.CloseLast().ShouldBe(opening);
        Game.Play(Moment);

        // Flows hear of a start before the popup's own hook runs, and of a completion after it.
        note.Diary.ShouldBe(
        [
            "create", "data", "heard open start", "open start", "open complete", "heard open complete",
            "heard close start", "close start", "close complete", "heard close complete",
        ]);
        late.IsCompleted.ShouldBeTrue();
        opening.WaitForCloseStart().IsCompleted.ShouldBeTrue();

        // Not awaited by the test, so four listeners can wait at once. They write into the popup's
        // own diary, which puts both kinds of entries in one order.
        async void Listen(Task moment, string what)
        {
            await moment;
            note.Diary.Add(what);
        }
    }

    [Fact]
    public void The_back_key_closes_no_popup_that_the_loading_screen_covers()
    {
        _ = LoadingManager.Instance.ShowLoadingScreen(true, null, CancellationToken.None);
        Game.Play(2);
        Ask("Sure?");
        Game.Play(Moment);
        PressEscape();
        Game.Play(Moment);
        Answers.ShouldBeEmpty();

        // The question is still open at this point, so the same key press now reaches it and gives
        // false.
        _ = LoadingManager.Instance.ShowLoadingScreen(false, null, CancellationToken.None);
        Game.Play(2);
        PressEscape();
        Game.Play(Moment);
        Answers.ShouldBe([false]);
    }

    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    [InlineData("Close", false)]
    [InlineData("Escape", false)]
    [InlineData("beside the popup", false)]
    [InlineData("closed by the game", false)]
    public void Only_the_button_that_says_yes_means_it(string way, bool answer)
    {
        Ask("Sure?");
        Game.Play(Moment);
        // The first round is answered with true, so that a leftover result would show up in the
        // cases that expect false.
        Game.Tap("Yes");
        Game.Play(Moment);

        // The previous result must not be returned again.
        Ask("Really?");
        Game.Play(Moment);
        switch (way)
        {
            case "Escape":
                PressEscape();
                break;
            case "beside the popup":
                // A tap beside the popup is tried with this setting switched on; the other ways
                // leave it as it was.
                Popups.Config.IsPopupBlockerOn = true;
                Game.Tap(new Vector2(20));
                break;
            case "closed by the game":
                Popups.CloseView<QuestionPopup>();
                break;
            default:
                Game.Tap(way);
                break;
        }

        Game.Play(Moment);
        // Exactly two entries: one for each question, with the second decided by its own way of
        // closing.
        Answers.ShouldBe([true, answer]);
    }

    [Fact]
    public void The_veil_takes_all_touches_but_those_in_its_hole()
    {
        int taps = 0;
        // The button has a canvas of its own outside the popups, so the veil alone decides whether
        // a tap gets through to it.
        UICanvas below = UICanvas.Template("Below").Create();
        below.SetUp(World.Require<UIManager>().Camera);
        Button button = ((UiNode)below.Object).AddButton("Below", () => taps++);
        button.Node.At(Align.BottomLeft, new Vector2(200, 80));
        Popups.Open<NotePopup, string>("Hello");
        Game.Play(Moment);
        Game.Tap(button.Node);
        taps.ShouldBe(0);

        Popups.SetRectForUnmask(button.Node);
        Game.Tap(button.Node);
        taps.ShouldBe(1);
        // Outside the hole the tap is still caught, and it doesn't close the popup either.
        Game.Tap(new Vector2(400, 20));
        OnScreen.ShouldBe(["Veil", nameof(NotePopup)]);

        // The hole goes with the popup it was made for: under the next one the same tap is blocked
        // again and the count stays at 1.
        Popups.CloseLast();
        Popups.Open<MapPopup, string>("Hello again");
        Game.Play(2 * Moment);
        Game.Tap(button.Node);
        taps.ShouldBe(1);
    }

    [Fact]
    public void An_answer_after_the_popup_was_left_comes_too_late()
    {
        Ask("Sure?");
        Game.Play(Moment);
        var popup = (QuestionPopup)Popups.GetTopContext()!.GetView();
        Game.Tap("No");
        popup.CloseWithResult(true);
        // The new question is asked before the old popup has had time to close. The second late
        // call must not answer it, which is why it can still be answered with Yes below.
        Ask("Really?");
        popup.CloseWithResult(true);
        Game.Play(2 * Moment);
        Answers.ShouldBe([false]);

        Game.Tap("Yes");
        Game.Play(Moment);
        Answers.ShouldBe([false, true]);
    }

    [Fact]
    public void However_fast_somebody_clicks_a_popup_answers_once()
    {
        Ask("Sure?");
        Game.Play(Moment);
        // The points are taken while the popup is open, because the loop goes on clicking there
        // after it has gone.
        Vector2[] buttons = [.. new[] { "Yes", "No", "Close" }.Select(name => TestGame.PointOn(Game.FindNode(name)))];
        for (int frame = 0; frame < 60; frame++)
        {
            foreach (Vector2 button in buttons)
            {
                Game.Press(button);
                Game.Release(button);
                PressEscape();
            }

            Game.Step();
        }

        // Yes is the first to be pressed in the first frame, so it wins over the other buttons and
        // the Escape key that follow.
        Answers.ShouldBe([true]);
        OnScreen.ShouldBe(["Veil"]);
    }
}
