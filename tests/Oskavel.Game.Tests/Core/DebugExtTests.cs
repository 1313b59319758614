/*
 * Checks the debug shapes by the lines they add to DebugLines.Current, which Take returns. Lines
 * without a duration last for one Take, those with one until the played time has passed it.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.Tests.Core;

public sealed class DebugExtTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Fewer than three segments cannot enclose anything, so 0 is raised to 3.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(12, 12)]
    public void A_circle_is_a_closed_ring_of_lines_in_one_picture(int segments, int lines)
    {
        DebugLines shown = DebugLines.Current;
        DebugExt.DrawCircle(Vector3.UnitY, 2, segments, Color.White);
        // Lines drawn while hidden are lost, not kept for later.
        shown.Take().ShouldBeEmpty();

        shown.AreShown = true;
        DebugExt.DrawCircle(Vector3.UnitY, 2, segments, Color.White);
        IReadOnlyList<DebugLine> ring = shown.Take();
        ring.Count.ShouldBe(lines);
        ring[0].From.ShouldBe(new Vector3(2, 1, 0));
        Vector3.Distance(ring[^1].To, ring[0].From).ShouldBeLessThan(1e-5f);
        shown.Take().ShouldBeEmpty();
    }

    [Fact]
    public void Rims_of_hexes_and_triangles_are_closed_and_stay_for_their_time()
    {
        DebugLines shown = DebugLines.Current;
        shown.AreShown = true;
        HexExt.DrawHex(new HexCoord(1, 0), Vector3.UnitY, Color.White, 1);
        new TriTile(0, 1, 0).DrawTri(TriGridLayout.One, Vector3.Zero, Color.White, 1);

        // Six lines for the hex, at 0 to 5, then three for the triangle, at 6 to 8.
        shown.Take().Count.ShouldBe(9);
        _game.Play(0.5f);
        IReadOnlyList<DebugLine> rims = shown.Take();
        rims.Count.ShouldBe(9);
        rims.ShouldAllBe(line => MathF.Abs(Vector3.Distance(line.From, line.To) - 1) < 1e-5f);
        rims[5].To.ShouldBe(rims[0].From);
        rims[8].To.ShouldBe(rims[6].From);
        // 0.5 + 0.6 = 1.1 seconds exceeds the duration of 1.
        _game.Play(0.6f);
        shown.Take().ShouldBeEmpty();
    }
}
