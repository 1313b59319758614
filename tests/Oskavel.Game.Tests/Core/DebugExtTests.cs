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
    public void A_circle_is_a_closed_ring_of_lines_in_the_frame_that_draws_it(int segments, int lines)
    {
        DebugLines shown = DebugLines.Current;
        DebugExt.DrawCircle(Vector3.UnitY, 2, segments, Color.White);
        shown.Take().ShouldBeEmpty();

        shown.AreShown = true;
        DebugExt.DrawCircle(Vector3.UnitY, 2, segments, Color.White);
        shown.Take().Count.ShouldBe(lines);
        shown.Take()[0].From.ShouldBe(new Vector3(2, 1, 0));
        Vector3.Distance(shown.Take()[^1].To, shown.Take()[0].From).ShouldBeLessThan(1e-5f);

        _game.Step();
        shown.Take().ShouldBeEmpty();
    }
}
