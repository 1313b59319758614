using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>
/// What the character says, beside her portrait. A tap dismisses it, but none that comes before it could be read: such a tap was meant
/// for something else.
/// </summary>
public sealed class TutorialTextBox : Component
{
    private const float Width = 760, Margin = 16, PortraitSide = 168;

    /// <summary>The seconds for which any text stands, and a long one.</summary>
    private const float LeastTime = 1.1f, LeastTimeOfLongText = 2;

    private const float LettersInASecond = 70;

    private Action? _onHideCallback;
    private Message? _next;
    private Tween? _growing;
    private float _readingTime;
    private float _tapDelay;
    private double _shownAt;

    /// <summary>The text hides by itself as soon as it could be read.</summary>
    private bool _isLeaving;

    private PanelConfig _place = null!;

    public required UiNode VisualRoot { get; init; }

    public required UiNode Panel { get; init; }

    public required UiNode Portrait { get; init; }

    public required Group Touches { get; init; }

    public required Label HeaderText { get; init; }

    public required Label MainText { get; init; }

    /// <summary>Covers the box. It is active while the box can be dismissed.</summary>
    public required Button SkipButton { get; init; }

    /// <summary>Asks for the tap, where something waits for it.</summary>
    public required Label ContinueText { get; init; }

    public required IReadOnlyList<PanelConfig> PanelConfiguration { get; init; }

    public SoundPlacements TutorialTextBoxShow { get; init; } = SoundPlacements.UI_TUTORIAL_TEXTBOX_SHOW;

    /// <summary>True as soon as it begins to fade out.</summary>
    public bool IsHidden { get; private set; } = true;

    /// <summary>It shows a message that asks for a tap.</summary>
    public bool WaitsForTap => _onHideCallback != null && !_isLeaving;

    /// <summary>The seconds for which the text can be seen.</summary>
    private double Time => Runtime.Current.Clock.ExactTime - _shownAt;

    private bool IsRead => IsHidden || Time >= _readingTime;

    /// <summary>What the box and the portrait hide of the board while they show, in viewport units.</summary>
    public (Rect Panel, Rect Portrait) Covers
    {
        get
        {
            var screen = (UiNode)Object;
            return (screen.RectOf(Panel).In(screen.Rect), screen.RectOf(Portrait).In(screen.Rect));
        }
    }

    public static ITemplate<TutorialTextBox> Template(OverlayLooks looks) => NodeTemplate.Of("Text box", node => Build(node, looks));

    /// <summary>Shows a message. A text that nobody could read yet stays until then, and lets taps pass through it meanwhile.</summary>
    /// <param name="onHideCallback">Replaces a pending callback, which is not called.</param>
    /// <param name="hideOnClickDelay">Seconds before a tap dismisses the box, if that is longer than it takes to read it.</param>
    public void Show(string text, TextBoxPosition position, Action? onHideCallback = null, float hideOnClickDelay = 0) =>
        Show(new Message(text, position, onHideCallback, hideOnClickDelay, TakesTaps: true));

    /// <summary>Shows an instruction that stays until it is hidden by code. Taps pass through it, to whatever it may cover.</summary>
    public void ShowInstruction(string text, TextBoxPosition position) =>
        Show(new Message(text, position, Then: null, Delay: 0, TakesTaps: false));

    /// <summary>The callback is cleared before it is called, so it may show the next message.</summary>
    public void Hide()
    {
        _isLeaving = false;
        if (_next is { } next)
        {
            _next = null;
            Display(next);
            return;
        }

        IsHidden = true;
        Touches.Show(false);
        Action? callback = _onHideCallback;
        _onHideCallback = null;
        callback?.Invoke();
    }

    /// <summary>Hides the box as soon as its text and a message that waits behind it could be read. It lets taps pass through it until then.</summary>
    /// <param name="then">Replaces a pending callback, which is not called.</param>
    public void HideAfterReading(Action then)
    {
        if (_next is { Then: not null } message)
        {
            _next = message with { Then = then, TakesTaps = false, IsLast = true };
            return;
        }

        _next = null; // The player has done by now what it asks for.
        (_onHideCallback, _isLeaving) = (then, true);
        if (IsRead)
            Hide();
        else
            LetTapsThrough();
    }

    /// <summary>Hides the box without calling back.</summary>
    public void Drop()
    {
        (_onHideCallback, _next) = (null, null);
        Hide();
    }

    /// <summary>
    /// While something else covers all, nobody reads. The time of a text begins anew when it is seen again, and one that only stays to be
    /// read goes.
    /// </summary>
    public void Cover()
    {
        if (_isLeaving)
            Hide();
        else
            BeginReading();
    }

    /// <summary>Answers a tap beside the box: dismisses a message that asks for a tap, once its delay is over.</summary>
    /// <param name="pressedAt">When the tap began. One that began before the message appeared doesn't dismiss it.</param>
    /// <returns>Whether the message waits for a tap. Then this one should do nothing else.</returns>
    public bool Continue(double pressedAt = double.PositiveInfinity)
    {
        if (!WaitsForTap)
            return false;

        if (pressedAt > _shownAt)
            SkipButton.Click();
        return true;
    }

    public void SetHeaderText(string text) => HeaderText.Text = text;

    public void SetTextBoxPosition(TextBoxPosition position)
    {
        _place = GetPanelConfig(position);
        Panel.At(position == TextBoxPosition.Up ? Align.Top : Align.Bottom, Panel.SizeDelta);
        FitScreen();
    }

