using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;

namespace Oskavel.Game.Tests.Core;

public sealed class DebugExtTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, 3)]
    [InlineData(12, 12)]
    public void A_circle_is_a_closed_ring_of_lines_in_one_picture(int segments, int lines)
    {
        DebugLines shown = DebugLines.Current;
        DebugExt.DrawCircle(Vector3.UnitY, 2, segments, Color.White);
        shown.Take().ShouldBeEmpty();

        shown.AreShown = true;
        DebugExt.DrawCircle(Vector3.UnitY, 2, segments, Color.White);
        IReadOnlyList<DebugLine> ring = shown.Take();
        ring.Count.ShouldBe(lines);
        ring[0].From.ShouldBe(new Vector3(2, 1, 0));
        Vector3.Distance(ring[^1].To, ring[0].From).ShouldBeLessThan(1e-5f);
        shown.Take().ShouldBeEmpty();
    }
}
