/*
 * Checks the mesh that a line renderer makes from its points: the width at corners, the seam of a
 * closed line, and lines without length. Each test sets the points and then reads Shape, which is
 * null when there is nothing to draw.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;

namespace Oskavel.Engine.Tests.Graphics;

public class LineRendererTests
{
    [Fact]
    public void A_line_keeps_its_width_around_corners()
    {
        var line = new LineRenderer { Width = 0.2f };
        line.SetPoints(Vector3.Zero, new Vector3(2, 0, 0), new Vector3(2, 0, 0), new Vector3(2, 0, 2));
        Mesh mesh = line.Shape!;

        // On the left of the way, then on its right; the point that stands there twice counts once.
        mesh.Positions.ShouldBe(
        [
            new Vector3(0, 0, 0.1f), new Vector3(0, 0, -0.1f), new Vector3(1.9f, 0, 0.1f), new Vector3(2.1f, 0, -0.1f),
            new Vector3(1.9f, 0, 2), new Vector3(2.1f, 0, 2),
        ], new Near());
        // The texture runs along the line in units of its width: a length of 2 + 2 = 4 over 0.2
        // gives 20.
        mesh.Uv[^1].ShouldBe(new Vector2(20, 1));
    }

    [Fact]
    public void A_closed_line_has_no_ends()
    {
        var line = new LineRenderer { Width = 0.2f, IsClosed = true };
        line.SetPoints(new Vector3(-1, 0, -1), new Vector3(-1, 0, 1), new Vector3(1, 0, 1), new Vector3(1, 0, -1));
        Mesh mesh = line.Shape!;

        // Closing joins the last point to the first, so four points make four pieces of two
        // triangles each.
        mesh.Indices.Length.ShouldBe(4 * 6);
        // The ring ends with a second pair of vertices at the place of the first.
        mesh.Positions[^2..].ShouldBe(mesh.Positions[..2]);
        mesh.Positions.ShouldAllBe(p => MathF.Abs(MathF.Abs(p.X) - 1) < 0.101f && MathF.Abs(MathF.Abs(p.Z) - 1) < 0.101f);
    }

    [Fact]
    public void A_line_without_length_draws_nothing()
    {
        var line = new LineRenderer();
        line.Shape.ShouldBeNull();
        line.SetPoints(Vector3.One, Vector3.One);
        line.Shape.ShouldBeNull();
    }

    private sealed class Near : IEqualityComparer<Vector3>
    {
        public bool Equals(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 1e-5f;
        /// <summary>
        /// Points that are nearly equal cannot be given matching hashes by value, so a constant
        /// leaves the decision to Equals.
        /// </summary>
        public int GetHashCode(Vector3 point) => 0;
    }
}
