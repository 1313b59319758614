/*
 * Lets popups go wrong and checks that the manager carries on: a lifecycle step or a listener
 * throws, a popup is unknown or lacks a part, or the scene ends halfway. The tests take the logged
 * exceptions or errors and then look at what is on the screen and whether the waiting tasks have
 * ended. Mostly NotePopup plays the faulty one, over or beside sound popups.
 */
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;
using R3;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

public sealed class PopupFaultTests : SamplePopupsFixture
{
    [Theory]
    [InlineData("data")]
    [InlineData("open start")]
    [InlineData("open complete")]
    [InlineData("close start")]
    [InlineData("close complete")]
    public void A_popup_that_fails_lets_the_game_go_on(string moment)
    {
        Popups.Open<MapPopup, string>("Below");
        IContext opening = Popups.Open<NotePopup, string>("Hello")!;
        var note = (NotePopup)opening.GetView();
        // Set after Open has returned, and still in time for "data": the popup waits behind
        // MapPopup and gets its data when its turn comes.
        note.Fault = moment;
        Task closed = opening.WaitForCloseComplete();
        Game.Play(3 * Moment);
        // Needed for the two closing steps, which a popup left open would not reach.
        Popups.CloseView<NotePopup>();
        Game.Play(2 * Moment);
        Game.TakeExceptions().ShouldHaveSingleItem().ShouldContain(moment);
        // Whoever waits for the closing must be released, even when a closing step itself has
        // thrown.
        closed.IsCompletedSuccessfully.ShouldBeTrue();
        OnScreen.ShouldBe(["Veil", nameof(MapPopup)]);
        // A popup that is covered shrinks to 0, so the failure must not keep the lower one from
        // growing back.
        World.Require<MapPopup>().Object.LocalScale.X.ShouldBe(1);

        note.Fault = "";
        Popups.Open<NotePopup, string>("Again");
        Game.Play(2 * Moment);
        note.Shown.ShouldBe("Again");
        PressEscape();
        Game.Play(2 * Moment);
        OnScreen.ShouldBe(["Veil", nameof(MapPopup)]);
    }

    [Fact]
    public void Who_fails_at_hearing_of_a_popup_keeps_it_from_nothing()
    {
        foreach (EventStream<View> happened in (EventStream<View>[])[PopupManager.OnPopupOpenStarted, PopupManager.OnPopupOpened, PopupManager.OnPopupClosed])
            happened.Subscribe(_ => throw new InvalidOperationException("Deaf"));
        Ask("Sure?");
        Game.Play(Moment);
        Game.Tap("Yes");
        Game.Play(Moment);
        // One opening and one closing pass through the three streams once each, and each listener
        // throws.
        Game.TakeExceptions().Count.ShouldBe(3);
        Answers.ShouldBe([true]);
        OnScreen.ShouldBe(["Veil"]);
    }

    [Fact]
    public void A_popup_that_does_not_exist_holds_up_nobody()
    {
        Popups.Open<StrangePopup, string>("Hello").ShouldBeNull();
        Task strange = Popups.EnqueueOpen<StrangePopup, string>("Hello");
        Task note = Popups.EnqueueOpen<NotePopup, string>("Hello");
        // Fails at once, without a frame, while the next in the queue still gets its turn.
        strange.IsFaulted.ShouldBeTrue();
        Game.ExpectErrors("StrangePopup not founded", "Ошибка при обработке задачи очереди: ");
        Game.Play(Moment);
        // A queued task ends when its popup has closed, not when it opens.
        Popups.CloseLast();
        Game.Play(Moment);
        note.IsCompletedSuccessfully.ShouldBeTrue();
    }

    [Fact]
    public void A_part_that_was_forgotten_is_named()
    {
        Popups.RegisterPopup(new UITemplate<StrangePopup>());
        Popups.Open<StrangePopup, string>("Hello");
        Game.Step(2);
        Game.TakeErrors().ShouldHaveSingleItem().ShouldBe("StrangePopup has nothing in _text.");
    }

    /// <summary>
    /// Zero ends the scene before a frame has run, 0.1 while the first popup is opening, and Moment
    /// after it has opened.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    [InlineData(Moment)]
    public void A_scene_can_end_in_the_middle_of_everything(float later)
    {
        // Leaves one popup opening, one waiting behind it and one in the queue.
        Popups.Open<NotePopup, string>("Read this");
        Ask("Sure?");
        Await(Popups.EnqueueOpenWithDataAndResult<QuestionPopup, string, bool>("Really?"));
        Game.Play(later);
        PressEscape();
        Game.Play(later);
        World.Load(World.Scene.Name);
        Game.Play(2);
        World.Require<PopupManager>().OpenedPopupsCount.Value.ShouldBe(0);
    }

    private sealed class StrangePopup : PopupWithData<string>
    {
        /// <summary>
        /// May not be null by its type, so it is reported. _footnote is just as empty but nullable,
        /// and the single error expected shows that it is passed over.
        /// </summary>
        private readonly Label _text = null!;
        private readonly Label? _footnote = null;

        /// <summary>
        /// The null checks keep this from throwing, so that the report of the missing part is all
        /// that gets logged.
        /// </summary>
        public override void SetData(string data) => _footnote?.Text = _text?.Text ?? data;
    }
}
