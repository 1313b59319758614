using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Generation;

namespace Oskavel.Game.Board.Looks;

/// <summary>A coin that hovers over the marked piece of a tile and sends out rings.</summary>
public static class CoverWaveMarker
{
    private static readonly Material Look = new("CoverWaveMarker") { Order = 1 };
    private static readonly Mesh Shape = MakeShape();

    public static readonly ITemplate<CoverWaveIndicator> Template = new Template<CoverWaveIndicator>("Cover wave marker", root =>
    {
        SceneObject shown = root.AddChild("Visual");
        SceneObject moving = shown.AddChild("Coin");
        moving.Add(new MeshRenderer { Mesh = Shape, Material = Look, CastsShadow = false, CanBeMerged = false });
        return root.Add(new CoverWaveIndicator { VisualRoot = shown, MovingRoot = moving });
    });

    /// <summary>A flat square whose corners have their offsets from the centre, -1 or 1, as their uv. Shaders turn it to the camera.</summary>
    public static void AddSquare(MeshBuilder builder, Vector3 center)
    {
        int first = builder.VertexCount;
        foreach (Vector2 offset in (ReadOnlySpan<Vector2>)[new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)])
            builder.Vertex(center + new Vector3(offset.X, 0, offset.Y), Vector3.UnitY, offset);
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }

    /// <summary>The rings, and then the coin. The shader tells them apart by the second uv.</summary>
    private static Mesh MakeShape()
    {
        var builder = new MeshBuilder();
        AddSquare(builder, Vector3.Zero);
        builder.Uv2 = Vector2.UnitY;
        AddSquare(builder, Vector3.Zero);
        return builder.Build("Cover wave marker");
    }
}
