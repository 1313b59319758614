/*
 * Breaks a list of pieces into lines and measures them. Arrange must run first: it walks the
 * pieces once, goes back to the start of a word that has to move down, and lets End close each
 * line. Cut may then shorten the result to a given room. Both work on Lines, Size and the starts
 * of the pieces, which stay valid until the next Arrange. The piece list is not kept, so Cut needs
 * the same one again.
 */
using System.Numerics;
using System.Text;

namespace Oskavel.Engine.Ui.Text;

/// <summary>Sets a text in lines. All lengths are in units, so a text is as long on every screen.</summary>
internal sealed class TextLayout
{
    private static readonly Rune Dots = new('…');

    /// <summary>The height of an icon beside letters of size 1.</summary>
    private const float IconHeight = 1.1f;

    private readonly List<float> _starts = [];
    private Font _font = Font.Medium;
    private float _size;

    public List<TextLine> Lines { get; } = [];

    public Vector2 Size { get; private set; }

    /// <summary>Some word was too long for a line.</summary>
    public bool HasBrokenWord { get; private set; }

    /// <summary>The last line ends in dots because the rest has no room.</summary>
    public bool EndsInDots { get; private set; }

    /// <summary>How far a piece stands from the beginning of its line. The dots count as the piece after the last.</summary>
    public float StartOf(int piece) => _starts[piece];

    public float SizeOf(in TextPiece piece) => piece.Size ?? _size;

    public Font FontOf(in TextPiece piece) => piece.IsBold ? _font.Stronger : _font;

    /// <summary>
    /// Scales the icon to 1.1 times the letter size and keeps its proportions: 40 by 20 beside
    /// letters of size 10 becomes 22 by 11. An icon without height takes no room.
    /// </summary>
    public static Vector2 SizeOfIcon(Sprite icon, float fontSize) =>
        icon.Size.Y > 0 ? icon.Size / icon.Size.Y * (fontSize * IconHeight) : Vector2.Zero;

    public void Arrange(List<TextPiece> pieces, Font font, float size, float width, float spacing)
    {
        _font = font;
        _size = size;
        Lines.Clear();
        _starts.Clear();
        HasBrokenWord = false;
        EndsInDots = false;
        Size = Vector2.Zero;

        int start = 0, lastSpace = -1;
        float at = 0;
        for (int i = 0; i < pieces.Count; i++)
        {
            TextPiece piece = pieces[i];
            // The first piece of a line has no left neighbour, so each line begins at exactly 0.
            if (i > start)
                at += Kerning(pieces[i - 1], piece);
            Keep(i, at);
            if (piece.IsLineEnd)
            {
                End(pieces, start, i, spacing);
                start = i + 1;
                at = 0;
                continue;
            }

            float next = at + Advance(piece);
            if (piece.IsSpace)
            {
                // A space never starts a new line; it may hang over the edge, because End leaves
                // it out of the width.
                lastSpace = i;
            }
            else if (next > width + 0.01f && i > start)
            {
                // A space from an earlier line doesn't count, nor does one at the start, which
                // would leave an empty line. In "ab cd" with room for four pieces, "d" overflows:
                // the line ends at the space, index 2, and the walk resumes at "c", index 3.
                // Requiring i > start above puts at least one piece on each line, so the loop
                // always advances.
                bool isWord = lastSpace > start;
                HasBrokenWord |= !isWord;
                int end = isWord ? lastSpace : i;
                End(pieces, start, end, spacing);
                start = isWord ? end + 1 : end;
                // The loop's i++ brings it back to start.
                i = start - 1;
                at = 0;
                continue;
            }

            at = next;
        }

        Keep(pieces.Count, at);
        // Runs for an empty text too, so there is always at least one line, on which Cut relies.
        End(pieces, start, pieces.Count, spacing);
    }

    /// <summary>Drops what has no room, and marks the place with dots if asked to.</summary>
    public void Cut(List<TextPiece> pieces, Vector2 room, bool withDots)
    {
        int fitting = Lines.Count;
        // The first line stays even if it is too high. The 0.01 absorbs rounding errors.
        while (fitting > 1 && Lines[fitting - 1].BaseLine + _font.Descent * _size > room.Y + 0.01f)
            fitting--;
        bool isCut = fitting < Lines.Count || Lines[fitting - 1].Width > room.X + 0.01f;
        Lines.RemoveRange(fitting, Lines.Count - fitting);
        if (!isCut)
            return;

        TextLine last = Lines[^1];
        float dots = withDots ? _font.Advance(Dots) * _size : 0;
        int end = last.End;
        // With a room of 100 and dots of 12, a piece ending at 95 is dropped and one ending at 86
        // stays, for a width of 98. If nothing fits, the dots stand alone.
        while (end > last.Start && (EndOf(pieces, end - 1) + dots > room.X || pieces[end - 1].IsSpace))
            end--;
        float width = end > last.Start ? EndOf(pieces, end - 1) : 0;
        Lines[^1] = last with { End = end, Width = width + dots };
        EndsInDots = withDots;
        Size = new Vector2(MathF.Min(Size.X, room.X), MathF.Min(Size.Y, room.Y));
    }

    public static TextPiece DotsLike(TextPiece last) => last with { Letter = Dots, Icon = null };

    private void End(List<TextPiece> pieces, int start, int end, float spacing)
    {
        // An empty line gets the height of the text's own size; otherwise the largest piece
        // decides, trailing spaces included.
        float largest = start == end ? _size : 0;
        for (int i = start; i < end; i++)
            largest = MathF.Max(largest, SizeOf(pieces[i]));
        while (end > start && pieces[end - 1].IsSpace)
            end--;

        float width = end > start ? EndOf(pieces, end - 1) : 0;
        float height = (_font.Ascent + _font.Descent) * largest;
        // Spacing stretches only the distance between lines: at a height of 24 and a spacing of
        // 1.5, the second line begins at 36 and the size ends at 60.
        float top = Lines.Count == 0 ? 0 : Size.Y + height * (spacing - 1f);
        Lines.Add(new TextLine(start, end, width, top + _font.Ascent * largest));
        Size = new Vector2(MathF.Max(Size.X, width), top + height);
    }

    private void Keep(int piece, float start)
    {
        // After a line break, pieces are visited again and their starts overwritten.
        if (piece < _starts.Count)
            _starts[piece] = start;
        else
            _starts.Add(start);
    }

    private float EndOf(List<TextPiece> pieces, int piece) => _starts[piece] + Advance(pieces[piece]);

    private float Advance(in TextPiece piece) => piece.Icon != null
        ? SizeOfIcon(piece.Icon, SizeOf(piece)).X
        : FontOf(piece).Advance(piece.Letter) * SizeOf(piece);

    /// <summary>
    /// Kerning holds between two letters of one font and size, so a change of either, or an icon,
    /// gives 0.
    /// </summary>
    private float Kerning(in TextPiece left, in TextPiece right) =>
        left.Icon != null || right.Icon != null || left.IsBold != right.IsBold || left.Size != right.Size
            ? 0
            : FontOf(left).Kerning(left.Letter, right.Letter) * SizeOf(left);
}
