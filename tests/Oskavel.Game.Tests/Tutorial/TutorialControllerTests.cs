/*
 * Checks TutorialController with a made-up step, SampleStep, on a running first level: the order
 * of steps, what is undone when one ends, and how text boxes, focus, blackouts and the lesson book
 * behave. The constructor stores the first lessons as known, so that they do not mix with the
 * samples, and writes step events into _told. Most tests call Add, which starts the step at once
 * if nothing holds it up, then move time on by hand and compare _told or what is on screen. Some
 * callbacks write their own words into _told too, so its order covers both.
 */
using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Book;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens;
using R3;

namespace Oskavel.Game.Tests.Tutorial;

public sealed class TutorialControllerTests : FirstLevelFixture
{
    private readonly TutorialController _tutorial;
    private readonly List<string> _told = [];

    public TutorialControllerTests()
        : base(new StartConditions { Settings = Newcomer.LessonsOn, Stored = store => Newcomer.KnowsAllBut(store) })
    {
        _tutorial = World.Require<TutorialController>();
        _tutorial.OnStepEnterAsObservable().Subscribe(step => _told.Add($"enter {step.StepName}"));
        _tutorial.OnStepExitAsObservable().Subscribe(step => _told.Add($"exit {step.StepName}"));
        _tutorial.OnStepCompleteAsObservable().Subscribe(step => _told.Add($"complete {step.StepName}"));
    }

    [Fact]
    public void Steps_run_one_at_a_time_in_their_order_and_a_completed_one_never_comes_again()
    {
        // First starts within Add, so the two added after it have to wait. Completing it completes
        // Third as well, which therefore never enters, though it was added before Second.
        SampleStep first = Add("First", alsoCompletes: "Third");
        Add("Third");
        Add("Second");

        first.CompleteStep();
        _tutorial.CurrentStep.Value.ShouldBeNull("The next one comes a frame later.");
        Game.Step();

        _told.ShouldBe(["enter First", "exit First", "complete Third", "complete First", "enter Second"]);
        Game.Runtime.Preferences.Has("TutorialCompleted_First").ShouldBeTrue();
        // Adds the step directly, because the Add helper expects the new step at the end of the
        // list, and a completed one is not taken in.
        _tutorial.RemoveStep("First");
        _tutorial.AddStep(StepTemplate.Of(() => new SampleStep { StepName = "First" }));
        _tutorial.Steps.ShouldNotContain(step => step.StepName == "First");
    }

    /// <summary>
    /// The second value lists the expected events. A removed step leaves without an exit event, but
    /// its switches must be undone all the same.
    /// </summary>
    [Theory]
    [InlineData("stop", "enter Step,exit Step")]
    [InlineData("complete", "enter Step,exit Step,complete Step")]
    [InlineData("level end", "enter Step,exit Step")]
    [InlineData("remove", "enter Step")]
    public void A_step_undoes_its_switches_however_it_ends(string end, string told)
    {
        SampleStep step = Add("Step");
        Manager.TileCreationEnabled.Value.ShouldBeFalse();
        // Without this the step would still be due after its end and could start again, which
        // would add a second "enter".
        step.IsDue.Value = false;

        if (end == "stop")
            step.StopStep();
        else if (end == "complete")
            step.CompleteStep();
        else if (end == "remove")
            _tutorial.RemoveStep("Step");
        else
            Manager.SetGameState(GameStates.LevelEnd);
        // Stops a step that has already ended. This must add no further event, so "exit Step"
        // stays single, or absent after a removal.
        step.StopStep();
        Game.Step(2);

        _tutorial.CurrentStep.Value.ShouldBeNull();
        new Newcomer(Game).ShouldBeFree();
        _told.ShouldBe(told.Split(','));
    }

    [Fact]
    public void A_step_waits_for_all_queued_popups_and_does_not_slip_in_between_two()
    {
        Task[] popups = [.. Enumerable.Range(0, 2).Select(_ => Popups.EnqueueOpen<HintPopup, HintPopupArgs>(new HintPopupArgs()))];
        SampleStep step = Add("Step");

        // _told is checked while each popup is open. If the step slipped in after the first one
        // closed, its "enter" would be found during the second.
        foreach (Task popup in popups)
        {
            Game.StepUntil(() => IsSeen("Close"));
            Game.Play(Moment);
            _told.ShouldBeEmpty();
            Game.Tap("Close");
            Game.StepUntil(() => popup.IsCompleted);
        }

        Game.StepUntil(() => step.Started);
    }

