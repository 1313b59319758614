using System.Numerics;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>How the level map is seen and how far it is laid out.</summary>
public sealed class MapSettings
{
    public string Name { get; set; } = "";

    /// <summary>How steeply the camera looks down, in degrees.</summary>
    public float MapCameraAngle { get; set; } = 30;

    /// <summary>Half of what is seen from the upper to the lower edge, in world units.</summary>
    public float MapCameraSize { get; set; } = 10;

    /// <summary>Where the camera is along its own view, seen from the point that it follows.</summary>
    public float MapCameraFollowOffset { get; set; } = -35;

    /// <summary>How far behind and before the current level the view may be while that counts as on the screen.</summary>
    public Vector2 MapFocusOffsetRange { get; set; } = new(-5, 5);

    /// <summary>From the beginning and from the end of the map to where the view stops.</summary>
    public Vector2 FocusPosClampOffsets { get; set; } = new(5, -10);

    /// <summary>The pieces of the map that are there from the start.</summary>
    public int StartChunksCount { get; set; } = 3;

    /// <summary>How many main levels lie there beyond those that are won.</summary>
    public int LevelsBufferToSpawnChunks { get; set; } = 12;

    /// <summary>How far a press moves, in parts of the view, before it counts as a drag.</summary>
    public float DragDetectionVpThreshold { get; set; } = 0.05f;

    /// <summary>How far a drag over the whole screen scrolls, in world units.</summary>
    public float MapLengthInScreen { get; set; } = 60;

    /// <summary>How high levels float above the ground.</summary>
    public float LevelsHeightPos { get; set; } = 4;

    public float RoadsHeightPos { get; set; } = 2;

    public float LevelItemScale { get; set; } = 1;
}
