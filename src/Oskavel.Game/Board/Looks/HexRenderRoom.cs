using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Looks;

/// <summary>The room in which single tiles have their picture taken, far from the board and with a sun of its own.</summary>
public static class HexRenderRoom
{
    private const int PictureSize = 1024;

    public static SceneObject Create()
    {
        var root = new SceneObject("Tile's picture") { LocalPosition = new Vector3(1000, 1000, 1000) };
        root.Add(new SingleHexRenderRoom { RenderCamera = Furnish(root, PictureSize) });
        return root;
    }

    /// <summary>Adds a sun, and a camera that draws the tile at the room's origin into a square texture with a clear background.</summary>
    public static Camera Furnish(SceneObject room, int pictureSize)
    {
        room.AddChild("Sun").Add<Light>(sun => sun.Object.LocalEuler = new Vector3(42, 130, 0));

        SceneObject eye = room.AddChild("Camera");
        eye.LocalEuler = new Vector3(40, 0, 0);
        eye.LocalPosition = new Vector3(0, 0.1f, 0) - eye.Forward * 5.2f;
        return eye.Add<Camera>(camera =>
        {
            camera.Target = new RenderTexture(pictureSize, pictureSize, room.Name);
            (camera.Background, camera.FieldOfView) = (Color.Clear, 24);
        });
    }
}
