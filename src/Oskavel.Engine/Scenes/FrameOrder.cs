namespace Oskavel.Engine.Scenes;

/// <summary>
/// Order numbers that keep a picture together: the points that cameras follow move first, at 0 like everything else, then
/// the cameras, then what is placed on the screen through them.
/// </summary>
public static class FrameOrder
{
    public const int Cameras = 10_000;
    public const int PlacedThroughCameras = 20_000;
}
