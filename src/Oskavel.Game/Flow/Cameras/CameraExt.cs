using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>Cameras that draw over the picture of the main camera, each by its own order and layers.</summary>
public static class CameraExt
{
    public static void RegisterOverlayInMainCamera(this Camera camera) => (camera.Background, camera.Enabled) = (null, true);

    public static void UnregisterOverlayInMainCamera(this Camera camera) => camera.Enabled = false;
}
