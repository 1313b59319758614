/*
 * Pins the arithmetic of hex coordinates: directions, turns, rings, lines and the way between
 * plane positions and hexes. Many checks compare two independent routes to one answer, such as
 * cube against axial turning, or a position turned back into its hex. Direction 0 points along
 * positive X and indices grow anticlockwise in steps of 60 degrees, which the expected values
 * throughout rely on. ShouldBeNear, used by the stroke tests too, absorbs float error.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Tests.Board.Model;

public class HexCoordTests
{
    [Fact]
    public void Directions_count_anticlockwise_and_wrap()
    {
        var hex = new HexCoord(2, -1);

        hex.Neighbor(-1).ShouldBe(hex.Neighbor(5));
        hex.Neighbor(6).ShouldBe(new HexCoord(3, -1));
        HexCoord[] fromThird = [.. hex.Neighbors(2)];
        // Neighbors starts at the given direction and wraps after 5, so all six still appear once.
        fromThird.ShouldBe([hex.Neighbor(2), hex.Neighbor(3), hex.Neighbor(4), hex.Neighbor(5), hex.Neighbor(0), hex.Neighbor(1)]);
        for (int i = 0; i < 6; i++)
        {
            Vector2 step = hex.Neighbor(i).Position() - hex.Position();
            ShouldBeNear(step, HexCoord.GetSectorDirection(i) * HexCoord.Sqrt3);
            // Atan2 gives angles from -180 to 180 degrees, so directions 4 and 5 come back as -2
            // and -1. The index is equal only modulo six.
            HexCoord.AngleToNeighborIndex(MathF.Atan2(step.Y, step.X)).ShouldBe(i > 3 ? i - 6 : i);
            hex.Neighbor(i).Neighbor(HexCoord.OppositeNeighborIndex(i)).ShouldBe(hex);
        }
    }

    /// <summary>
    /// Three sextants negate both coordinates, as (2, -1) to (-2, 1) would; the row with -2 and 1
    /// shows it. Twelve are two full turns and change nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 0, 1)]
    [InlineData(1, 0, -1, 1, -1)]
    [InlineData(2, -1, 3, -2, 1)]
    [InlineData(2, -1, 12, 2, -1)]
    [InlineData(0, 0, 4, 0, 0)]
    public void Turning_goes_by_sextants(int q, int r, int sextants, int toQ, int toR) =>
        new HexCoord(q, r).SextantRotation(sextants).ShouldBe(new HexCoord(toQ, toR));

    [Fact]
    public void Hexes_turn_about_others()
    {
        // The offset (1, 0) turns to (0, 1) and is added to the centre again, giving (1, 1).
        // LocalToWorld likewise turns first and then shifts: (1, -1) plus (5, 5) is (6, 4).
        new HexCoord(2, 0).RotateAround(new HexCoord(1, 0), 1).ShouldBe(new HexCoord(1, 1));
        GridExt.LocalToWorld(new HexCoord(1, 0), new HexCoord(5, 5), -1).ShouldBe(new HexCoord(6, 4));
        for (int i = 0; i < 6; i++)
            HexCoord.NeighborVector(0).SextantRotation(i).ShouldBe(HexCoord.NeighborVector(i));
    }

    [Fact]
    public void Cube_coordinates_turn_and_go_round_like_hexes()
    {
        var hex = new HexCoord(2, -5);
        // The range passes a full turn in both directions, so wrapping of negative and large
        // counts is covered.
        for (int i = -7; i < 7; i++)
            CubeCoord.Rotate(hex.ToCubeCoord(), i).ShouldBe(hex.SextantRotation(i).ToCubeCoord());
        CubeCoord.CubeRing(hex.ToCubeCoord(), 2).Select(CubeCoordExt.ToHexCoord).ShouldBe(HexCoord.SingleRing(hex, 2));
        for (int i = 0; i < 6; i++)
            CubeCoord.GetNeighbor(hex.ToCubeCoord(), i).ShouldBe(hex.Neighbor(i).ToCubeCoord());
    }

    /// <summary>
    /// Degrees and sextants have opposite signs. Halves go to the even count: 90 is -1.5 and gives
    /// -2, while 150 is -2.5 and also gives -2. The result isn't wrapped, so -300 gives 5, not -1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(60, -1)]
    [InlineData(-60, 1)]
    [InlineData(90, -2)]
    [InlineData(-90, 2)]
    [InlineData(30, 0)]
    [InlineData(150, -2)]
    [InlineData(-300, 5)]
    public void An_angle_gives_the_nearest_turn(float degrees, int sextants) =>
        HexExt.EulerRotationToSextant(degrees).ShouldBe(sextants);

    [Fact]
    public void A_point_belongs_to_the_hex_around_it()
    {
        for (int q = -1000; q <= 1000; q += 37)
        {
            for (int r = -1000; r <= 1000; r += 41)
            {
                var hex = new HexCoord(q, r);
                HexCoord.AtPosition(hex.Position()).ShouldBe(hex);
                // Points at 99% of the way to each corner are the hardest to round, since three
                // hexes meet there.
                for (int i = 0; i < 6; i++)
                    HexCoord.AtPosition(hex.Position() + HexCoord.CornerVector(i) * 0.99f).ShouldBe(hex);
            }
        }

        // The height of 5 must be ignored, and the shift in X and Z stays well inside the hex.
        Vector3 high = new HexCoord(-3, 7).WorldPosition() + new Vector3(0.2f, 5, 0.3f);
        HexCoordExt.GridPosFromWorld(high).ShouldBe(new HexCoord(-3, 7));
    }

    [Fact]
    public void Rings_begin_in_the_south_west_and_go_round()
    {
        HexCoord.SingleRing(HexCoord.Zero, 1).ShouldBe([new(0, -1), new(1, -1), new(1, 0), new(0, 1), new(-1, 1), new(-1, 0)]);
        // A ring of radius 0 is empty and doesn't hold its centre, so callers who want the centre
        // must add it.
        HexCoord.SingleRing(new HexCoord(4, 4), 0).ShouldBeEmpty();
        HexCoord.AreaRing(HexCoord.Zero, -1).ShouldBeEmpty();

        // The area also leaves its centre out and lists the nearest ring first: 6, 12 and 18 hexes
        // make 36.
        List<HexCoord> area = HexCoord.AreaRing(new HexCoord(4, 4), 3);
        area.Distinct().Count().ShouldBe(36);
        area.Select(hex => hex.AxialDistanceTo(new HexCoord(4, 4))).ShouldBe(
            [.. Enumerable.Repeat(1, 6), .. Enumerable.Repeat(2, 12), .. Enumerable.Repeat(3, 18)]);
    }

    [Fact]
    public void A_line_goes_over_neighbours_from_end_to_end()
    {
        HexCoordExt.Line(HexCoord.Zero, HexCoord.Zero).ShouldBe([HexCoord.Zero]);
        HexCoordExt.Line(HexCoord.Zero, new HexCoord(3, 0)).ShouldBe([new(0, 0), new(1, 0), new(2, 0), new(3, 0)]);
        foreach (HexCoord end in HexCoord.AreaRing(new HexCoord(30, -12), 5))
        {
            List<HexCoord> line = HexCoordExt.Line(new HexCoord(30, -12), end);
            line[^1].ShouldBe(end);
            // Pairing each hex with its successor proves that the line has no gap and no repeated
            // hex.
            line.Zip(line.Skip(1), HexCoord.AreNeighbors).ShouldAllBe(isNext => isNext);
        }
    }

    [Fact]
    public void Angles_snap_to_the_middle_of_their_step()
    {
        // Turning an angle into a corner index and back gives the middle of its 60 degree step, so
        // 0.1 and -0.1 fall on either side of zero.
        HexCoord.CornerIndexToAngle(HexCoord.AngleToCornerIndex(0.1f)).ShouldBe(HexCoord.Sextant / 2);
        HexCoord.CornerIndexToAngle(HexCoord.AngleToCornerIndex(-0.1f)).ShouldBe(-HexCoord.Sextant / 2);
        HexCoord.GetClosestSectorIndex(Vector2.Zero).ShouldBe(0);
        HexCoord.GetClosestSectorIndex(new Vector2(0.5f, 0.8660254f)).ShouldBe(1);
        // Just below the negative X axis the angle is almost -180 degrees, yet the index is 3 and
        // not -3. A zero vector has no direction and gives 0.
        HexCoord.GetClosestSectorIndex(new Vector2(-1, -0.0001f)).ShouldBe(3);
    }

    internal static void ShouldBeNear(Vector2 actual, Vector2 expected) =>
        Vector2.Distance(actual, expected).ShouldBeLessThan(0.00001f, $"{actual} is not {expected}");
}
