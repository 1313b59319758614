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

/// <summary>What the character says, beside her portrait. A tap on it dismisses it.</summary>
public sealed class TutorialTextBox : Component
{
    private const float Width = 760, Margin = 16, PortraitSide = 168;

    private IDisposable? _skipTimer;
    private Action? _onHideCallback;
    private Tween? _appearing;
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

    public bool IsHidden => !VisualRoot.ActiveSelf;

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

    /// <param name="onHideCallback">Replaces a pending callback, which is not called.</param>
    /// <param name="hideOnClickDelay">Seconds before a tap dismisses the box.</param>
    public void Show(string text, TextBoxPosition position, Action? onHideCallback = null, float hideOnClickDelay = 0)
    {
        Touches.BlocksInput = true;
        SkipButton.Object.SetActive(false);
        _skipTimer?.Dispose();
        _skipTimer = Runtime.Current.Timers.After(hideOnClickDelay, () => SkipButton.Object.SetActive(true));
        SetTextBoxPosition(position);
        _onHideCallback = onHideCallback;
        MainText.Text = text;
        ContinueText.Text = onHideCallback == null ? "" : TutorialTexts.Get("tutorial_continue");
        VisualRoot.SetActive(true);
        SoundManager.Instance.PlaySound(TutorialTextBoxShow);

        _appearing?.Kill();
        Panel.LocalScale = new Vector3(0.85f);
        _appearing = Panel.ScaleTo(1, 0.25f).Ease(Ease.OutBack);
    }

    /// <summary>Shows an instruction that stays until it is hidden by code. Taps pass through it, to whatever it may cover.</summary>
    public void ShowInstruction(string text, TextBoxPosition position)
    {
        Show(text, position);
        Touches.BlocksInput = false;
    }

    /// <summary>The callback is cleared before it is called, so it may show the next message.</summary>
    public void Hide()
    {
        _skipTimer?.Dispose();
        VisualRoot.SetActive(false);
        Action? callback = _onHideCallback;
        _onHideCallback = null;
        callback?.Invoke();
    }

    /// <summary>Hides the box without calling back.</summary>
    public void Drop()
    {
        _onHideCallback = null;
        Hide();
    }

    /// <summary>Answers a tap beside the box: dismisses a message that asks for a tap, once its delay is over.</summary>
    /// <returns>Whether the tap was meant for the box. Then it should do nothing else.</returns>
    public bool Continue()
    {
        if (_onHideCallback == null)
            return false;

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
        ContinueText.Alpha = 0.8f + 0.2f * MathF.Sin(4 * Runtime.Current.Clock.Time);
    }

    protected override void OnDestroy() => _skipTimer?.Dispose();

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
        Label asking = skip.AddText("", theme.Small with { Font = Font.Bold, Color = Color.Parse("4E8A2C") });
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
}