    public PanelConfig GetPanelConfig(TextBoxPosition position) => PanelConfiguration.First(config => config.TextBoxPosition == position);

    protected override void OnWake() => SkipButton.Clicked.Subscribe(_ => Hide());

    protected override void OnLateFrame()
    {
        if (IsHidden)
            return;

        FitScreen();
        ContinueText.Alpha = 0.9f + 0.1f * (float)Math.Sin(4 * Runtime.Current.Clock.ExactTime);
        if (_isLeaving && Time >= _readingTime)
            Hide();
        else if (!_isLeaving && Time >= _tapDelay)
            SkipButton.Object.SetActive(true);
    }

    private void Show(Message message)
    {
        if (IsRead)
        {
            Display(message);
            return;
        }

        (_next, _onHideCallback, _isLeaving) = (message, null, true);
        LetTapsThrough();
    }

    private void Display(Message message)
    {
        _readingTime = Math.Clamp(message.Text.Length / LettersInASecond, LeastTime, LeastTimeOfLongText);
        _tapDelay = MathF.Max(_readingTime, message.Delay);
        BeginReading();
        TutorialTextBox? seen = FindSeenAt(message.Position);
        SetTextBoxPosition(message.Position);
        (_onHideCallback, _isLeaving) = (message.Then, message.IsLast);
        MainText.Text = message.Text;
        ContinueText.Text = message is { Then: not null, IsLast: false } ? TutorialTexts.Get("tutorial_continue") : "";
        IsHidden = false;
        SoundManager.Instance.PlaySound(TutorialTextBoxShow);

        float alpha = seen?.Touches.Alpha ?? 0; // Where words are seen already, only they change.
        seen?.VisualRoot.SetActive(false);
        Touches.Show(true);
        (Touches.Alpha, Touches.BlocksInput) = (alpha, message.TakesTaps);
        MainText.Alpha = 0;
        MainText.FadeTo(1, 0.15f).OnRealTime();
        _growing?.Kill();
        Panel.LocalScale = new Vector3(seen == null ? 0.85f : 0.96f);
        _growing = Panel.ScaleTo(1, 0.25f).Ease(Ease.OutBack).OnRealTime();
    }

    /// <summary>This box, or that of the last lesson while it still fades out there.</summary>
    private TutorialTextBox? FindSeenAt(TextBoxPosition position)
    {
        PanelConfig place = GetPanelConfig(position);
        return Runtime.Current.World.FindAll<TutorialTextBox>().Find(box => box.VisualRoot.ActiveSelf && box._place == place);
    }

    private void BeginReading()
    {
        _shownAt = Runtime.Current.Clock.ExactTime;
        SkipButton.Object.SetActive(false);
    }

    private void LetTapsThrough() => (Touches.BlocksInput, ContinueText.Text) = (false, "");

    private void FitScreen()
    {
        Vector2 room = VisualRoot.Size;
        Panel.SizeDelta = Panel.SizeDelta with { X = MathF.Min(Width, room.X - 2 * Margin) };
        Panel.AnchoredPosition = new Vector2(0, room.Y > room.X ? _place.UprightYPosition : _place.YPosition);
    }

    private static TutorialTextBox Build(UiNode node, OverlayLooks looks)
    {
        Theme theme = Theme.Current;
        UiNode root = node.Fill().AddChild("Safe area").Fill();
        root.Add<SafeAreaController>();
        root.SetActive(false);

        UiNode panel = root.AddPanel(name: "Message").Node;
        panel.SizeDelta = new Vector2(Width, 0);
        float lip = theme.Panel.Shape.Lip;
        var padding = new Insets { Left = PortraitSide + 12, Right = 26, Top = 14, Bottom = 16 + lip };
        panel.Add(new ColumnLayout { Spacing = 4, Padding = padding, FillsAcross = true });
        panel.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        Label header = panel.AddText("", theme.Body with { Font = Font.Bold, Size = 24, Color = looks.Accent });
        Label text = panel.AddText("", theme.Body with { Color = theme.Ink });
        header.Align = text.Align = Align.Left;

        UiNode portrait = Loose(panel.AddIcon("tutorial/portrait", PortraitSide).Node);
        portrait.At(Align.BottomLeft, new Vector2(PortraitSide), new Vector2(6, lip));

        UiNode skip = Loose(panel.AddChild("Continue")).Fill();
        skip.Add<Image>(catcher => catcher.Alpha = 0);
        Label asking = skip.AddText("", theme.Small with { Font = Font.Bold, Color = theme.Accent });
        asking.Node.AlongTop(28, below: padding.Top, sides: padding.Right);
        asking.Align = Align.Right;

        return node.Add(new TutorialTextBox
        {
            VisualRoot = root,
            Panel = panel,
            Portrait = portrait,
            Touches = root.Add<Group>(),
            HeaderText = header,
            MainText = text,
            SkipButton = skip.Add<Button>(),
            ContinueText = asking,
            PanelConfiguration = looks.Panels,
        });

        static UiNode Loose(UiNode part) => (UiNode)part.Add<LayoutItem>(item => item.IsIgnored = true).Object;
    }

    /// <param name="Then">Called when the player dismisses it; null for an instruction.</param>
    /// <param name="Delay">Seconds before that is possible.</param>
    /// <param name="IsLast">It hides by itself.</param>
    private sealed record Message(string Text, TextBoxPosition Position, Action? Then, float Delay, bool TakesTaps, bool IsLast = false);
}
