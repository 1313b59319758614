using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Tests.Core;

public sealed class MathExtTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(-1, 5)]
    [InlineData(-6, 0)]
    [InlineData(-7, 5)]
    [InlineData(6, 0)]
    [InlineData(7, 1)]
    public void An_index_wraps_both_ways(int index, int expected) =>
        MathExt.NormalizeCycledIndex(index, 6).ShouldBe(expected);

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 3)]
    public void Weights_are_drawn_by_their_share(int drawn, int expected)
    {
        _game.Runtime.Random.Script(drawn);
        MathExt.GetRandomWeightedItemIndex([0, 3, 0, 1]).ShouldBe(expected);
        MathExt.GetRandomWeightedItemIndex([0, 0]).ShouldBe(0);
    }

    [Theory]
    [InlineData(10, 0, 1, 10, 0, 4)]
    [InlineData(5, 1, 1, 4, 1, 4)]
    [InlineData(2, 0, 0, 2, 2, 3)]
    public void Matches_fill_one_step_after_the_other(int matches, int start, int level, int clean, int current, int target)
    {
        MathExt.CalculateLevelProgress(matches, start, [3, 4], out int l, out int c, out int p, out int t);
        (l, c, p, t).ShouldBe((level, clean, current, target));
        MathExt.CalculateLevelProgress(matches, start, [], out l, out c, out p, out t);
        (l, c, p, t).ShouldBe((0, 0, 0, 0));
    }

    [Fact]
    public void The_first_direction_that_is_near_enough_is_taken()
    {
        var between = new Vector3(0.6f, 0, 0.8f);
        MathExt.GetMainDirectionFromVector(between, 0.5f).ShouldBe(Directions.Right);
        MathExt.GetMainDirectionFromVector(between, 0.7f).ShouldBe(Directions.Up);
        MathExt.GetMainDirectionFromVector(between, 0.9f).ShouldBe(Directions.None);
        MathExt.GetAllDirectionFromVector(new Vector3(-0.4f, 0, -0.4f)).ShouldBe(Directions.DownLeft);
        MathExt.IsDirectionsIsOpposite(Directions.UpLeft, Directions.DownRight).ShouldBeTrue();
        MathExt.GetOppositeDirection(Directions.UpLeft).ShouldBe(Directions.None);
    }

    [Fact]
    public void Angles_turn_anticlockwise_on_paper_and_clockwise_on_the_ground()
    {
        MathExt.AngleBetweenVector2(Vector2.UnitX, Vector2.UnitY).ShouldBe(90, 0.001);
        MathExt.AngleBetweenVector2(Vector2.UnitY, Vector2.UnitX).ShouldBe(-90, 0.001);
        MathExt.AngleBetweenVector2(Vector2.Zero, Vector2.UnitX).ShouldBe(0);
        MathExt.SignedAngleBetween(Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY).ShouldBe(90, 0.001);
        MathExt.FullAngleBetween(Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY).ShouldBe(90, 0.001);
        MathExt.IsVectorOnTheRight(Vector3.UnitZ, Vector3.UnitX).ShouldBeTrue();

        Vector3 turned = MathExt.RotatePointAroundOrigin(new Vector3(1, 0, 1), new Vector3(0, 90, 0), Vector3.UnitX);
        Vector3.Distance(turned, new Vector3(2, 0, 0)).ShouldBeLessThan(1e-5f);
    }

    [Theory]
    [InlineData(0.001, 1)]
    [InlineData(0.07, 7)]
    [InlineData(1.5, 100)]
    [InlineData(-1, 0)]
    public void Any_share_above_nothing_shows_in_percent(float share, int percent) =>
        MathExt.ConvertToIntPercent(share).ShouldBe(percent);

    [Fact]
    public void Ranges_hold_both_ends()
    {
        var range = new Vec2(2, 4);
        range.IsInRange(4).ShouldBeTrue();
        range.RangePercent(2.5f).ShouldBe(0.25f);
        range.RangePercent(9).ShouldBe(1);
        range.Lerp(2).ShouldBe(4);
        new Vector2Int(1, 5).RangePercent(2).ShouldBe(0.25f);

        int[] drawn = [.. Enumerable.Range(0, 200).Select(_ => new Vec2Int(1, 3).RandomValueInRange(inclusiveRange: true)).Distinct().Order()];
        drawn.ShouldBe([1, 2, 3]);
        drawn = [.. Enumerable.Range(0, 200).Select(_ => new Vec2Int(1, 3).RandomValueInRange(inclusiveRange: false)).Distinct().Order()];
        drawn.ShouldBe([1, 2]);
    }

    [Fact]
    public void Pairs_of_floats_are_equal_when_they_nearly_are()
    {
        (new Vec2(1, 1) == new Vec2(1.0000001f, 1)).ShouldBeTrue();
        new Vec2(1, 1).Equals((object)new Vec2(1.0000001f, 1)).ShouldBeTrue();
        new Vec2(1, 1).Equals(new Vec2Int(1, 1)).ShouldBeFalse();
        (new Vec2(1, 1) == new Vec2(1.00001f, 1)).ShouldBeFalse();
    }

    [Fact]
    public void A_share_of_a_node_is_a_place_in_the_world()
    {
        var node = new UiNode { SizeDelta = new Vector2(200, 100), LocalPosition = new Vector3(10, 0, 7) };
        MathExt.GetWorldPosFromViewportPos(node, new Vector2(0.25f, 2)).ShouldBe(new Vector3(-40, 50, 7));
        MathExt.GetWorldPosFromViewportPosUnclamped(node, new Vector2(0.25f, 2)).ShouldBe(new Vector3(-40, 150, 7));
    }

    [Fact]
    public void The_nearest_edge_is_found_where_the_mesh_stands()
    {
        Vector3 point = new(11, 0, 1);
        MathExt.GetClosestMeshEdgeCenterPos(out Vector3 nearest, point).ShouldBeFalse();
        nearest.ShouldBe(Vector3.Zero);

        var triangle = new Mesh { Positions = [Vector3.Zero, new(0, 0, 2), new(2, 0, 0)], Indices = [0, 1, 2] };
        var empty = _game.Runtime.World.Scene.Add("Empty").Add<MeshRenderer>();
        var far = _game.Runtime.World.Scene.Add("Far").Add<MeshRenderer>(renderer => renderer.Mesh = triangle);
        var near = _game.Runtime.World.Scene.Add("Near").Add<MeshRenderer>(renderer => renderer.Mesh = triangle);
        near.Object.Position = new Vector3(10, 0, 0);
        MathExt.GetClosestMeshEdgeCenterPos(out nearest, point, empty, near, far).ShouldBeTrue();
        nearest.ShouldBe(new Vector3(11, 0, 1));
    }

    [Fact]
    public void Lists_of_numbers_are_read_past_what_is_none() =>
        " 3,,x,-4,5.5,2147483648".ToIntList(',').ShouldBe([3, -4]);
}
