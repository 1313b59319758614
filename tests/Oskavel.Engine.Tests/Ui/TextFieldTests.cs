/*
 * Drives a text field with taps, keys, typed characters and the clipboard, and checks its text,
 * the changes and refusals it reports and which field has the keyboard. The constructor leaves
 * _field focused with "100" selected, and the tests start from there, so the first character
 * typed, or a cut, acts on the whole text.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Engine.Tests.Ui;

public sealed class TextFieldTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly UiNode _canvas;
    private readonly TextField _field;

    public TextFieldTests()
    {
        _canvas = _game.AddCanvas();
        _field = AddField();
        _field.SetSilently("100");
        _game.Step();
        _game.Tap(_field.Node);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Typing_replaces_the_selected_text_and_then_edits_at_the_caret()
    {
        List<string> heard = [];
        _field.Changed.Subscribe(heard.Add);
        _game.Type("ac");
        _game.Strike(Key.Left);
        _game.Type("b");
        _game.Strike(Key.Home);
        // At the start of the text Backspace has nothing to remove and reports no change; Delete
        // then takes the "a".
        _game.Strike(Key.Backspace);
        _game.Strike(Key.Delete);
        heard.ShouldBe(["a", "ac", "abc", "bc"]);

        // Home left the caret at the start, where Backspace does nothing, so this tap has to move
        // it.
        _game.Tap(TestGame.PointOn(_field.Node, x: 0.9f));
        // Two downs without an up between them stand for a key that is held.
        _game.Runtime.Input.Push(new KeyEvent(Key.Backspace, IsDown: true));
        _game.Runtime.Input.Push(new KeyEvent(Key.Backspace, IsDown: true));
        _game.Step();
        _field.Text.ShouldBe("", "a held key repeats");
    }

    [Theory]
    [InlineData(ContentType.IntegerNumber, "-1a2.-3", "-123", 3)]
    [InlineData(ContentType.DecimalNumber, "-1.5.2", "-1.52", 1)]
    [InlineData(ContentType.Standard, "<sprite name=x>", "<sprite name=x>", 0)]
    public void It_takes_what_its_content_type_allows(ContentType type, string typed, string text, int refusals)
    {
        int refused = 0;
        _field.Refused.Subscribe(_ => refused++);
        _field.ContentType = type;
        _game.Type(typed);
        (_field.Text, _field.Label.Length, refused).ShouldBe((text, text.Length, refusals));
    }

    [Fact]
    public void It_cuts_and_pastes_through_the_clipboard()
    {
        _game.Strike(Key.LeftControl, Key.X);
        (_field.Text, Clipboard.Current.Text).ShouldBe(("", "100"));
        // The break between the words becomes a space, the one at the end is dropped.
        Clipboard.Current.Text = "two\nlines\n";
        _game.Strike(Key.LeftControl, Key.V);
        _field.Text.ShouldBe("two lines");
    }

    [Fact]
    public void Only_one_field_has_the_keyboard_and_it_lets_go_when_it_is_left()
    {
        TextField other = AddField();
        other.Node.AnchoredPosition = new Vector2(0, 100);
        _game.Tap(other.Node);
        _game.Type("7");
        (_field.Text, other.Text, _game.Runtime.Input.IsTextWanted).ShouldBe(("100", "7", true));

        // Switching the node off has to stay last, because the loop taps the node again before
        // each way of leaving.
        Action[] ways = [() => _game.Strike(Key.Enter), () => _game.Strike(Key.Escape), () => _game.Tap(Vector2.One), () => other.Node.SetActive(false)];
        foreach (Action leave in ways)
        {
            _game.Tap(other.Node);
            leave();
            _game.Runtime.Input.IsTextWanted.ShouldBeFalse();
        }
    }

    private TextField AddField() => _canvas.AddTextField(new Vector2(300, 50), Theme.Current.Card, Theme.Current.Body);
}
