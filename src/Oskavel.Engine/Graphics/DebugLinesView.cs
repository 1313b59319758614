/*
 * Rebuilds one mesh from the current debug lines in each late frame. Enabling it also switches on
 * the collecting of lines, and disabling it stops that. Each line becomes a flat quad of two
 * triangles in its own colour, and Shape is null while there are none.
 */
using System.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>Shows the <see cref="DebugLines"/> while it is on, as thin bands that lie flat.</summary>
public sealed class DebugLinesView : Drawable
{
    private const float Width = 0.04f;

    private readonly Mesh _mesh = new("Debug lines");

    public DebugLinesView()
    {
        Material = new Material("Line");
        CastsShadow = false;
    }

    public override Mesh? Shape => _mesh.Indices.Length > 0 ? _mesh : null;

    protected override void OnEnable()
    {
        base.OnEnable();
        DebugLines.Current.AreShown = true;
    }

    protected override void OnDisable()
    {
        DebugLines.Current.AreShown = false;
        base.OnDisable();
    }

    protected override void OnLateFrame()
    {
        IReadOnlyList<DebugLine> lines = DebugLines.Current.Take();
        // Skips only when the mesh is empty too: after the last line expires, one more pass must
        // clear the old triangles.
        if (lines.Count == 0 && _mesh.Indices.Length == 0)
            return;

        var builder = new MeshBuilder();
        foreach (DebugLine line in lines)
            Add(builder, line);

        Mesh built = builder.Build();
        _mesh.Positions = built.Positions;
        _mesh.Normals = built.Normals;
        _mesh.Colors = built.Colors;
        _mesh.Uv = built.Uv;
        _mesh.Indices = built.Indices;
        _mesh.Changed();
        // Shape may have switched between null and the mesh, so the drawable's slot is marked as
        // well.
        Changed();
    }

    private static void Add(MeshBuilder builder, in DebugLine line)
    {
        // The cross product with up is level and perpendicular to the line: for (0, 0, 2) it is
        // (2, 0, 0), scaled to 0.02 on either side. A vertical or zero-length line gives zero,
        // which cannot be normalized, so the X axis stands in.
        Vector3 side = Vector3.Cross(Vector3.UnitY, line.To - line.From);
        side = (side == Vector3.Zero ? Vector3.UnitX : Vector3.Normalize(side)) * (Width / 2);
        builder.Color = line.Color;
        int first = builder.Vertex(line.From - side, Vector3.UnitY, Vector2.Zero);
        builder.Vertex(line.From + side, Vector3.UnitY, Vector2.UnitY);
        builder.Vertex(line.To + side, Vector3.UnitY, Vector2.One);
        builder.Vertex(line.To - side, Vector3.UnitY, Vector2.UnitX);
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }
}
