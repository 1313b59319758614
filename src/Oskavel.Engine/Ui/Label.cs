using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Text;

namespace Oskavel.Engine.Ui;

/// <summary>
/// A text, with marks for inline icons, colours, sizes and bold words; see <see cref="TextMarks"/>. Touches pass through it
/// unless told otherwise.
/// </summary>
public sealed partial class Label : Graphic, ILayoutContent
{
    /// <summary>Larger letters might not fit the glyph atlas. Marks are held to it; code that takes a size from outside has to ask for it.</summary>
    public const float LargestFontSize = 256;

    private readonly List<TextPiece> _pieces = [];
    private readonly TextLayout _layout = new();
    private bool _isRead;
    private bool _isArranged;
    private Vector2 _room;
    private float _fontSize = 32f;
    private float _fittedSize;

    // Cached, because layouts and tooltips read these repeatedly.
    private Vector2? _naturalSize;
    private (float Width, Vector2 Size)? _measured;

    public Label()
    {
        TakesHits = false;
    }

    public string Text
    {
        get;
        set => SetText(ref field, value ?? "");
    } = "";

    /// <summary>While false the text is shown as it stands: for what was typed or logged, or comes from a file or the network.</summary>
    public bool ReadsMarks
    {
        get;
        set => SetText(ref field, value);
    } = true;

    /// <summary>The icons that marks such as &lt;sprite index=0&gt; refer to; names are also looked up here first.</summary>
    public IReadOnlyList<Sprite> Icons
    {
        get;
        set => SetText(ref field, value);
    } = [];

    public Font Font
    {
        get;
        set => SetText(ref field, value);
    } = Font.Medium;

    /// <summary>The size of the letters. While <see cref="FitsRoom"/> is on it is the size that was found to fit.</summary>
    public float FontSize
    {
        get
        {
            if (!FitsRoom)
                return _fontSize;
            Arrange();
            return _fittedSize;
        }
        set => SetText(ref _fontSize, value);
    }

    /// <summary>Takes the largest letters, between <see cref="MinFontSize"/> and <see cref="MaxFontSize"/>, that the node has room for.</summary>
    public bool FitsRoom
    {
        get;
        set => SetText(ref field, value);
    }

    public float MinFontSize
    {
        get;
        set => SetText(ref field, value);
    } = 18f;

    public float MaxFontSize
    {
        get;
        set => SetText(ref field, value);
    } = 72f;

    /// <summary>Breaks lines between words where the node ends. Centred lines become about equally long.</summary>
    public bool Wraps
    {
        get;
        set => SetText(ref field, value);
    } = true;

    public Overflow Overflow
    {
        get;
        set => SetText(ref field, value);
    }

    /// <summary>From line to line; 1 is the font's own.</summary>
    public float LineSpacing
    {
        get;
        set => SetText(ref field, value);
    } = 1f;

    public Align Align
    {
        get;
        set => SetText(ref field, value);
    } = Align.Center;

    /// <summary>The width of the line around the letters.</summary>
    public float Outline
    {
        get;
        set => Set(ref field, value);
    }

    public Color OutlineColor
    {
        get;
        set => Set(ref field, value);
    } = Color.Black;

    /// <summary>How many letters and icons it shows; marks don't count.</summary>
    public int Length => Pieces.Count;

    /// <summary>The width of the text when no line is broken.</summary>
    public float PreferredWidth => NaturalSize.X;

    /// <summary>The height of the text in the width that the node has.</summary>
    public float PreferredHeight => Wraps ? Measure(Node.Size.X).Y : NaturalSize.Y;

    /// <summary>The size of the text when its lines may be that long.</summary>
    public Vector2 Measure(float width)
    {
        if (width >= NaturalSize.X)
            return NaturalSize;
        if (_measured is not { } known || known.Width != width)
            _measured = known = (width, MeasureAnew(width));
        return known.Size;
    }

    /// <summary>How far a letter stands from the beginning of its line. The index after the last letter gives the end.</summary>
    internal float StartOf(int index)
    {
        Arrange();
        return _layout.StartOf(index);
    }

    LayoutNeed ILayoutContent.Measure(int axis) => axis == 0
        ? new LayoutNeed(Wraps || FitsRoom ? 0 : PreferredWidth, PreferredWidth)
        : new LayoutNeed(PreferredHeight, PreferredHeight);

    private Vector2 NaturalSize => _naturalSize ??= MeasureAnew(float.PositiveInfinity);

    private Vector2 MeasureAnew(float width)
    {
        var trial = new TextLayout();
        trial.Arrange(Pieces, Font, FitsRoom ? MaxFontSize : _fontSize, width, LineSpacing);
        return trial.Size;
    }

    private List<TextPiece> Pieces
    {
        get
        {
            if (_isRead)
                return _pieces;
            _isRead = true;
            new TextMarks(Icons).Read(Text, _pieces, ReadsMarks);
            return _pieces;
        }
    }

    private void SetText<T>(ref T field, T value)
    {
        if (!Replace(ref field, value))
            return;
        _isRead = false;
        _isArranged = false;
        _naturalSize = null;
        _measured = null;
        Redraw();
        (Object as UiNode)?.LayoutChanged();
    }

    private void Arrange()
    {
        Vector2 room = Node.Size;
        if (_isArranged && room == _room)
            return;

        _isArranged = true;
        _room = room;
        _fittedSize = FitsRoom ? LargestThatFits(room) : _fontSize;
        SetIn(room.X, _fittedSize);
        if (Wraps && Align is Align.Top or Align.Center or Align.Bottom)
            EvenLines();
        if (Overflow != Overflow.Show)
            _layout.Cut(Pieces, room, Overflow == Overflow.Dots);
    }

    private void SetIn(float width, float size) =>
        _layout.Arrange(Pieces, Font, size, Wraps ? width : float.PositiveInfinity, LineSpacing);

    /// <summary>Finds the least width that needs no further line, so that no single word is left for the last one.</summary>
    private void EvenLines()
    {
        const float Precision = 4;
        int lines = _layout.Lines.Count;
        bool isToBeCut = Overflow != Overflow.Show && _layout.Size.Y > _room.Y + 0.01f;
        if (lines < 2 || _layout.HasBrokenWord || isToBeCut)
            return;

        float enough = _layout.Size.X;
        for (float tooNarrow = 0; enough - tooNarrow > Precision;)
        {
            float middle = (tooNarrow + enough) / 2;
            SetIn(middle, _fittedSize);
            bool fits = _layout.Size.X <= middle + 0.01f; // A single letter or icon may be wider than its line.
            if (_layout.Lines.Count == lines && !_layout.HasBrokenWord && fits)
                enough = _layout.Size.X;
            else
                tooNarrow = middle;
        }

        SetIn(enough, _fittedSize);
    }

    private float LargestThatFits(Vector2 room)
    {
        const float Step = 0.25f;
        int most = Math.Max(0, (int)((MaxFontSize - MinFontSize) / Step));
        int fits = 0;
        for (int below = most + 1; fits < below - 1;)
        {
            int middle = (fits + below) / 2;
            SetIn(room.X, MinFontSize + middle * Step);
            if (_layout.Size.X <= room.X + 0.01f && _layout.Size.Y <= room.Y + 0.01f && !_layout.HasBrokenWord)
                fits = middle;
            else
                below = middle;
        }

        return MinFontSize + fits * Step;
    }
}