    [Fact]
    public void A_text_box_may_show_the_next_message_from_its_callback_but_focus_and_blackouts_lose_theirs()
    {
        SampleStep step = Add("Step");
        TutorialTextBox box = step.GetTextBox();
        // Each callback shows something again while its own Hide is running. For the box, the
        // first Hide brings up "Two" and the second one writes "box". For the focus and the
        // blackout the inner Show does not last, so the second Hide writes nothing.
        box.Show("One", TextBoxPosition.Up, () => box.Show("Two", TextBoxPosition.Down, () => _told.Add("box")));
        step.GetFocus().Show(Vector3.Zero, Vector2.One, () => step.GetFocus().Show(Vector3.Zero, Vector2.One, () => _told.Add("focus")));
        step.GetBlackout().Show(Vector3.Zero, Vector2.One, () => step.GetBlackout().Show(Vector3.Zero, Vector2.One, () => _told.Add("blackout")));

        for (int i = 0; i < 2; i++)
        {
            box.Hide();
            step.GetFocus().Hide();
            step.GetBlackout().Hide();
        }

        _told.ShouldBe(["enter Step", "box"]);
    }

    [Theory]
    [InlineData("box")]
    [InlineData("board")]
    [InlineData("dark")]
    public void No_tap_dismisses_a_message_in_its_first_second_nor_one_that_began_before_it(string place)
    {
        TutorialTextBox box = Add("Step").GetTextBox();
        Vector2 onBoard = new Player(Game).PointOf(Vector3.Zero);
        // This press comes before the message. Its release, 1.1 seconds after the message appears,
        // must not dismiss it, although the first second is over by then.
        Game.Press(onBoard);
        Game.Step();
        box.Show("One", TextBoxPosition.Up, () => _told.Add("read"));
        if (place == "dark")
            _tutorial.CurrentStep.Value!.GetBlackout().Show(Vector3.Zero, Vector2.Zero);
        Game.Play(1.1f);
        Game.Release(onBoard);
        Game.Step();
        _told.ShouldNotContain("read");

        box.Show("Two", TextBoxPosition.Up, () => _told.Add("read"));
        // The time counts from the second message: a tap at 0.9 seconds is ignored, and one at 1.1
        // seconds is taken.
        Game.Play(0.9f);
        Tap();
        _told.ShouldNotContain("read");
        Game.Play(0.2f);
        Tap();
        _told.ShouldContain("read");

        void Tap() => Game.Tap(place == "box" ? TestGame.PointOn(box.Panel) : onBoard);
    }

    [Fact]
    public void Words_that_nobody_could_read_yet_outlive_what_comes_next()
    {
        SampleStep step = Add("Step");
        Add("Next");
        TutorialTextBox box = step.GetTextBox();
        box.ShowInstruction("Put it here", TextBoxPosition.Up);
        box.ShowInstruction("Place it", TextBoxPosition.Up);
        box.Show("Well done", TextBoxPosition.Up, static () => { });
        step.CompleteStep();
        // The switches are back as soon as the step is completed, even though its words are still
        // to be read and it stays the current step.
        new Newcomer(Game).ShouldBeFree();

        List<string> heard = [];
        while (_tutorial.CurrentStep.Value == step)
        {
            heard.Add(box.MainText.Text);
            Game.Play(0.5f);
        }

        // Samples are half a second apart, so words found twice stayed at least that long. "Place
        // it" was replaced before anyone could read it and is not among them.
        heard.CountBy(static words => words).Where(static words => words.Value >= 2).Select(static words => words.Key)
            .ShouldBe(["Put it here", "Well done"]);
        Game.StepUntil(() => _tutorial.CurrentStep.Value?.StepName == "Next");
    }

    [Fact]
    public void What_a_step_has_shown_fades_out_and_takes_no_taps_also_while_game_time_stands_still()
    {
        SampleStep step = Add("Step");
        SkinnedTutorialBlackout dark = step.GetBlackout();
        TutorialTextBox box = step.GetTextBox();
        dark.Show(Vector3.Zero, Vector2.Zero);
        box.Show("Words", TextBoxPosition.Up, static () => { });
        Game.Play(Moment);
        step.IsDue.Value = false;
        Game.Runtime.Clock.Scale = 0;

        step.StopStep();
        // The tap comes before any frame has passed, so both are still visible, yet it has to
        // reach the button beneath and open a popup.
        Game.Tap("Tiles left");
        (dark.VisualRoot.IsActive, box.VisualRoot.IsActive).ShouldBe((true, true));
        Game.Step();
        Popups.IsBusy.ShouldBeTrue();

        // The clock's scale is still 0 here, so the fade cannot depend on scaled game time.
        Game.Play(Moment);
        (dark.VisualRoot.IsActive, box.VisualRoot.IsActive).ShouldBe((false, false));
    }

