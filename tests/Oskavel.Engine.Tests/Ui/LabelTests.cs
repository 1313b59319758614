/*
 * Checks how a label reads marks in its text, measures itself, breaks lines, fits its font size to
 * its room and copes with missing pictures and fonts. Make builds a label on a node without a
 * canvas, which is enough for Length, PreferredWidth, PreferredHeight and FontSize. What is really
 * drawn is measured by Drawn and WidthDrawn, which both go through Draw and its temporary canvas.
 */
using System.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Tests.Ui;

public sealed class LabelTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private static Label Make(string text, float width = 1000, float height = 100) =>
        new UiNode { SizeDelta = new Vector2(width, height) }.Add<Label>(label => label.Text = text);

    /// <summary>
    /// A sprite mark counts as one letter, and colour, size and bold marks count as none. What
    /// cannot be read as a mark stays text: "&lt;color=nothing&gt;x" has 15 + 1 = 16 letters.
    /// </summary>
    [Theory]
    [InlineData("12 345", 6)]
    [InlineData("<sprite index=0>12", 3)]
    [InlineData("<sprite index =0>12 <sprite name=\"star\"><sprite name=star>", 6)]
    [InlineData("<size=39><color=#FE4F5A>0</color></size>/30", 4)]
    [InlineData("<color=#FFFFFF>Tiles: <color=#00FF00>12", 9)]
    [InlineData("<b>Now</b>", 3)]
    [InlineData("a < b > c <3", 12)]
    [InlineData("<color=nothing>x", 16)]
    [InlineData("", 0)]
    public void Marks_are_no_letters(string text, int length)
    {
        Label label = Make(text);
        Sprites.Add("star", new PanelSprite(new PanelShape()));
        label.Icons = [Sprites.Get("star")];
        label.Length.ShouldBe(length);
    }

    /// <summary>
    /// Sizes are held between 1 and 256, even 1e39, which is beyond the range of a float. A line is
    /// 1.171875 times as high as its font size, so 256 gives 300.
    /// </summary>
    [Theory]
    [InlineData("<size=8000>W", 256)]
    [InlineData("<size=1e39>W", 256)]
    [InlineData("<size=-8000>W", 1)]
    [InlineData("<size=NaN></size>", 32)]
    public void No_mark_makes_letters_that_the_game_cannot_draw(string text, float size) =>
        Make(text).PreferredHeight.ShouldBe(size * 1.171875f, 0.01f);

    /// <summary>
    /// Names that leave the icon folder, contain a null character or are empty must behave like the
    /// name of a picture that does not exist.
    /// </summary>
    [Theory]
    [InlineData("no such picture")]
    [InlineData("../texts")]
    [InlineData("../../outside")]
    [InlineData("/")]
    [InlineData("a\0b")]
    [InlineData("")]
    public void A_picture_that_is_missing_is_left_blank_and_logged_once(string name)
    {
        UiNode canvas = _game.AddCanvas();
        Label label = canvas.AddChild("Label").Add<Label>(made => made.Text = $"12 <sprite name=\"{name}\">");
        _game.Step(2);
        // Changing the text makes the label read the same mark again, which must not log a second
        // error.
        label.Text += "3";
        _game.Step(2);
        label.PreferredWidth.ShouldBe(Make("12 3").PreferredWidth, 0.01f);
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("icons/");
    }

    [Fact]
    public void A_text_has_its_real_size_without_a_window()
    {
        Label label = Make("Landscape");
        label.FontSize = 40;
        float width = label.PreferredWidth;
        width.ShouldBeInRange(170, 200);
        label.PreferredHeight.ShouldBe(40 * 1.171875f, 0.01f);

        label.FontSize = 80;
        label.PreferredWidth.ShouldBe(width * 2, 0.01f);

        // A pair that leans into each other stands closer than its letters alone.
        Make("AVAV").PreferredWidth.ShouldBeLessThan(Make("AA").PreferredWidth + Make("VV").PreferredWidth - 3);

        Make("30<size=16>%</size>").PreferredWidth.ShouldBeLessThan(Make("30%").PreferredWidth);

        Label strong = Make("till");
        strong.Font = Font.Bold;
        Make("<b>till</b>").PreferredWidth.ShouldBe(strong.PreferredWidth);
    }

    [Fact]
    public void Lines_break_between_words_and_end_in_dots_where_the_room_ends()
    {
        Label label = Make("Lay the tile where the river goes on", 200, 40);
        float line = Make("Lay").PreferredHeight;
        label.PreferredHeight.ShouldBe(3 * line, 0.01f);
        label.LineSpacing = 1.5f;
        // The first line counts once and the two after it 1.5 times each: 1 + 2 * 1.5 = 4.
        label.PreferredHeight.ShouldBe(4 * line, 0.01f);
        label.Wraps = false;
        label.PreferredHeight.ShouldBe(line, 0.01f);
        Make("one\ntwo\n\nfour").PreferredHeight.ShouldBe(4 * line, 0.01f);

        // The text has 29 letters besides its spaces, and without wrapping or cutting they are all
        // drawn, even past the label's edge.
        Drawn(label).ShouldBe(29);
        label.Overflow = Overflow.Cut;
        Drawn(label).ShouldBeLessThan(15);
        int cut = Drawn(label);
        label.Overflow = Overflow.Dots;
        // The dots need room too, so they replace letters at the end instead of adding to them.
        Drawn(label).ShouldBeInRange(cut - 2, cut);
    }

    [Fact]
    public void Centred_lines_are_about_equally_long()
    {
        const string Text = "Endless lands open after level 9";
        // Five units less than the whole text needs forces a second line.
        float width = Make(Text).PreferredWidth - 5;
        Label aside = Make(Text, width);
        aside.Align = Align.Left;
        // Left-aligned text fills its first line as far as it can, while centred text shares its
        // words between both, so its widest line is much shorter.
        WidthDrawn(Make(Text, width)).ShouldBeLessThan(WidthDrawn(aside) * 0.7f);
    }

    [Fact]
    public void A_letter_that_is_wider_than_the_label_has_a_line_of_its_own() => Drawn(Make("<size=100>M</size> i", width: 20)).ShouldBe(2);

    [Fact]
    public void Letters_grow_into_the_room_between_two_limits()
    {
        Label label = Make("Play", 200, 60);
        label.FitsRoom = true;
        label.MaxFontSize = 100;
        // Here the height is the limit: 60 / 1.171875 = 51.2. Later the narrow node makes the
        // width decide, then 18 and 100 act as the lower and upper limits.
        label.FontSize.ShouldBe(60 / 1.171875f, 0.3f);

        label.Node.SizeDelta = new Vector2(40, 60);
        label.FontSize.ShouldBeInRange(18, 22);
        label.Node.SizeDelta = new Vector2(10, 10);
        label.FontSize.ShouldBe(18);
        label.Node.SizeDelta = new Vector2(1000, 1000);
        label.FontSize.ShouldBe(100);
    }

    [Fact]
    public void A_missing_font_is_named_and_another_takes_its_place()
    {
        Label label = Make("Plain");
        label.Font = Font.Named("Nowhere");
        // Drawing makes the label look for its font, which is when the missing file gets logged.
        Drawn(label).ShouldBeLessThanOrEqualTo(5);
        _game.ExpectErrors("Nowhere.ttf");
    }

    // Spaces have no glyph; every other letter is a rectangle of four corners.
    private int Drawn(Label label) => Draw(label, static vertices => vertices.Length / 4);

    private float WidthDrawn(Label label) => Draw(label, static vertices =>
    {
        (float left, float right) = (float.MaxValue, float.MinValue);
        foreach (UiVertex vertex in vertices)
            (left, right) = (MathF.Min(left, vertex.Position.X), MathF.Max(right, vertex.Position.X));
        return right - left;
    });

    /// <summary>
    /// Puts the label on a fresh canvas and measures its vertices while that canvas exists. The
    /// label is taken out before the canvas is destroyed, so a test can change it and draw it
    /// again.
    /// </summary>
    private T Draw<T>(Label label, Func<ReadOnlySpan<UiVertex>, T> measure)
    {
        UiNode canvas = _game.AddCanvas();
        canvas.AddChild(label.Node);
        T result = measure(canvas.Get<Canvas>()!.Vertices);
        label.Node.SetParent(null);
        canvas.DestroyNow();
        return result;
    }
}
