using System.Numerics;
using System.Text;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui.Events;

namespace Oskavel.Engine.Ui;

/// <summary>
/// One line of text that is typed. A click gives it the keyboard and selects the whole text, a second click places the caret.
/// Enter, Escape or a press elsewhere ends the typing. With Control, A selects all, and C, X and V use the clipboard.
/// </summary>
/// <param name="label">Shows the text. Its parent is the window within which a long text is moved.</param>
/// <param name="caret">A child of the label's node. It widens to cover the text while that is selected.</param>
public sealed class TextField(Label label, Image caret) : Component, IClickHandler
{
    private const float CaretWidth = 2;
    private const float SelectionOpacity = 0.35f;

    private readonly InputQueue _input = Runtime.Current.Input;
    private Rune[] _letters = [];
    private int _caret;
    private bool _isSelected;

    public UiNode Node => (UiNode)Object;

    public Label Label => label;

    public ContentType ContentType { get; set; }

    public bool HasKeyboard { get; private set; }

    public EventStream<string> Changed { get; } = new();

    /// <summary>Raised with the text when Enter is pressed.</summary>
    public EventStream<string> Submitted { get; } = new();

    /// <summary>Raised with what was typed or pasted, when the <see cref="ContentType"/> does not allow it.</summary>
    public EventStream<string> Refused { get; } = new();

    public string Text
    {
        get => label.Text;
        set
        {
            if (SetSilently(value))
                Changed.Raise(value);
        }
    }

    /// <summary>Sets the text without notifying subscribers; returns true if it changed.</summary>
    public bool SetSilently(string text)
    {
        if (text == label.Text)
            return false;
        label.Text = text;
        _letters = [.. text.EnumerateRunes()];
        MoveCaret(_letters.Length);
        return true;
    }

    void IClickHandler.OnClick(UiPointer pointer)
    {
        if (!HasKeyboard)
        {
            SetKeyboard(true);
            return;
        }

        float x = pointer.In(label.Node).X - label.Node.Rect.X;
        MoveCaret(Enumerable.Range(0, _letters.Length + 1).MinBy(index => MathF.Abs(label.StartOf(index) - x)));
    }

    protected override void OnDisable() => SetKeyboard(false);

    protected override void OnLateFrame()
    {
        if (!HasKeyboard)
            return;

        float x = label.StartOf(_caret);
        bool isLit = Runtime.Current.Clock.RealTime % 1 < 0.6f;
        caret.Alpha = _isSelected ? SelectionOpacity : isLit ? 1 : 0;
        caret.Node.At(Align.Left, new Vector2(_isSelected ? x : CaretWidth, label.FontSize * 1.2f), new Vector2(_isSelected ? 0 : x, 0));
        label.Node.AnchoredPosition = new Vector2(MathF.Min(0, label.Node.Size.X - CaretWidth - x), 0);
    }

    private void SetKeyboard(bool hasKeyboard)
    {
        if (HasKeyboard == hasKeyboard)
            return;

        _input.IsTextWanted = HasKeyboard = hasKeyboard;
        caret.Enabled = hasKeyboard;
        if (hasKeyboard)
        {
            SelectAll();
            _input.Typed += Insert;
            _input.KeyStruck += HandleKey;
            _input.Pointer += LeaveOnPressElsewhere;
        }
        else
        {
            label.Node.AnchoredPosition = Vector2.Zero;
            _input.Typed -= Insert;
            _input.KeyStruck -= HandleKey;
            _input.Pointer -= LeaveOnPressElsewhere;
        }
    }

    private void LeaveOnPressElsewhere(PointerEvent pointer)
    {
        if (pointer.Phase == PointerPhase.Pressed && Interface.System.Hits.At(pointer.Position) != Node)
            SetKeyboard(false);
    }

    private void HandleKey(Key key)
    {
        bool withControl = _input.IsDown(Key.LeftControl) || _input.IsDown(Key.RightControl);
        switch (key)
        {
            case Key.Enter:
                SetKeyboard(false);
                Submitted.Raise(Text);
                break;
            case Key.Escape or Key.Back:
                SetKeyboard(false);
                break;
            case Key.Home or Key.Left:
                MoveCaret(key == Key.Home || _isSelected ? 0 : _caret - 1);
                break;
            case Key.End or Key.Right:
                MoveCaret(key == Key.End ? _letters.Length : _caret + 1);
                break;
            case Key.Backspace:
                Replace(Math.Max(0, _caret - 1), _caret, "");
                break;
            case Key.Delete:
                Replace(_caret, Math.Min(_letters.Length, _caret + 1), "");
                break;
            case Key.A when withControl:
                SelectAll();
                break;
            case Key.C or Key.X when withControl:
                Clipboard.Current.Text = Text;
                if (key == Key.X)
                    Text = "";
                break;
            case Key.V when withControl:
                Insert(Clipboard.Current.Text.Trim().ReplaceLineEndings(" "));
                break;
        }
    }

    private void Insert(string typed) => Replace(_caret, _caret, typed);

    /// <summary>Replaces the letters between two places, or all while they are selected.</summary>
    private void Replace(int from, int to, string typed)
    {
        if (_isSelected)
            (from, to) = (0, _letters.Length);
        string text = string.Concat(_letters[..from]) + typed + string.Concat(_letters[to..]);
        if (typed != "" && !IsAllowed(text))
        {
            Refused.Raise(typed);
            return;
        }

        int after = _letters.Length - to;
        bool hasChanged = SetSilently(text);
        MoveCaret(_letters.Length - after);
        if (hasChanged)
            Changed.Raise(text);
    }

    private bool IsAllowed(string text)
    {
        if (ContentType == ContentType.Standard)
            return true;
        string number = text.StartsWith('-') ? text[1..] : text;
        int points = ContentType == ContentType.DecimalNumber && number.Contains('.') ? 1 : 0;
        return number.Count(char.IsAsciiDigit) + points == number.Length;
    }

    private void MoveCaret(int index) => (_caret, _isSelected) = (Math.Clamp(index, 0, _letters.Length), false);

    private void SelectAll() => (_caret, _isSelected) = (_letters.Length, _letters.Length > 0);
}
