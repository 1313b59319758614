/*
 * Checks small helpers for lists, tables of texts, numbers, version texts and lines through
 * points. Most calls are pure and are compared with a worked result; shifts change their list in
 * place. The TestGame supplies what the others need: the log from which TakeErrors reads, and the
 * debug lines that DrawArrow adds to.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Tests.Core;

public sealed class CollectionExtTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Freed places are filled with 0. Shifting by the full length is still allowed and clears
    /// everything.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 1, 2, 3, 4 }, new[] { 1, 2, 3, 4 })]
    [InlineData(1, new[] { 2, 3, 4, 0 }, new[] { 0, 1, 2, 3 })]
    [InlineData(4, new[] { 0, 0, 0, 0 }, new[] { 0, 0, 0, 0 })]
    public void A_shift_empties_the_places_it_leaves(int shifts, int[] left, int[] right)
    {
        int[] array = [1, 2, 3, 4];
        List<int> list = [1, 2, 3, 4];
        array.ShiftLeft(shifts);
        list.ShiftLeft(shifts);
        array.ShouldBe(left);
        list.ShouldBe(left);

        // The shifts work in place, so both inputs are built again before the other direction.
        array = [1, 2, 3, 4];
        list = [1, 2, 3, 4];
        array.ShiftRight(shifts);
        list.ShiftRight(shifts);
        array.ShouldBe(right);
        list.ShouldBe(right);
    }

    /// <summary>
    /// For two items only 0 to 2 is valid. The check comes before any move, as the list is still
    /// whole after both throws.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(3)]
    public void A_shift_beyond_the_ends_is_refused_and_changes_nothing(int shifts)
    {
        List<int> list = [1, 2];
        Should.Throw<ArgumentException>(() => list.ShiftLeft(shifts));
        Should.Throw<ArgumentException>(() => list.ShiftRight(shifts));
        list.ShouldBe([1, 2]);
    }

    /// <summary>
    /// Positive counts move items to the right, and counts beyond the length wrap: 5 acts as 1 on
    /// four letters, and -8 as 0. An empty array must pass too, where a remainder by its length
    /// would divide by zero.
    /// </summary>
    [Theory]
    [InlineData(1, "dabc")]
    [InlineData(-1, "bcda")]
    [InlineData(5, "dabc")]
    [InlineData(-8, "abcd")]
    public void Rotating_brings_back_at_one_end_what_leaves_at_the_other(int count, string expected)
    {
        new string("abcd".ToCharArray().Rotate(count)).ShouldBe(expected);
        Array.Empty<int>().Rotate(count).ShouldBeEmpty();
    }

    /// <summary>
    /// Letters within a combination keep their input order, so "abc" appears but "bac" does not;
    /// three of four letters give four combinations.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "a b c d")]
    [InlineData(3, "abc abd acd bcd")]
    [InlineData(5, "")]
    public void Combinations_keep_the_order_of_the_input(int length, string expected) =>
        string.Join(' ', Combinator.GetCombinations([.. "abcd"], length).Select(letters => string.Concat(letters))).ShouldBe(expected);

    /// <summary>
    /// 12 * 11 * 10 * 9 * 8 / 120 = 95040 / 120 = 792.
    /// </summary>
    [Fact]
    public void Combinations_can_be_counted() => Combinator.GetCombinationsCount(12, 5).ShouldBe(792);

    [Fact]
    public void Texts_of_a_table_are_read_as_what_they_should_be()
    {
        Dictionary<string, string> data = new() { ["int"] = " -12 ", ["float"] = "1.5e2", ["text"] = "x" };
        data.GetIntValue("int", out int number).ShouldBeTrue();
        number.ShouldBe(-12);
        // "1.5e2" is a float but no whole number. The out value is reset to 0, not left at the -12
        // read before.
        data.GetIntValue("float", out number).ShouldBeFalse();
        number.ShouldBe(0);
        data.GetFloatValue("float", out float real).ShouldBeTrue();
        real.ShouldBe(150);
        data.GetFloatValue("text", out _).ShouldBeFalse();
        data.GetStringValue("text", out string text).ShouldBeTrue();
        text.ShouldBe("x");
        // A missing key gives an empty text and not null.
        data.GetStringValue("none", out text).ShouldBeFalse();
        text.ShouldBe("");
        ((Dictionary<string, string>?)null).GetIntValue("int", out _).ShouldBeFalse();
    }

    [Fact]
    public void Numbers_are_summed_and_written()
    {
        // The sum wraps round on overflow, unlike LINQ's Sum, which throws.
        ListExt.Sum([int.MaxValue, 1]).ShouldBe(int.MinValue);
        new[] { 3, 1, 2 }.ToValuesString().ShouldBe("3-1-2");
        ((List<int>?)null).ToValuesString().ShouldBe("");
        // An empty or unreadable piece becomes 0 and keeps its place. Splitting an empty text
        // still leaves one piece, hence [0].
        Ext.SplitIntString("4,, 5,x").ShouldBe([4, 0, 5, 0]);
        Ext.SplitIntString("").ShouldBe([0]);
        new Dictionary<DayOfWeek, float> { [DayOfWeek.Friday] = 0.25f, [DayOfWeek.Monday] = 12 }
            .ToWeightString().ShouldBe("[Friday:0.3][Monday:12.0]");
    }

    /// <summary>
    /// The digits of the parts are joined, so 1.10.0 becomes 1100 and 1.9.0 becomes 190. A text
    /// without dots gives 0, as does one without digits.
    /// </summary>
    [Theory]
    [InlineData("1.10.0", 1100)]
    [InlineData("1.27.0", 1270)]
    [InlineData("1.9.0", 190)]
    [InlineData("127", 0)]
    [InlineData(".a", 0)]
    [InlineData(" ", 0)]
    [InlineData(null, 0)]
    public void Versions_compare_by_their_digits(string? version, int expected) =>
        Ext.ConvertVersionToInt(version).ShouldBe(expected);

    [Fact]
    public void Names_listed_twice_are_reported()
    {
        // Despite its name, CheckUniq returns true when it finds duplicates. It reports each
        // repeated name once, with its total count, in order of first appearance.
        Ext.CheckUniq(["a", "b", "c", "b", "a", "b"]).ShouldBeTrue();
        _game.TakeErrors().ShouldBe(
            ["List contains multiple names!! a count: 2", "List contains multiple names!! b count: 3"]);
        Ext.CheckUniq(["a", "b"]).ShouldBeFalse();
        Ext.CheckUniq(null).ShouldBeFalse();
    }

    [Fact]
    public void A_way_is_measured_along_its_points()
    {
        List<Vector3> points = [new(0, 0, 0), new(1, 0, 0), new(1, 1, 0), new(1, 1, 1)];
        Ext.CalculateLength(points).ShouldBe(3);
        Ext.CalculateLength(null).ShouldBe(0);
        Ext.GetSplineLenght(points.Take(1)).ShouldBe(0);
        // The points lie at lengths 0, 1, 2 and 3. For 1.5 the count includes the first point
        // beyond it, the one at 2, which makes 3; a length past the end counts all the points.
        Ext.GetSplinePointsCountInLenght(points, 1.5f).ShouldBe(3);
        Ext.GetSplinePointsCountInLenght(points, 9).ShouldBe(4);
        Ext.GetSplinePointsCountInLenght([], 9).ShouldBe(0);
    }

    [Fact]
    public void An_arrow_has_two_strokes_that_point_back_from_its_tip()
    {
        // Lines are recorded only while they are shown, so this must come before drawing.
        DebugLines.Current.AreShown = true;
        Ext.DrawArrow(Vector3.Zero, new Vector3(4, 0, 0));
        IReadOnlyList<DebugLine> lines = DebugLines.Current.Take();
        lines.Count.ShouldBe(3);
        foreach (DebugLine stroke in lines.Skip(1))
        {
            stroke.From.X.ShouldBe(4);
            // The stroke goes back by about 0.707, as one of length 1 at 45 degrees to the shaft
            // does.
            stroke.To.X.ShouldBe(4 - MathF.Sqrt(0.5f), 0.0001f);
        }

        lines[1].To.Z.ShouldBe(-lines[2].To.Z);
        // Two strokes lying on the shaft would also pass the mirror check above, as 0 equals -0.
        lines[1].To.Z.ShouldNotBe(0);
    }
}
