/*
 * Builds three small rooms far from the origin and shows what their cameras draw as textures on
 * interface cards. Build sets up the interface camera and canvas, then for each card makes a
 * RenderTexture and passes it both to AddRoom, whose camera draws into it, and to the card's
 * TextureImage. That shared texture is the sole link between a room and its card.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Showcase.Scenes;

/// <summary>Rooms far from each other, each with a light and a camera of its own, whose pictures stand on cards.</summary>
public sealed class PreviewScene : IShowcaseScene
{
    private const int Cards = 3;

    public string Name => "Preview in a texture";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        int layer = Layers.Named("Interface");
        Camera camera = scene.Add("Interface camera").Add<Camera>(camera =>
        {
            camera.Background = Color.Parse("E8DDC8");
            camera.Order = 1;
            camera.Layers = Layers.Mask("Interface");
            camera.IsOrthographic = true;
        });
        var root = new UiNode("Canvas") { Layer = layer };
        root.Add<Canvas>(canvas => canvas.Camera = camera);
        scene.Add(root);

        bool isUpright = runtime.Screen.Height > runtime.Screen.Width;
        for (int i = 0; i < Cards; i++)
        {
            // Offsets are -330, 0 and 330. On an upright screen they become heights with the sign
            // turned, so card 0 stands on top instead of at the left.
            float aside = (i - 1) * 330;
            var picture = new RenderTexture(512, 512, $"Preview {i}");
            AddRoom(scene, i, picture);
            UiNode card = root.AddChild($"Card {i}");
            card.Layer = layer;
            (card.SizeDelta, card.AnchoredPosition) = (new Vector2(300, 300), isUpright ? new Vector2(0, -aside) : new Vector2(aside, 0));
            card.Add<TextureImage>(image => image.Texture = picture);
        }
    }

    /// <summary>
    /// The first keeps turning; the second was drawn once and keeps its picture; the third shows only its silhouette.
    /// </summary>
    private static void AddRoom(Scene scene, int index, RenderTexture picture)
    {
        SceneObject room = scene.Add($"Room {index}");
        // Rooms stand 50 units apart, and about 1000 from the origin on each axis, to keep them
        // out of one another's pictures.
        room.Position = new Vector3(1000 + 50 * index, 1000, 1000);
        SceneObject sun = room.AddChild("Sun");
        sun.LocalEuler = new Vector3(42, 130, 0);
        sun.Add<Light>();

        SceneObject tile = room.AddChild("Tile");
        Miniatures.Add(tile, Miniatures.Grass, Miniatures.Solid);
        if (index == 1)
            Miniatures.Add(tile, Miniatures.Pond, Miniatures.Water);
        else
            Miniatures.Scatter(tile, new RandomSource((ulong)index), 0.17f, (Miniatures.House, Miniatures.Solid, 2), (Miniatures.Pine, Miniatures.Foliage, 6));
        tile.TurnBy(new Vector3(0, 360, 0), 8).Ease(Ease.Linear).LoopForever();

        SceneObject eye = room.AddChild("Camera");
        eye.LocalEuler = new Vector3(38, 0, 0);
        // Forward depends on the rotation, so the angles must be set first. Stepping back 3.1
        // along it keeps the tile in the middle of the view.
        eye.Position = room.Position + new Vector3(0, 0.08f, 0) - eye.Forward * 3.1f;
        Camera camera = eye.Add(new Camera { Target = picture, NeedsTarget = true, Background = Color.Clear, FieldOfView = 26 });
        if (index != 1)
            return;
        // Room 1 asks for a single drawing and then switches its camera off, so its card stays
        // still although its tile goes on turning.
        camera.RenderOnce();
        camera.Enabled = false;
    }
}
