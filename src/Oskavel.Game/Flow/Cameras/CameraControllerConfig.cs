using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>What authors set for the view of the board. Heights are in world units.</summary>
public sealed class CameraControllerConfig : ManagerConfigBase
{
    /// <summary>Added to the size of the board before its height is looked up.</summary>
    public float ZoomAditionForBoundsValue { get; set; } = 0.5f;

    /// <summary>The greatest height before the board has a tile.</summary>
    public float ZoomOutMaxDist { get; set; } = 20;

    /// <summary>
    /// The part of the way from near to far that one centimetre of a pinch zooms. The first value is stored for each player.
    /// </summary>
    public float MultitouchZoomSpeed { get; set; } = 0.01f;

    /// <summary>A pinch that zooms more than this counts as a zoom of the player's.</summary>
    public float ZoomDeltaToIncrementZoomsCount { get; set; } = 0.1f;

    /// <summary>The greatest height by the size of the board, which is half its diagonal.</summary>
    [JsonConverter(typeof(AnimationCurveConverter))]
    public Curve ZoomBySizeCurve { get; set; } = Curve.Straight((0, 1), (1, 1));

    /// <summary>
    /// The camera steps back from a growing land until a tile is so wide, as a part of the window's shorter side: 30 pixels at 1280×720.
    /// </summary>
    public float LeastTileWidth { get; set; } = 1 / 24f;

    /// <summary>Behind the board where the biome has no colour of its own.</summary>
    public Color DefaultBackgroundColor { get; set; }

    public float GetZoomBySize(float size) => ZoomBySizeCurve.At(size);
}
