/*
 * Checks in which order popups show, cover each other and close. A popup asked for while another
 * opens waits for it, then takes the light while the lower one shrinks; overlays lie above the
 * rest, and enqueued popups come one at a time. OnScreen gives the names from bottom to top, with
 * "Veil" directly beneath the popup that is lit. The tests play several Moments between steps,
 * because each opening or closing has to run out before the next one shows.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;
using R3;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

public sealed class PopupOrderTests : SamplePopupsFixture
{
    [Fact]
    public void A_popup_asked_for_while_another_opens_waits_its_turn_and_takes_its_place()
    {
        var note = (NotePopup)Popups.Open<NotePopup, string>("First")!.GetView();
        var map = (MapPopup)Popups.Open<MapPopup, string>("Second")!.GetView();
        // A second request for a popup that is still waiting returns the same view and its data is
        // dropped: the text below is still "Second".
        Popups.Open<MapPopup, string>("Nobody reads this")!.GetView().ShouldBe(map);
        Game.Play(Moment);
        note.Object.IsActive.ShouldBeTrue();
        map.Object.IsActive.ShouldBeFalse();

        Game.Play(2 * Moment);
        OnScreen.ShouldBe([nameof(NotePopup), "Veil", nameof(MapPopup)]);
        map.Shown.ShouldBe("Second");
        // A covered popup stays active and is only scaled to 0, which is why it is still listed on
        // the screen.
        note.Object.LocalScale.X.ShouldBe(0);

        PressEscape();
        Game.Play(2 * Moment);
        OnScreen.ShouldBe(["Veil", nameof(NotePopup)]);
        note.Object.LocalScale.X.ShouldBe(1);
        // Being covered and uncovered calls no lifecycle step: there is neither a closing nor a
        // second opening.
        note.Diary.ShouldBe(["create", "data", "open start", "open complete"]);
    }

    [Fact]
    public void An_opening_is_announced_before_the_lower_popup_goes_and_is_seen_only_after_it()
    {
        var note = (NotePopup)Popups.Open<NotePopup, string>("Lower")!.GetView();
        Game.Play(Moment);
        // Keeps the scale that the lower popup had at the very moment of the announcement. A 1
        // shows that it had not begun to shrink.
        List<(string Opening, float LowerScale)> announced = [];
        using IDisposable listening = PopupManager.OnPopupOpenStarted
            .Subscribe(view => announced.Add((view.Object.Name, note.Object.LocalScale.X)));

        var map = (MapPopup)Popups.Open<MapPopup, string>("Upper")!.GetView();
        Game.Play(Moment / 2);
        announced.ShouldBe([(nameof(MapPopup), 1f)]);
        map.Object.IsActive.ShouldBeFalse();

        Game.Play(2 * Moment);
        (map.Object.IsActive, map.Object.LocalScale.X, note.Object.LocalScale.X).ShouldBe((true, 1f, 0f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_that_is_seen_darkens_or_lights_up_in_one_frame(bool isOverlay)
    {
        var note = (NotePopup)Popups.Open<NotePopup, string>("Lower")!.GetView();
        // Both start at 0, as no veil is there before the first popup opens.
        float last = 0, lastOverNote = 0;
        Watch(2 * Moment);
        IContext upper = Popups.Open<MapPopup, string>("Upper")!;
        if (isOverlay)
            upper.AsOverlay();
        Watch(3 * Moment);
        Popups.CloseLast();
        Watch(3 * Moment);
        Popups.CloseLast();
        Watch(Moment);
        // Comes only one Moment after the last closing, to catch a veil that jumps when it is
        // needed again.
        Popups.Open<MapPopup, string>("Soon after");
        Watch(2 * Moment);

        void Watch(float seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                Game.Step(seconds: 1 / 60f);
                float now = DarknessOver(null), overNote = DarknessOver(note.Object.GetInChildren<Label>());
                // The darkness may change by 0.1 at most within a frame of 1/60 second, so a full
                // veil has to take several frames to come or go.
                now.ShouldBe(last, 0.1);
                // Skipped while the note can't be seen, but its last value is still kept up to
                // date. When it comes back it is compared with the frame just before.
                if (note.Object is { IsActive: true, LocalScale.X: > 0 })
                    overNote.ShouldBe(lastOverNote, 0.1);
                (last, lastOverNote) = (now, overNote);
            }
        }
    }

    [Fact]
    public void Overlays_lie_over_all_and_Escape_closes_what_the_player_sees_lit()
    {
        Popups.Open<NotePopup, string>("First overlay")!.AsOverlay();
        Await(Popups.OpenWithDataAndResult<QuestionPopup, string, bool>("Second overlay")!.AsOverlay().WaitForResult());
        // Asked for last, yet it lies at the bottom, because the two overlays go above it.
        Popups.Open<MapPopup, string>("No overlay");
        Game.Play(3 * Moment);
        OnScreen.ShouldBe([nameof(MapPopup), nameof(NotePopup), "Veil", nameof(QuestionPopup)]);
        // The top context is the first overlay, although the question lies above it and is the one
        // that the next Escape closes.
        Popups.GetTopContext()!.GetView().ShouldBeOfType<NotePopup>();

        PressEscape();
        Game.Play(Moment);
        Answers.ShouldBe([false]);
        PressEscape();
        Game.Play(Moment);
        OnScreen.ShouldBe(["Veil", nameof(MapPopup)]);
        Popups.GetTopContext()!.GetView().ShouldBeOfType<MapPopup>();
    }

    [Fact]
    public void What_the_game_raises_by_itself_shows_one_after_the_other()
    {
        // Opened directly and not through the queue, so the first queued question comes up over it
        // without waiting for it to close.
        Popups.Open<NotePopup, string>("The player reads this");
        Await(Popups.EnqueueOpenWithDataAndResult<QuestionPopup, string, bool>("One?"));
        Await(Popups.EnqueueOpenWithDataAndResult<QuestionPopup, string, bool>("Two?"));
        Task third = Popups.EnqueueOpen<NotePopup, string>("Three");
        Game.Play(2 * Moment);
        OnScreen.ShouldBe([nameof(NotePopup), "Veil", nameof(QuestionPopup)]);
        Popups.IsProcessingQueue().ShouldBeTrue();

        Game.Tap("Yes");
        Game.Play(2 * Moment);
        Answers.ShouldBe([true]);
        Game.Tap("No");
        Game.Play(2 * Moment);
        Answers.ShouldBe([true, false]);

        // The note is still read, so the queued one waits for it.
        NotePopup note = World.Require<NotePopup>();
        note.Shown.ShouldBe("The player reads this");
        // The queue doesn't count as being processed while its next popup waits for the note that
        // the player still reads.
        Popups.IsProcessingQueue().ShouldBeFalse();
        PressEscape();
        Game.Play(2 * Moment);
        // The same object now carries the queued text, so that text could not be set before the
        // first one was closed.
        note.Shown.ShouldBe("Three");
        third.IsCompleted.ShouldBeFalse();
        PressEscape();
        Game.Play(Moment);
        third.IsCompletedSuccessfully.ShouldBeTrue();
    }

    [Fact]
    public void A_popup_that_is_closed_before_its_turn_never_shows()
    {
        Popups.Open<NotePopup, string>("First");
        Ask("Sure?");
        // The question still waits for the note to open. Closing it now has to answer false and
        // take it out of the line.
        Popups.CloseView<QuestionPopup>();
        Game.Play(2 * Moment);
        Answers.ShouldBe([false]);
        OnScreen.ShouldBe(["Veil", nameof(NotePopup)]);

        // Asking again must work: the closing before its turn holds for that one request.
        Ask("Really?");
        Game.Play(2 * Moment);
        OnScreen.ShouldBe([nameof(NotePopup), "Veil", nameof(QuestionPopup)]);
    }

    [Fact]
    public void Whoever_waits_for_a_buried_popup_goes_on_when_it_goes()
    {
        Ask("Sure?");
        Popups.Open<NotePopup, string>("Over it");
        Game.Play(3 * Moment);
        // Closes the lower popup while the note covers it. The note must stay lit, and whoever
        // waits for the question gets false.
        Popups.CloseView<QuestionPopup>();
        Game.Play(2 * Moment);
        Answers.ShouldBe([false]);
        OnScreen.ShouldBe(["Veil", nameof(NotePopup)]);

        Popups.Open<MapPopup, string>("And over that");
        Ask("Really?");
        Game.Play(4 * Moment);
        Task all = Popups.CloseAllViews();
        Game.Play(2 * Moment);
        all.IsCompletedSuccessfully.ShouldBeTrue();
        Answers.ShouldBe([false, false]);
        OnScreen.ShouldBe(["Veil"]);
    }

    /// <summary>What the veil takes of the light of a thing, or of all that lies beneath the popups.</summary>
    private float DarknessOver(Graphic? thing)
    {
        // Expected in drawing order, so what follows a thing lies over it. For null IndexOf gives
        // -1, and adding 1 skips nothing, so that all veils count.
        List<Graphic> drawn = Popups.Container.GetAllInChildren<Graphic>();
        // The light left by the veils is multiplied: two of alpha 0.5 let 0.25 through, a darkness
        // of 0.75. A group on the veil's object scales its alpha, and without one the factor is 1.
        return 1 - drawn.Skip(drawn.IndexOf(thing!) + 1).OfType<Dimming>().Where(static veil => veil.Enabled)
            .Aggregate(1f, static (light, veil) => light * (1 - veil.Alpha * (veil.Object.Get<Group>()?.Alpha ?? 1)));
    }
}
