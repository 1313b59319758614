using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Shell;

/// <summary>What authors set for mouse, fingers and keys.</summary>
public sealed class InputManagerConfig : ManagerConfigBase
{
    /// <summary>How far the move keys must point along a main direction, from 0 to 1, to count as that direction.</summary>
    public float DirectionDetectionThreshold { get; set; } = 0.5f;

    /// <summary>The most that one step of a pinch zooms, in centimetres of the fingers.</summary>
    public float MaxMultiTouchZoomAmount { get; set; } = 1;

    /// <summary>One notch of the wheel zooms like so many centimetres of a pinch.</summary>
    public float WheelNotchZoomAmount { get; set; } = 1;
}
