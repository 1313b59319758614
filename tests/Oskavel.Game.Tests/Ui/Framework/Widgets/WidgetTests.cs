/*
 * Drives the reusable widgets one at a time on a bare canvas, without starting a level. Each test
 * adds the widget with the nodes it works on, lets frames or seconds pass with Step and Play, and
 * reads the result from the nodes: active flags, anchors, font sizes, positions or alpha.
 * Callbacks and observables are gathered in lists, so a missing report and a repeated one both
 * make a test fail. Where a check follows directly on a call, without a step between, the widget
 * has to act at once.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Tests.Ui.Framework.Widgets;

public sealed class WidgetTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly UiNode _canvas;

    public WidgetTests() => _canvas = _game.AddCanvas();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_button_shows_the_state_that_it_is_given()
    {
        SceneObject on = _canvas.AddChild("On"), off = _canvas.AddChild("Off"), third = _canvas.AddChild("Third");
        List<object> told = [];
        var toggle = _canvas.Add(new ToggleButton { OnRoot = on, OffRoot = off });
        toggle.OnToggle.Subscribe(isOn => told.Add(isOn));
        _game.Step();
        (on.ActiveSelf, off.ActiveSelf).ShouldBe((false, true));
        toggle.Click();
        // The click has already checked the toggle, so neither assignment changes anything and
        // neither may be reported; the list at the end holds a single true.
        toggle.IsChecked = true;
        toggle.IsChecked = true;
        (on.ActiveSelf, off.ActiveSelf).ShouldBe((true, false));

        // The null entry is a state without a root of its own, which the widget has to bear when
        // it switches the others.
        var states = _canvas.Add(new MultiStateButton { StatesRoots = [on, null, third] });
        states.OnState.Subscribe(state => told.Add(state));
        _game.Step();
        states.SetState(2);
        // There are three roots, so 3 lies past the end. After this call and SetState(0) the third
        // root is still the one shown; it takes the assignment to State below to bring back the
        // first.
        states.SetState(3);
        states.SetState(0);
        (on.ActiveSelf, third.ActiveSelf).ShouldBe((false, true));
        states.State = 0;
        (on.ActiveSelf, third.ActiveSelf).ShouldBe((true, false));
        told.ShouldBe([true, 2, 0]);
    }

    [Fact]
    public void A_bar_fills_along_its_axis()
    {
        UiNode filling = _canvas.AddChild("Filling").Fill();
        FillRectSize bar = _canvas.Add(new FillRectSize { RectTransform = filling, Axis = FillRectSize.Axes.Vertical });
        bar.Fill(0.2f);
        // The filled part is the upper anchor along the chosen axis: 0.2 becomes Y, while X stays
        // at 1 and the bar keeps its full width.
        filling.AnchorMax.ShouldBe(new Vector2(1, 0.2f));
        bar.FillAnimated(0.6f, 1);
        _game.Play(0.5f);
        // Half way from 0.2 to 0.6 in time. The wide range leaves the shape of the easing open and
        // only demands that the bar is under way.
        filling.AnchorMax.Y.ShouldBeInRange(0.3f, 0.59f);
        // A new animation first brings the running one to its end, so the bar stands at exactly
        // 0.6 before it sets out for 1.
        bar.FillAnimated(1, 1);
        filling.AnchorMax.Y.ShouldBe(0.6f);
        bar.FinishTween();
        filling.AnchorMax.Y.ShouldBe(1);
    }

    [Fact]
    public void Labels_share_the_letters_in_which_the_longest_text_fits()
    {
        Label[] labels = [.. new[] { "<color=#FF0000>Short</color>", "A text that is too long for its room", "Middle" }.Select(AddLabel)];
        TextField field = _canvas.AddTextField(new Vector2(200, 60), Theme.Current.Card, Theme.Current.Body);
        TextAutoSize size = _canvas.Add(new TextAutoSize { Size = new Vec2(10, 60), Labels = labels, Inputs = [field] });
        _game.Step();
        labels[1].FontSize.ShouldBeInRange(10, 30);
        labels.ShouldAllBe(label => label.FontSize == labels[1].FontSize);
        // Middle now has the most visible letters, six against five. With its markup the first
        // label is a string of 28 characters, so choosing by raw length would let Short set the
        // size and Middle might no longer fit, hence the FitsRoom check.
        labels[1].Text = "Brief";
        _game.Step();
        labels[2].FitsRoom.ShouldBeTrue();
        labels.ShouldAllBe(label => label.FontSize == labels[2].FontSize && label.FontSize > 30);
        // A label added later joins the group and can pull all the others down again, including
        // the label inside the text field, which came in through Inputs.
        size.AddLabel(AddLabel("The longest text of all that were ever written"));
        _game.Step();
        labels[0].FontSize.ShouldBeLessThan(30);
        field.Label.FontSize.ShouldBe(labels[0].FontSize);

        Label AddLabel(string text) =>
            _canvas.AddChild(new UiNode { SizeDelta = new Vector2(200, 60) }).Add(new Label { Text = text });
    }

    /// <summary>
    /// Three items keep their 150 and stand 170 apart, a gap of 20. Five are scaled by 0.66 to 99
    /// and break into rows of four and one: the gap across is still 20, so they stand 119 apart,
    /// and the rows are 129 apart, a gap of 30. The height is then 2 * 99 + 30 = 228. The places
    /// are listed as X and Y in turn.
    /// </summary>
    [Theory]
    [InlineData(3, 150, 150, new[] { -170f, 0, 0, 0, 170, 0 })]
    [InlineData(5, 99, 228, new[] { -178.5f, 64.5f, -59.5f, 64.5f, 59.5f, 64.5f, 178.5f, 64.5f, 0, -64.5f })]
    public void Rows_stand_in_the_middle_and_shrink_when_they_are_full(int count, float cell, float height, float[] places)
    {
        UiNode row = _canvas.AddChild("Rows");
        var wish = row.Add<LayoutItem>();
        for (int i = 0; i < count; i++)
            row.AddChild("Item").Size = new Vector2(150);
        // Added last because it lays out the children it finds and writes the height into the
        // LayoutItem, all before the next line reads it.
        row.Add<AutoFlexibleLayoutScaleResizable>();
        wish.PreferredHeight!.Value.ShouldBe(height, 0.01f);
        UiNode[] items = [.. row.Children.Cast<UiNode>()];
        items.ShouldAllBe(item => MathF.Abs(item.LocalScale.X * 150 - cell) < 0.01f);
        float[] found = [.. items.SelectMany(item => new[] { item.AnchoredPosition.X, item.AnchoredPosition.Y })];
        found.Zip(places).ShouldAllBe(pair => MathF.Abs(pair.First - pair.Second) < 0.01f);
    }

    [Fact]
    public void A_colour_covers_the_screen_and_goes()
    {
        var group = _canvas.Add<Group>();
        FadeScreen screen = _canvas.Add(new FadeScreen { FadeCanvasGroup = group, FadeImage = _canvas.Add<Image>() });
        int done = 0;
        // Each fade takes half a second and calls back once at its end, so 0.6 seconds are enough
        // for the first, and the second is caught half way before it too has finished.
        screen.ScreenFadeIn(() => done++, 0.5f);
        _game.Play(0.6f);
        (group.Alpha, done).ShouldBe((1, 1));
        screen.ScreenFadeOut(() => done++, 0.5f);
        _game.Play(0.3f);
        group.Alpha.ShouldBeInRange(0.1f, 0.9f);
        _game.Play(0.3f);
        (group.Alpha, done).ShouldBe((0, 2));
    }

    /// <summary>
    /// The two visible children are 400 apart across and level with each other, so the size is 540
    /// by 140: the same 140 is added both ways. Their middle, at 100 by 30, is moved to the origin,
    /// which puts them at -200 and 200. The inactive child at 900 would widen the result if it were
    /// counted.
    /// </summary>
    [Fact]
    public void A_background_wraps_what_is_seen()
    {
        UiNode background = _canvas.AddChild("Background");
        UiNode content = background.AddChild("Content");
        UiNode left = content.AddChild("Left"), right = content.AddChild("Right"), hidden = content.AddChild("Hidden");
        (left.AnchoredPosition, right.AnchoredPosition, hidden.AnchoredPosition) = (new Vector2(-100, 30), new Vector2(300, 30), new Vector2(900));
        hidden.SetActive(false);
        background.Add(new AutoResizeBackgroundToChildren { Content = content }).RecalculateLayout();
        background.Size.X.ShouldBe(540, 0.1f);
        background.Size.Y.ShouldBe(140, 0.1f);
        left.AnchoredPosition.X.ShouldBe(-200, 0.1f);
        right.AnchoredPosition.X.ShouldBe(200, 0.1f);
        right.AnchoredPosition.Y.ShouldBe(0, 0.1f);
    }

    /// <summary>
    /// On a bar 100 wide, 5 steps need 4 marks and a left padding of 100 / 5 = 20. A single step
    /// has nothing to divide. 30 steps get no marks at all, and the padding is cut to the whole
    /// number 3.
    /// </summary>
    [Theory]
    [InlineData(5, 4, 20)]
    [InlineData(1, 0, 100)]
    [InlineData(30, 0, 3)]
    public void Marks_divide_a_bar_into_its_steps(int steps, int marks, int left)
    {
        UiNode bar = _canvas.AddChild(new UiNode("Bar") { SizeDelta = new Vector2(100, 10) });
        var separator = bar.Add(new ProgressBarSeparator
        {
            HorizontalLayoutGroup = bar.Add<RowLayout>(),
            BarTemplate = NodeTemplate.Of("Mark", node => node.Add<Image>()),
        });
        // Starting with 12 shows that marks from an earlier size do not stay behind, and ending
        // with 0 shows that such a size leaves the last valid result alone.
        separator.SetSize(12);
        separator.SetSize(steps);
        separator.SetSize(0);
        _game.Step();
        bar.Children.Count.ShouldBe(marks);
        bar.Get<RowLayout>()!.Padding.Left.ShouldBe(left);
    }

    [Fact]
    public void Of_a_group_of_buttons_one_is_chosen()
    {
        Choice[] choices = [.. Enumerable.Range(1, 3).Select(id =>
        {
            UiNode node = _canvas.AddChild($"Choice {id}");
            node.Add<Button>();
            // Both 2 and 3 ask to be chosen at first; the group takes the first of them, so
            // exactly one is lit.
            return node.Add(new Choice { Id = id, IsChosenAtFirst = id > 1 });
        })];
        List<int> told = [];
        var group = _canvas.Add(new RadioButtonGroup { Buttons = choices });
        group.Selected.Subscribe(told.Add);
        _game.Step();
        choices.Select(choice => choice.IsLit).ShouldBe([false, true, false]);

        choices[2].Get<Button>()!.Click();
        // Clicking the chosen button again neither turns it off nor reports it, so the list holds
        // the initial choice and one change.
        choices[2].Get<Button>()!.Click();
        choices.Select(choice => choice.IsLit).ShouldBe([false, false, true]);
        told.ShouldBe([2, 3]);
    }

    [Fact]
    public void A_message_fades_while_the_game_stands_still_and_only_the_last_fade_reports()
    {
        UiNode shown = _canvas.AddChild("Message");
        var message = _canvas.Add(new OnScreenTextDisplayManager { VisualRoot = shown, TextLabel = shown.Add<Label>() });
        List<string> ended = [];
        // With the clock scaled to 0 any fade that followed game time would stay where it is.
        _game.Runtime.Clock.Scale = 0;
        message.Show("Fading", 0);
        message.StartFade(isHide: false, () => ended.Add("in"));
        // The second fade replaces the first, whose callback is dropped and not called early. An
        // alpha of 0.75 after a quarter of a second means a steady fade from 1 that lasts one
        // second.
        message.StartFade(isHide: true, () => ended.Add("out"));
        _game.Play(0.25f);
        shown.Require<Group>().Alpha.ShouldBe(0.75f, 0.02f);
        _game.Play(1);
        ended.ShouldBe(["out"]);
    }

    [Fact]
    public void A_message_stays_for_its_time_or_until_it_is_hidden()
    {
        UiNode shown = _canvas.AddChild("Message");
        var message = _canvas.Add(new OnScreenTextDisplayManager { VisualRoot = shown, TextLabel = shown.Add<Label>() });
        _game.Step();
        shown.ActiveSelf.ShouldBeFalse();
        message.Show("For a second", 1);
        _game.Play(0.6f);
        // Showing again restarts the time. 1.2 seconds after the first call the message is still
        // there, since only 0.6 of the second one have passed; another 0.6 end it.
        message.Show("For another second", 1);
        _game.Play(0.6f);
        shown.ActiveSelf.ShouldBeTrue();
        _game.Play(0.6f);
        shown.ActiveSelf.ShouldBeFalse();
        message.Show("For a second", 1);
        // A duration of 0 means no end, and it also has to cancel the second still running from
        // the call before.
        message.Show("Until it is hidden", 0);
        _game.Play(3);
        shown.ActiveSelf.ShouldBeTrue();
        message.Hide();
        _game.Play(0.2f);
        shown.ActiveSelf.ShouldBeFalse();
    }

    /// <summary>
    /// Remembers which of the two hooks was called last, so a test can see what the group told each
    /// button.
    /// </summary>
    private sealed class Choice : RadioButton
    {
        public bool IsLit { get; private set; }

        protected override void OnSelected() => IsLit = true;

        protected override void OnUnselected() => IsLit = false;
    }
}