    [Fact]
    public void The_land_stays_aside_between_two_messages_about_it()
    {
        new Player(Game).PutBest();
        TutorialTextBox box = Add("Step").GetTextBox();
        BoardRoom room = World.Require<BoardRoom>();
        box.ShowInstruction("One", TextBoxPosition.Up);
        Game.Play(2);
        float aside = room.Shift.Y;

        box.Hide();
        Game.Play(0.3f);
        // The shift is held for a moment after the box is hidden, so the land would not jump back
        // and forth if another message followed.
        room.Shift.Y.ShouldBe(aside, 0.01f);

        Game.Play(2);
        room.Shift.Y.ShouldBe(0, 0.01f);
    }

    [Fact]
    public void The_advanced_blackout_lets_taps_through_to_what_it_highlights_only()
    {
        AdvancedBlackout blackout = Add("Step").GetAdvancedBlackout();
        int calls = 0;
        // With null as the only entry nothing is highlighted, so the tap below must be stopped.
        blackout.Show([null], () => calls++);
        Game.Play(0.2f);
        Game.Tap("Tiles left");
        Popups.IsBusy.ShouldBeFalse();

        blackout.HideForce();
        (calls, blackout.VisualRoot.IsActive).ShouldBe((1, false));

        blackout.Show([Game.FindNode("Tiles left")]);
        Game.Play(Moment);
        Game.Tap("Tiles left");
        Popups.IsBusy.ShouldBeTrue();
    }

    [Fact]
    public void The_book_turns_its_pages_in_a_circle_with_a_dot_for_each_and_opens_the_same_way_again()
    {
        for (int opening = 0; opening < 2; opening++)
        {
            Popups.Open<TutorialPopup, TutorialPopupStepTypes>(TutorialPopupStepTypes.TileMatching);
            Game.Play(Moment);
            TutorialPopup book = World.Require<TutorialPopup>();
            List<string> pages = [];
            // Four rounds over three pages show the wrap to the first. The last NextPage leaves
            // the book on the second page when it is closed, so the next opening passes only if it
            // starts from the first page again.
            for (int i = 0; i < 4; i++)
            {
                string dots = string.Concat(book.Object.GetAllInChildren<PageIndicatorItem>().Select(dot => dot.ActiveRoot.IsActive ? '*' : '.'));
                pages.Add($"{dots} {IsSeen("Close")}");
                book.NextPage();
            }

            pages.ShouldBe(["*.. True", ".*. True", "..* True", "*.. True"]);
            Game.Tap("Close");
            Game.Play(Moment);
        }
    }

    [Fact]
    public void A_book_without_pages_can_be_closed()
    {
        Popups.Open<TutorialPopup, TutorialPopupStepTypes>((TutorialPopupStepTypes)99);
        Game.Play(Moment);

        Game.Tap("Next");
        Game.Tap("Close");

        Game.StepUntil(() => !Popups.IsBusy);
    }

    [Fact]
    public void An_authored_tile_is_made_for_its_moment_only()
    {
        _tutorial.GeneratePredefined().ShouldBeNull();
        // No turn is played between the two calls, so this entry alone turns the null above into a
        // tile.
        _tutorial.Config.PredefinedHexes.Add(new PredefinedData { Turn = 3, Data = [new() { CoverType = CoverTypes.Forest, Pattern = "111111" }] });

        _tutorial.GeneratePredefined().ShouldNotBeNull().Elements.ShouldHaveSingleItem().CoverType.ShouldBe(CoverTypes.Forest);
    }

    /// <summary>
    /// Returns the last step in the list, so the name must be one that is not completed yet.
    /// </summary>
    private SampleStep Add(string name, params string[] alsoCompletes)
    {
        _tutorial.AddStep(StepTemplate.Of(() => new SampleStep { StepName = name, AutoCompleteSteps = alsoCompletes }));
        return (SampleStep)_tutorial.Steps[^1];
    }

    private sealed class SampleStep : TutorialStep
    {
        public ReactiveValue<bool> IsDue { get; } = new(true);

        public override bool CanStartStep() => IsDue.Value;

        protected override void OnInitializeStep() => StartOn(IsDue);

        /// <summary>
        /// Switches several things off and never on again, so whatever restores them has to come
        /// from the base class or the controller.
        /// </summary>
        protected override void OnStepStarted()
        {
            base.OnStepStarted();
            SetUiElements(false);
            Switches.SetTileCreation(false);
            Switches.SetCameraFocus(false);
            Switches.SetConfirmBar(false);
            Switches.SetCancelButton(false);
        }
    }
}
