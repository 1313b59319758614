using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Levels.Goals;

/// <summary>How the largest open area of an area goal is shown on the board.</summary>
public sealed class AreaCoverTypeGoalConfig
{
    /// <summary>The height of the outline above the board.</summary>
    public float EdgeHeight { get; set; } = 0.1f;

    public bool OutlineHighlightedArea { get; set; } = true;

    /// <summary>True outlines the triangles of the area, false its whole tiles.</summary>
    public bool UseTriangleAreaHighlight { get; set; } = true;

    public bool FillHighlightedArea { get; set; } = true;

    [JsonIgnore]
    public ITemplate<HexAreaEdge> EdgePrefab { get; set; } = AreaHighlightLooks.Edge;
}
