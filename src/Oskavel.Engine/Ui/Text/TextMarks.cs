/*
 * Turns a text into pieces, one for each letter or icon, that carry their own size, colour and
 * weight. Read walks the text and offers whatever stands between angle brackets to TryRead, which
 * changes the open sizes, colours and bolds or yields an icon. Piece stamps the innermost of these
 * on what follows.
 */
using System.Globalization;
using System.Text;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Text;

/// <summary>
/// Reads the marks in a text: &lt;sprite index=0&gt;, &lt;sprite name="x"&gt;, &lt;color=#RRGGBB&gt;, &lt;size=28.8&gt; and
/// &lt;b&gt;. One that is not closed holds to the end; anything else in angle brackets is shown as it stands. No size is larger than
/// <see cref="Label.LargestFontSize"/>.
/// </summary>
internal sealed class TextMarks(IReadOnlyList<Sprite> icons)
{
    private readonly Stack<float> _sizes = new();
    private readonly Stack<Color> _colors = new();
    private int _bolds;

    public void Read(string text, List<TextPiece> pieces, bool readsMarks)
    {
        pieces.Clear();
        int at = 0;
        while (at < text.Length)
        {
            int end = readsMarks && text[at] == '<' ? text.IndexOf('>', at) : -1;
            // A refused mark costs only its "<", which is shown as a letter, and reading goes on
            // right after it. So "<<b>" shows one "<" and then turns bold.
            if (end > 0 && TryRead(text.AsSpan(at + 1, end - at - 1), out Sprite? icon))
            {
                if (icon != null)
                    pieces.Add(Piece(default, icon));
                at = end + 1;
                continue;
            }

            // Takes a surrogate pair as one letter. Broken UTF-16 gives the replacement character
            // and still advances.
            Rune.DecodeFromUtf16(text.AsSpan(at), out Rune letter, out int length);
            at += length;
            if (letter.Value != '\r')
                pieces.Add(Piece(letter, null));
        }
    }

    /// <summary>
    /// Null for size or colour means that no mark is open and the label's own holds.
    /// </summary>
    private TextPiece Piece(Rune letter, Sprite? icon) => new(
        letter,
        icon,
        _sizes.TryPeek(out float size) ? size : null,
        _colors.TryPeek(out Color color) ? color : null,
        _bolds > 0);

    private bool TryRead(ReadOnlySpan<char> mark, out Sprite? icon)
    {
        icon = null;
        switch (mark)
        {
            case "b":
                _bolds++;
                return true;
            case "/b":
                // A surplus closing mark is swallowed without effect; a negative count would
                // cancel the next <b>.
                _bolds = Math.Max(0, _bolds - 1);
                return true;
            case "/color":
                _colors.TryPop(out _);
                return true;
            case "/size":
                _sizes.TryPop(out _);
                return true;
        }

        int equals = mark.IndexOf('=');
        if (equals < 0)
            return false;
        // Spaces and quotes around the value are optional. A value that can't be parsed ends in
        // the default case, so the mark is shown as text.
        ReadOnlySpan<char> value = mark[(equals + 1)..].Trim().Trim('"');
        switch (mark[..equals].TrimEnd())
        {
            case "color" when Color.TryParse(value.ToString(), out Color color):
                _colors.Push(color);
                return true;
            // NaN is refused because Clamp would let it through; infinity becomes the largest
            // size.
            case "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && !float.IsNaN(size):
                _sizes.Push(Math.Clamp(size, 1, Label.LargestFontSize));
                return true;
            case "sprite index" when int.TryParse(value, CultureInfo.InvariantCulture, out int index):
                // An index out of range, negative ones included, is logged, and the mark
                // disappears without an icon.
                icon = icons.ElementAtOrDefault(index);
                if (icon == null)
                    Log.Warning($"A text asks for icon {index}, but its label has {icons.Count}.");
                return true;
            case "sprite name":
                icon = IconNamed(value);
                return true;
            default:
                return false;
        }
    }

    private Sprite IconNamed(ReadOnlySpan<char> name)
    {
        // The label's own icons go before the shared ones of the same name. Sprites.Get returns a
        // sprite for unknown names too, so the result is not null.
        foreach (Sprite icon in icons)
        {
            if (name.SequenceEqual(icon.Name))
                return icon;
        }

        return Sprites.Get(name.ToString());
    }
}
