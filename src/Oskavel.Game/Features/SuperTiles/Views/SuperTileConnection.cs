using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>A dashed line that joins hexes of a blueprint while it is positioned.</summary>
public sealed class SuperTileConnection : Component
{
    /// <summary>How far each end is drawn in, as a part of the way to the next hex.</summary>
    private const float CapOffset = 0.3f;

    private static readonly Material Dashes = MakeDashes();

    private LineRenderer? _lineRenderer;

    /// <summary>Fewer than two hexes leave the line as it is.</summary>
    public void Init(IEnumerable<HexCoord> hexes)
    {
        Vector3[] points = [.. hexes.Select(hex => hex.WorldPosition() with { Y = BlueprintLooks.Floor + 0.02f })];
        if (points.Length < 2)
            return;

        (points[0], points[^1]) = (Vector3.Lerp(points[0], points[1], CapOffset), Vector3.Lerp(points[^1], points[^2], CapOffset));
        _lineRenderer ??= Object.Add(new LineRenderer { Width = 0.07f, Material = Dashes });
        _lineRenderer.SetPoints(points);
    }

    private static Material MakeDashes()
    {
        var dashes = new Material("Line", "Connection of a blueprint") { Color = Color.Parse("FFE9A8") };
        dashes.Set("_Dash", 3f);
        dashes.Set("_Speed", 1f);
        return dashes;
    }
}
