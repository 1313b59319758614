using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>A line around a blueprint, in the colour of its main state.</summary>
public sealed class HexAreaOutline : HexAreaOutlineBase
{
    /// <summary>Above the land, so that it also shows on the tiles that the blueprint covers.</summary>
    private const float Height = 0.14f;

    private static readonly Dictionary<SuperTileHexStates, Material> Strokes = new()
    {
        [SuperTileHexStates.Empty] = Stroke(Color.White),
        [SuperTileHexStates.Success] = Stroke(BlueprintLooks.Green),
        [SuperTileHexStates.Busy] = Stroke(BlueprintLooks.Amber),
        [SuperTileHexStates.Forbidden] = Stroke(BlueprintLooks.Red),
    };

    private readonly List<LineRenderer> _lineRenderers = [];

    public override void UpdateFence(HexStroke stroke, SuperTileModel model)
    {
        for (int i = 0; i < stroke.Shapes.Count; i++)
        {
            if (i == _lineRenderers.Count)
                _lineRenderers.Add(Object.AddChild("Loop").Add(new LineRenderer { Width = 0.08f }));
            _lineRenderers[i].SetPoints([.. stroke.Shapes[i].Select(point => new Vector3(point.X, Height, point.Y))]);
            _lineRenderers[i].Material = Strokes[model.GetMainHexState()];
        }
    }

    private static Material Stroke(Color color) => new("Line", "Outline of a blueprint") { Color = color };
}
