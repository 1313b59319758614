/*
 * Tests the ring of six covers and shapes, first its turning, equality and snapshots, then how
 * CoversManager matches a board's ring against a template's.
 */
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Tests.Board.Model;

public class CoverSchemeTests
{
    private const CoverTypes A = CoverTypes.Any;
    private const CoverTypes F = CoverTypes.Forest;
    private const CoverTypes T = CoverTypes.Town;
    private const CoverTypes W = CoverTypes.Water;
    private const CoverTypes E = CoverTypes.Empty;

    [Fact]
    public void Covers_and_shapes_turn_together()
    {
        var scheme = new CoverScheme([F, T, W], [CoverShapeTypes.TypeA]);

        // Sides that are not given count as None and Solid. A turn by 1 moves side 0 to side 1, by
        // -1 to side 5.
        scheme.Rotate(1).ShouldBe(new CoverScheme([CoverTypes.None, F, T, W], [CoverShapeTypes.Solid, CoverShapeTypes.TypeA]));
        scheme.Rotate(-1).GetCover(5).ShouldBe(F);
        scheme.Rotate(6).ShouldBe(scheme);
        scheme.ShouldNotBe(new CoverScheme([F, T, W], []));
        // Position 9 wraps to side 3 (9 - 6), the same side as the 3 before it.
        new CoverScheme(F, CoverShapeTypes.TypeA, [0, 3, 9]).ShouldBe(
            new CoverScheme([F, CoverTypes.None, CoverTypes.None, F], [CoverShapeTypes.TypeA, 0, 0, CoverShapeTypes.TypeA]));
    }

    [Fact]
    public void A_sequence_keeps_what_the_scheme_was()
    {
        var scheme = new CoverScheme([F, T, W], []);
        IEnumerable<CoverTypes> covers = scheme.SectorSequence();
        // The change comes before the sequence is read, so one that read the scheme lazily would
        // begin with W.
        scheme.SetCover(0, W, CoverShapeTypes.Solid);
        covers.ShouldBe([F, T, W, CoverTypes.None, CoverTypes.None, CoverTypes.None]);
    }

    /// <summary>
    /// Rows hold board, template and result. Any rejects a cover that the template names elsewhere:
    /// F at side 1 fails in the second row. Empty passes in the third but fails at side 2 in the
    /// fourth, whose template names it. Any refuses None too.
    /// </summary>
    public static TheoryData<CoverTypes[], CoverTypes[], bool> Rings { get; } = new()
    {
        { [F, T, T, F, W, W], [F, A, A, F, A, A], true },
        { [F, F, T, F, T, T], [F, A, A, F, A, A], false },
        { [F, E, T, F, T, T], [F, A, A, F, A, A], true },
        { [F, E, E, F, T, T], [F, E, A, F, A, A], false },
        { [F, CoverTypes.None, T, F, T, T], [F, A, A, F, A, A], false },
        { [F, F, F, F, F, F], [F, F, F, F, F, F], true },
    };

    [Theory]
    [MemberData(nameof(Rings))]
    public void Any_stands_for_what_a_template_does_not_name(CoverTypes[] board, CoverTypes[] template, bool matches) =>
        CoversManager.IntersectionSchemeMatch(new CoverScheme(board, []), new CoverScheme(template, []), isInternal: true).ShouldBe(matches);

    [Fact]
    public void Shapes_count_only_inside_a_hex()
    {
        var board = new CoverScheme([F, F, F, F, F, F], []);
        var template = new CoverScheme([F, F, F, F, F, F], [CoverShapeTypes.TypeA]);

        CoversManager.IntersectionSchemeMatch(board, template, isInternal: false).ShouldBeTrue();
        CoversManager.IntersectionSchemeMatch(board, template, isInternal: true).ShouldBeFalse();
    }
}
