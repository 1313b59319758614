using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game;

/// <summary>Where the game begins.</summary>
public static class OskavelGame
{
    public static void Start(Runtime runtime)
    {
        runtime.World.Scene.Add("Camera").Add<Camera>(camera => camera.Background = new Color(0.62f, 0.76f, 0.8f));
    }
}
